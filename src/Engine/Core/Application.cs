namespace Trovanites.Engine;

public static class Application
{
    static ApplicationState State => GameEngine.Current.ApplicationState;

    /// The player's folder for small files; null when the host keeps nothing.
    public static string? DataFolder => GameEngine.Current.Host.DataFolder;
    public static string ContentFolder => GameEngine.Current.Options.ContentFolder;
    public static string Clipboard { get => GameEngine.Current.Host.Clipboard; set => GameEngine.Current.Host.Clipboard = value; }
    public static bool IsPaused => State.Paused;

    /// While held, a game that pauses or ends gets up to 2 more seconds of undrawn frames.
    public static IDisposable Busy() => new Hold(State);

    /// Gives back what loading has left. It holds the frame up.
    public static void FreeMemory() => GameEngine.Current.Host.FreeMemory();

    public static void Quit() => State.QuitAsked = true;

    /// Opens https and mail links only.
    public static void OpenUrl(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "mailto") GameEngine.Current.Host.OpenUrl(uri.AbsoluteUri);
        else Log.Warning($"Link refused: {url}");
    }

    /// Runs `job` on a worker and gives its result to `done` at the start of a later frame.
    public static void Run<T>(Func<T> job, Action<T> done, Action<Exception>? failed = null) => GameEngine.Current.Work.Run(job, done, failed);

    sealed class Hold : IDisposable
    {
        ApplicationState? state;
        public Hold(ApplicationState state) { this.state = state; state.Holders++; }
        public void Dispose() { if (state != null) state.Holders--; state = null; }
    }
}

sealed class ApplicationState
{
    public bool Paused, Quitting, QuitAsked;
    public int Holders;
}
