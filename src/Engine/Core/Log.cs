namespace Trovanites.Engine;

/// `Missing`: content that somebody still has to make. The game goes on without it.
public enum LogType { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4, Missing = 5 }

/// The game's log. The host prints it; `OnLine` lets the game report errors.
public static class Log
{
    /// Process-wide outlet, set by the host. Called from any thread.
    public static Action<LogType, string>? Sink;

    public static event Action<LogType, string, string> OnLine
    {
        add => GameEngine.Current.LogState.OnLine += value;
        remove { if (GameEngine.IsRunning) GameEngine.Current.LogState.OnLine -= value; }
    }

    public static void Info(string message) => Write(LogType.Log, message, "");
    public static void Warning(string message) => Write(LogType.Warning, message, "");
    public static void Error(string message) => Write(LogType.Error, message, "");
    public static void Missing(string message) => Write(LogType.Missing, message, "");

    /// A caught exception with the object it belongs to. The same fault of the same owner is told at most once a second.
    public static void Fault(Exception exception, object? owner = null)
    {
        if (GameEngine.IsRunning && !GameEngine.Current.LogState.IsNews(exception, owner, Clock.Real)) return;
        Write(LogType.Exception, $"{owner}: {exception.GetType().Name}: {exception.Message}", exception.StackTrace ?? "");
    }

    static void Write(LogType type, string message, string trace)
    {
        Sink?.Invoke(type, trace.Length > 0 ? $"{message}\n{trace}" : message);
        if (GameEngine.IsRunning) GameEngine.Current.LogState.Tell(type, message, trace);
    }
}

sealed class LogState
{
    public event Action<LogType, string, string>? OnLine;
    readonly Dictionary<(Type, string?, object?), double> told = [];
    bool telling;

    public void Tell(LogType type, string message, string trace)
    {
        if (telling) return;
        telling = true;
        try { OnLine?.Invoke(type, message, trace); } finally { telling = false; }
    }

    public bool IsNews(Exception exception, object? owner, double now)
    {
        var key = (exception.GetType(), exception.TargetSite?.Name, owner);
        if (told.TryGetValue(key, out double last) && now - last < 1) return false;
        if (told.Count > 1000) told.Clear();
        told[key] = now;
        return true;
    }
}
