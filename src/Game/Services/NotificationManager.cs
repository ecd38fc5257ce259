/*
 * Sets reminders when the game is paused and clears them when it goes on or has loaded. Setting
 * asks the shop, player and event managers what lies ahead, and PluginAgent both passes it to the
 * system and remembers the time. Clearing compares that time with the clock to find out whether
 * the player was away long enough to count as coming back.
 */
namespace Trovanites.Game;

/// Reminds somebody who is away of the free chest, of his heroes and of events, and notices when he comes back after days.
public sealed class NotificationManager : MonoSingleton<NotificationManager>
{
    /// The names stand in the keys of their texts.
    public enum NotificationKey
    {
        UNKNOWN = -1, FREE_WOODEN_CHEST, COMEBACK, FAIRY_FEVER_EVENT, SOUL_FEVER_EVENT, ORB_TOURNAMENT_EVENT, MASK_FEVER_EVENT, CHEST_POINT_EVENT, MASK_REROLL_EVENT, GEM_POT_EVENT,
        PICK_UP_EVENT, HERO_BIRTHDAY_EVENT, CRYSTAL_DANCE_EVENT,
    }

    const string MASK_NOTIFICATION_ICON = "mask_push_notification_icon_01";
    const int COMEBACK_THRESHOLD_DAY = 3;
    static readonly int[] MaleHeroes = [1, 2, 5, 7];

    /// When the lessons are known.
    public void Load() => ClearNotifications();

    protected override void OnAppPaused(bool paused)
    {
        // A pause can come while the game still loads, when the managers below have nothing to
        // tell.
        if (!GameManager.Instance.IsLoadCompleted) return;
        if (paused) SetNotifications();
        else ClearNotifications();
    }

    public void SetNotifications()
    {
        // Stands before the check for the tutorial, so the chest is announced to beginners too,
        // but only if its time is still to come.
        if (ShopManager.Instance.GetNextFreeChestTime() is var chest && chest > Clock.UtcNow) Set(NotificationKey.FREE_WOODEN_CHEST, chest);
        if (!TutorialManager.Instance.HasStartedGame) return;
        // Counts from this pause, so each new pause moves it on.
        if (!PlayerManager.Instance.ComebackRewardIsClaimed) Set(NotificationKey.COMEBACK, Clock.UtcNow.AddDays(COMEBACK_THRESHOLD_DAY));
        foreach (var coming in EventsManager.Instance.EventsList)
            if (coming.State == EventState.Visible && EventsManager.Instance.CheckIfCanUnlockEvent(coming.Code)
                && GetEventNotificationKey(coming.Code) is not NotificationKey.UNKNOWN and var key)
                Set(key, coming.OpenDate, key == NotificationKey.HERO_BIRTHDAY_EVENT ? coming.GetData<HeroBirthdayEventData>() : null);
    }

    /// <summary>
    /// The number and the name both come from the kind of reminder, so two events of one kind share
    /// them.
    /// </summary>
    static void Set(NotificationKey key, DateTime time, HeroBirthdayEventData? birthday = null)
    {
        var (title, message) = birthday != null ? Invite(birthday.HeroId) : (GetTitle(key), GetMessage(key));
        PluginAgent.Instance.setNotification(title, message, time, key.ToString(), (int)key, MASK_NOTIFICATION_ICON);
    }

    /// <summary>
    /// The message depends on the hero: number 1 reads
    /// NOTIFICATION_HERO_BIRTHDAY_EVENT_MESSAGE_MALE, a number outside MaleHeroes the one with
    /// _FEMALE. An unknown hero leaves the name empty.
    /// </summary>
    internal static (string Title, string Message) Invite(int heroId)
    {
        const NotificationKey Key = NotificationKey.HERO_BIRTHDAY_EVENT;
        string name = HeroesManager.Instance.GetHeroDataByHeroId(heroId)?.HeroSettings.NameNonCaps ?? "";
        return (string.Format(GetTitle(Key), name), string.Format(GetMessage(GetMessageKey(Key) + (MaleHeroes.Contains(heroId) ? "_MALE" : "_FEMALE")), name));
    }

    public static NotificationKey GetEventNotificationKey(EventCode code) => EventKind.Of(code).Reminder;

    public static string GetTitle(NotificationKey key) => GetMessage($"NOTIFICATION_{key}_TITLE");
    public static string GetMessage(NotificationKey key) => GetMessage(GetMessageKey(key));
    public static string GetMessage(string key) => Language.Get(key, "push_notification");
    static string GetMessageKey(NotificationKey key) => $"NOTIFICATION_{key}_MESSAGE";

    public void ClearNotifications()
    {
        var player = PlayerManager.Instance;
        // The remembered time must be asked first, because asking also deletes it. Paused on day
        // 0, it is due on day 3: a return on day 2 says no, one on day 4 yes.
        bool isBack = PluginAgent.hasNotificationAction(nameof(NotificationKey.COMEBACK)) || player.IsComeback;
        // Whoever begins anew hasn't been away.
        player.IsComeback = isBack && TutorialManager.Instance.HasStartedGame;
        PluginAgent.clearNotification(false);
    }
}
