namespace Trovanites.Game;

/// Delayed callbacks by key, on game time.
public sealed class TimeoutHelper : MonoSingleton<TimeoutHelper>
{
    readonly Dictionary<string, Routine?> waits = [];

    public static Timeout CreateTimeout(float time) => new(time, false);

    /// While a key waits, a second callback for it is dropped.
    public void SetTimeout(string key, float time, Action? callback)
    {
        if (!waits.TryAdd(key, null))
        {
            Log.Warning($"TimeoutHelper.SetTimeout : Key {key} already exists.");
            return;
        }
        var routine = StartRoutine(Countdown(key, time, callback));
        if (routine.IsRunning) waits[key] = routine;
    }

    public void CancelTimeout(string key)
    {
        if (waits.Remove(key, out var routine)) routine?.Stop();
    }

    IEnumerator<Wait> Countdown(string key, float time, Action? callback)
    {
        yield return Wait.Seconds(time);
        waits.Remove(key);
        callback.Raise();
    }
}
