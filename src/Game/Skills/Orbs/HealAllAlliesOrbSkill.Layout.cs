/*
 * Sets up the egg shots and the effects for healing and hitting: lists for marks on single
 * fighters, and one burst for the middle of the enemies.
 */
namespace Trovanites.Game;

partial class HealAllAlliesOrbSkill
{
    const string GoldenEgg = "rigs/heroes/hen/egg-gold";

    protected override Template<ProjectileEffect>?[] Shots =>
    [
        Thrown(),
        Thrown(1.3f, "skill-trail"),
        Thrown(1.3f, "skill-trail-feathers"),
        SkillShot.Template(GoldenEgg, 1.3f, 1.5f, "skill-trail-feathers"),
        SkillShot.Template("skills/sunegg", 1, 0, "skill-trail-feathers", 3500),
    ];

    internal override void Build()
    {
        base.Build();
        (orb4HealEffects, orb5HealEffects) = (Caster.AddEffects("skill-heal"), Caster.AddEffects("skill-heal", "skill-bits-hen"));
        hitEffects = Caster.AddEffects("skill-hit-heavy", "skill-bits-hen");
        hitAreaEffect = Caster.AddEffect("skill-burst", "skill-bits-hen");
    }
}
