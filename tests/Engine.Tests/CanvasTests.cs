namespace Trovanites.Engine.Tests;

public class CanvasTests
{
    DrawList drawn = new();
    readonly GameEngine engine;
    readonly Canvas canvas;

    public CanvasTests()
    {
        engine = new(new HeadlessHost(draw: list => drawn = list), new() { Stepped = true });
        canvas = Canvas.Create("canvas", 0);
    }

    static Image Add(string name, Transform parent, float width = 100, float height = 100)
    {
        var image = GameObject.Rect(name, parent).Add<Image>();
        image.Rectangle.SizeDelta = new(width, height);
        return image;
    }

    [Fact]
    public void Rectangles_follow_their_parent_at_once()
    {
        var panel = Add("panel", canvas.Transform, 400, 200).Rectangle;
        var bar = Add("bar", panel).Rectangle.Fill(left: 10, bottom: 20, right: 30, top: 40);
        Assert.Equal(new Vector2(360, 140), bar.Size);
        Assert.Equal(new Vector3(-10, -10, 0), bar.Position);
        panel.SetWidth(1000);
        Assert.Equal(new Vector2(960, 140), bar.Size);
        var corner = Add("corner", panel, 50, 50).Rectangle.Anchor(1, 1);
        corner.Pivot = new(1, 1);
        Assert.Equal(new Vector3(500, 100, 0), corner.Position);
        panel.Pivot = new(0, 0);
        panel.AnchoredPosition = new(7, 0);
        Assert.Equal(new Vector3(1007, 200, 0), corner.Position);
        corner.SetParent(canvas.Transform);
        Assert.Equal(new Vector3(1007, 200, 0), corner.Position);
    }

    [Fact]
    public void Viewports_clip_what_is_drawn_and_cut_each_other()
    {
        var outer = Add("outer", canvas.Transform, 200, 200);
        outer.GameObject.Add<Viewport>();
        var inner = Add("inner", outer.Transform, 200, 200);
        inner.Rectangle.AnchoredPosition = new(100, 0);
        inner.GameObject.Add<Viewport>();
        Add("outside", inner.Transform).Rectangle.AnchoredPosition = new(90, 0);
        Add("after", canvas.Transform);
        engine.Step(0.02);
        Assert.Equal(3, drawn.QuadCount);
        Assert.Equal([new Rect(-100, -100, 200, 200), new Rect(0, -100, 100, 200), null], drawn.Runs.ToArray().Select(r => r.Clip));
    }

    [Fact]
    public void A_stack_follows_shown_children_texts_and_inner_stacks()
    {
        var stack = GameObject.Rect("stack", canvas.Transform).Add<Stack>();
        (stack.Direction, stack.Spacing, stack.FitSize) = (StackDirection.Right, 10, true);
        var first = Add("first", stack.Transform, 50);
        var inner = GameObject.Rect("inner", stack.Transform).Add<Stack>();
        (inner.Direction, inner.FitSize) = (StackDirection.Right, true);
        var label = GameObject.Rect("label", inner.Transform).Add<Text>();
        label.Value = "12";
        engine.Step(0.02);
        Assert.Equal(60 + label.PreferredWidth, stack.Rectangle.Size.X, 0.01);
        first.GameObject.SetActive(false);
        label.Value = "123456";
        engine.Step(0.02);
        Assert.Equal(label.PreferredWidth, stack.Rectangle.Size.X, 0.01);
        Assert.Equal(stack.Transform.Position.X, label.Transform.Position.X, 0.01);
    }
}
