namespace Trovanites.Game;

/// The pieces that skills are built from.
static class SkillParts
{
    /// As many as can stand in battle on one side.
    public const int Places = 4;

    /// Numbers of shots that aren't chains.
    public const int VolleyShot = 6, DeflectShot = 7;

    /// Shoots from a bone of the hero's figure. `shots` are those of the numbers from 1 on; null and missing ones take the first.
    public static ProjectileController AddShooter(this Hero hero, string bone, params Template<ProjectileEffect>?[] shots)
    {
        var shooter = new GameObject("Shots", hero.Transform).Add<ProjectileController>();
        var hand = BonePoint.Add(hero.SkeletonComponent!, bone).Transform;
        shooter.projectileSpawnTransform = hand;
        shooter.otherProjectileSpawnTransforms = new Transform[DeflectShot + 1];
        Array.Fill(shooter.otherProjectileSpawnTransforms, hand);
        (shooter.projectilePrefab, shooter.otherProjectilePrefabs) = (shots[0], shots);
        shooter.staticEffectOnSpawnPoint = hero.AddEffect("skill-flash");
        return shooter;
    }

    /// Particles in the hero's colour, together with bits that only he has.
    public static ParticleSystemEffect AddEffect(this Hero hero, params string[] settings)
    {
        var effect = new GameObject(settings[0], hero.Transform).Add<ParticleSystemEffect>();
        effect.effectsParticleSystems = Array.ConvertAll(settings, name => FighterEffect.Add(effect.Transform, name, 0));
        effect.effectsParticleSystems[0].StartColor = hero.HeroSettings.LinkColor;
        return effect;
    }

    /// One for each fighter of a side.
    public static ParticleSystemEffect[] AddEffects(this Hero hero, params string[] settings)
    {
        var effects = new ParticleSystemEffect[Places];
        for (int i = 0; i < effects.Length; i++) effects[i] = hero.AddEffect(settings);
        return effects;
    }
}
