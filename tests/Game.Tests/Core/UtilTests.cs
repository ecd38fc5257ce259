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
            Assert.Equal(type == Util.SpriteType.None ? 1 : 2, text.CharacterCount);
        }
    }

    [Fact]
    public void An_endless_amount_has_a_word() => Assert.Equal("Astronomical", NumberUtils.ToGameDisplayString(double.PositiveInfinity));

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
    public void Pictures_fit_the_view()
    {
        var sprite = new GameObject("Sky").Add<SpriteRenderer>();
        sprite.Sprite = new("sky", 100, 100);
        Assert.True(sprite.IsVisibleFrom(Camera.Canvas));
        sprite.FitToCamera(Camera.Canvas, RendererExtensions.CameraFitMode.StretchBoth);
        Assert.Equal(1920, sprite.GetBounds().Height, 2);
        sprite.Transform.SetPositionX(2000);
        Assert.False(sprite.IsVisibleFrom(Camera.Canvas));
    }
}
