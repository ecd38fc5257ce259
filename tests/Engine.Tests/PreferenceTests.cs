/*
 * Runs the static preference store against a real temporary folder, which belongs to one test and
 * is deleted by Dispose. A new TestEngine on the same folder stands for the next start of the
 * game, so what it reads back has come from disk. Between starts the tests cut the file short or
 * block its path, then check which values survive and what Flush reports.
 */
namespace Trovanites.Engine.Tests;

public sealed class PreferenceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("trovanites").FullName;
    string Main => Path.Combine(folder, "preferences.json");

    public void Dispose() => Directory.Delete(folder, true);

    void Save(string value)
    {
        var test = new TestEngine(folder);
        Preferences.SetText("GAMEDATA", value);
        Preferences.SetInt("music", 1);
        test.Step();
        Assert.True(Preferences.Flush());
        test.Engine.End();
    }

    [Fact]
    public void An_unreadable_file_is_set_aside_and_the_one_before_it_is_used()
    {
        Save("one");
        // The second save makes "one" the older state; after a single save there would be nothing
        // to fall back on.
        Save("two");
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Main));
        // The JSON breaks off inside a string, as after an interrupted write, so it can't be
        // parsed.
        File.WriteAllText(Main, "{\"GAMEDATA\": \"tw");
        var test = new TestEngine(folder);
        Assert.Equal("one", Preferences.GetText("GAMEDATA"));
        Assert.Single(Directory.GetFiles(folder, "*.unreadable-*"));
        test.Engine.End();
        // The recovered values must also outlast the next start.
        test = new TestEngine(folder);
        Assert.Equal(("one", 1), (Preferences.GetText("GAMEDATA"), Preferences.GetInt("music")));
        test.Engine.End();
    }

    /// As on Windows while somebody reads it.
    [Fact]
    public void A_file_that_cant_be_replaced_for_a_moment_alarms_nobody()
    {
        var test = new TestEngine(folder);
        Preferences.OnWriteFailed += static _ => Assert.Fail("It was only a moment");
        // A folder in the file's place blocks the write until it is deleted 250 ms later.
        Directory.CreateDirectory(Main);
        Preferences.SetText("GAMEDATA", "new");
        test.Step();
        Thread.Sleep(250);
        Directory.Delete(Main);
        Assert.True(Preferences.Flush());
        Assert.Contains("new", File.ReadAllText(Main));
        test.Engine.End();
    }

    [Fact]
    public void A_write_that_fails_is_told_and_tried_again_while_the_old_file_stays_whole()
    {
        Save("old");
        var test = new TestEngine(folder);
        int told = 0;
        Preferences.OnWriteFailed += _ => told++;
        // This folder blocks the path beside the main file, so the write fails while the old text
        // stays readable.
        Directory.CreateDirectory(Main + ".new");
        Preferences.SetText("GAMEDATA", "new");
        test.Step();
        Assert.False(Preferences.Flush());
        Assert.Contains("old", File.ReadAllText(Main));
        test.Step();
        Assert.True(told > 0);
        Directory.Delete(Main + ".new");
        test.Step(11);
        test.Step();
        Assert.True(Preferences.Flush());
        Assert.Contains("new", File.ReadAllText(Main));
        test.Engine.End();
    }
}
