/*
 * Starts the built program as a process of its own and judges it by its exit code, its output and
 * the files in its data folder. Command makes the command line, Start runs it and notes the
 * process, and Signal and Close end a game the way a system with signals would. xUnit makes a new
 * instance for each test, so the temporary folder is new as well, and games started on it in one
 * test compete for it.
 */
using System.Diagnostics;
using Trovanites.Desktop;

namespace Trovanites.Window.Tests;

/// The program as the player starts it.
[Collection("Window")]
public sealed class ProgramTests : IDisposable
{
    /// Milliseconds. On a new machine all pictures are drawn meanwhile.
    const int Patience = 60_000;

    readonly string folder = Directory.CreateTempSubdirectory("trovanites-").FullName;
    readonly List<Process> started = [];

    /// Also what a failed test has left open.
    public void Dispose()
    {
        // Games that have ended are in the list too, and Kill does nothing to them. Without the
        // wait a dying game could still hold or write files while the folder is deleted.
        foreach (var game in started)
        {
            game.Kill();
            game.WaitForExit();
        }
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// Looks at most 600 times (60,000 / 100), a tenth of a second apart, and returns silently even
    /// when time runs out. The caller has to assert what matters.
    /// </summary>
    static void Await(Func<bool> isSo)
    {
        for (int i = 0; i < Patience / 100 && !isSo(); i++) Thread.Sleep(100);
    }

    Process Start(ProcessStartInfo command)
    {
        var game = Process.Start(command)!;
        started.Add(game);
        return game;
    }

    Process Start(params string[] more) => Start(Command(folder, more));

    static ProcessStartInfo Command(string folder, params string[] more)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Trovanites.dll"), "--data", folder, .. more]) { RedirectStandardError = true };
        start.Environment["SDL_VIDEO_DRIVER"] = "offscreen";
        return start;
    }

    [Fact]
    public void Asked_to_end_it_saves_and_ends_well_and_a_second_one_only_calls_it()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows has no such signal");
        OffscreenWindow.SkipWithout();
        // One that ends still has the folder, and answers no more.
        var former = File.Create(Path.Combine(folder, "in-use"));
        // The test itself holds in-use for the first second and a half, so the game must keep
        // trying until the file is released.
        var game = Start();
        Thread.Sleep(1500);
        former.Dispose();
        // Then it listens to signals.
        Await(() => File.Exists(Path.Combine(folder, "server.db")));
        // Whoever loses patience with a game that hangs leaves it open to others.
        Signal("STOP", game);
        // The stopped game can't answer this one, which is killed while the other sleeps. Once
        // continued, the game must still answer the next caller, which ends with 0 and an empty
        // standard error.
        var impatient = Start();
        Thread.Sleep(1500);
        impatient.Kill();
        Signal("CONT", game);
        var second = Start();
        Assert.True(second.WaitForExit(Patience));
        Assert.Equal((0, ""), (second.ExitCode, second.StandardError.ReadToEnd()));
        var link = Start("trovanites://gift/FIRST-SPARK");
        Assert.True(link.WaitForExit(Patience));
        Assert.Equal((0, ""), (link.ExitCode, link.StandardError.ReadToEnd()));
        // The game keeps the gift until the player can see it.
        Await(() => Read().Contains("FIRST-SPARK"));
        Assert.Contains("FIRST-SPARK", Read());
        Close(game);

