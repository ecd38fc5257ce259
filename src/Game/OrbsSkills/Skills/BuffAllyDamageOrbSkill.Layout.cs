/*
 * Sets the look of the stag's skill: five boomerang shots that grow from 1 to 2 in scale, and the
 * buff effects added to the caster.
 */
namespace Trovanites.Game;

partial class BuffAllyDamageOrbSkill
{
    const string Boomerang = "rigs/heroes/stag/projectile";

    /// <summary>
    /// Each read makes a new array.
    /// </summary>
    protected override Template<ProjectileEffect>?[] Shots =>
    [
        SkillShot.Template(Boomerang, 1, 3),
        SkillShot.Template(Boomerang, 1.2f, 3, "skill-trail"),
        SkillShot.Template(Boomerang, 1.4f, 3, "skill-trail-leaves"),
        SkillShot.Template(Boomerang, 1.6f, 3, "skill-trail-leaves"),
        SkillShot.Template(Boomerang, 2, 4, "skill-trail-leaves"),
    ];

    internal override void Build()
    {
        base.Build();
        buffEffects = Caster.AddEffects("skill-bless", "skill-bits-stag");
    }
}
