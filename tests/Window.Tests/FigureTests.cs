/*
 * Finds drawings that reach beyond their viewBox and would be cut off in the game. Each SVG in the
 * chosen folders is drawn again with a larger box around the same content, and the trimmed area of
 * ink is compared with the old box. The test compares the joined names with an empty text, so a
 * failure lists all offenders at once.
 */
using System.Text;
using System.Text.RegularExpressions;
using Trovanites.Desktop;

namespace Trovanites.Window.Tests;

public partial class FigureTests
{
    /// Frames and surfaces may fill their box; these must not be cut off by it.
    static readonly string[] Drawings = ["rigs/", "masks/", "portraits/", "tabs/", "talents/"];
    /// <summary>
    /// Added on each side, in units of the drawing. Ink that goes farther is cut here too, but
    /// still lies outside the limit and is found.
    /// </summary>
    const int Room = 40;

    /// <summary>
    /// Looks only inside the opening svg tag, so the width and height of shapes stay untouched.
    /// </summary>
    [GeneratedRegex("""(?<=<svg[^>]*)(?:viewBox|width|height)="[^"]*" ?""")] private static partial Regex BoxOf();

    [Fact]
    public void No_drawing_leaves_its_box()
    {
        var art = Art.In(DesktopOptions.ContentFolder);
        var outside = art.Keys().Where(static key => Drawings.Any(key.StartsWith)).AsParallel().Where(key => LeavesBox(key, art.Find(key)!, File.ReadAllText(art.FileOf(key)))).Order();
        Assert.Equal("", string.Join(" ", outside));
    }

    /// Drawn once more with room around, it must not show more.
    static bool LeavesBox(string key, Sprite sprite, string text)
    {
        var box = BoxOf().Matches(text).First(static m => m.Value.StartsWith("viewBox")).Value.Split('"')[1].Split(' ').Select(static n => float.Parse(n)).ToArray();
        // A box of 0 0 100 100 becomes -40 -40 180 180. The sprite grows by the same 80, so the
        // scale stays as it was.
        string wide = $"<svg viewBox=\"{box[0] - Room} {box[1] - Room} {box[2] + 2 * Room} {box[3] + 2 * Room}\" ";
        // The old attributes have to go first, or the tag would hold viewBox twice and not be
        // valid XML.
        using var picture = new Cutout(new(key, new Sprite(key, sprite.Width + 2 * Room, sprite.Height + 2 * Room), Encoding.UTF8.GetBytes(BoxOf().Replace(text, "").Replace("<svg ", wide))), 1);
        // Soft edges and the clear pixel that trimming leaves may pass the box by this much: with
        // a width of 100, ink may reach from 38 to 142.
        const int Blur = 2;
        var ink = picture.Trim;
        return ink.X < Room - Blur || ink.Y < Room - Blur || ink.X + ink.Width > Room + sprite.Width + Blur || ink.Y + ink.Height > Room + sprite.Height + Blur;
    }
}