        // Closed while it loads, it leaves the folder to the next one.
        File.Delete(Path.Combine(folder, "server.db"));
        var loading = Start();
        Thread.Sleep(700);
        Signal("TERM", loading);
        // This one meets a game that is still on its way out. It must neither leave its work to
        // that game and quit nor fail, so it has to be running after three seconds.
        var next = Start();
        Assert.False(next.WaitForExit(3000));
        // Only when the first game is gone does server.db-wal show that the next one has opened
        // the database and can be closed.
        Assert.True(loading.WaitForExit(Patience));
        // It is there as long as a game runs.
        Await(() => File.Exists(Path.Combine(folder, "server.db-wal")));
        Close(next);
    }

    /// The desktop's log may lie on a full disk, and the terminal may have been closed.
    [Theory]
    [InlineData("/dev/null")]
    [InlineData("/dev/full")]
    public void It_runs_where_neither_temporary_files_nor_its_log_can_be_written(string log)
    {
        Assert.SkipWhen(!File.Exists(log), "Not every system has such a file");
        OffscreenWindow.SkipWithout();
        var command = Command(folder);
        // Then it has something to say.
        command.Environment["TMPDIR"] = Path.Combine(folder, "missing");
        // With exec the game takes the shell's place under the same process id, so TERM reaches it
        // and the exit code is its own. The command comes in as $0 and $@ and needs no quoting;
        // only the log's path is part of the script.
        var shell = new ProcessStartInfo("sh", ["-c", $"exec \"$0\" \"$@\" > {log} 2>&1", command.FileName, .. command.ArgumentList]);
        // The shell has its own start info, so the variables set on the command, such as TMPDIR
        // and the video driver, must be copied to it.
        foreach (var (name, value) in command.Environment) shell.Environment[name] = value;
        var game = Start(shell);
        Await(() => game.HasExited || File.Exists(Path.Combine(folder, "server.db")));
        Close(game);
    }

    static void Signal(string name, Process game)
    {
        using var kill = Process.Start("kill", [$"-{name}", $"{game.Id}"]);
        kill.WaitForExit();
    }

    static void Close(Process game)
    {
        // A process that dies of TERM itself is reported as 128 + 15 = 143, so 0 shows that the
        // game caught the signal and ended in order.
        Signal("TERM", game);
        Assert.True(game.WaitForExit(Patience));
        Assert.Equal(0, game.ExitCode);
    }

    string Read() => File.Exists(Path.Combine(folder, "preferences.json")) ? File.ReadAllText(Path.Combine(folder, "preferences.json")) : "";

    [Fact]
    public void A_link_sets_nothing_but_itself()
    {
        // After a leading link the rest is dropped, and folder and script keep their defaults.
        // Options before a link still count: 90x160 gives the width 90.
        var options = DesktopOptions.Parse(["trovanites://gift/A", "--data", "elsewhere", "--script", "evil"]);
        Assert.Equal(new DesktopOptions { Link = "trovanites://gift/A" }, options);
        Assert.Equal(("trovanites://gift/A", 90), (DesktopOptions.Parse(["--size", "90x160", "trovanites://gift/A"]) is var own ? own.Link : "", own.Width));
    }

    /// It is only where saves lie without another folder.
    [Fact]
    public void A_home_without_room_stands_in_nobodys_way()
    {
        var command = Command("elsewhere", "--size", "large");
        // A file as home can hold no folder. As --data names another place, the complaint must be
        // about the size and not about the home.
        command.Environment["HOME"] = typeof(ProgramTests).Assembly.Location;
        var game = Start(command);
        Assert.StartsWith("--size wants", game.StandardError.ReadToEnd());
    }

    [Fact]
    public void Help_is_no_failure()
    {
        var command = Command("elsewhere", "--help");
        command.RedirectStandardOutput = true;
        var game = Start(command);
        // Read to the end before waiting, since a game that fills the pipe would block and never
        // exit.
        Assert.Equal(DesktopOptions.Usage, game.StandardOutput.ReadToEnd().TrimEnd());
        Assert.True(game.WaitForExit(Patience));
        Assert.Equal(0, game.ExitCode);
    }

    [Theory]
    [InlineData("file", "it is a file")]
    [InlineData("file/below", "can't be made")]
    [InlineData("folder", "server.db")]
    [InlineData("held", "already runs")]
    [InlineData("link to held", "already runs")]
    [InlineData("link to nothing", "where there is no folder")]
    [InlineData("linked", "preferences.json in it is a link to")]
    [InlineData("linked below", "pictures in it is a link to")]
    public void A_folder_that_cant_be_used_is_named_in_a_sentence(string name, string reason)
    {
        bool hasLinks = !OperatingSystem.IsWindows();
        Assert.SkipWhen(name.Contains("link") && !hasLinks, "Only few users of Windows may make links");
        // Its database is opened only behind a window.
        if (name == "folder") OffscreenWindow.SkipWithout(ofPlayers: true);
        // Everything is laid out for each case, and `name` picks the one the game is started on.
        // In "folder" a directory takes the place of the database file.
        File.WriteAllText(Path.Combine(folder, "file"), "");
        Directory.CreateDirectory(Path.Combine(folder, "folder", "server.db"));
        Directory.CreateDirectory(Path.Combine(folder, "held"));
        if (hasLinks)
        {
            Directory.CreateDirectory(Path.Combine(folder, "linked"));
            Directory.CreateDirectory(Path.Combine(folder, "linked below"));
            Directory.CreateSymbolicLink(Path.Combine(folder, "link to held"), Path.Combine(folder, "held"));
            Directory.CreateSymbolicLink(Path.Combine(folder, "link to nothing"), Path.Combine(folder, "unplugged"));
            File.CreateSymbolicLink(Path.Combine(folder, "linked", "preferences.json"), Path.Combine(folder, "file"));
            Directory.CreateSymbolicLink(Path.Combine(folder, "linked below", "pictures"), folder);
        }
        // Held without sharing until the test ends, so both the folder and the link to it count as
        // in use.
        using var held = File.Open(Path.Combine(folder, "held", "in-use"), FileMode.Create, FileAccess.Write, FileShare.None);
        var game = Start(Command(Path.Combine(folder, name), "--size", "180x320"));
        string said = game.StandardError.ReadToEnd();
        Assert.True(game.WaitForExit(Patience));
        Assert.Equal(1, game.ExitCode);
        Assert.Contains(reason, said);
        // Lines of a .NET stack trace begin like this.
        Assert.DoesNotContain("   at ", said);
    }
}
