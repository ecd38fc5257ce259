/*
 * Lays out active children along one axis, each frame or on demand. Rebuild first settles the
 * sizes and adds up the length, then places the children by the final rectangle. Nested stacks are
 * rebuilt on the way, since their length counts in their parent's.
 */
namespace Trovanites.Engine;

public enum StackDirection { Down, Right }

/// Puts the shown children one after another, before drawing or at once by `Rebuild`. Texts take the length they need.
/// Across its direction a child keeps its place.
public sealed class Stack : Component
{
    public StackDirection Direction;
    public float Spacing;
    public Border Padding;
    /// The stack's own length follows its children.
    public bool FitSize;

    public void Rebuild()
    {
        bool down = Direction == StackDirection.Down;
        int axis = down ? 1 : 0;
        float length = down ? Padding.Top : Padding.Left, gap = 0;
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            if (!Shown(i, out var child)) continue;
            child.Get<Stack>()?.Rebuild();
            if (child.Get<Text>() is { } text) { if (down) child.SetHeight(text.PreferredHeight); else child.SetWidth(text.PreferredWidth); }
            // The gap is 0 before the first shown child: lengths 30 and 40 with spacing 5 give 75,
            // plus padding.
            length += gap + child.Size[axis];
            gap = Spacing;
        }
        length += down ? Padding.Bottom : Padding.Right;
        if (FitSize && length != Rectangle.Size[axis]) { if (down) Rectangle.SetHeight(length); else Rectangle.SetWidth(length); }

        // Read after the resize above, which may have moved the edges.
        var r = Rectangle.Rect;
        float at = down ? r.Y + r.Height - Padding.Top : r.X + Padding.Left;
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            if (!Shown(i, out var child)) continue;
            float size = child.Size[axis], pivot = child.Pivot[axis] * size;
            var place = child.LocalPosition;
            // Downwards the child's top edge meets `at`, and the pivot is counted up from its
            // lower edge.
            float wanted = down ? at - size + pivot : at + pivot;
            // Leaves children in place untouched, as this runs every frame.
            if (MathF.Abs(place[axis] - wanted) > 0.001f)
            {
                place[axis] = wanted;
                child.LocalPosition = place;
            }
            at += (size + Spacing) * (down ? -1 : 1);
        }
    }

    bool Shown(int index, out RectTransform child)
    {
        child = (RectTransform)Transform.Child(index);
        return child.GameObject.ActiveSelf;
    }

    protected internal override void OnLateUpdate() => Rebuild();
}
