/*
 * Turns the calls of IAnalyticsService into lines of AnalyticsLog, all through Write, which drops
 * them unless the service's mood is to answer. Between StartReports and StopReports it also
 * listens to the log for errors and runs a routine that measures the frame rate.
 */
namespace Trovanites.Game;

/// Writes it down on this machine, without receipts.
public sealed class LocalAnalytics : LocalService, IAnalyticsService
{
    /// Different ones in one run of the program.
    const int MostErrors = 50;
    const int SecondsOfAverage = 60;

    /// <summary>
    /// Messages already noted. StopReports doesn't empty it, so the limit holds across restarts of
    /// the reports.
    /// </summary>
    readonly HashSet<string> errors = [];
    Routine? watch;

    void Write(string name, double? value = null)
    {
        if (Mood == ServiceMood.Answers) AnalyticsLog.Current.Add(name, value);
    }

    public void StartReports(int criticalFrameRate)
    {
        // Stopping first keeps a second start from noting errors twice or running two frame
        // watchers.
        StopReports();
        Log.OnLine += NoteError;
        watch = MainThreadDispatcher.Instance.StartRoutine(WatchFrames(criticalFrameRate));
    }

    public void StopReports()
    {
        Log.OnLine -= NoteError;
        watch?.Stop();
    }

    void NoteError(LogType type, string message, string trace)
    {
        // The message is compared without its trace, so one error from two places counts once. Add
        // stands last, so that warnings and messages beyond the limit don't enter the set.
        if (type is LogType.Error or LogType.Exception && errors.Count < MostErrors && errors.Add(message)) AddErrorEvent(AnalyticsManager.SeverityOf(type), LoadingFaults.TextOf(message, trace));
    }

    IEnumerator<Wait> WatchFrames(int critical)
    {
        bool wasSlow = false;
        while (true)
        {
            long first = Clock.Frame;
            for (int i = 0; i < SecondsOfAverage; i++)
            {
                long begin = Clock.Frame;
                yield return Wait.RealSeconds(1);
                long frames = Clock.Frame - begin;
                // Reports the fall below the limit, not the whole slow stretch. With a limit of
                // 20, seconds of 25, 15, 12, 30 and 18 frames write 15 and 18.
                if (frames < critical && !wasSlow) Write("CriticalFrameRate", frames);
                wasSlow = frames < critical;
            }
            // Whole-number division: 3570 frames in the 60 waits give 59.
            Write("AverageFrameRate", (Clock.Frame - first) / SecondsOfAverage);
        }
    }

    public void SetCustomId(string userId) => Write("User:" + userId);
    public void SetDimension(string name) => Write("Segment:" + name);
    public void AddDesignEvent(string name, double? value) => Write(name, value);
    /// <summary>
    /// Padded to five digits, so stage 42 is Stage:00042 and names sort in the order of stages.
    /// </summary>
    public void AddProgressionEvent(int stage) => Write($"Stage:{stage:D5}");

    public void AddResourceEvent(AnalyticsManager.ResourceFlowType flow, AnalyticsManager.ResourceCurrency currency, float amount, string itemType, string itemId) =>
        Write($"{flow}:{currency}:{itemType}:{itemId}", amount);

    public void AddBusinessEvent(string currencyCode, int cents, string itemType, string itemId, string cartType, IAPVerifiedProduct purchase) =>
        Write($"Business:{cartType}:{itemType}:{itemId}:{currencyCode}", cents);

    public void AddErrorEvent(ErrorSeverity severity, string message) => Write($"{severity}:{message}");
}
