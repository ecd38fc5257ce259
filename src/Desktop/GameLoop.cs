using System.Runtime;

namespace Trovanites.Desktop;

/// Opens the window and runs a game in it until it ends.
public sealed class GameLoop
{
    /// Undrawn frames that a game gets for its last requests when it pauses or ends.
    const double Grace = 2;
    /// A game that ends needs some seconds for its folder. Each time one that runs has a moment to answer.
    const int MostKnocks = 25;

    /// Seconds without a touch after which the computer may go dark and sleep. An open sound device keeps it awake, too.
    const double Watched = 300;

    readonly DesktopOptions options;
    readonly OpenedLinks links;
    readonly Window window;
    readonly WindowEvents events;
    readonly Pictures pictures;
    readonly DesktopHost host;
    readonly Script? script;
    readonly GameEngine engine;
    SoundDevice? sound;
    double last;
    bool isWatched = true;

    /// The exit code. `begin` sets up the game once its first pictures are there.
    public static int Run(string title, string[] args, Action begin)
    {
        Log.Sink = static (type, text) => (type == LogType.Log ? Console.Out : Console.Error).WriteLine(type == LogType.Log ? text : $"{type}: {text}");
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        DesktopOptions? options = null;
        try
        {
            options = DesktopOptions.Parse(args);
            if (!TryClaim(options, out var folder)) return 0;
            using var claim = folder;
            using var links = new OpenedLinks(options);
            using var window = new Window(title, options.Width, options.Height, options.IsHidden, options.FollowsDisplay,
                options.FollowsDisplay && options.Script == null ? Path.Combine(options.DataFolder, "window.txt") : null);
            using var events = new WindowEvents(window);
            new GameLoop(window, events, options, links).Run(begin);
            return 0;
        }
        catch (DllNotFoundException)
        {
            const string Missing = "The rest of the game's folder is missing here.\nUnpack the whole folder and start the game in it.";
            Console.Error.WriteLine(Missing);
            if (OperatingSystem.IsWindows()) Window.ShowError(title, Missing);
            return 1;
        }
        catch (Exception e) when (e is StartException or Rules.ContentException or InvalidDataException)
        {
            Console.Error.WriteLine(e.Message);
            // A mistyped command is answered where it was typed.
            if (options is { IsHidden: false }) Window.ShowError(title, e.Message);
            return 1;
        }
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
        if (options.Script != null) script = new(options.Script, window, host);
        engine = new(host, new() { ContentFolder = content, Stepped = script != null, Seed = script == null ? Random.Shared.Next() : 1 });
    }

    void Run(Action begin)
    {
        try
        {
            if (script != null) pictures.WaitForAll(window.Box.Scale);
            else LoadingPicture.Show(window, events, host, pictures);
            if (!options.IsHidden) sound = new();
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
            window.KeepPlace();
            window.Hide();
            engine.Quit();
            // A script's steps are no real time.
            last = Window.Now;
            for (double end = Window.Now + Grace; engine.IsBusy && Window.Now < end;) StepUnseen();
            engine.End();
        }
        finally
        {
            sound?.Close();
            pictures.Stop();
        }
    }

    void Step()
    {
        host.Draws = host.Shot != null || host.Film != null || !options.IsHidden && IsPictureDue;
        engine.Step(script != null ? Script.Step : Passed());
        if (options.IsHidden) return;
        FollowPlayer();
        if (host.Draws) window.Present();
        else window.Wait();
    }

    void FollowPlayer()
    {
        bool watched = Input.IdleSeconds < Watched;
        if (isWatched == watched) return;
        isWatched = Window.KeepsScreenOn = watched;
        if (watched) sound?.Open();
        else sound?.Close();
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
        Window.KeepsScreenOn = false;
        sound?.Close();
        double end = Window.Now + Grace;
        while (events.Minimised && !events.Closed)
        {
            if (engine.IsBusy && Window.Now < end) StepUnseen();
            else host.Rest();
            events.Poll(null);
        }
        if (events.Closed) return;
        Window.KeepsScreenOn = isWatched = true;
        engine.SetPaused(false, Passed());
        // The player sees the game at once; a device may take its time.
        Step();
        sound?.Open();
    }

    void StepUnseen()
    {
        engine.Step(Passed());
        Thread.Sleep(10);
    }
}
