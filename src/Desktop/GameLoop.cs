using System.Runtime;
using System.Runtime.InteropServices;
using Trovanites.Game;

namespace Trovanites.Desktop;

/// Opens the window and runs a game in it until it ends.
public sealed partial class GameLoop
{
    /// Seconds of undrawn frames that a game gets for its last requests when it pauses or ends.
    const double Grace = 2;
    /// A game that ends needs some seconds for its folder. Each time one that runs has a moment to answer.
    const int MostKnocks = 25;

    /// Seconds without a touch after which the computer may go dark and sleep. An open sound device keeps it awake, too.
    internal static double LongestWatch = 600;

    readonly DesktopOptions options;
    readonly OpenedLinks links;
    readonly Window window;
    readonly WindowEvents events;
    readonly Pictures pictures;
    readonly DesktopHost host;
    readonly Script? script;
    readonly GameEngine engine;
    readonly SoundDevice sound = new();
    double last;

    const uint ParentProcess = uint.MaxValue;
    [LibraryImport("kernel32")] private static partial int AttachConsole(uint process);

    /// The exit code. `begin` sets up the game once its first pictures are there.
    public static int Run(string title, string[] args, Action begin)
    {
        Log.Sink = static (type, text) => Print(type == LogType.Log ? text : $"{type}: {text}", isError: type != LogType.Log);
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        // Windows gives a program without a console of its own none to answer in.
        if (OperatingSystem.IsWindows() && args.Length > 0) AttachConsole(ParentProcess);
        DesktopOptions? options = null;
        try
        {
            options = DesktopOptions.Parse(args);
            if (options.WantsHelp)
            {
                Print(DesktopOptions.Usage, isError: false);
                return 0;
            }
            DesktopOptions.RequireWholeFolder();
            if (!TryClaim(options, out var folder)) return 0;
            using var claim = folder;
            using var links = new OpenedLinks(options);
            string? placeFile = options.FollowsDisplay && !options.IsHidden ? Path.Combine(options.DataFolder, "window.json") : null;
            using var window = new Window(title, options.Width, options.Height, options.IsHidden, placeFile);
            using var events = new WindowEvents(window);
            new GameLoop(window, events, options, links).Run(begin);
            return 0;
        }
        catch (Exception e) when (e is StartException or Rules.ContentException or InvalidDataException or DllNotFoundException or BadImageFormatException)
        {
            Print(e.Message, isError: true);
            // A mistyped command is answered where it was typed.
            if (options is { IsHidden: false }) Window.ShowError(title, e is Rules.ContentException or InvalidDataException ? ForPlayers(e.Message) : e.Message);
            return 1;
        }
    }

    /// The terminal has all faults. Two versions in one folder can have more than the screen is high.
    static string ForPlayers(string faults) => $"""
        The game's files don't fit together:
        {faults.Split('\n')[0]}

        If this version was unpacked over another one, delete the whole folder and unpack it again. Your progress lies elsewhere.
        """;

    static void Print(string line, bool isError)
    {
        try { (isError ? Console.Error : Console.Out).WriteLine(line); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }   // its disk is full, the terminal has gone, or there is none: the game goes on
    }

    /// False when a game that has the folder answers: whoever starts it once more wants to see that one.
    static bool TryClaim(DesktopOptions options, out FileStream? claim)
    {
        for (int knocks = 1; ; knocks++)
            try
            {
                claim = DataFolder.Claim(options.DataFolder);
                return true;
            }
            catch (FolderInUseException) when (options.Script == null && knocks < MostKnocks)
            {
                claim = null;
                if (OpenedLinks.TryHandOver(options.DataFolder, options.Link ?? "")) return false;
            }
    }

    GameLoop(Window window, WindowEvents events, DesktopOptions options, OpenedLinks links)
    {
        (this.window, this.events, this.options, this.links) = (window, events, options, links);
        string content = DesktopOptions.ContentFolder;
        pictures = new(Art.In(content), DesktopOptions.PictureFolder);
        // The game asks for its settings a moment later.
        Task.Run(() => Rules.GameContent.Load(content));
        host = new(window, options, pictures, links);
        events.SoundDeviceCame += sound.Find;
        if (options.Script != null) script = new(options.Script, window, host);
        engine = new(host, new() { ContentFolder = content, Stepped = script != null, Seed = script == null ? Random.Shared.Next() : 1 });
    }

    void Run(Action begin)
    {
        try
        {
            if (script != null) pictures.WaitForAll(window.Box.Scale);
            else LoadingPicture.Show(window, events, host, pictures);
            if (!events.Closed) begin();
            last = Window.Now;
            while (!events.Closed && !engine.WantsToQuit && script?.Update() != false)
            {
                events.Poll(engine.InputSink);
                pictures.Update(window.Box.Scale, Window.Now);
                if (events.Minimised) Pause();
                else Step();
            }
            // Who starts the game from now on wants another one.
            links.Dispose();
            window.Hide();
            engine.Quit();
            // A script's steps are no real time.
            last = Window.Now;
            for (double end = Window.Now + Grace; engine.IsBusy && Window.Now < end;) StepUnseen();
            engine.End();
        }
        finally
        {
            sound.IsOn = false;
            pictures.Stop();
        }
    }

    void Step()
    {
        host.Draws = host.Shot != null || host.Film != null || !options.IsHidden && IsPictureDue;
        engine.Step(script != null ? Script.Step : Passed());
        if (options.IsHidden) return;
        if (host.Draws) window.Present();
        else window.Wait();
        window.FollowPlace();
        FollowPlayer();
    }

    void FollowPlayer()
    {
        bool isWatched = Input.IdleSeconds < LongestWatch;
        window.KeepsScreenOn = isWatched;
        sound.IsOn = isWatched && AudioManager.Living is { IsOn: true };
    }

    /// Every second one will do beside the player's work, and none where nobody can see it.
    bool IsPictureDue => !events.Covered && (events.InUse || !host.Draws);

    double Passed()
    {
        double now = Window.Now, passed = now - last;
        last = now;
        return passed;
    }

    void Pause()
    {
        engine.SetPaused(true);
        window.KeepsScreenOn = false;
        sound.IsOn = false;
        double end = Window.Now + Grace;
        while (events.Minimised && !events.Closed)
        {
            if (engine.IsBusy && Window.Now < end) StepUnseen();
            else host.Rest();
            events.Poll(null);
        }
        if (!events.Closed) engine.SetPaused(false, Passed());
    }

    void StepUnseen()
    {
        engine.Step(Passed());
        Thread.Sleep(10);
    }
}
