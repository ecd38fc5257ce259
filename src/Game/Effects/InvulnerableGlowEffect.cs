/*
 * Sends a star along `paths` in an endless sequence that swells and brightens it, then shrinks it
 * away. `InvulnerableEffect` activates the object before it calls `PlayEffect`; disabling kills
 * the sequence, so it has to be started again after each showing.
 */
namespace Trovanites.Game;

/// A star on its way round a bubble, large in front, gone behind.
public sealed class InvulnerableGlowEffect : Component
{
    const float Small = 0.2f, Large = 1.3f, Faint = 0.2f, Round = 1.2f, GrowTime = 0.8f, ShrinkTime = 0.4f, Rest = 0.5f;

    public Vector3[] paths = [];
    public SpriteRenderer shineStar = null!, glow = null!;

    public void PlayEffect()
    {
        if (paths.Length == 0) return;
        StopEffect();
        Transform.LocalPosition = paths[0];
        Transform.LocalScale = new(Small);
        shineStar.SetAlpha(Faint);
        glow.SetAlpha(Faint);
        // The path runs from 0 to 1.2 seconds, with growth over the first 0.8. Shrinking follows
        // until 1.6, and the rest makes a lap of 2.1.
        Tweens.Sequence().Id(this)
            .Append(Transform.LocalPath(paths, Round).Ease(Ease.InCirc))
            .Insert(0, Transform.ScaleTo(Large, GrowTime)).Insert(0, shineStar.FadeTo(1, GrowTime)).Insert(0, glow.FadeTo(1, GrowTime))
            .Insert(Round, Transform.ScaleTo(Small, ShrinkTime)).Insert(Round, shineStar.FadeTo(0, ShrinkTime)).Insert(Round, glow.FadeTo(0, ShrinkTime))
            .Interval(Rest).Loops(-1);
    }

    public void StopEffect() => Tweens.Kill(this);
    protected override void OnDisabled() => StopEffect();
}
