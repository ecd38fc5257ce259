using System.Diagnostics;
using Trovanites.Desktop;
using Trovanites.Game;
using Trovanites.Game.Tests;
using static SDL.SDL3;

namespace Trovanites.Bench;

/// The real program at its true pace with a copy of a player's folder: how soon he plays, and what it takes of memory once every tab and window has been open.
/// Only a published bench starts as fast as a published game: others compile meanwhile.
sealed class Visit : Component
{
    const double MostFolder = 20;
    const float Look = 0.4f, Pause = 0.1f;

    static double mostMemory = 550, mostSeconds = 3;

    /// `more` are the program's own options.
    public static int Run(string folder, string[] more)
    {
        // Elsewhere its window is seen.
        if (OperatingSystem.IsLinux()) SDL_SetHint("SDL_VIDEO_DRIVER"u8, "offscreen"u8);
        SDL_SetHint("SDL_AUDIO_DRIVER"u8, "dummy"u8);
        string copy = Directory.CreateTempSubdirectory("visit").FullName;
        foreach (string file in Directory.GetFiles(folder)) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        if (DesktopOptions.Parse(more).Height > new DesktopOptions().Height) (mostMemory, mostSeconds) = (950, 5);
        double size = new DirectoryInfo(copy).GetFiles().Sum(static f => f.Length) / 1e6;
        Console.WriteLine($"the folder has {size:0.0} MB{Limit.Check(size, MostFolder)}");
        int code = GameLoop.Run("Bench", ["--data", copy, .. more], static () =>
        {
            Tell("the first pictures are there");
            LocalServer.Start();
            GameStart.Begin();
            var visitor = new GameObject("Visitor");
            visitor.KeepAcrossScenes();
            visitor.Add<Visit>();
        });
        Directory.Delete(copy, true);
        return code;
    }

    /// The clock also counts what other programs take, so the limit is for the work of the game's own thread.
    static void Tell(string what, double mostSeconds = double.MaxValue, double mostMemory = double.MaxValue)
    {
        using var me = Process.GetCurrentProcess();
        double passed = (DateTime.Now - me.StartTime).TotalSeconds, worked = me.Threads[0].TotalProcessorTime.TotalSeconds, memory = me.WorkingSet64 / 1e6;
        Console.WriteLine(
            $"{what,-42}{passed,6:0.0} s, {worked,4:0.0} s of them work{Limit.Check(worked, mostSeconds)}; "
            + $"{memory:0} MB{Limit.Check(memory, mostMemory)}, {GC.GetTotalMemory(false) / 1e6:0} MB of them objects");
    }

    protected override void OnStart() => StartRoutine(Play());

    /// Without a display nothing else would wait for the drawing, and unfinished frames would pile up.
    protected override unsafe void OnUpdate() => Gl.Finish();

    static IEnumerator<Wait> Play()
    {
        yield return Wait.Until(static () => !LoadingManager.isInstanceReady);
        Tell("the game begins", mostSeconds: mostSeconds);
        yield return Wait.RealSeconds(10);
        Tell("10 seconds later");
        Samples.Equip((EmbeddedServer)CurrentGame.Cloud);
        foreach (var tab in Enum.GetValues<UIManager.MenuType>())
        {
            UIManager.Instance.MenuButtons[(int)tab].ToggleLock(false);
            UIManager.Instance.ShowUpgradeMenuByIndex((int)tab);
            yield return Wait.RealSeconds(Look);
        }
        UIManager.Instance.HideMenu();
        Tell("every tab has been open");
        foreach (var type in Enum.GetValues<PopUpManager.PopupWindowType>().Where(PopUpManager.IsKnown))
        {
            Samples.Open(type);
            yield return Wait.RealSeconds(Look);
            PopUpManager.Instance.TerminateAllPop();
            yield return Wait.RealSeconds(Pause);
            // One of them begins the game anew.
            yield return Wait.Until(static () => PopUpManager.isInstanceReady && !LoadingManager.isInstanceReady);
        }
        Tell("every window has been open", mostMemory: mostMemory);
        Application.Quit();
    }
}
