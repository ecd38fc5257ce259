namespace Trovanites.Engine;

/// What an engine needs from outside: a window program, a test or the player robot.
public interface IHost
{
    /// False: nothing is drawn and no draw list is built.
    bool Draws { get; }
    void Draw(DrawList list);
    /// Window pixels for one canvas unit.
    float PixelScale => 1;
    /// 0 to 1; a window draws the art while the game already loads.
    float PicturesReady => 1;
    void FreeMemory() { }
    DateTime UtcNow { get; }
    /// For hosts whose wall clock moves with the game's steps.
    void Pass(double seconds) { }
    string Clipboard { get; set; }
    /// The player's own, like "de-AT"; empty where the system doesn't tell.
    string Language => "";
    /// The player's folder; null keeps everything in memory.
    string? DataFolder { get; }
    void OpenUrl(string url);
    /// The next link of the program's own scheme that the system has handed to it. Anybody may have written it.
    string? TakeLink() => null;
    /// The system tells the player at that time, with a picture, if the program still rests in the background. A new reminder replaces the one of its id.
    void Remind(int id, string title, string message, DateTime time, string icon) { }
    void ForgetReminder(int id) { }
    void ForgetReminders() { }
}

/// Runs a game without a window. Its wall clock moves with the steps.
public sealed class HeadlessHost(string? dataFolder = null, DateTime? start = null, Action<DrawList>? draw = null) : IHost
{
    public bool Draws => draw != null;
    public void Draw(DrawList list) => draw?.Invoke(list);
    public DateTime UtcNow { get; set; } = start ?? new DateTime(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);
    public void Pass(double seconds) => UtcNow += TimeSpan.FromSeconds(seconds);
    public string Clipboard { get; set; } = "";
    public string Language { get; set; } = "";
    public string? DataFolder => dataFolder;
    public readonly List<string> OpenedUrls = [];
    public void OpenUrl(string url) => OpenedUrls.Add(url);
    public readonly Queue<string> Links = [];
    public string? TakeLink() => Links.TryDequeue(out string? link) ? link : null;
    public readonly SortedDictionary<int, (string Title, string Message, DateTime Time, string Icon)> Reminders = [];
    public void Remind(int id, string title, string message, DateTime time, string icon) => Reminders[id] = (title, message, time, icon);
    public void ForgetReminder(int id) => Reminders.Remove(id);
    public void ForgetReminders() => Reminders.Clear();
}
