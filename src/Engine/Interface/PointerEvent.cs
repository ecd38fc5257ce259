using System.Numerics;

namespace Trovanites.Engine;

/// One press from its start to its end. Screen points count from the lower left corner, in canvas units.
public sealed class PointerEvent
{
    Shown pressTarget;

    public Vector2 Position { get; internal set; }
    /// Since the notification before.
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal init; }
    /// The camera that sees what was pressed.
    public required Camera PressCamera { get; init; }
    /// Gets the release. Clear it, and `ClickEligible`, to end the press early. Null once the object has been hidden.
    public GameObject? PressTarget { get => pressTarget.Object; set => pressTarget = new(value); }
    public bool ClickEligible = true;
    /// Also when the press ends because a drag takes it over or the window loses the pointer.
    public bool IsMoving { get; internal set; }
    public bool IsDragging { get; internal set; }
    /// Notches, up is positive.
    public float Wheel { get; internal init; }

    /// The pointer in an object's own space.
    public Vector2 In(Transform t) => ToLocal(Position, t);
    public bool IsOver(RectTransform rectangle) => rectangle.Rect.Contains(In(rectangle));

    Vector2 ToLocal(Vector2 screen, Transform t)
    {
        var p = t.ToLocal(PressCamera.ScreenToWorld(screen));
        return new(p.X, p.Y);
    }
}

/// An object for as long as it has not been hidden or destroyed, not even for a moment.
readonly struct Shown(GameObject? o)
{
    readonly int hidden = o?.TimesHidden ?? 0;
    public GameObject? Object => o.Exists() && o.ActiveInHierarchy && o.TimesHidden == hidden ? o : null;
}
