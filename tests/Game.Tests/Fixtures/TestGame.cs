using System.Numerics;

namespace Trovanites.Game.Tests;

/// A whole game with its server, without a window, on a clock that only the test moves.
partial class TestGame : IDisposable
{
    public const double Frame = 1 / 60.0;

    readonly bool ownsFolder;
    bool isDiskFull;

    public string Folder { get; }
    public HeadlessHost Host { get; }
    public GameEngine Engine { get; }
    public EmbeddedServer Server { get; }
    /// What went wrong unseen; no game may end with any. Tests that cause faults clear it.
    public List<string> Faults { get; } = [];
    public List<string> Warnings { get; } = [];
    /// Pictures, texts and sounds that were asked for and aren't there.
    public List<string> Missing { get; } = [];

    /// With the folder of an earlier game, its player goes on. `wrap` may put a faulty network before the server. `isAsked`: he has allowed play notes.
    public TestGame(string? folder = null, Func<ICloudClient, ICloudClient>? wrap = null, bool isAsked = true)
    {
        ownsFolder = folder == null;
        Folder = folder ?? Directory.CreateTempSubdirectory("game").FullName;
        Host = new(Folder);
        Server = new(Folder, GameContent.Load(GameFiles.Content), () => Host.UtcNow, 7);
        Engine = new(Host, new() { Stepped = true, ContentFolder = GameFiles.Content });
        Engine.OnAwaitWork += Server.WaitIdle;
        Engine.OnEnd += Server.Dispose;
        Server.OnFault += (function, e) => AddFault($"{function}: {e}");
        Log.OnLine += (type, message, trace) =>
        {
            if (type is LogType.Error or LogType.Exception) AddFault(trace.Length > 0 ? $"{message}\n{trace}" : message);
            if (type is LogType.Warning) Warnings.Add(message);
            if (type is LogType.Missing) Missing.Add(message);
        };
        CurrentGame.Cloud = wrap?.Invoke(Server) ?? Server;
        if (isAsked) TolvoAgent.Instance.setConsent(true);
        BackendManagers.Create();
    }

    void AddFault(string message)
    {
        lock (Faults) if (!isDiskFull) Faults.Add(message);
    }

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++) Engine.Step(Frame);
    }

    public void Run(double seconds) => Step((int)Math.Round(seconds / Frame));

    /// Steps until it holds, at most a minute of game time.
    public void RunUntil(Func<bool> condition)
    {
        for (int i = 0; !condition(); i++)
        {
            if (i >= 60 / Frame) Assert.Fail($"It never happened. {(PopUpManager.isInstanceReady ? PopUpManager.Instance.GetFirstPopUp() : null)} {Faults.FirstOrDefault()}");
            Step();
        }
    }

    /// Runs the steps of a loading routine to their end.
    public void Run(IEnumerator<Wait> steps)
    {
        var routine = CoroutineHelper.Instance.StartRoutine(steps);
        RunUntil(() => !routine.IsRunning);
    }

    /// Taps the middle of what stands on a canvas, after a look at what has just opened.
    public void Tap(GameObject target)
    {
        Step();
        RunUntil(() => Input.Hears(Camera.Canvas.WorldToScreen(PlaceOf(target))));
        TapAt(PlaceOf(target));
    }

    public void DoubleClick(GameObject target, double apart = 0.15)
    {
        var place = PlaceOf(target);
        TapAt(place);
        Run(apart);
        TapAt(place);
    }

    static Vector3 PlaceOf(GameObject target) => target.Transform.ToWorld(new(target.Rectangle.Rect.Center, 0));

    /// Without a look.
    public void TapAt(Vector3 canvasPlace)
    {
        var point = Camera.Canvas.WorldToScreen(canvasPlace);
        Engine.InputSink.PointerPressed(point);
        Step();
        Engine.InputSink.PointerReleased(point);
        Step();
    }

    /// The window is minimised for a while.
    public void Away(double seconds)
    {
        Engine.SetPaused(true);
        Engine.SetPaused(false, seconds);
    }

    /// No save succeeds any more, and each says so. Answers what is in the way.
    public string FillDisk()
    {
        isDiskFull = true;
        return Directory.CreateDirectory(Path.Combine(Folder, "preferences.json.new")).FullName;
    }

    /// The process is killed. What has reached the disk is all that is left in the folder. Answers when that was.
    public DateTime Die()
    {
        Server.WaitIdle();
        Preferences.Flush();
        string remains = Folder + "-left";
        Directory.CreateDirectory(remains);
        foreach (string file in Directory.GetFiles(Folder)) File.Copy(file, Path.Combine(remains, Path.GetFileName(file)));
        var end = Host.UtcNow;
        Dispose();
        Directory.Delete(Folder, true);
        Directory.Move(remains, Folder);
        return end;
    }

    /// Closes the window, and answers when that was.
    public DateTime Close()
    {
        var end = Host.UtcNow;
        Dispose();
        return end;
    }

    /// Closes the window. The folder stays for the next start if it was given.
    public void Dispose()
    {
        Engine.Quit();
        for (int i = 0; i < 120 && Engine.IsBusy; i++) Step();
        Engine.End();
        if (ownsFolder) Directory.Delete(Folder, true);
        // Whole, with the place in the code.
        Assert.True(Faults.Count == 0, string.Join('\n', Faults));
    }
}
