/*
 * Drives a scroll list by simulated pointer and wheel input and reads back where its content
 * stands. The window is 400 high and the content 1400, so the content can travel 1000; it hangs
 * from the top, where the offset is 0 and the normalized position 1. Input only takes effect with
 * a step, so DragTo and Release each make one, while Press leaves that to the caller. Reported
 * values gather in a list.
 */
namespace Trovanites.Engine.Tests;

public class ScrollTests
{
    readonly GameEngine engine = new(new HeadlessHost(), new() { Stepped = true });
    readonly ScrollRect scroll;
    readonly List<float> told = [];

    public ScrollTests()
    {
        var port = GameObject.Rect("list", Canvas.Create("canvas", 0).Transform).Add<Image>();
        port.TakesInput = true;
        port.Rectangle.SizeDelta = new(500, 400);
        scroll = port.GameObject.Add<ScrollRect>();
        scroll.Content = GameObject.Rect("content", port.Transform).Rectangle;
        scroll.Content.Anchor(0.5f, 1).Pivot = new(0.5f, 1);
        scroll.Content.SizeDelta = new(500, 1400);
        scroll.OnValueChanged += told.Add;
        Step();
    }

    float Top => scroll.Content.AnchoredPosition.Y;

    /// <summary>
    /// Cuts a longer time into steps of 0.02. The limit of 0.001 keeps a rounding remainder from
    /// adding a step.
    /// </summary>
    void Step(float seconds = 0.02f)
    {
        for (; seconds > 0.001f; seconds -= 0.02f) engine.Step(0.02);
    }

    void Press() => engine.InputSink.PointerPressed(new(540, 960));
    void DragTo(float y) { engine.InputSink.PointerMoved(new(540, 960 + y)); Step(); }
    void Release(float y) { engine.InputSink.PointerReleased(new(540, 960 + y)); Step(); }

    [Fact]
    public void The_content_follows_the_pointer_half_as_far_past_an_end_and_springs_back()
    {
        Press();
        DragTo(100);
        Assert.Equal(100, Top, 0.01);
        DragTo(-100);
        // Past the end only half of the pointer's way counts: -100 gives -50.
        Assert.Equal(-50, Top, 0.01);
        DragTo(50);
        Assert.Equal(50, Top, 0.01);
        DragTo(-200);
        Step(0.5f);
        Release(-200);
        // Held at -200 it stood at -100; one step after release it is already on its way back.
        Assert.InRange(Top, -99, -1);
        Step(0.2f);
        Assert.Equal(0, Top, 0.02);
    }

    [Fact]
    public void Released_in_motion_it_glides_on_and_a_touch_stops_it()
    {
        Press();
        // 20 units per step of 0.02 is a speed of 1000 a second.
        for (int y = 20; y <= 200; y += 20) DragTo(y);
        Release(200);
        float released = Top;
        Step(0.1f);
        Assert.True(Top > released + 30);
        Press();
        Step();
        float touched = Top;
        Step(0.1f);
        Assert.Equal(touched, Top);
    }

    [Fact]
    public void It_knows_its_place_while_its_window_has_no_size()
    {
        scroll.Transform.LocalScale = Vector3.Zero;
        scroll.NormalizedPosition = 0.25f;
        Assert.Equal(0.25f, scroll.NormalizedPosition, 0.001f);
        // (1 - 0.25) * 1000 = 750.
        Assert.Equal(750, Top, 0.01);
    }

    [Fact]
    public void The_wheel_moves_by_notches_and_never_past_an_end()
    {
        engine.InputSink.WheelTurned(new(540, 960), -2);
        Step();
        // A notch is 120 units, and 1 - 240 / 1000 is the 0.76 reported.
        Assert.Equal(240, Top, 0.01);
        Assert.Equal([0.76f], told);
        engine.InputSink.WheelTurned(new(540, 960), 3);
        Step();
        Assert.Equal(0, Top, 0.01);
        engine.InputSink.WheelTurned(new(540, 960), 1);
        Step();
        // The last notch moves nothing at the top and so reports nothing.
        Assert.Equal([0.76f, 1], told);
    }

    [Fact]
    public void Short_content_stays_at_the_top_and_reads_1()
    {
        scroll.NormalizedPosition = 0;
        Assert.Equal(1000, Top, 0.01);
        Step();
        Assert.Equal([0f], told);
        scroll.Content.SetHeight(200);
        Step();
        Assert.Equal((0f, 1f), (Top, scroll.NormalizedPosition));
        Press();
        DragTo(80);
        Assert.Equal(0, Top);
    }
}
