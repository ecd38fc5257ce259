/*
 * Adds the footing glow, the alternate projectile and the bless effects that the cast and Give use
 * later.
 */
namespace Trovanites.Game;

partial class BuffUltimateSkill
{
    const float WeaponSize = 1.5f;

    /// Burns at his feet while his strength lasts.
    ParticleSystemEffect footing = null!;

    internal override void Build()
    {
        base.Build();
        footing = Caster.AddEffect("ultimate-footing");
        footing.effectsParticleSystems[0].Layer = SortingLayer.Default;
        // The hero must have a ProjectileController by now, or this line throws.
        Caster.ProjectileController!.alternateProjectilePrefabs = [Thrown(WeaponSize, "ultimate-weapon")];
        blessEffects = Caster.AddEffects("skill-bless", "skill-bits-" + Caster.HeroSettings.Key);
    }
}
