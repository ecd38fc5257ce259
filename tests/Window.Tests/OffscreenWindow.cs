using SkiaSharp;
using Trovanites.Desktop;

namespace Trovanites.Window.Tests;

/// Runs a scene in the program's own window without a display, by script. Skips the test where the system can't draw.
static class OffscreenWindow
{
    static readonly Lazy<string?> Missing = new(() =>
    {
        try { new Desktop.Window("Test", 54, 96, hidden: true).Dispose(); return null; }
        catch (StartException e) { return e.Message; }
    });

    /// `ofPlayers`: a window as players have it, which Windows would show.
    public static void SkipWithout(bool ofPlayers = false)
    {
        Assert.SkipWhen(ofPlayers && OperatingSystem.IsWindows(), "Windows would show it");
        Assert.SkipWhen(Missing.Value != null, $"Nothing can be drawn on this system. {Missing.Value}");
    }

    public static void Run(Action begin, string size, params string[] script)
    {
        SkipWithout();
        string folder = Directory.CreateTempSubdirectory("trovanites-").FullName, file = Path.Combine(folder, "script");
        File.WriteAllLines(file, script);
        try { Assert.Equal(0, GameLoop.Run("Test", ["--size", size, "--data", folder, "--script", file], begin)); }
        finally { Directory.Delete(folder, true); }
    }

    /// The picture after one frame.
    public static SKBitmap Picture(Action begin, string size)
    {
        string file = Path.GetTempFileName();
        try
        {
            Run(begin, size, $"shot {file}");
            return SKBitmap.Decode(file);
        }
        finally { File.Delete(file); }
    }
}
