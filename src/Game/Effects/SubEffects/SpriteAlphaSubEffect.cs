/*
 * Fades a picture's alpha to toAlpha with Play or to fromAlpha with PlayReverse, each from
 * whatever alpha it has then. Init or InitReverse sets the opposite end first.
 */
namespace Trovanites.Game;

/// Fades a picture.
public sealed class SpriteAlphaSubEffect : SubEffect
{
    public float delay, fromAlpha, toAlpha = 1, duration = 1;
    public SpriteRenderer spriteRenderer = null!;
    public bool loop;
    public int loopCount = -1;
    public LoopType loopType = LoopType.Yoyo;

    public override void Init() => spriteRenderer.SetAlpha(fromAlpha);
    public void InitReverse() => spriteRenderer.SetAlpha(toAlpha);

    public override void Play()
    {
        var fade = FadeTo(toAlpha);
        // Only the forward fade loops; PlayReverse runs once.
        if (loop) fade.Loops(loopCount, loopType);
    }

    public void PlayReverse() => FadeTo(fromAlpha);

    Tween FadeTo(float alpha)
    {
        spriteRenderer.Enabled = true;
        return spriteRenderer.FadeTo(alpha, duration).Delay(delay).Id(this);
    }

    public override void Stop() => Kill();

    public override void Kill()
    {
        // The alpha stays where the fade left it; FadeTo shows the picture again.
        spriteRenderer.Enabled = false;
        Tweens.Kill(this);
    }
}
