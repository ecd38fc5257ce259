/*
 * Lists the shots for chains of 1 to 5 and fetches the buff effects that Strike later plays by
 * ally index.
 */
namespace Trovanites.Game;

partial class BuffAllyDamageOrbSkill
{
    protected override Template<ProjectileEffect>?[] Shots =>
    [
        Thrown(),
        Thrown(1.2f, "skill-trail"),
        Thrown(1.4f, "skill-trail-leaves"),
        Thrown(1.6f, "skill-trail-leaves"),
        Thrown(2, "skill-trail-leaves"),
    ];

    internal override void Build()
    {
        base.Build();
        buffEffects = Caster.AddEffects("skill-bless", "skill-bits-stag");
    }
}
