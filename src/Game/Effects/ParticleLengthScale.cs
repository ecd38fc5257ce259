namespace Trovanites.Game;

/// Stretches particles from one point to another.
public sealed class ParticleLengthScale : Component
{
    public ParticleSystem particleSystem = null!;
    /// The distance that a length scale of 1 covers.
    public float spriteWidth = 100;

    public void UpdateLengthScale(Vector3 originPos, Vector3 targetPos) => particleSystem.LengthScale = Vector3.Distance(originPos, targetPos) / spriteWidth;
}
