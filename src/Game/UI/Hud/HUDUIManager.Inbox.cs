namespace Trovanites.Game;

/// Unread messages show on the menu's button, and on the inbox's own while the menu is open.
partial class HUDUIManager
{
    FloatEffect menuNotification = null!, inboxNotification = null!;

    public ImageButton MenuButton => menuButton;
    public ImageButton InboxButton { get; private set; } = null!;

    void MarkUnreadMessages() => Follower.Attach(this, () => (InboxManager.Instance.HasUnreadMessages, IsMenuOpen), UpdateMenuDialogue);

    void UpdateMenuDialogue()
    {
        bool hasNews = InboxManager.Instance.HasUnreadMessages;
        menuNotification.Toggle(hasNews && !IsMenuOpen);
        inboxNotification.Toggle(hasNews && IsMenuOpen);
    }
}
