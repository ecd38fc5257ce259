/*
 * Places a rectangle by anchors, pivot and offsets relative to its parent. Size is cached until
 * MarkStale, while LocalPosition is worked out from the parent's rectangle on each reading. Each
 * property setter calls MarkStale, which also reaches the children, as their size and place depend
 * on this one.
 */
using System.Numerics;

namespace Trovanites.Engine;

/// A rectangle on a canvas. Anchors are fractions of the parent, the pivot is one of its own size; `SizeDelta` adds to the anchored span.
public sealed class RectTransform : Transform
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), anchored, sizeDelta = new(100);
    Vector2 size;
    float depth;
    bool sizeStale = true;

    public Vector2 AnchorMin { get => anchorMin; set { anchorMin = value; MarkStale(); } }
    public Vector2 AnchorMax { get => anchorMax; set { anchorMax = value; MarkStale(); } }
    public Vector2 Pivot { get => pivot; set { pivot = value; MarkStale(); } }
    public Vector2 AnchoredPosition { get => anchored; set { anchored = value; MarkStale(); } }
    public Vector2 SizeDelta { get => sizeDelta; set { sizeDelta = value; MarkStale(); } }

    public Vector2 Size
    {
        get
        {
            if (!sizeStale) return size;
            // Anchors 0 and 1 in a parent 400 wide with a SizeDelta of -20 give 380; without a
            // RectTransform as parent, SizeDelta alone counts.
            size = (anchorMax - anchorMin) * (Parent is RectTransform p ? p.Size : Vector2.Zero) + sizeDelta;
            sizeStale = false;
            return size;
        }
    }

    /// In the object's own space, the pivot at (0, 0).
    public Rect Rect => new(-pivot.X * Size.X, -pivot.Y * Size.Y, Size.X, Size.Y);

    /// <summary>
    /// Corrects SizeDelta by the difference, which also works for stretched anchors: from 380 to
    /// 200 the delta goes from -20 to -200, and 400 - 200 is 200.
    /// </summary>
    public void SetWidth(float width) => SizeDelta = new(sizeDelta.X + width - Size.X, sizeDelta.Y);
    public void SetHeight(float height) => SizeDelta = new(sizeDelta.X, sizeDelta.Y + height - Size.Y);
    public void SetSize(float width, float height) { SetWidth(width); SetHeight(height); }

    /// Both anchors at one point of the parent.
    public RectTransform Anchor(float x, float y) { AnchorMin = AnchorMax = new(x, y); return this; }

    /// Spans the whole parent, less these margins.
    public RectTransform Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = new(-left - right, -bottom - top);
        // Uses the sizeDelta just set and the present pivot, so set the pivot first. Margins 10
        // and 20 with pivot 0.5: 10 - 30 * 0.5 = -5.
        AnchoredPosition = new(left + (sizeDelta.X * pivot.X), bottom + (sizeDelta.Y * pivot.Y));
        return this;
    }

    Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not RectTransform p) return Vector2.Zero;
            var r = p.Rect;
            return r.Min + (anchorMin + (anchorMax - anchorMin) * pivot) * r.Size;
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchored, depth);
        set
        {
            anchored = new Vector2(value.X, value.Y) - AnchorPoint;
            depth = value.Z;
            MarkStale();
        }
    }

    protected override void MarkStale()
    {
        // Both must be stale to stop here: reading Size clears only its own flag, and children may
        // have read theirs from it.
        if (stale && sizeStale) return;
        stale = sizeStale = true;
        MarkChildrenStale();
    }
}
