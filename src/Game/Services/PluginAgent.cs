namespace Trovanites.Game;

/// What the game asks of the system it runs on.
public sealed partial class PluginAgent : Plugin<PluginAgent>
{
    const string NOTIFICATION_PREFIX = "NOT_";
    const int ToastOrder = 1001;

    NativeDialog? dialog;
    AlertMessageEffect? toast;
    bool m_logEnable;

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

    /// A desktop has no sheet of programs that take a text: the player copies it and pastes it where he likes.
    public void callShareDialog(string title, string body, string shareText) =>
        callDialogBox(title, $"{body}\n{shareText}", Language.Get("UI_COPY", "game"), Language.Get("UI_CANCEL", "game"), isCopied =>
        {
            if (!isCopied) return;
            Application.Clipboard = shareText;
            callToast(Language.Get("UI_USERID_COPIED", "game"));
        }, true);

    /// A short line over everything, for a moment.
    public void callToast(string message)
    {
        if (!toast.Exists())
        {
            var canvas = Canvas.Create("Toast", ToastOrder);
            canvas.GameObject.KeepAcrossScenes();
            toast = AlertMessageEffect.Build(canvas.Transform);
        }
        toast.PlayEffect(new(message), null, null);
    }

    public void setLogEnable(bool on) => m_logEnable = on;

    /// Nobody sends reminders from outside.
    public static void registerNotification(bool remote) { }

    /// Shown by the system where it can, and in any case remembered: the game asks later whether the time has come.
    public void setNotification(string title, string message, DateTime fireTime, string key, int id, string icon)
    {
        if (m_logEnable) Log.Info($"Set Notification at : {fireTime}");
        GameEngine.Current.Host.Remind(id, title, message, fireTime, "icons/" + icon);
        Preferences.SetText(NOTIFICATION_PREFIX + key, fireTime.Ticks.ToString());
    }

    public static void clearNotification(int id) => GameEngine.Current.Host.ForgetReminder(id);
    public static void clearNotification(bool remote) => GameEngine.Current.Host.ForgetReminders();

    /// Answers once; then the notification is forgotten.
    public static bool hasNotificationAction(string key)
    {
        if (!long.TryParse(Preferences.GetText(NOTIFICATION_PREFIX + key), out long fireTime)) return false;
        Preferences.Delete(NOTIFICATION_PREFIX + key);
        return Clock.UtcNow.Ticks >= fireTime;
    }

    public static string getCurrentLanguage() => GameEngine.Current.Host.Language;
    /// No store has brought the game here.
    public static string getInstallSource() => "";
}
