/*
 * Scrolls as its base does, and in the main menu also passes a drag that began at the top to
 * `customOnDrag`. `OnBeginDrag` resets the three flags that `OnDrag` works with.
 */
namespace Trovanites.Game;

/// A list that hands a pull at its top to the menu's panel.
public sealed class CustomScrollRect : ScrollRect
{
    const float MOVE_THRESHOLD = 30, Patience = 0.03f;

    public Action<PointerEvent>? customOnDrag, customOnEndDrag;
    public bool isMainMenu;
    bool stopDragging, startMax, checkStartMax;

    float Place { get => Content.AnchoredPosition.Y; set => Content.AnchoredPosition = new(Content.AnchoredPosition.X, value); }

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        (stopDragging, checkStartMax, startMax) = (false, false, Place <= 0);
    }

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        if (!isMainMenu || !startMax) return;
        // One check per drag: if the content is still 30 or more up after 0.03 seconds, this is
        // scrolling, and the menu hears no more of the drag.
        if (Place >= MOVE_THRESHOLD && !checkStartMax)
        {
            checkStartMax = true;
            Tweens.AfterReal(Patience, () => startMax &= Place < MOVE_THRESHOLD).Id(this);
        }
        // Once pulled below its top, the list stays pinned at 0 until the next drag, so that only
        // the panel moves.
        if (Place < 0 || stopDragging)
        {
            Place = 0;
            stopDragging = true;
        }
        customOnDrag.Raise(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        customOnEndDrag.Raise(e);
    }
}
