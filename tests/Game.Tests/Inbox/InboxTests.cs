/*
 * Follows messages from the server into the inbox window and the menu's mark, and their gifts into
 * the player's purse. Notices and mail share one list of messages but have a tab each: a notice is
 * read by opening it, mail with a gift only by taking the gift. Many tests then start the game
 * again on the same folder, after a clean close or a sudden death, or move the clock, to see that
 * gifts come once and that deleted mail stays away.
 */
namespace Trovanites.Game.Tests;

public sealed class InboxTests : RestartTest
{
    /// <summary>
    /// The numbers of the tabs in the window, as Open passes them on.
    /// </summary>
    const int Notices = 0, Mail = 1;

    static InboxManager Inbox => InboxManager.Instance;
    static PlayerManager Player => TestGame.Player;
    /// <summary>
    /// Looked up anew at each use, so after a restart it is the message of the new game and not a
    /// stale object. Single throws if the mail is missing or there twice.
    /// </summary>
    static InboxManager.Message Welcome => Inbox.AllMessages.Single(static m => m.MessageId == "welcome");

    static FloatEffect MenuMark => HUDUIManager.Instance.MenuButton.GameObject.GetInChildren<FloatEffect>()!;

    public InboxTests() => game = TestGame.Started(5, folder: folder);

    void Return(DateTime now)
    {
        game = TestGame.Returned(folder, now);
        game.Run(0.5);
    }

    /// <summary>
    /// Closes the game properly and starts it again the given number of days later; a negative
    /// number turns the clock back. Return with Die is the counterpart without a proper close.
    /// </summary>
    void Restart(double days = 0) => Return(game.Close().AddDays(days));

    InboxPopUp Open(int tab)
    {
        var window = (InboxPopUp)PopUpManager.Show(PopUpManager.PopupWindowType.INBOX);
        game.Run(0.3);
        window.tabs.Select(tab);
        game.Step();
        return window;
    }

    void Tap(Component target)
    {
        game.Tap(target.GameObject);
        game.Run(0.3);
    }

    [Fact]
    public void Mail_is_read_when_its_gifts_are_taken_and_can_go_then()
    {
        var window = Open(Mail);
        var item = Assert.Single(window.userList.Items);
        Assert.Equal((168f, true), (item.InboxMessageHeight, item.IsNotificationPlaying));
        Tap(item.messageButton);
        // Opening the mail is not enough to read it. While the gift waits, the claim button is
        // shown and the delete button is hidden; taking the gift swaps them.
        Assert.Equal((false, true, false), (Welcome.IsRead, item.claimButton.GameObject.ActiveSelf, item.deleteButton.GameObject.ActiveSelf));
        long gems = Player.Gem;
        Tap(item.claimButton);
        game.Run(3);
        Assert.Equal((gems + 100, true, false, true), (Player.Gem, Welcome.IsRead, item.claimButton.GameObject.ActiveSelf, item.deleteButton.GameObject.ActiveSelf));
        Restart();
        Assert.Equal((gems + 100, true, true), (Player.Gem, Welcome.IsRead, Welcome.IsGiftClaimed));

        window = Open(Mail);
        Tap(window.userList.Items[0].messageButton);
        Tap(window.userList.Items[0].deleteButton);
        Assert.Equal((0, true), (window.userList.Items.Count, window.userList.EmptyText.ActiveSelf));
        // Asking the server again must not bring the deleted mail back, and neither must the
        // restart below.
        Inbox.UpdateMessagesFromServer();
        game.Run(0.3);
        Assert.DoesNotContain(Inbox.AllMessages, static m => m.MessageId == "welcome");
        window.CloseThePop();
        game.Run(0.5);
        Restart();
        Assert.DoesNotContain(Inbox.AllMessages, static m => m.MessageId == "welcome");
    }

    /// The pass has one for each day.
    [Fact]
    public void Mail_that_came_while_the_window_was_minimised_is_told_of()
    {
        game.RunUntil(static () => IAPManager.Instance.IsProductLoaded);
        ShopManager.Instance.RequestItemPurchase(ShopManager.Instance.SubscriptionItem, null);
        game.AnswerStore();
        game.RunUntil(static () => ShopManager.Instance.IsSubscriptionActive);
        // Fetches what is due today before counting. The 86400 seconds away are one day, so
        // exactly one more mail must have come.
        Inbox.UpdateMessagesFromServer();
        game.Run(1);
        int before = Inbox.AllMessages.Count;
        game.Away(86400);
        game.Run(5);
        Assert.Equal(before + 1, Inbox.AllMessages.Count);
    }

