namespace Trovanites.Game;

/// What goes wrong before the game starts is told to the server at once and written down at the start.
sealed class LoadingFaults
{
    const int MostHeld = 11, MostUploaded = 5, LongestMessage = 8192;

    readonly List<(string Message, LogType Type)> saveErrorLogs = [];
    int loadingErrorCount;

    public static LoadingFaults Current => GameEngine.Current.Single<LoadingFaults>();

    public void Listen()
    {
        Outside.Ask(CurrentGame.Analytics.StopReports);
        Log.OnLine -= HandleLog;
        Log.OnLine += HandleLog;
    }

    /// In one line, with the way that led to it.
    public static string TextOf(string message, string trace)
    {
        string text = $"{message} {(trace == "" ? Environment.StackTrace : trace)}".Replace('"', '\'').ReplaceLineEndings(" ");
        return text.Length > LongestMessage ? text[..LongestMessage] : text;
    }

    void HandleLog(LogType type, string message, string trace)
    {
        if (type is LogType.Log or LogType.Assert || saveErrorLogs.Count == MostHeld) return;
        string text = TextOf(message, trace);
        if (!saveErrorLogs.Exists(held => held.Message == text)) saveErrorLogs.Add((text, type));
        if (type != LogType.Warning && ServerManager.isInstanceReady && loadingErrorCount++ < MostUploaded) ServerManager.Instance.UploadErrorLog(text, type);
    }

    public void WriteDown()
    {
        Log.OnLine -= HandleLog;
        foreach (var (message, type) in saveErrorLogs) AnalyticsManager.TrackErrorEvent(type, message);
        saveErrorLogs.Clear();
    }
}
