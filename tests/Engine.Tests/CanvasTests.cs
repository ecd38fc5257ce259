/*
 * Tests layout, clipping and picture filling by reading back what a windowless engine draws. The
 * constructor builds the engine and one canvas, and the host's draw callback leaves the latest
 * list in `drawn`. Rectangles can be checked at once, but stacks and drawn quads are checked only
 * after `engine.Step`. Coordinates in the expectations have their zero in the middle of the
 * canvas.
 */
namespace Trovanites.Engine.Tests;

public class CanvasTests
{
    DrawList drawn = new();
    readonly GameEngine engine;
    readonly Canvas canvas;

    public CanvasTests()
    {
        // The engine comes first: `Canvas.Create` isn't handed one, yet this engine has to draw
        // the canvas.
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
        // The margins take 10 + 30 from the width and 20 + 40 from the height, so 400 x 200 leaves
        // 360 x 140. The middle moves by half the difference of opposite margins: (10 - 30) / 2 =
        // -10 and (20 - 40) / 2 = -10.
        var bar = Add("bar", panel).Rectangle.Fill(left: 10, bottom: 20, right: 30, top: 40);
        Assert.Equal(new Vector2(360, 140), bar.Size);
        Assert.Equal(new Vector3(-10, -10, 0), bar.Position);
        panel.SetWidth(1000);
        Assert.Equal(new Vector2(960, 140), bar.Size);
        var corner = Add("corner", panel, 50, 50).Rectangle.Anchor(1, 1);
        corner.Pivot = new(1, 1);
        Assert.Equal(new Vector3(500, 100, 0), corner.Position);
        // With its pivot at the lower left, the panel starts at (7, 0) and its upper right corner
        // lies at (7 + 1000, 200). The corner piece must be there without a step, and must stay
        // there when it changes parents.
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
        // Inner reaches from x = 0 to 200 and outer ends at 100, so what both let through is 0 to
        // 100. "outside" lies at 140 to 240 and gives no quad, which leaves three. "after" belongs
        // to no viewport, hence the null clip.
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
        // The first child's 50 and one gap of 10 make 60. Once that child is hidden, its gap must
        // go too, and the label's new width must pass through the inner stack to the outer one
        // within a single step.
        Assert.Equal(60 + label.PreferredWidth, stack.Rectangle.Size.X, 0.01);
        first.GameObject.SetActive(false);
        label.Value = "123456";
        engine.Step(0.02);
        Assert.Equal(label.PreferredWidth, stack.Rectangle.Size.X, 0.01);
        Assert.Equal(stack.Transform.Position.X, label.Transform.Position.X, 0.01);
    }

    /// A picture of 100 x 100 whose pixels cover its right half.
    static Sprite HalfEmpty() => new("half", 100, 100) { Region = new(new TexturePage(4, 4), 0, 0, 1, 1, new(50, 0, 50, 100)) };

    float DrawnArea()
    {
        // Steps first so that `drawn` holds the image as it is set now. Each quad is split into
        // the triangles 0-1-2 and 0-2-3, and half the cross product of two sides gives the area of
        // each.
        engine.Step(0.02);
        float area = 0;
        for (int q = 0; q < drawn.QuadCount; q++)
            for (int i = 1; i < 3; i++)
            {
                Vertex a = drawn.Vertices[q * 4], b = drawn.Vertices[q * 4 + i], c = drawn.Vertices[q * 4 + i + 1];
                area += MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;
                // Every point of the picture keeps its place.
                foreach (var v in new[] { a, b, c }) Assert.Equal((v.X - 0) / 100, v.U, 0.001);
            }
        return area;
    }

    /// <summary>
    /// The image spans -100 to 100, but only x from 0 to 100 has pixels. Horizontal 0.4 ends at -20
    /// and shows nothing; 0.75 ends at 50 and shows 50 x 200 = 10000. Radial 0.0625 is 22.5
    /// degrees, a triangle 100 high and 41.42 wide, so 2071.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.Horizontal, FillOrigin.Start, 0.4f, 0)]
    [InlineData(FillMethod.Horizontal, FillOrigin.Start, 0.75f, 10000)]
    [InlineData(FillMethod.Horizontal, FillOrigin.End, 0.25f, 10000)]
    [InlineData(FillMethod.Vertical, FillOrigin.Start, 0.1f, 2000)]
    [InlineData(FillMethod.Radial, FillOrigin.Start, 0.25f, 10000)]
    [InlineData(FillMethod.Radial, FillOrigin.Start, 0.0625f, 2071.1f)]
    [InlineData(FillMethod.Radial, FillOrigin.End, 0.5f, 0)]
    [InlineData(FillMethod.Radial, FillOrigin.End, 0.75f, 10000)]
    public void A_filled_picture_shows_its_share_undistorted(FillMethod method, FillOrigin origin, float amount, float area)
    {
        var image = Add("image", canvas.Transform, 200, 200);
        (image.Sprite, image.Kind, image.FillMethod, image.FillOrigin, image.FillAmount) = (HalfEmpty(), ImageKind.Filled, method, origin, amount);
        Assert.Equal(area, DrawnArea(), 1);
    }
}
