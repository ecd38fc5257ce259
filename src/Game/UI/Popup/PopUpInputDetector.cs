namespace Trovanites.Game;

/// Hands the drags and taps of an area to its pop-up.
public sealed class PopUpInputDetector : Component, IDragHandler, IPointerClick
{
    public event Action<PointerEvent>? OnDragCall, OnBeginDragCall, OnEndDragCall, OnClickCall;

    public void OnBeginDrag(PointerEvent e) => OnBeginDragCall.Raise(e);
    public void OnDrag(PointerEvent e) => OnDragCall.Raise(e);
    public void OnEndDrag(PointerEvent e) => OnEndDragCall.Raise(e);
    object IPointerClick.Series => Repeats.WayOut;
    public void OnPointerClick(PointerEvent e) => OnClickCall.Raise(e);
}
