/*
 * Draws small scenes offscreen and compares single pixels with the colours that the sprite
 * properties, blending and clipping should give. Each test builds its scene in the callback of
 * OffscreenWindow.Picture, which runs it for one frame and returns the picture. The scene is 1080
 * x 1920 units with its origin in the middle and y upwards, while picture pixels count from the
 * upper left corner.
 */
using SkiaSharp;

namespace Trovanites.Window.Tests;

[Collection("Window")]
public class DrawingTests
{
    static SpriteRenderer Square(float x, float y, Color color, float size = 100)
    {
        var square = new GameObject("square").Add<SpriteRenderer>();
        square.Sprite = Sprite.White;
        square.Size = new(size);
        square.Color = color;
        square.Transform.Position = new(x, y, 0);
        return square;
    }

    /// <summary>
    /// Only for pictures of 540 x 960, where a pixel is two units: x = -400 and y = 0 become pixel
    /// (70, 480).
    /// </summary>
    static void Expect(SKBitmap picture, float x, float y, string color)
    {
        var seen = picture.GetPixel((int)((x + 540) / 2), (int)((960 - y) / 2));
        Assert.Equal(color, $"{seen.Red:X2}{seen.Green:X2}{seen.Blue:X2}");
    }

    [Fact]
    public void Values_of_a_sprite_change_its_colours()
    {
        Color orange = new(1, 0.5f, 0);
        using var picture = OffscreenWindow.Picture(() =>
        {
            void Show(float x, string name, Color value, Color color)
            {
                var square = Square(x, 0, color);
                // A float property takes its value from the red channel, so one Color parameter
                // serves both kinds.
                if (name is "_Black" or "_Color") square.Properties.SetColor(ShaderProperty.Id(name), value);
                else if (name != "") square.Properties.SetFloat(ShaderProperty.Id(name), value.R);
            }
            // The squares are 100 wide and stand 120 apart, so none touches its neighbour's
            // pixels.
            Show(-400, "", default, orange);
            Show(-280, "_InvertThreshold", Color.White, Color.White);
            Show(-160, "_FillAlpha", new(0.5f, 0, 0), Color.Black);
            Show(-40, "_Color", orange, Color.White);
            Show(80, "_Fill", new(0.5f, 0, 0), orange);
            var inverted = Square(200, 0, Color.White);
            inverted.Properties.SetFloat(ShaderProperty.Id("_InvertThreshold"), 1);
            inverted.Properties.SetColor(ShaderProperty.Id("_Black"), orange);
            Square(320, 0, new(0, 0, 1));
            // Lies exactly over the blue square; adding orange (1, 0.5, 0) to blue (0, 0, 1) gives
            // FF80FF.
            Square(320, 0, orange).Blend = Blend.Additive;
        }, "540x960");
        Expect(picture, -400, 0, "FF8000");
        Expect(picture, -280, 0, "000000");
        Expect(picture, -160, 0, "808080");
        Expect(picture, -40, 0, "FF8000");
        // The square at 80 reaches from 30 to 130. Filled by half, it shows at 60, while at 100
        // the background 1B1532 remains.
        Expect(picture, 60, 0, "FF8000");
        Expect(picture, 100, 0, "1B1532");
        // Inverting turns white into black, and _Black then puts orange in black's place.
        Expect(picture, 200, 0, "FF8000");
        Expect(picture, 320, 0, "FF80FF");
    }

    [Fact]
    public void A_viewport_clips_and_bars_stay_dark()
    {
        using var picture = OffscreenWindow.Picture(() =>
        {
            var canvas = Canvas.Create("canvas", 0);
            var port = GameObject.Rect("port", canvas.Transform).Add<Viewport>();
            port.Rectangle.SizeDelta = new(1080, 200);
            // Much larger than the viewport in both directions, so each edge seen in the picture
            // comes from clipping.
            GameObject.Rect("red", port.Transform).Add<Image>().Rectangle.SizeDelta = new(4000);
            port.GameObject.GetInChildren<Image>()!.Color = new(1, 0, 0);
        }, "1000x960");
        SKColor red = new(255, 0, 0), dark = new(0x1B, 0x15, 0x32);
        // At a height of 960 the scale is 960 / 1920 = 0.5. The canvas is then 540 wide and begins
        // at (1000 - 540) / 2 = 230, ending at 770; the viewport is 100 high, from 430 to 530. The
        // points lie just inside these edges, the next ones just outside.
        foreach (var (x, y) in new[] { (500, 480), (231, 480), (768, 480), (500, 431), (500, 528) }) Assert.Equal(red, picture.GetPixel(x, y));
        foreach (var (x, y) in new[] { (228, 480), (771, 480), (500, 428), (500, 531) }) Assert.Equal(dark, picture.GetPixel(x, y));
    }
}
