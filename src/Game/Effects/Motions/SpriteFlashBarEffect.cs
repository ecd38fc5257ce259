/*
 * Runs a light along a bar in a loop while enabled. `FlashEffectAnimation` chooses the canvas or
 * the battle pair, and `Run` animates either, keeping the sequence so that it can be killed.
 */
namespace Trovanites.Game;

/// A light that runs along a bar, on a canvas or in the battle.
public sealed class SpriteFlashBarEffect : Component
{
    public RectTransform? rectFullBar;
    public Image? spriteFlashBar;
    public SpriteRenderer? spriteFullBar, flashBar;
    public float wholeProcessDuration, fadeInDuration, fadeOutDuration, fadeOutStartAtDuration;
    Sequence? flashSequence;

    protected override void OnEnabled()
    {
        flashSequence?.Kill();
        FlashEffectAnimation();
    }

    protected override void OnDisabled() => flashSequence?.Kill();

    public void FlashEffectAnimation()
    {
        // The canvas bar wins if both are set, and the chosen bar needs its own light.
        if (rectFullBar != null) Run(spriteFlashBar!, rectFullBar.Size.X);
        else if (spriteFullBar != null) Run(flashBar!, spriteFullBar.Size.X);
        else Log.Error("FullBar is not assigned.");
    }

    void Run(Renderer light, float length)
    {
        light.SetAlpha(0);
        light.Transform.SetLocalPositionX(0);
        flashSequence = Tweens.Sequence();
        // With times of 1, 0.2 and 0.3 and a fade-out starting at 0.7, the light is full from 0.2
        // to 0.7 and gone at the end.
        flashSequence.Append(light.Transform.LocalMoveXTo(length, wholeProcessDuration)).Join(light.FadeTo(1, fadeInDuration))
            .Insert(fadeOutStartAtDuration, light.FadeTo(0, fadeOutDuration)).Unscaled().Loops(-1);
    }

    /// <summary>
    /// The search begins at the parent, so a rectangle on this object itself doesn't count.
    /// </summary>
    public bool ParentRectIsFound() => Transform.Parent?.GameObject.GetInParents<RectTransform>() != null;
}
