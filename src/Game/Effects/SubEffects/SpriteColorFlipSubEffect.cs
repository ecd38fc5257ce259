/*
 * Swaps a picture between two colours by a repeated call, not a tween, so Kill has to cancel Flip
 * by itself.
 */
namespace Trovanites.Game;

/// Flickers between two colours.
public sealed class SpriteColorFlipSubEffect : SubEffect
{
    public SpriteRenderer spriteRenderer = null!;
    public Color color1 = Color.White, color2 = Color.Black;
    /// `speed` is the seconds between two flips.
    public float delay, speed = 0.2f;

    public override void Init() => spriteRenderer.Color = color1;

    public override void Play()
    {
        spriteRenderer.Enabled = true;
        Repeat(Flip, delay, speed);
    }

    /// <summary>
    /// A colour other than color1 turns into color1, so after Init the first flip shows color2.
    /// </summary>
    void Flip() => spriteRenderer.Color = spriteRenderer.Color == color1 ? color2 : color1;

    public override void Stop() => Kill();

    public override void Kill()
    {
        spriteRenderer.Enabled = false;
        CancelCalls(Flip);
        Tweens.Kill(this);
    }
}
