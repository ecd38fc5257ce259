namespace Trovanites.Game;

/// Blinks while shown. Without `loop` it fades once and hides itself.
public sealed class AlphaLoopEffect : Component
{
    public Image image = null!;
    public float fromAlpha, toAlpha = 1, duration = 1;
    public bool loop = true;

    protected override void OnEnabled()
    {
        image.SetAlpha(fromAlpha);
        var fade = image.FadeTo(toAlpha, duration);
        if (loop) fade.Loops(-1, LoopType.Yoyo);
        else fade.OnComplete(() => GameObject.SetActive(false));
    }

    protected override void OnDisabled() => Tweens.Kill(image);
}
