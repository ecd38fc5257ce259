/*
 * Follows one press from Down through Move to Up or Lose and tells the components on the objects
 * concerned. Down finds the targets for press, click and drag and asks the ClickSeries whether the
 * click is meant; Move may turn the press into a drag; Up may make it a click. Both endings run
 * through End, which clears the press and reports the release to the series. Targets are held as
 * Shown, so one that has been hidden meanwhile gets nothing more.
 */
using System.Numerics;

namespace Trovanites.Engine;

/// The one pointer: turns posted moves into notifications.
sealed class Pointer(InputState input)
{
    /// Hands tremble, and quick clicks slip.
    const float DragDistance = 28;

    readonly ClickSeries series = new();
    PointerEvent? press;
    Shown clickTarget, dragTarget;

    public Vector2 Position { get; private set; }
    public GameObject? LastPressed { get; private set; }
    public bool IsClicking { get; private set; }

    public void AwaitRest(double longest, bool isToBeRead)
    {
        series.Spread(longest);
        if (isToBeRead) series.End();
    }

    public void IgnoreClick()
    {
        if (IsClicking) series.Forget();
    }

    /// <summary>
    /// Means changes nothing in the series, so asking has no effect on later clicks.
    /// </summary>
    public bool Hears(Vector2 at) => series.Means(ClickHandler(input.Hits.First(at, out _), at), at);

    public void Down(Vector2 at)
    {
        // A press that is still open is ended first, so its target gets a release before the new
        // press begins.
        Lose();
        Position = at;
        var hit = input.Hits.First(at, out var camera);
        var e = press = new() { Position = at, PressPosition = at, PressCamera = camera };
        // Set for every press, meant or not: one beside a text field takes the focus from it.
        input.Focus = hit?.GetInParents<ITextTarget>();
        bool isMeant = series.Press(ClickHandler(hit, at), at);
        if (isMeant) LastPressed = hit;
        if (hit == null) return;
        hit.GetInParents<ScrollRect>()?.StopMoving();
        var down = Taker<IPointerDown>(hit);
        var click = Taker<IPointerClick>(hit);
        // What isn't meant may still be dragged.
        if (!isMeant) (down, click) = (down == click ? null : down, null);
        clickTarget = new(click);
        dragTarget = new(Taker<IDragHandler>(hit));
        e.PressTarget = down ?? click;
        Send<IPointerDown>(down, e, static (h, e) => h.OnPointerDown(e));
    }

    public void Move(Vector2 at)
    {
        Position = at;
        if (press is not { } e || at == e.Position) return;
        e.Delta = at - e.Position;
        e.Position = at;
        e.IsMoving = true;
        if (!e.IsDragging)
        {
            // At 27 units it is still a press, at 28 a drag, if something takes drags.
            if (Vector2.Distance(e.PressPosition, at) < DragDistance || dragTarget.Object is not { } taker) return;
            e.IsDragging = true;
            Send<IDragHandler>(taker, e, static (h, e) => h.OnBeginDrag(e));
            // When another object takes over the drag, the pressed one is released now and its
            // click is lost. Clearing PressTarget keeps Up from releasing it twice. If both are
            // the same object, it keeps the press and may still be clicked.
            if (e.PressTarget is { } pressed && pressed != taker)
            {
                e.ClickEligible = false;
                e.PressTarget = null;
                Send<IPointerUp>(pressed, e, static (h, e) => h.OnPointerUp(e));
            }
        }
        Send<IDragHandler>(dragTarget.Object, e, static (h, e) => h.OnDrag(e));
    }

    public void Up(Vector2 at)
    {
        // The last stretch counts as a move, so a drag ends where the pointer was released.
        Move(at);
        if (press is not { } e) return;
        e.Delta = Vector2.Zero;
        e.IsMoving = false;
        Send<IPointerUp>(e.PressTarget, e, static (h, e) => h.OnPointerUp(e));
        if (e.ClickEligible && e.PressTarget != null && clickTarget.Object is { } target)
        {
            IsClicking = true;
            // Looks again under the pointer: the click counts only if its nearest taker is still
            // the pressed one. Otherwise the series forgets the target, as it has met nothing.
            if (input.Hits.First(at, out _) is { } hit && Taker<IPointerClick>(hit) == target) Send<IPointerClick>(target, e, static (h, e) => h.OnPointerClick(e));
            else IgnoreClick();
            IsClicking = false;
        }
        End(e);
    }

    public void Lose()
    {
        if (press is not { } e) return;
        e.ClickEligible = false;
        // Tells the target that this release is no ordinary one; Up sets it to false.
        e.IsMoving = true;
        Send<IPointerUp>(e.PressTarget, e, static (h, e) => h.OnPointerUp(e));
        End(e);
    }

    void End(PointerEvent e)
    {
        // Sent before the targets are cleared, as it needs the drag's.
        if (e.IsDragging) Send<IDragHandler>(dragTarget.Object, e, static (h, e) => h.OnEndDrag(e));
        press = null;
        series.Release(e.Position, e.ClickEligible);
        clickTarget = dragTarget = default;
    }

    public void Turn(Vector2 at, float notches)
    {
        if (input.Hits.First(at, out var camera) is not { } hit) return;
        // The wheel gets an event of its own, so an open press stays as it is.
        var e = new PointerEvent { Position = at, PressPosition = at, PressCamera = camera, Wheel = notches };
        Send<IScrollHandler>(Taker<IScrollHandler>(hit), e, static (h, e) => h.OnScroll(e));
    }

    /// The nearest object upwards with such a component in effect.
    static GameObject? Taker<T>(GameObject hit) where T : class
    {
        for (Transform? t = hit.Transform; t != null; t = t.Parent)
            foreach (var c in t.GameObject.Components)
                if (c is T && c.IsInEffect) return t.GameObject;
        return null;
    }

    static IPointerClick? ClickHandler(GameObject? hit, Vector2 at) =>
        hit == null ? null : Taker<IPointerClick>(hit)?.Components.OfType<IPointerClick>().First(static c => ((Component)c).IsInEffect).Reached(at);

    static void Send<T>(GameObject? target, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (target == null) return;
        // Goes by index and reads the count anew, so a handler may add or remove components. A
        // fault in one handler doesn't keep the next from being told.
        for (int i = 0; i < target.Components.Count; i++)
            if (target.Components[i] is T handler && target.Components[i].IsInEffect)
                try { call(handler, e); } catch (Exception x) { Log.Fault(x, handler); }
    }
}
