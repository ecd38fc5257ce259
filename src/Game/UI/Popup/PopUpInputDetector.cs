namespace Trovanites.Game;

/// Hands the drags of an area to its pop-up.
public sealed class PopUpInputDetector : Component, IDragHandler
{
    public event Action<PointerEvent>? OnDragCall, OnBeginDragCall, OnEndDragCall;

    public void OnBeginDrag(PointerEvent e) => OnBeginDragCall.Raise(e);
    public void OnDrag(PointerEvent e) => OnDragCall.Raise(e);
    public void OnEndDrag(PointerEvent e) => OnEndDragCall.Raise(e);
}
