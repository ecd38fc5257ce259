namespace Trovanites.Engine;

enum Phase { Between, Events, Clocks, Update, Routines, Tweens, Animation, LateUpdate, Draw, Farewell }

public sealed record EngineOptions
{
    /// Tests and the player robot: each frame first waits for all work handed out, so the same seed gives the same game.
    public bool Stepped;
    /// A stall never lets a wave pass unseen. Infinite in stepped runs.
    public double MaxFrame = 0.25;
    public int Seed = 1;
    /// Where art, rigs, sounds and settings lie.
    public string ContentFolder = "content";
}

/// One running game. The host feeds it time and input and takes the pictures and sounds.
public sealed class GameEngine
{
    [ThreadStatic] static GameEngine? current;

    /// The engine that runs on this thread; `Clock`, `Tweens`, `Input` and the others are doors to it.
    public static GameEngine Current => current ?? throw new InvalidOperationException("No engine runs on this thread");
    public static bool IsRunning => current != null;

    public readonly IHost Host;
    public readonly EngineOptions Options;
    internal readonly Lifecycle Lifecycle;
    internal readonly RoutineList Routines;
    internal readonly CallList Calls;
    internal readonly TweenList TweenList;
    internal readonly SceneList Scenes;
    internal readonly WorkQueue Work;
    internal readonly EngineClock Time;
    internal readonly PreferenceStore PreferenceStore;
    internal readonly LogState LogState = new();
    internal readonly ApplicationState ApplicationState = new();
    internal readonly RandomSource GameRandom, EffectRandom;
    readonly Dictionary<Type, object> singles = [];
    /// Where hosts, tests and the player robot report pointer and keys.
    public IInputSink InputSink => Single<InputState>();
    internal long Frame;
    internal Phase Phase;

    public GameEngine(IHost host, EngineOptions options)
    {
        current = this;
        (Host, Options) = (host, options);
        GameRandom = new((ulong)options.Seed);
        EffectRandom = new((ulong)options.Seed + 0x9E3779B97F4A7C15);
        Time = new(host);
        Lifecycle = new(this);
        Routines = new(this);
        Calls = new(this);
        TweenList = new(this);
        Scenes = new(this);
        Work = new(options.Stepped);
        PreferenceStore = new(this, host.DataFolder);
    }

    /// What belongs to this engine alone and is made on first use: mixer, input, texts, managers' registers.
    public T Single<T>() where T : class, new()
    {
        if (singles.TryGetValue(typeof(T), out var found)) return (T)found;
        var made = new T();
        singles[typeof(T)] = made;
        return made;
    }

    /// Phase 1 of every frame.
    public event Action? OnFrameBegin;
    /// Stepped runs only: wait here for answers that are still on their way.
    public event Action? OnAwaitWork;
    /// After the last frame, when everything is saved.
    public event Action? OnEnd;
    /// The game is about to end: the last moment at which everything in it still works.
    public event Action? OnQuit;
    /// Phase 8, drawn or not: the mixer follows here.
    public event Action? OnFrameEnd;

    /// One frame. The host decides its length.
    public void Step(double seconds)
    {
        current = this;
        if (Time.HasJumped && !ApplicationState.Paused) seconds = Wake(seconds);
        Frame++;
        Phase = Phase.Events;
        if (Options.Stepped) OnAwaitWork.Raise();
        Work.Deliver();
        OnFrameBegin.Raise();
        Phase = Phase.Clocks;
        Time.Advance(seconds, Options.Stepped ? double.PositiveInfinity : Options.MaxFrame);
        // Who quits only waits for answers: a battle without its managers would go astray.
        if (ApplicationState.Quitting)
        {
            Phase = Phase.Routines;
            Routines.Step(onlyAnswers: true);
        }
        else Play();
        Phase = Phase.Draw;
        if (Host.Draws && !ApplicationState.Paused) Painter.Paint(this);
        OnFrameEnd.Raise();
        Phase = Phase.Farewell;
        Lifecycle.BuryDead();
        PreferenceStore.Commit();
        Phase = Phase.Between;
    }

    void Play()
    {
        Phase = Phase.Update;
        Lifecycle.Start();
        Lifecycle.Update();
        Phase = Phase.Routines;
        Routines.Step();
        Phase = Phase.Tweens;
        Calls.Step();
        TweenList.Step();
        Phase = Phase.Animation;
        Lifecycle.Animate((float)Time.Delta, (float)Time.UnscaledDelta);
        Phase = Phase.LateUpdate;
        Lifecycle.StartAll();
        Lifecycle.LateUpdate();
    }

    /// The computer slept, or its clock was put right: for the game that is an absence like any other.
    double Wake(double seconds)
    {
        SetPaused(true);
        SetPaused(false, seconds);
        return Math.Min(seconds, Options.MaxFrame);
    }

    /// The window was minimised, or restored `secondsAway` after the last frame.
    public void SetPaused(bool paused, double secondsAway = 0)
    {
        current = this;
        if (ApplicationState.Paused == paused) return;
        if (!paused)
        {
            Time.Pass(secondsAway);
            // Whoever brings it back is there.
            InputSink.PointerLost();
        }
        ApplicationState.Paused = paused;
        Lifecycle.AppPaused(paused);
        PreferenceStore.Commit();
    }

    /// The window was closed. Afterwards the host steps on while `IsBusy`, at most 2 seconds, then calls `End`.
    public void Quit()
    {
        current = this;
        if (ApplicationState.Quitting) return;
        ApplicationState.Quitting = true;
        OnQuit.Raise();
        SetPaused(true);
        Lifecycle.AppQuit();
        PreferenceStore.Commit();
    }

    public bool IsBusy => ApplicationState.Holders > 0;
    public bool WantsToQuit => ApplicationState.QuitAsked;

    public void End()
    {
        PreferenceStore.Commit();
        PreferenceStore.Flush();
        OnEnd.Raise();
        if (current == this) current = null;
    }
}
