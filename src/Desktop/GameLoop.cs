using System.Runtime;

namespace Trovanites.Desktop;

/// Opens the window and runs a game in it until it ends.
public static class GameLoop
{
    /// Undrawn frames that a game gets for its last requests when it pauses or ends.
    const double Grace = 2;

    /// The exit code. `begin` sets up the game once its first pictures are there.
    public static int Run(string title, string[] args, Action begin)
    {
        Log.Sink = static (type, text) => (type == LogType.Log ? Console.Out : Console.Error).WriteLine(type == LogType.Log ? text : $"{type}: {text}");
        try
        {
            var options = DesktopOptions.Parse(args);
            using var claim = Claim(options.DataFolder);
            using var window = new Window(title, options.Width, options.Height, options.Script != null && !options.Watch);
            using var events = new WindowEvents(window);
            Run(window, events, options, begin);
            return 0;
        }
        catch (Exception e) when (e is StartException or Rules.ContentException or InvalidDataException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    /// Two games at once would overwrite each other's saves.
    static FileStream? Claim(string folder)
    {
        string file = Path.Combine(folder, "in-use");
        try
        {
            Directory.CreateDirectory(folder);
            return new(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(file)) { throw new StartException($"The game already runs with the saves in {folder}. Use --data FOLDER for another player."); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }   // the first failed save tells
    }

    static void Run(Window window, WindowEvents events, DesktopOptions options, Action begin)
    {
        string content = DesktopOptions.ContentFolder;
        var art = Art.In(content);
        var pictures = new Pictures(art, DesktopOptions.PictureFolder);
        var host = new DesktopHost(window, options, pictures);
        var script = options.Script == null ? null : new Script(options.Script, window, host);
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        try
        {
            var engine = new GameEngine(host, new() { ContentFolder = content, Stepped = script != null, Seed = script == null ? Random.Shared.Next() : 1 });
            using var sound = script != null && !options.Watch ? null : new SoundDevice();
            if (script != null) pictures.WaitForAll(window.Box.Scale);
            else LoadingPicture.Show(window, events, host, art, pictures);
            if (!events.Closed) begin();
            double last = Window.Now;
            while (!events.Closed && !engine.WantsToQuit)
            {
                if (script != null && !script.Update()) break;
                events.Poll(engine.InputSink);
                pictures.Update(window.Box.Scale, Window.Now);
                if (events.Minimised) { Pause(engine, events, ref last); continue; }
                if (script == null) engine.Step(Passed(ref last));
                else
                {
                    host.Draws = host.Shot != null || options.Watch;
                    engine.Step(Script.Step);
                }
                if (host.Draws && (script == null || options.Watch)) window.Present();
            }
            window.Hide();
            End(engine, ref last);
        }
        finally { pictures.Stop(); }
    }

    static double Passed(ref double last)
    {
        double now = Window.Now, passed = now - last;
        last = now;
        return passed;
    }

    static void Pause(GameEngine engine, WindowEvents events, ref double last)
    {
        engine.SetPaused(true);
        double end = Window.Now + Grace;
        while (events.Minimised && !events.Closed)
        {
            if (engine.IsBusy && Window.Now < end) StepUnseen(engine, ref last);
            else WindowEvents.Wait();
            events.Poll(null);
        }
        if (!events.Closed) engine.SetPaused(false, Passed(ref last));
    }

    static void End(GameEngine engine, ref double last)
    {
        engine.Quit();
        for (double end = Window.Now + Grace; engine.IsBusy && Window.Now < end;) StepUnseen(engine, ref last);
        engine.End();
    }

    static void StepUnseen(GameEngine engine, ref double last)
    {
        engine.Step(Passed(ref last));
        Thread.Sleep(10);
    }
}
