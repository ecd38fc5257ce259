namespace Trovanites.Engine;

/// The only source of time for game code.
public static class Clock
{
    static EngineClock Now => GameEngine.Current.Time;

    /// Seconds of game time since the start.
    public static double Game => Now.Game;
    /// Seconds since the start, through pauses and stalls too.
    public static double Real => Now.Real;
    /// As `Real`, but by the computer's own counter: a date put right doesn't touch it.
    public static double Steady => Now.Steady;
    public static float Delta => (float)Now.Delta;
    public static float UnscaledDelta => (float)Now.UnscaledDelta;
    /// Game time for each second of unscaled time. Takes effect in the next frame.
    public static float Scale { get => Now.Scale; set => Now.Scale = value; }
    public static DateTime UtcNow => Now.UtcNow;
    public static long Frame => GameEngine.Current.Frame;
}

sealed class EngineClock(IHost host)
{
    /// No frame of a computer that is awake takes a minute.
    const double LongFrame = 60;

    public double Game, Real, Steady, Delta, UnscaledDelta;
    public float Scale = 1;
    public DateTime UtcNow = host.UtcNow;

    public void Advance(double seconds, double longest)
    {
        Pass(seconds);
        UnscaledDelta = Math.Min(seconds, longest);
        Delta = UnscaledDelta * Scale;
        Game += Delta;
    }

    /// By the wall clock, which goes on while the computer sleeps, and may be put right in either direction. The host's seconds may stand still then.
    public bool HasJumped => Math.Abs((host.UtcNow - UtcNow).TotalSeconds) > LongFrame;

    /// Time in which no game happens.
    public void Pass(double seconds)
    {
        double wall = (host.UtcNow - UtcNow).TotalSeconds;
        host.Pass(seconds);
        Real += wall - seconds > LongFrame ? wall : seconds;
        Steady += seconds;
        UtcNow = host.UtcNow;
    }
}
