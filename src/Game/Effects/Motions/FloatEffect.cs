/*
 * Moves a rectangle by `offset` and back, in a loop that `LoopedEffect` starts, repeats and stops.
 * `Rest` puts it at `initialPosition`, so that must be set before it plays.
 */
namespace Trovanites.Game;

/// Bobs by `offset` and back.
public sealed class FloatEffect : LoopedEffect
{
    public Vector3 offset, initialPosition;
    public float duration = 1;
    /// From wherever it is at each turn.
    public bool isMoveRelative;

    public Vector3 InitPos { get; private set; }

    /// <summary>
    /// A running motion keeps its old way until it is begun again, for instance by `Replay`.
    /// </summary>
    public void SetOffset(Vector3 newOffset) => offset = newOffset;
    public void GetInitialPosition() => initialPosition = new(Rectangle.AnchoredPosition, 0);

    /// <summary>
    /// Copied once, so later changes of `initialPosition` don't reach it.
    /// </summary>
    protected override void OnCreated() => InitPos = initialPosition;

    protected override Sequence Build()
    {
        Vector2 start = initialPosition.ToXY(), way = offset.ToXY();
        // The two legs cancel out. The first still starts at `initialPosition`, because `Begin`
        // calls `Rest` before it builds.
        if (isMoveRelative) return Tweens.Sequence().Append(Rectangle.AnchorTo(way, duration).Relative()).Append(Rectangle.AnchorTo(-way, duration).Relative());
        return Tweens.Sequence().Append(Rectangle.AnchorTo(start + way, duration)).Append(Rectangle.AnchorTo(start, duration));
    }

    protected override void Rest() => Rectangle.AnchoredPosition = initialPosition.ToXY();
}
