/*
 * Scrolls content by drag, wheel or code, with a spring at the ends and a glide after release.
 * Input handlers and NormalizedPosition write Offset at once, while OnLateUpdate does what takes
 * time: it measures the drag's speed, springs back or glides, then reports a change. The offset
 * runs from 0 to Room, and only a drag may carry it beyond. Other ways of moving first call
 * StopMoving, so that no old motion fights them.
 */
using System.Numerics;

namespace Trovanites.Engine;

/// Moves `Content` behind `Viewport`, its parent, in one direction: up and down unless `Vertical` is off.
public class ScrollRect : Component, IDragHandler, IScrollHandler
{
    const float WheelStep = 120, SpringTime = 0.2f, SpeedKept = 0.13f, Standstill = 10;

    RectTransform? viewport;
    float speed, springLeft, lastOffset, lastRoom, lastPosition = 1;
    bool dragging;

    public RectTransform Content = null!;
    /// The component's own rectangle unless set.
    public RectTransform Viewport { get => viewport ?? Rectangle; set => viewport = value; }
    /// <summary>
    /// Vertical wins if both are on, as Axis looks at it alone.
    /// </summary>
    public bool Horizontal, Vertical = true;
    /// Once a frame, whoever moved the content.
    public event Action<float>? OnValueChanged;

    /// 1 is the top, or the right end.
    public float NormalizedPosition
    {
        // With a room of 200 and an offset of 50 this is 0.75 upright and 0.25 sideways.
        get => Room <= 0 ? 1 : Vertical ? 1 - Offset / Room : Offset / Room;
        set
        {
            StopMoving();
            Offset = Math.Clamp(Vertical ? 1 - value : value, 0, 1) * Room;
        }
    }

    int Axis => Vertical ? 1 : 0;

    /// How far the content can move.
    float Room => MathF.Max(0, Content.Size[Axis] * Content.LocalScale[Axis] - Viewport.Size[Axis]);

    /// How far it has moved from its beginning. Also in a window that has no size yet, as it is only opening.
    float Offset
    {
        get
        {
            Rect c = Content.Rect, v = Viewport.Rect;
            Vector3 place = Content.LocalPosition, scale = Content.LocalScale;
            // Measured between the top edges, or the left ones, in the viewport's space, which is
            // why the content must be its child.
            return Vertical ? place.Y + scale.Y * (c.Y + c.Height) - v.Y - v.Height : v.X - place.X - scale.X * c.X;
        }
        set
        {
            float way = value - Offset;
            if (way != 0) Content.AnchoredPosition += Vertical ? new Vector2(0, way) : new Vector2(-way, 0);
        }
    }

    public void StopMoving() => speed = springLeft = 0;

    public virtual void OnBeginDrag(PointerEvent e)
    {
        StopMoving();
        dragging = true;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        float room = Room;
        if (!dragging || room <= 0 || !(Horizontal || Vertical)) return;
        float way = Vertical ? e.Delta.Y : -e.Delta.X, scale = Viewport.Scale[Axis];
        // Beyond an end the content follows half as far.
        float offset = Offset, end = Math.Clamp(offset, 0, room);
        // Undoes the halving before adding the new way, or it would be halved again at each event.
        // In a room of 100, offset 110 counts as 120; 20 more make 140, shown as 120.
        offset = end + (offset - end) * 2 + (scale > 0 ? way / scale : 0);
        end = Math.Clamp(offset, 0, room);
        Offset = end + (offset - end) / 2;
    }

    public virtual void OnEndDrag(PointerEvent e) => dragging = false;

    public void OnScroll(PointerEvent e)
    {
        StopMoving();
        Offset = Math.Clamp(Offset - e.Wheel * WheelStep, 0, Room);
    }

    protected internal override void OnDisabled()
    {
        StopMoving();
        dragging = false;
    }

    protected internal override void OnLateUpdate()
    {
        float time = Clock.UnscaledDelta, room = Room, offset = Offset, end = Math.Clamp(offset, 0, room);
        // Content that shrank or grew is put back at once, without a spring, unless it is being
        // dragged.
        if (room <= 0 || room != lastRoom && !dragging && offset != end) Offset = end;
        else if (dragging) speed = time > 0 ? float.Lerp(speed, (offset - lastOffset) / time, MathF.Min(1, time * 10)) : speed;
        else if (MathF.Abs(offset - end) > 0.01f) SpringBack(offset, end, time);
        else if (speed != 0) Glide(offset, room, time);
        lastRoom = room;
        float position = NormalizedPosition;
        offset = Offset;
        // The position can change with the offset still, when the room does.
        if (offset == lastOffset && position == lastPosition) return;
        (lastOffset, lastPosition) = (offset, position);
        OnValueChanged.Raise(position);
    }

    void SpringBack(float offset, float end, float time)
    {
        speed = 0;
        if (springLeft <= 0) springLeft = SpringTime;
        float left = MathF.Max(0, springLeft - time), share = left / springLeft;
        springLeft = left;
        // The shares multiply to the square of the time left: 40 beyond the end become 10 after
        // 0.1 seconds, at any frame rate.
        Offset = end + (offset - end) * share * share;
    }

    void Glide(float offset, float room, float time)
    {
        float next = offset + speed * time;
        Offset = Math.Clamp(next, 0, room);
        // An end stops the glide; otherwise 13% of the speed is left after a second.
        speed = next < 0 || next > room || MathF.Abs(speed) < Standstill ? 0 : speed * MathF.Pow(SpeedKept, time);
    }
}

public static class ScrollTweens
{
    /// <summary>
    /// Goes through the setter, so each step stops a glide or spring and is held within 0 and 1.
    /// </summary>
    public static Tween ScrollTo(this ScrollRect s, float position, float duration) =>
        Tweens.Make(s, static s => s.NormalizedPosition, static (s, v) => s.NormalizedPosition = v, position, duration);
}
