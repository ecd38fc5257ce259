/*
 * LooksIn brings the window up when something is unread, and Act then makes one tap per call
 * inside it until it returns false. No state is kept, so each call judges afresh from what the
 * window shows.
 */
namespace Trovanites.Robot;

/// Reads what is new, takes the gifts, and throws away what has none left.
static class InboxPlayer
{
    public static bool LooksIn()
    {
        if (!InboxManager.Instance.HasUnreadMessages) return false;
        var hud = HUDUIManager.Instance;
        Hand.Tap(hud.InboxButton.GameObject.ActiveInHierarchy ? hud.InboxButton : hud.MenuButton);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        if (popUp is not InboxPopUp window) return false;
        var lists = new[] { window.serverList, window.userList };
        if (window.userList.Items.Find(static i => i.deleteButton is { IsEnabled: true, GameObject.ActiveInHierarchy: true }) is { } done)
        {
            Hand.Tap(done.deleteButton);
            return true;
        }
        int tab = Array.FindIndex(lists, static l => l.Notification.IsPlaying);
        if (tab < 0) return false;
        var message = lists[tab].Items.First(static i => i.IsNotificationPlaying);
        // Changing the tab uses up this call; the message is claimed or opened in a later one,
        // when its panel is active.
        if (!lists[tab].Panel.ActiveSelf) Hand.Tap(window.tabs.ButtonOf(tab));
        else if (message.claimButton.GameObject.ActiveSelf) Hand.Tap(message.claimButton);
        else Hand.Tap(message.messageButton);
        return true;
    }
}
