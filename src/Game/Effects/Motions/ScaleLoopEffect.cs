/*
 * Scales `rect` towards `toScale` in a loop, from `fromScale` at each enabling; disabling leaves
 * the scale where it was.
 */
namespace Trovanites.Game;

/// Swells again and again while shown.
public sealed class ScaleLoopEffect : Component
{
    public RectTransform rect = null!;
    public Vector3 fromScale, toScale;
    public float duration = 1;

    protected override void OnEnabled()
    {
        rect.LocalScale = fromScale;
        rect.ScaleTo(toScale, duration).Loops(-1);
    }

    protected override void OnDisabled() => Tweens.Kill(rect);
}
