namespace Trovanites.Game;

/// Notices when somebody comes back after days.
public sealed class NotificationManager : MonoSingleton<NotificationManager>
{
    public enum NotificationKey { COMEBACK = 1 }

    const int COMEBACK_THRESHOLD_DAY = 3;

    /// When the lessons are known.
    public void Load() => ClearNotifications();

    protected override void OnAppPaused(bool paused)
    {
        if (!GameManager.Instance.IsLoadCompleted) return;
        if (paused) SetNotifications();
        else ClearNotifications();
    }

    public void SetNotifications()
    {
        if (TutorialManager.Instance.HasStartedGame && !PlayerManager.Instance.ComebackRewardIsClaimed)
            PluginAgent.setNotification(nameof(NotificationKey.COMEBACK), Clock.UtcNow.AddDays(COMEBACK_THRESHOLD_DAY));
    }

    public void ClearNotifications()
    {
        if (PluginAgent.hasNotificationAction(nameof(NotificationKey.COMEBACK)) && TutorialManager.Instance.HasStartedGame) PlayerManager.Instance.IsComeback = true;
    }
}
