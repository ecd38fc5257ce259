using System.Text;

namespace Trovanites.Game;

/// What players do, one event per line, in a file that never leaves the machine. Only of players who agreed.
sealed class AnalyticsLog
{
    const long Longest = 5 << 20;
    const string FileName = "analytics.jsonl";

    readonly StringBuilder waiting = new();
    /// A game that ends waits for the last lines.
    IDisposable? writing;

    public static AnalyticsLog Current => GameEngine.Current.Single<AnalyticsLog>();

    public void Add(string name, double? value = null)
    {
        if (Application.DataFolder is not { } folder) return;
        if (!TolvoAgent.Instance.isConsentGiven())
        {
            // Who takes his consent back leaves nothing behind.
            if (writing == null) Outside.Ask(() => File.Delete(Path.Combine(folder, FileName)));
            return;
        }
        waiting.Append(WireJson.ToText(new { time = Clock.UtcNow, name, value })).Append('\n');
        Write();
    }

    void Write()
    {
        if (writing != null || waiting.Length == 0 || Application.DataFolder is not { } folder) return;
        string lines = waiting.ToString();
        waiting.Clear();
        writing = Application.Busy();
        Application.Run(() =>
        {
            var file = new FileInfo(Path.Combine(folder, FileName));
            if (file.Exists && file.Length > Longest) file.Delete();
            File.AppendAllText(file.FullName, lines);
            return true;
        }, _ => Done(), e =>
        {
            Log.Warning($"{FileName} can't be written: {e.Message}");
            Done();
        });
    }

    void Done()
    {
        writing?.Dispose();
        writing = null;
        Write();
    }
}
