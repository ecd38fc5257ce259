/*
 * After the base build, gives the hero a hand shooter with a fire-trailed projectile.
 */
namespace Trovanites.Game;

partial class MonkeyPersonaController
{
    protected override void Build()
    {
        base.Build();
        projectileController = Hero.AddShooter("hand", SkillShot.Template("rigs/heroes/monkey/projectile", 1.6f, 3, "skill-trail-fire"));
    }
}
