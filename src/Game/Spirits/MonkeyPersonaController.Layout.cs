/*
 * Gives the hero's "hand" a thrown shot, which ShootBack later fires.
 */
namespace Trovanites.Game;

partial class MonkeyPersonaController
{
    protected override void Build()
    {
        base.Build();
        projectileController = Hero.AddShooter("hand", SkillShot.Thrown(Hero.HeroSettings, 1.6f, "skill-trail-fire"));
    }
}
