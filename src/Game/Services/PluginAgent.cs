namespace Trovanites.Game;

/// What the game asks of the system it runs on.
public sealed partial class PluginAgent : Plugin<PluginAgent>
{
    const string NOTIFICATION_PREFIX = "NOT_";

    NativeDialog? dialog;

    public bool HasDialog => dialog.Exists();

    /// The callback runs whichever way the player closes the dialog.
    public void callDialogBox(string title, string body, string okStr, Action? returnCallback, bool cancellable) =>
        callDialogBox(title, body, okStr, null, _ => returnCallback.Raise(), cancellable);

    /// Answers true for the first button. A new dialog takes the place of the last, whose answer never comes.
    public void callDialogBox(string title, string body, string okStr, string? cancelStr, Action<bool>? returnCallback, bool cancellable, string? picture = null)
    {
        if (dialog.Exists()) dialog.GameObject.Destroy();
        dialog = NativeDialog.Build(title, body, okStr, cancelStr, picture);
        dialog.IsCancellable = cancellable;
        dialog.OnAnswered += returnCallback;
    }

    /// Shown by the system where it can, and in any case remembered: the game asks later whether the time has come.
    public static void setNotification(string title, string message, DateTime fireTime, string key, int id)
    {
        GameEngine.Current.Host.Remind(id, title, message, fireTime);
        Preferences.SetText(NOTIFICATION_PREFIX + key, fireTime.Ticks.ToString());
    }

    public static void clearNotification(int id) => GameEngine.Current.Host.ForgetReminder(id);

    /// Answers once; then the notification is forgotten.
    public static bool hasNotificationAction(string key)
    {
        if (!long.TryParse(Preferences.GetText(NOTIFICATION_PREFIX + key), out long fireTime)) return false;
        Preferences.Delete(NOTIFICATION_PREFIX + key);
        return Clock.UtcNow.Ticks >= fireTime;
    }
}
