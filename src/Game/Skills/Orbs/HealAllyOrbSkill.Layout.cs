/*
 * Picks the shots; chains of 3 to 5 throw the dagger picture of their own length, turned to fly
 * point first.
 */
namespace Trovanites.Game;

partial class HealAllyOrbSkill
{
    protected override Template<ProjectileEffect>?[] Shots =>
    [
        Thrown(),
        Thrown(1.2f, "skill-trail"),
        Dagger(3),
        Dagger(4),
        Dagger(5),
    ];

    /// Drawn upright, as she holds it.
    static Template<ProjectileEffect> Dagger(int length) => SkillShot.Template("rigs/heroes/mouse/dagger-" + length, 1, 0, "skill-trail-stars", turned: -90);
}
