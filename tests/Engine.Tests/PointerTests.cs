/*
 * Tests how presses, moves and releases become down, up, click and drag calls, and which later
 * clicks are heard when things appear under a busy hand. Surfaces are placed by their distance
 * from the middle of the canvas, and `At` turns the same distance into a screen point. `Button`
 * and `Dragged` write to the shared list `seen`, which `Expect` compares and empties. `Clicked`
 * only counts, for the tests where the time between clicks decides. Those depend on `Rest`, which
 * moves the engine's clock on in small steps.
 */
namespace Trovanites.Engine.Tests;

public class PointerTests
{
    readonly GameEngine engine = new(new HeadlessHost(), new() { Stepped = true });
    readonly List<string> seen = [];
    readonly Canvas canvas = Canvas.Create("canvas", 0);

    sealed class Button : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public List<string> Seen = null!;
        /// <summary>
        /// Runs inside the down call, after its note, so a test can hide or destroy the button in
        /// the middle of its press.
        /// </summary>
        public Action? Pressed;
        public void OnPointerDown(PointerEvent e) { Seen.Add($"{GameObject.Name} down"); Pressed?.Invoke(); }
        public void OnPointerUp(PointerEvent e) => Seen.Add($"{GameObject.Name} up{(e.IsMoving ? " moving" : "")}");
        public void OnPointerClick(PointerEvent e) => Seen.Add($"{GameObject.Name} click");
    }

    sealed class Dragged : Component, IDragHandler
    {
        public List<string> Seen = null!;
        public bool Takes;
        public void OnBeginDrag(PointerEvent e)
        {
            Seen.Add($"{GameObject.Name} begin");
            // Taking the press away from its target spares that target the up call, and the second
            // flag rules out the click.
            if (Takes) { e.PressTarget = null; e.ClickEligible = false; }
        }
        public void OnDrag(PointerEvent e) => Seen.Add($"{GameObject.Name} drag");
        public void OnEndDrag(PointerEvent e) => Seen.Add($"{GameObject.Name} end");
    }

    Image Surface(string name, Transform parent, float x = 0, float size = 200)
    {
        var image = GameObject.Rect(name, parent).Add<Image>();
        image.TakesInput = true;
        image.Rectangle.AnchoredPosition = new(x, 0);
        image.Rectangle.SizeDelta = new(size);
        return image;
    }

    Button AddButton(GameObject o) { var b = o.Add<Button>(); b.Seen = seen; return b; }
    Dragged AddDragged(GameObject o, bool takes = false) { var d = o.Add<Dragged>(); (d.Seen, d.Takes) = (seen, takes); return d; }

    static Vector2 At(float x) => new(540 + x, 960);

    /// <summary>
    /// Presses at the first point, visits every point, the first included, and releases at the
    /// last. The two seconds of rest afterwards keep one gesture from counting as a quick follow-up
    /// of another.
    /// </summary>
    void Drag(params float[] way)
    {
        engine.InputSink.PointerPressed(At(way[0]));
        foreach (float x in way) engine.InputSink.PointerMoved(At(x));
        engine.InputSink.PointerReleased(At(way[^1]));
        engine.Step(0.02);
        Rest(2);
    }

    void Rest(double seconds)
    {
        // Rounds up to whole steps: 0.25 takes 13 steps, or 0.26 seconds.
        for (; seconds > 0; seconds -= 0.02) engine.Step(0.02);
    }

    /// <summary>
    /// `rest` comes after the release, so in a loop it is the time between one click and the next.
    /// </summary>
    void Click(double rest, float x = 0)
    {
        engine.InputSink.PointerPressed(At(x));
        engine.InputSink.PointerReleased(At(x));
        Rest(rest);
    }

    void Expect(string notifications)
    {
        Assert.Equal(notifications, string.Join(", ", seen));
        seen.Clear();
    }

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_object()
    {
        AddButton(Surface("a", canvas.Transform, -100).GameObject);
        AddButton(Surface("b", canvas.Transform, 100).GameObject);
        Drag(-100);
        Expect("a down, a up, a click");
        Drag(-50, 50);
        Expect("a down, a up");
    }

    /// <summary>
    /// Besides counting, it gives the engine the properties by which it judges quick clicks.
    /// `Button` implements the same interface without them.
    /// </summary>
    sealed class Clicked : Component, IPointerClick
    {
        public object? Series { get; set; }
        public bool IsDear { get; set; }
        public bool IsResumed { get; set; }
        /// <summary>
        /// A time on `Clock.Real`. An earlier click is handed back through `Input.IgnoreClick` and
        /// not counted.
        /// </summary>
        public double ListensFrom;
        public Action? OnClick;
        public int Clicks, Unread;
        public void OnPointerClick(PointerEvent e)
        {
            if (Clock.Real < ListensFrom)
            {
                Input.IgnoreClick();
                return;
            }
            Clicks++;
            OnClick?.Invoke();
        }
        /// <summary>
        /// Called in place of a click that came before a dear button could have been read.
        /// </summary>
        public void OnUnread() => Unread++;
    }

    /// What the first click brings, and how many of the later ones it hears. Who clicks slowly is told when it was too early.
    [Theory]
    // An ordinary button, and one that nobody taps unread.
    [InlineData(false, false, 0.15, 0, 0)]
    [InlineData(false, false, 0.5, 0, 0)]
    [InlineData(false, false, 0.6, 9, 0)]
    [InlineData(false, true, 0.4, 0, 0)]
    // Who insists gets through.
    [InlineData(false, true, 0.6, 7, 2)]
    [InlineData(false, true, 1, 8, 1)]
    [InlineData(false, true, 1.3, 9, 0)]
    // Both close something.
    [InlineData(true, false, 0.1, 9, 0)]
    public void What_a_click_brings_hears_the_next_once_it_was_seen(bool isSeries, bool isDear, double apart, int heard, int unread)
    {
        // Each button lies at the same place in front of the one before, so once the second exists
        // the first gets no more clicks.
        Clicked Add() => Surface("button", canvas.Transform).GameObject.Add<Clicked>();
        var (first, second) = (Add(), (Clicked?)null);
        object? series = isSeries ? "way out" : null;
        first.Series = series;
        first.OnClick = () =>
        {
            second = Add();
            (second.Series, second.IsDear) = (series, isDear);
        };
        // The first click brings the second button, which leaves nine for it. At 0.6 apart a dear
        // one gets clicks after 0.6 and 1.2 seconds, both unread, and hears the other seven; at
        // 1.3 apart it hears all nine. At 0.4 the hand never pauses long enough for either.
        for (int i = 0; i < 10; i++) Click(apart);
        Assert.Equal((1, heard, unread), (first.Clicks, second!.Clicks, second.Unread));
    }

    /// Quick clicks that began too early: it still grew, or nobody had seen yet what came by itself.
    [Theory]
    [InlineData(0.4, false)]
    [InlineData(0, true)]
    [InlineData(2, true)]
    public void A_hand_that_came_too_early_is_heard_once(double listensFrom, bool comesByItself)
    {
        // Clicked first so that the hand is already busy when the card appears. At -300 it ends at
        // -200 and doesn't touch the card, which starts at -100.
        Surface("opener", canvas.Transform, -300).GameObject.Add<Clicked>();
        Click(0.2, -300);
        if (comesByItself) Input.AwaitRest(Input.Reading);
        var card = Surface("card", canvas.Transform).GameObject.Add<Clicked>();
        // With 2 seconds, the first eight of the ten clicks fall before this time. In every case
        // just one click may count, however many follow.
        card.ListensFrom = Clock.Real + listensFrom;
        for (int i = 0; i < 10; i++) Click(0.25);
        Assert.Equal(1, card.Clicks);
    }

    /// Something comes while a level is bought again and again, and is clicked away. The hand never rests.
    [Theory]
    [InlineData(true, false, 6)]
    [InlineData(false, false, 0)]
    [InlineData(true, true, 1)]
    public void The_hand_goes_on_with_what_it_clicked_before(bool isKnown, bool isDear, int heard)
    {
        // The level is its own series, so no other component shares it. `IsResumed` lets it pick
        // up again once the window is gone.
        var level = Surface("level", canvas.Transform).GameObject.Add<Clicked>();
        (level.Series, level.IsResumed, level.IsDear) = (level, true, isDear);
        // This click is part of the expected count: 6 is this one and five after the window has
        // closed, and the dear level's 1 is this one alone.
        if (isKnown) Click(0.15);
        var window = Surface("window", canvas.Transform);
        var way = window.GameObject.Add<Clicked>();
        way.OnClick = () => window.GameObject.Destroy();
        // The window came by itself, so its first clicks are held off; one then gets through and
        // destroys it, and the rest of the twenty fall on the level.
        Input.AwaitRest(1, isToBeRead: true);
        for (int i = 0; i < 20; i++) Click(0.15);
        Assert.Equal((1, heard), (way.Clicks, level.Clicks));
    }

    /// However long the hand has rested, it was clicking at what lay there before.
    [Theory]
    [InlineData(false, 0.2, 0, 0)]
    [InlineData(false, 0.6, 1, 0)]
    [InlineData(true, 0.6, 0, 1)]
    [InlineData(true, 1.3, 1, 0)]
    public void What_comes_by_itself_is_seen_before_it_hears(bool isDear, double after, int heard, int unread)
    {
        var before = Surface("before", canvas.Transform).GameObject.Add<Clicked>();
        // Shares its series with the button that follows. This must not shorten the wait, because
        // the button wasn't brought by a click.
        before.Series = "way out";
        Drag(0);
        var button = Surface("button", canvas.Transform).GameObject.Add<Clicked>();
        (button.Series, button.IsDear) = ("way out", isDear);
        Input.AwaitRest(Input.Reading);
        Rest(after);
        // A single click after the pause. 0.2 is too early for any button; 0.6 is enough for an
        // ordinary one but leaves a dear one unread; 1.3 is enough for both.
        Click(0.02);
        Assert.Equal((1, heard, unread), (before.Clicks, button.Clicks, button.Unread));
    }

    /// Hands slip. Whoever has clicked nothing tries again at once.
    [Fact]
    public void A_click_after_a_slip_counts()
    {
        var list = Surface("list", canvas.Transform, 0, 800);
        AddDragged(list.GameObject);
        var button = Surface("button", list.Transform).GameObject.Add<Clicked>();
        // The first press slips by 30, which the list takes as a drag, so no click results. The
        // second follows after only 0.1 seconds and must count, as there was no earlier click to
        // be quick after.
        foreach (float to in (float[])[30, 0])
        {
            engine.InputSink.PointerPressed(At(0));
            engine.InputSink.PointerMoved(At(to));
            engine.InputSink.PointerReleased(At(to));
            Rest(0.1);
        }
        Assert.Equal(1, button.Clicks);
    }

    [Fact]
    public void A_surface_without_handler_swallows_taps_until_it_is_gone()
    {
        AddButton(Surface("a", canvas.Transform).GameObject);
        // Canvas order 1 puts it in front of the button's canvas. It takes the hit and, without a
        // handler, doesn't pass it on to what lies below.
        var overlay = Surface("overlay", Canvas.Create("top", 1).Transform);
        Drag(0);
        Expect("");
        overlay.TakesInput = false;
        Drag(0);
        Expect("a down, a up, a click");
    }

    [Fact]
    public void What_has_left_the_picture_takes_no_taps()
    {
        // The surface covers 980 to 1180 on a screen 1080 wide. `At(600)` is 1140, on the surface
        // but off the screen; `At(500)` is 1040, on both.
        AddButton(Surface("a", canvas.Transform, 540).GameObject);
        Drag(600);
        Expect("");
        Drag(500);
        Expect("a down, a up, a click");
    }

    [Fact]
    public void What_is_shrunk_to_nothing_takes_no_taps()
    {
        AddButton(Surface("a", canvas.Transform).GameObject);
        // Added later, it lies in front and would swallow the tap, but with a height of zero it
        // has no area to hit.
        Surface("flat", canvas.Transform).Transform.LocalScale = new(1, 0, 1);
        Drag(0);
        Expect("a down, a up, a click");
    }

    [Fact]
    public void A_drag_taken_by_another_object_releases_the_button_without_click()
    {
        var list = Surface("list", canvas.Transform, 0, 800);
        AddDragged(list.GameObject);
        AddButton(Surface("a", list.Transform).GameObject);
        // A move of 26 is still a click, while 30 starts a drag. The list then takes over: the
        // button gets its up, marked as moving, before the first drag call, and no click follows.
        Drag(0, 26, 0);
        Expect("a down, a up, a click");
        Drag(0, 30, 34);
        Expect("a down, list begin, a up moving, list drag, list drag, list end");
    }

    [Theory]
    [InlineData(false, "a down, a begin, a drag, a up, a click, a end")]
    [InlineData(true, "a down, a begin, a drag, a end")]
    public void A_button_that_drags_itself_decides_about_its_click(bool takes, string expected)
    {
        var button = Surface("a", canvas.Transform).GameObject;
        AddButton(button);
        AddDragged(button, takes);
        Drag(0, 30);
        Expect(expected);
    }

    [Fact]
    public void What_was_hidden_during_its_press_gets_nothing_more()
    {
        var button = AddButton(Surface("a", canvas.Transform).GameObject);
        AddDragged(button.GameObject);
        // Shown again before the release, and still it gets no up, drag or click: hiding ends the
        // press for good.
        button.Pressed = () => { button.GameObject.SetActive(false); button.GameObject.SetActive(true); };
        Drag(0, 50);
        Expect("a down");
        button.Pressed = () => button.GameObject.Destroy();
        Drag(0, 50);
        Expect("a down");
    }

    [Fact]
    public void A_lost_pointer_ends_the_press_without_click()
    {
        AddButton(Surface("a", canvas.Transform).GameObject);
        engine.InputSink.PointerPressed(At(0));
        engine.InputSink.PointerLost();
        // The press is over already, so this release must add nothing.
        engine.InputSink.PointerReleased(At(0));
        engine.Step(0.02);
        Expect("a down, a up moving");
    }

    [Fact]
    public void Hits_are_listed_front_to_back_and_respect_groups_viewports_and_canvases()
    {
        var sprite = new GameObject("orb").Add<SpriteRenderer>();
        (sprite.Size, sprite.TakesInput) = (new(50), true);
        var port = Surface("port", canvas.Transform, 0, 100);
        port.GameObject.Add<Viewport>();
        Surface("row", port.Transform, 0, 600);
        var group = Surface("group", canvas.Transform, 0, 600).GameObject.Add<CanvasGroup>();
        var menu = Canvas.Create("menu", 0, canvas.Transform);
        Surface("menu-row", menu.Transform, 0, 600);

        string Hits(float x)
        {
            var hits = new List<GameObject>();
            Input.HitAll(At(x), hits);
            return string.Join(" ", hits.Select(h => h.Name));
        }

        // All five lie under the middle. At 100 the port, which ends at 50, is missed, and so is
        // its row: though 600 wide, it is clipped by the port's viewport.
        Assert.Equal("menu-row group row port orb", Hits(0));
        Assert.Equal("menu-row group", Hits(100));
        // A disabled canvas takes its row out of the hits, and a group that doesn't block input
        // takes out its own surface, so what lies behind comes to the front.
        menu.Enabled = false;
        group.BlocksInput = false;
        Assert.Equal("row port orb", Hits(0));
    }
}