    [Fact]
    public void A_notice_is_read_when_it_is_opened_and_the_menu_tells_of_news_until_then()
    {
        Assert.True(Inbox.HasUnreadMessages);
        Assert.True(MenuMark.IsPlaying);
        var window = Open(Notices);
        var item = Assert.Single(window.serverList.Items);
        Tap(item.messageButton);
        Assert.Equal((false, false, false), (item.IsNotificationPlaying, item.deleteButton.GameObject.ActiveSelf, window.serverList.Notification.IsPlaying));
        // The notice is read, but the welcome mail is not, so the mark moves no further than the
        // other tab. Once that is read too, there is no news left.
        Assert.True(window.userList.Notification.IsPlaying);
        Welcome.IsRead = true;
        Assert.False(Inbox.HasUnreadMessages);
    }

    /// Its gifts can't be taken any more.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Mail_that_is_over_is_no_news_and_offers_nothing(bool isWindowOpen)
    {
        // Marks everything but the welcome mail as read, so the menu's mark depends on that mail
        // alone.
        foreach (var notice in Inbox.AllMessages) notice.IsRead = notice != Welcome;
        game.Run(0.1);
        Assert.True(MenuMark.IsPlaying);
        var window = isWindowOpen ? Open(Notices) : null;
        // One second past the end of the mail. If the window is open meanwhile, its list must
        // empty itself although the other tab is in front; if not, the list must be empty when it
        // opens.
        game.Away((Welcome.EndDate - TimeManager.Instance.ServerUtcTime).TotalSeconds + 1);
        game.Run(1);
        Assert.False(MenuMark.IsPlaying);
        window ??= Open(Mail);
        Assert.Equal((0, true, false), (window.userList.Items.Count, window.userList.EmptyText.ActiveSelf, window.userList.Notification.IsPlaying));
    }

    [Fact]
    public void Gifts_come_once_however_the_answer_travels()
    {
        long gems = Player.Gem;
        int answers = 0;
        // The second claim is made before the first is answered. Only one may succeed, and the 100
        // gems come once.
        for (int i = 0; i < 2; i++) Inbox.ClaimMessageGift(Welcome, result => answers += result.isSuccess ? 1 : 0);
        game.Run(0.5);
        Assert.Equal((1, gems + 100), (answers, Player.Gem));

        // The server has given, the game dies before it hears of it.
        game.Server.Give(more: static turn => Letter(turn, new() { ItemType = ItemType.Token, Amount = 3 }, new() { ItemType = ItemType.Gems, Amount = 7 }));
        Inbox.UpdateMessagesFromServer();
        game.Run(0.5);
        var network = new FaultyNetwork(game.Server) { LosesAnswers = true };
        CurrentGame.Cloud = network;
        // The callback must not run at all, as no answer arrives. The new letter is the last in
        // the list.
        Inbox.ClaimMessageGift(Inbox.AllMessages[^1], static _ => Assert.Fail("The answer was lost"));
        game.Run(0.5);
        Return(game.Die());
        Assert.Equal((gems + 100, 0, false), (Player.Gem, Player.FateToken, Inbox.AllMessages[^1].IsGiftClaimed));
        // After the restart the letter still counts as unclaimed and nothing has been paid.
        // Claiming it again must bring the gift the server has already given: 100 + 7 gems and 3
        // tokens. Two more deaths must neither lose nor double them.
        Inbox.ClaimMessageGift(Inbox.AllMessages[^1], null);
        game.Run(0.5);
        for (int i = 0; i < 2; i++) Return(game.Die());
        Assert.Equal((gems + 107, 3, true), (Player.Gem, Player.FateToken, Inbox.AllMessages[^1].IsGiftClaimed));
    }

    /// <summary>
    /// Puts a letter that is valid for one day straight into the server's state; it reaches the
    /// game at the next update.
    /// </summary>
    static void Letter(GameServer.Turn turn, params InboxServerSaveData.Gift[] gifts) =>
        turn.State.Messages.Put(new() { id = "letter", templateType = 2, sentDate = turn.Now, endDate = turn.Now.AddDays(1), gifts = gifts });

    [Fact]
    public void A_clock_that_was_ahead_takes_no_mail()
    {
        // With the clock 400 days ahead the mail is over and not listed. Opening the inbox in that
        // state must not discard it for good: with the clock set right it is back, its gift still
        // to be taken.
        Restart(days: 400);
        Open(Mail).CloseThePop();
        game.Run(0.5);
        Assert.DoesNotContain(Inbox.AllMessages, static m => m.MessageId == "welcome");
        Restart(days: -400);
        Assert.False(Welcome.IsGiftClaimed);
    }
}
