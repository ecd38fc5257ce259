/*
 * Draws a dog asleep on a heap of coins that rises into view. Build puts the pictures on a plate
 * with a Viewport, and whenever the component is enabled the heap starts again at Low and slides
 * up. BreathEffect loops a slight stretch of the dog.
 */
namespace Trovanites.Game;

/// The dog sleeps on what the team has earned meanwhile; the heap grows below him.
sealed class GoldHeap : Component
{
    public const float Height = 310;
    const float Width = 788, Low = -215, GrowTime = 2.2f;

    RectTransform heap = null!;

    /// `y`: its upper edge.
    public static GoldHeap Build(Transform parent, float y)
    {
        // Placed by its middle, hence half the height: an upper edge at 0 puts the middle at -155.
        var frame = parent.Picture("kit/plate", 0, y - Height / 2, Width, Height);
        frame.Color = Palette.Ground;
        frame.GameObject.Add<Viewport>();
        var scene = frame.GameObject.Add<GoldHeap>();
        frame.Transform.Glow("effects/glow", 0, -20, 900, 520).Color = Palette.Gold.WithAlpha(0.35f);
        scene.heap = frame.Transform.Group("Heap", 0, Low);
        scene.heap.Picture("scenes/coins", 0, -80);
        scene.heap.Picture("scenes/sleeping-dog", 0, 116, 380, 204).GameObject.Add<BreathEffect>().playOnEnable = true;
        scene.heap.Picture("scenes/sleep", -215, 158).Bobbing(-8, 16, 1.3f, true);
        return scene;
    }

    protected override void OnEnabled()
    {
        heap.SetAnchoredPositionY(Low);
        heap.AnchorYTo(-62, GrowTime).Ease(Ease.OutQuad).Delay(0.3f).Unscaled().Id(this);
    }

    /// <summary>
    /// Ends a rise that is still running, so that it can't compete with the one OnEnabled starts
    /// next.
    /// </summary>
    protected override void OnDisabled() => Tweens.Kill(this);
}

/// Slow breath of somebody who sleeps.
sealed class BreathEffect : LoopedEffect
{
    const float HalfBreath = 1.4f;

    /// <summary>
    /// One breath takes 2.8 seconds and ends at the scale where it began, so the loop has no jump.
    /// </summary>
    protected override Sequence Build() =>
        Tweens.Sequence().Append(Transform.ScaleTo(new Vector3(1.01f, 1.045f, 1), HalfBreath)).Append(Transform.ScaleTo(Vector3.One, HalfBreath));

    protected override void Rest() => Transform.LocalScale = Vector3.One;
}
