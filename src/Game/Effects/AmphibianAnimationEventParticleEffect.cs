namespace Trovanites.Game;

/// Its particles fly farther or less far as a bone points up or down.
public sealed class AmphibianAnimationEventParticleEffect : AnimationEventParticleEffect
{
    /// A speed for each direction, from the lowest angle to the highest.
    public sealed record StartSpeedMultiplierParticleData(ParticleSystem particleSystem, float[]? startSpeedMultiplier);

    public Transform pointFollower = null!;
    public StartSpeedMultiplierParticleData[] startSpdMulParticleDatas = [];

    protected override void PrepareParticles()
    {
        float angle = (pointFollower.Euler.Z % 360 + 360) % 360;
        int band = angle switch { > 210 => 3, > 190 => 2, > 170 => 1, _ => 0 };
        foreach (var data in startSpdMulParticleDatas)
            if (data.startSpeedMultiplier.HasIndex(band)) data.particleSystem.SpeedMultiplier = data.startSpeedMultiplier![band];
    }
}
