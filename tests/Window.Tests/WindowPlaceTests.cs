/*
 * Checks that a saved window place is fitted to the screen at hand, and that it survives being
 * written to a file and read back.
 */
using SDL;
using Trovanites.Desktop;

namespace Trovanites.Window.Tests;

public class WindowPlaceTests
{
    /// <summary>
    /// Reaches from 1920 to 3286 across and from 100 to 800 down.
    /// </summary>
    static readonly SDL_Rect Notebook = new() { x = 1920, y = 100, w = 1366, h = 700 };

    /// <summary>
    /// A place partly over the edge is kept. One too large shrinks in proportion to 92% of the
    /// screen: 700 gives a height of 644, and 540 x 644 / 960 a width of 362. The last row ends at
    /// the right edge, 3286 - 644 = 2642.
    /// </summary>
    [Theory]
    [InlineData(2000, 120, 360, 640, 2000, 120, 360, 640)]    // fits
    [InlineData(3200, 120, 160, 640, 3200, 120, 160, 640)]    // pushed over the edge
    [InlineData(690, 120, 360, 640, 1920, 127, 360, 640)]     // its screen is gone
    [InlineData(2000, 120, 540, 960, 2000, 127, 362, 644)]    // too high
    [InlineData(2000, 120, 2732, 700, 2000, 127, 1256, 322)]   // too wide
    [InlineData(int.MaxValue, int.MinValue, int.MaxValue, int.MaxValue, 2642, 127, 644, 644)]
    public void It_is_where_the_player_left_it_as_long_as_that_can_be_played(int x, int y, int width, int height, int newX, int newY, int newWidth, int newHeight) =>
        Assert.Equal(new WindowPlace(newX, newY, newWidth, newHeight), new WindowPlace(x, y, width, height).In(Notebook));

    [Theory]
    [InlineData("{\"X\":690,\"Y\":1")]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("\0\0\0")]
    public void A_damaged_file_is_none(string text)
    {
        string file = Path.GetTempFileName();
        try
        {
            File.WriteAllText(file, text);
            Assert.Null(WindowPlace.Read(file));
            // Writing over the damaged file must make it readable again, negative position
            // included.
            var place = new WindowPlace(-5, 7, 540, 960, IsMaximised: true);
            place.Write(file);
            Assert.Equal(place, WindowPlace.Read(file));
        }
        finally { File.Delete(file); }
    }
}
