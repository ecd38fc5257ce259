/*
 * Sets up the knives, the point they leave from and their other looks; base.Build must run first,
 * as it makes the projectileController that is changed here.
 */
namespace Trovanites.Game;

partial class DamageAndBuffSpeedOrbSkill
{
    const string Claws = "skills/claws";

    protected override Template<ProjectileEffect>?[] Shots =>
    [
        Thrown(),
        Thrown(1.2f, "skill-trail"),
        Thrown(1.3f, "skill-trail"),
        Thrown(1.4f, "skill-trail"),
        SkillShot.Template(Claws, 1, 0, "skill-trail"),
    ];

    internal override void Build()
    {
        base.Build();
        originPos = new GameObject("Origin", Transform).Transform;
        originPos.LocalPosition = new(90, 150, 0);
        var claws = SkillShot.Template(Claws, 0.8f, 0, "skill-trail");
        // Five entries for the looks 0 to 4 of WayOf.
        projectileController.alternateProjectilePrefabs = [claws, claws, Shots[3], claws, Shots[3]];
    }
}
