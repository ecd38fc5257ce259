/*
 * Tests small helpers with no class of tests to themselves: pictures inside texts, a dictionary's
 * saved form, the word for an endless number, turning towards a target, and whether something is
 * in the camera's view. The tests don't build on each other; what they share is a fresh
 * `TestGame`.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class UtilTests : IDisposable
{
    readonly TestGame game = new();
    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_picture_for_texts_exists()
    {
        Assert.Equal("""<voffset=2><size=80%><sprite="ui_icon_currency" index=1 color=#FFFFFFFF></size></voffset>""",
            Util.InsertSpriteWithSetting(Util.SpriteType.Gem, appendSpace: false, null, 80, 2));
        var text = GameObject.Rect("Text").Add<Text>();
        foreach (var type in Enum.GetValues<Util.SpriteType>())
        {
            Util.SetTextWithSprite(text, type, "x");
            // A picture counts as one character beside the "x". `None` adds none, and any other
            // type that yields no picture would show here as 1.
            Assert.Equal(type == Util.SpriteType.None ? 1 : 2, text.CharacterCount);
        }
    }

    [Fact]
    public void A_dictionary_is_kept_as_two_lists()
    {
        Assert.Equal("""{"keyData":["a","b"],"valueData":[1,2]}""", WireJson.ToText(new SerializedDictionary<string, int> { ["a"] = 1, ["b"] = 2 }));
        // Reading is lenient: of a key that comes twice the later value wins, so `a` is 3, and
        // `c`, which has no value in the shorter list, is dropped.
        Assert.Equal(new Dictionary<string, int> { ["a"] = 3, ["b"] = 2 }, JsonNode.Parse("""{"keyData":["a","b","a","c"],"valueData":[1,2,3]}""").To<SerializedDictionary<string, int>>()!);
    }

    [Fact]
    public void An_endless_amount_has_a_word() => Assert.Equal("Astronomical", NumberUtils.ToGameDisplayString(double.PositiveInfinity));

    /// <summary>
    /// Angles are in degrees and run from the x axis towards y. With `flip` the object points the
    /// other way, and the half turn comes out as -180, not 180.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false, 0)]
    [InlineData(0, 1, false, 90)]
    [InlineData(1, 0, true, -180)]
    public void The_x_axis_turns_to_the_target(float x, float y, bool flip, float angle)
    {
        var o = new GameObject("Arrow");
        o.Transform.LookAtX2D(new(x, y, 0), flip);
        Assert.Equal(angle, o.Transform.Euler.Z, 3);
    }

    [Fact]
    public void Figures_texts_and_particles_are_seen_where_they_are()
    {
        var figure = new GameObject("Dog").Add<Rig>();
        figure.Data = RigData.Load("heroes/dog");
        var words = new GameObject("Words").Add<Text>();
        words.Value = "Words";
        var sparks = new GameObject("Sparks").Add<ParticleSystem>();
        sparks.Settings = new() { Rate = 50, Loop = true };
        sparks.Play();
        // Half a second at a rate of 50 gives about 25 sparks; without any there would be no
        // bounds to see.
        game.Run(0.5);
        // A range, since a figure's pose may make it smaller or larger than its data say.
        Assert.InRange(figure.Bounds.Height / figure.Data.Height, 0.8, 1.6);
        Assert.Equal(words.PreferredWidth, words.Bounds.Width, 1);
        foreach (var renderer in (Renderer[])[figure, words, sparks])
        {
            Assert.True(renderer.IsVisibleFrom(Camera.Canvas), renderer.ToString());
            // Far beyond the side of the canvas. Time has to pass before the second question, so
            // that the bounds can follow.
            renderer.Transform.SetPositionX(3000);
            game.Run(3);
            Assert.False(renderer.IsVisibleFrom(Camera.Canvas), renderer.ToString());
        }
    }

    [Fact]
    public void Pictures_fit_the_view()
    {
        var sprite = new GameObject("Sky").Add<SpriteRenderer>();
        sprite.Sprite = new("sky", 100, 100);
        Assert.True(sprite.IsVisibleFrom(Camera.Canvas));
        sprite.FitToCamera(Camera.Canvas, RendererExtensions.CameraFitMode.StretchBoth);
        // The picture of 100 by 100 is stretched to the canvas's full height.
        Assert.Equal(1920, sprite.Bounds.Height, 2);
        sprite.Transform.SetPositionX(2000);
        Assert.False(sprite.IsVisibleFrom(Camera.Canvas));
    }
}
