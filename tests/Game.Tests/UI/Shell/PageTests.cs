/*
 * Checks pages and list entries around the game: the settings, the texts that open inside the
 * game, the support link, the credits and the goods of milestones. Most tests open a window
 * through the shell's helpers, tap in it and look at what the player, the clipboard or the host
 * has received. The last two work without a window: one measures a credits entry directly, and the
 * other claims a milestone and watches the balance.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class PageTests : ShellTest
{
    [Fact]
    public void Settings_last_the_id_can_be_copied_and_a_name_brings_no_markup()
    {
        Player.PlayerName = "<size=99>Mole";
        var settings = Open<SettingsPopUp>(SETTINGS);
        // The name has 13 characters. If its tag were read as markup, just the 4 of "Mole" would
        // be counted.
        Assert.Equal(Player.PlayerName.Length, settings.userNameText.CharacterCount);
        Tap(settings.All<ToggleSwitch>()[0]);
        Tap(settings.copyButton);
        Player.HasFreeNameChange = true;
        Tap(settings.changeNameButton);
        game.Run(0.3);
        Tap(Front<FreeChangeNameMessagePopUp>().okayButton);
        game.Run(0.3);
        Assert.True(Front<ChangeNamePopUp>().isCancellable);
        Escape();
        Escape();
        Assert.Equal(AccountManager.UserId, Application.Clipboard);
        Assert.False(AudioManager.Instance.GetChannelTypeEnabled(AudioManager.ChannelType.BGM));
        Assert.True(AudioManager.Instance.GetChannelTypeEnabled(AudioManager.ChannelType.SFX));
        // Opens the window afresh, so the switches must take their state from what was stored and
        // not from the old window.
        Assert.Equal([false, true], Open<SettingsPopUp>(SETTINGS).All<ToggleSwitch>().Select(static s => s.IsOn));
    }

    [Fact]
    public void Every_page_of_the_game_can_be_read()
    {
        foreach (string page in (string[])[PRIVACYPOLICY_URL, TERMS_URL, DISCORD_URL, FACEBOOK_URL, INSTAGRAM_URL, TWITTER_URL, YOUTUBE_URL, NEWSLETTER_URL, REDDIT_URL, FEEDBACK_URL])
        {
            UIManager.OpenPage(page);
            game.Run(0.3);
            var shown = Front<WebFAQPopUp>();
            Assert.DoesNotContain("#!#", shown.TitleText!.Value + shown.body.Value);
            Escape();
        }
        Assert.DoesNotContain("#!#", Open<WebFAQPopUp>(WEB_FAQ).body.Value);
    }

    [Fact]
    public void The_support_can_be_written_to_from_a_page()
    {
        UIManager.OpenPage(PRIVACYPOLICY_URL);
        game.Run(0.3);
        var body = Front<WebFAQPopUp>().body;
        game.TapAt(body.Transform.ToWorld(body.CharacterCorner(0, Corner.BottomLeft) + new Vector3(2, 2, 0)));
        Assert.Empty(game.Host.OpenedUrls);
        // Taps every fourth character until one opens an address, since the place of the link in
        // the text isn't known here. The offset of 2 moves the tap from the corner of a character
        // into it.
        for (int i = 0; game.Host.OpenedUrls.Count == 0; i += 4) game.TapAt(body.Transform.ToWorld(body.CharacterCorner(i, Corner.BottomLeft) + new Vector3(2, 2, 0)));
        Assert.StartsWith(EMAIL_URL + "?subject", game.Host.OpenedUrls[0]);
    }

    /// <summary>
    /// One line makes 110 and each further one adds 40, so three names give 190. A company adds 40
    /// as well but no further child, hence 230 with the same count.
    /// </summary>
    [Theory]
    [InlineData("", 0, 110, 1)]
    [InlineData("", 3, 190, 3)]
    [InlineData("Fox & Co", 3, 230, 3)]
    public void A_credit_is_as_high_as_its_lines(string company, int names, float height, int lines)
    {
        var item = CreditsListItem.Build(PopUpManager.Instance.popupParent, 800);
        // Zero names in a row still means one entry, because of the Math.Max.
        item.Assign(new("UI_POPUP_CREDITS_ART", company, [.. Enumerable.Repeat("Fox", Math.Max(1, names))]), 0);
        Assert.Equal((height, lines + 2), (item.ItemHeight, item.Transform.ChildCount));
    }

    /// Pays on landing, also when the game ends before.
    [Theory]
    [InlineData(RewardType.Gem)]
    [InlineData(RewardType.Arcana)]
    [InlineData(RewardType.MaskDust)]
    public void Goods_of_milestones_fly_to_the_player(RewardType type)
    {
        // Takes the first milestone with this reward. paid stays 0 until the answer comes, then
        // becomes 1 or -1, so a refusal ends the wait below and fails the assertion.
        int index = MilestoneManager.Datas.ToList().FindIndex(d => d.RewardType == type), paid = 0;
        long Owned() => type switch { RewardType.Gem => Player.Gem, RewardType.Arcana => Player.Souls, _ => Player.MaskDust };
        Player.MaxStage = MilestoneManager.Datas[index].Stage;
        Player.Stage = Player.MaxStage;
        GameManager.Instance.SaveGame(true);
        game.Run(0.5);
        MilestoneManager.Instance.ClaimRewardByIndex(index, (result, _) => paid = result.isSuccess ? 1 : -1);
        game.RunUntil(() => paid != 0);
        // The claim has succeeded but the balance is still zero, because the goods are on their
        // way; three seconds later they must have been added in full.
        Assert.Equal((1, 0L), (paid, Owned()));
        game.Run(3);
        Assert.Equal(MilestoneManager.Datas[index].Count, Owned());
    }
}
