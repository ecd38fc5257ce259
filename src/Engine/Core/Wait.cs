namespace Trovanites.Engine;

/// What a routine waits for.
public readonly struct Wait
{
    internal enum Kind : byte { Frame, Seconds, RealSeconds, Until, Answer, Routine, Tween }

    internal readonly Kind What;
    internal readonly float Time;
    internal readonly object? On;

    Wait(Kind what, float time = 0, object? on = null) => (What, Time, On) = (what, time, on);

    /// The next frame.
    public static Wait Frame => new(Kind.Frame);
    /// Game time.
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);
    /// Unscaled time.
    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, seconds);
    /// Tested at once, then once a frame.
    public static Wait Until(Func<bool> condition) => new(Kind.Until, 0, condition);
    /// As `Until`, and the only one that goes on once the window is closed.
    public static Wait ForAnswer(Func<bool> isHere) => new(Kind.Answer, 0, isHere);
    public static Wait For(Routine routine) => new(Kind.Routine, 0, routine);
    public static Wait For(Tween tween) => new(Kind.Tween, 0, tween);
}
