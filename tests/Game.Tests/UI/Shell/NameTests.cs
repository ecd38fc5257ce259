/*
 * Plays through changing the player's name: which characters a field takes, what a change costs,
 * and what happens when the name, the gems or the connection are refused. Rename opens the window
 * and Type fills a field the way a player would, by a tap and typed text. The tests then confirm
 * by button or key, let the game run while the server answers, and compare the player's data with
 * the window in front.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class NameTests : ShellTest
{
    ChangeNamePopUp Rename(bool ableToCancel = true)
    {
        PopUpManager.Show(CHANGE_NAME, new ChangeNamePopUp.Data(ableToCancel));
        game.Run(0.3);
        return Front<ChangeNamePopUp>();
    }

    /// <summary>
    /// Empties the field first, so that the result holds nothing but the new text. The tap gives it
    /// the focus, and the step lets it take in the input.
    /// </summary>
    void Type(InputField field, string text)
    {
        field.Text = "";
        Tap(field);
        game.Engine.InputSink.TextTyped(text);
        game.Step();
    }

    /// <summary>
    /// Both fields drop the line break and the fox but keep the angle brackets. The field for an
    /// offensive name drops the Cyrillic letters too, which leaves the space before the 7 at the
    /// front.
    /// </summary>
    [Theory]
    [InlineData(false, "Жук 7\n🦊<b>", "Жук 7<b>")]
    [InlineData(true, "Жук 7\n🦊<b>", " 7<b>")]
    public void Only_some_characters_can_be_typed(bool isOffensive, string typed, string kept)
    {
        if (isOffensive) PopUpManager.Show(CHANGE_OFFENSIVE_NAME, new ChangeOffensiveNamePopUp.Data(false));
        else Rename();
        game.Run(0.3);
        var field = isOffensive ? Front<ChangeOffensiveNamePopUp>().userNameInput : Front<ChangeNamePopUp>().userNameInput;
        Type(field, typed);
        Assert.Equal(kept, field.Text);
    }

    [Fact]
    public void A_name_is_typed_and_confirmed_by_keys()
    {
        Rename();
        // Typed without a tap on the field, so the window must give it the focus by itself.
        game.Engine.InputSink.TextTyped("Mole");
        game.Engine.InputSink.KeyPressed(Key.Enter);
        game.Run(1);
        Assert.Equal(("Mole", false), (Player.PlayerName, PopUpManager.Instance.HasPopStack()));
    }

    [Fact]
    public void Nobody_without_a_connection_is_held_up_for_a_name()
    {
        Rename(ableToCancel: false);
        game.Engine.InputSink.TextTyped("Mole");
        game.Server.IsConnectionReachable = false;
        game.Engine.InputSink.KeyPressed(Key.Enter);
        game.Run(1);
        Front<InternetRequiredPopUp>();
        // The name window can't be cancelled, yet it must not remain once the notice about the
        // connection is closed.
        Escape();
        game.Run(1);
        Assert.False(PopUpManager.Instance.HasPopStack());
    }

    /// The second reward comes while the first still counts up.
    [Fact]
    public void Gems_count_up_before_the_window_that_gives_them()
    {
        var follow = Open<FollowUsPopUp>(FOLLOW_US);
        foreach (var button in follow.buttons[..2])
        {
            Tap(button);
            game.Run(0.3);
            Escape();
        }
        // The counter hangs in the layer of the windows while gems count up. The end of the first
        // count must not put it back while the second is still running.
        Assert.Same(PopUpManager.Instance.popupParent, HUDUIManager.Instance.GemText.Transform.Parent);
    }

    /// The first name is free, the server grants one change, the next costs what friends of the game have been given.
    [Fact]
    public void Names_are_free_twice_and_then_cost_gems()
    {
        var follow = Open<FollowUsPopUp>(FOLLOW_US);
        // Ends with the first button again, which must not spoil the total of 175 below.
        foreach (var button in (ImageButton[])[.. follow.buttons, follow.buttons[0]])
        {
            Tap(button);
            game.Run(0.3);
            Escape();
        }
        Assert.All(follow.rewards, r => Assert.False(r.ActiveSelf));
        Tap(Open<FeedbackPopUp>(FEEDBACK).yesButton);
        game.Run(2);
        Assert.Equal((5 * 25 + 50, true), (Player.Gem, Player.IsClaimedAllFollowUsReward));
        ServerManager.Instance.ClaimDeeplinkGift("FIRST-SPARK", _ => Player.AddGem(100));

        // The gift raises 175 to 275. Two names leave that untouched, and the third costs 200,
        // which leaves 75. Names are stored without the spaces around them.
        foreach (var (name, left) in ((string, int)[])[(" Mole ", 275), ("Otter", 275), ("Badger", 75)])
        {
            var pop = Rename();
            // Fewer than 100 gems left marks the one paid row, so the button with the price must
            // show there and stay hidden in the free rows.
            Assert.Equal(left < 100, pop.changeNameWithCostButton.GameObject.ActiveSelf);
            Type(pop.userNameInput, "   ");
            Assert.False(pop.okayButton.IsEnabled || pop.changeNameWithCostButton.IsEnabled);
            Type(pop.userNameInput, name);
            Tap(pop.okayButton.GameObject.ActiveSelf ? pop.okayButton : pop.changeNameWithCostButton);
            game.Run(0.5);
            Assert.Equal((name.Trim(), left, false), (Player.GetPlayerName, Player.Gem, pop.Exists()));
        }
    }

    /// Gems that the game believes in → what the player sees.
    [Theory]
    [InlineData(199, 14, nameof(ChangeNamePopUp))]
    [InlineData(199, 15, nameof(NotEnoughGemPoUp))]
    [InlineData(200, 15, nameof(ErrorPopUp))]
    public void Without_enough_gems_the_name_stays(int gems, int maxStage, string window)
    {
        (Player.PlayerName, Player.HasFreeNameChange, Player.Gem, Player.MaxStage) = ("Mole", false, gems, maxStage);
        // Uses up both free changes on the server, the second sent when the first is answered. The
        // server then demands gems that the player has just on this side, so even 200 end in an
        // error.
        ServerManager.Instance.UpdatePlayerName("Mole", _ => ServerManager.Instance.UpdatePlayerName("Otter", null));
        game.Run(0.5);
        var pop = Rename();
        Type(pop.userNameInput, "Badger");
        Tap(pop.changeNameWithCostButton);
        game.Run(0.5);
        Assert.Equal(window, PopUpManager.Instance.GetFirstPopUp()!.GetType().Name);
        Assert.Equal(("Mole", gems, true), (Player.PlayerName, Player.Gem, pop.Exists()));
    }

    [Theory]
    [InlineData("<b>Mole</b>")]
    [InlineData("the Admin")]
    public void A_refused_name_can_be_changed_at_once(string refused)
    {
        var pop = Rename(false);
        // Has no effect, because the window can't be cancelled; the typing that follows needs it
        // still open.
        Escape();
        Type(pop.userNameInput, refused);
        Tap(pop.okayButton);
        game.Run(0.3);
        // The refusal shows in the same window, which must then accept another name without being
        // opened anew.
        Assert.True(pop.nameTakenText.GameObject.ActiveSelf);
        Type(pop.userNameInput, "Mole");
        Tap(pop.okayButton);
        game.Run(0.3);
        Assert.Equal(("Mole", false), (Player.PlayerName, pop.Exists()));
    }
}
