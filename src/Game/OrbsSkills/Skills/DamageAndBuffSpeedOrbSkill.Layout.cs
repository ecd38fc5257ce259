/*
 * Sets the look of the cat's skill: knives that grow with the index, claws at the end, and a
 * second set of alternating shots.
 */
namespace Trovanites.Game;

partial class DamageAndBuffSpeedOrbSkill
{
    const string Knife = "rigs/heroes/cat/projectile", Claws = "skills/claws";

    protected override Template<ProjectileEffect>?[] Shots =>
    [
        SkillShot.Template(Knife),
        SkillShot.Template(Knife, 1.2f, 0, "skill-trail"),
        SkillShot.Template(Knife, 1.3f, 0, "skill-trail"),
        SkillShot.Template(Knife, 1.4f, 0, "skill-trail"),
        SkillShot.Template(Claws, 1, 0, "skill-trail"),
    ];

    internal override void Build()
    {
        base.Build();
        // A child of this object, so the offset point moves along with it.
        originPos = new GameObject("Origin", Transform).Transform;
        originPos.LocalPosition = new(90, 150, 0);
        var claws = SkillShot.Template(Claws, 0.8f, 0, "skill-trail");
        // Claws at 0.8 scale, except entries 2 and 4, which take the 1.4 knife. It needs
        // projectileController, so base.Build runs first.
        projectileController.alternateProjectilePrefabs = [claws, claws, Shots[3], claws, Shots[3]];
    }
}
