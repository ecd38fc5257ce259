/*
 * Builds what casts share: the shooter with its hit effects and one effect sequence for each chain
 * length.
 */
namespace Trovanites.Game;

partial class HeroOrbSkill<T>
{
    /// By chain length; null and missing ones take the first.
    protected abstract Template<ProjectileEffect>?[] Shots { get; }

    internal override void Build()
    {
        base.Build();
        string bits = "skill-bits-" + Caster.HeroSettings.Key;
        ParticleSystemEffect light = Caster.AddEffect("skill-hit", bits), heavy = Caster.AddEffect("skill-hit-heavy", bits), charge = Caster.AddEffect("skill-charge");
        // Reads Shots during the build, so a subclass cannot rely there on fields it sets after
        // base.Build.
        projectileController = Caster.AddShooter("hand", Shots);
        projectileController.otherProjectileHitEffects = [light, light, heavy, heavy, heavy];
        visualEffectSequence = new VisualEffectSequence[MAX_CHAIN_LENGTH];
        for (int i = 0; i < visualEffectSequence.Length; i++)
        {
            visualEffectSequence[i] = new GameObject("Chain of " + (i + 1), Transform).Add<VisualEffectSequence>();
            // Index 2 is a chain of 3; the longer chains share one charge effect.
            if (i > 1) visualEffectSequence[i].AddEffectByFrame(0, charge);
        }
    }
}
