namespace Trovanites.Game;

/// Bobs by `offset` and back.
public sealed class FloatEffect : LoopedEffect
{
    public Vector3 offset, initialPosition;
    public float duration = 1;

    public Vector3 InitPos { get; private set; }

    public void SetOffset(Vector3 newOffset) => offset = newOffset;
    public void GetInitialPosition() => initialPosition = new(Rectangle.AnchoredPosition, 0);

    protected override void OnCreated() => InitPos = initialPosition;

    protected override Sequence Build()
    {
        var start = initialPosition.ToXY();
        return Tweens.Sequence().Append(Rectangle.AnchorTo(start + offset.ToXY(), duration)).Append(Rectangle.AnchorTo(start, duration));
    }

    protected override void Rest() => Rectangle.AnchoredPosition = initialPosition.ToXY();
}
