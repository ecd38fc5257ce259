/*
 * Turns a picture by a fixed angle over and over until it is stopped. Init sets the first angle,
 * Play starts the endless tween, and Kill hides the picture and leaves it at the angle it had
 * reached.
 */
namespace Trovanites.Game;

/// Spins a picture.
public sealed class SpriteRotateSubEffect : SubEffect
{
    const float QuickestTurn = 0.5f;

    public SpriteRenderer spriteRenderer = null!;
    public bool randomDirection, startRotationAsLocal;
    /// Degrees in `duration` seconds; then it begins anew.
    public float rotateSpeed = 90, duration = 1;
    public Vector3 startRotation;

    public override void Init()
    {
        if (startRotationAsLocal) spriteRenderer.Transform.LocalEuler = startRotation;
        else spriteRenderer.Transform.Euler = startRotation;
    }

    public override void Play()
    {
        spriteRenderer.Enabled = true;
        // Drawn once for each Play, so direction and pace hold through all loops: -45 degrees in
        // 0.6 s stays at 75 degrees a second to the left or right it began with.
        float angle = randomDirection ? EffectRandom.Range(-rotateSpeed, rotateSpeed) : rotateSpeed, time = randomDirection ? EffectRandom.Range(QuickestTurn, duration) : duration;
        spriteRenderer.Transform.RotateBy(angle, time).Ease(Ease.Linear).Loops(-1).Id(this);
    }

    public override void Stop() => Kill();

    public override void Kill()
    {
        spriteRenderer.Enabled = false;
        Tweens.Kill(this);
    }
}
