using System.Numerics;

namespace Trovanites.Engine;

// Each notification goes to the nearest object, from the one that was hit upwards, that has a component for it.

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
/// On the pressed object, wherever the pointer is by then.
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
/// Pressed and released on the same object.
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
    /// Of clicks in one place without a rest between them, the later ones count only where this equals what the first one met. Null takes none of them.
    object? Series => null;
    /// It is clicked on and on: hands that never rest return to it from whatever came between.
    bool IsResumed => false;
    /// Takes what nobody gives unread: where the hand has just clicked on something else, it wants a longer rest.
    bool IsDear => false;
    /// Such a click came too early, but not by a double click.
    void OnUnread() { }
    /// Whom a click there reaches, if it is only handed on.
    IPointerClick Reached(Vector2 at) => this;
}

public interface IScrollHandler { void OnScroll(PointerEvent e); }

/// A press becomes a drag after some units: hands tremble.
public interface IDragHandler
{
    void OnBeginDrag(PointerEvent e);
    void OnDrag(PointerEvent e);
    void OnEndDrag(PointerEvent e);
}
