/*
 * Shows what one Sacred chest holds and lets the player claim it. Build lays out the panel and
 * fills the control fields, OnStart wires the two buttons, and ReadyThePop writes the texts that
 * depend on the chest's settings and the player's rune mastery. A claim goes to PlayerManager; its
 * callback opens the chest window with what was given, reports the dust and closes this one. Build
 * has to come first, since the other methods use the controls without null checks.
 */
namespace Trovanites.Game;

/// The second thanks to those who registered early: a chest.
public sealed class PreregRewards2PopUp : PopUp
{
    const float Height = 1240, LinesY = -780, LineStep = 86;

    Text descText = null!, maskCountText = null!, runeCountText = null!, maskExtraText = null!, runeExtraText = null!, dustExtraText = null!;
    internal ImageButton claimButton = null!, infoButton = null!;
    /// <summary>
    /// Set by ReadyThePop and read only when the info button is tapped, so the drop rates cover the
    /// same stars as the text here.
    /// </summary>
    int runeLowStar, runeHighStar;

    static ChestSettings Chest => Content.Server.Chests[ChestsSettings.Sacred];

    protected override void OnStart()
    {
        base.OnStart();
        claimButton.OnClick += ClaimButton_OnClick;
        infoButton.OnClick += () => UIManager.OpenChestDropRatePopUp(ChestsSettings.Sacred, runeLowStar, runeHighStar);
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        int mastery = RunesManager.Instance.RuneMastery;
        (runeLowStar, runeHighStar) = (Chest.RuneStars.Lowest(mastery), Chest.RuneStars.Highest(mastery));
        string star = Util.InsertSprite(Util.SpriteType.Star);
        descText.Value = Language.Format("UI_POPUP_PREREG_REWARDS_2_DESC_GOOGLE", "game", UNLOCK_PRE_REG_REWARDS_2_CLAIM_STAGE);
        maskCountText.Value = Language.Format("UI_POPUP_CHEST_MASK_COUNT", "shop", Chest.Masks);
        runeCountText.Value = Language.Format("UI_POPUP_CHEST_RUNE_COUNT", "shop", Chest.RuneCount(GlobalStatManager.Instance));
        maskExtraText.Value = Language.Format("UI_POPUP_MAJESTIC_CHEST_MASK_DESC", "shop", UIManager.GetMaskRaritySetting(RarityType.Epic)!.color.ToColorTag());
        runeExtraText.Value = $"{star} {runeLowStar} - {star} {runeHighStar}";
        dustExtraText.Value = $"{Chest.Dust[0]} - {Chest.Dust[1]}";
        // The button gets the same stage constant as the description, so the two agree.
        claimButton.OpenFrom(UNLOCK_PRE_REG_REWARDS_2_CLAIM_STAGE, Language.Get("UI_OPEN", "shop"));
    }

    void ClaimButton_OnClick() => this.Ask(PlayerManager.Instance.ClaimPreregistrationReward2, result =>
    {
        // A result without goods opens and reports nothing, but the window closes all the same.
        if (result.value.To<ShopReturnData>() is { } given)
        {
            OpenChestPopUp.OpenWon(given, ChestsSettings.Sacred);
            AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.Special, "1mPreRegistrationReward", given.maskDustQuantity);
        }
        CloseThePop();
    });

    public static PreregRewards2PopUp Build() => PopUpFrame.Create<PreregRewards2PopUp>(Language.Get("UI_POPUP_PREREG_REWARDS_TITLE_GOOGLE", "game"), 940, Height, static pop =>
    {
        var panel = pop.Panel;
        panel.Glow("reveal/rays", 0, -440, 800, 560).Color = Palette.Gold.WithAlpha(0.5f);
        panel.Chest(ChestsSettings.Sacred, 0, -420, 420);
        pop.infoButton = panel.InfoButton(390, -270);
        pop.descText = panel.Label("", 0, -670, TextKind.Words, width: 820, height: 90);
        (pop.maskCountText, pop.maskExtraText) = Line(panel, 0);
        (pop.runeCountText, pop.runeExtraText) = Line(panel, 1);
        (var dust, pop.dustExtraText) = Line(panel, 2);
        dust.Value = Language.Get("UI_DUST_CAP", "game");
        // Counted from Height, so it keeps its distance to the lower edge: 122 - 1240 = -1118.
        pop.claimButton = panel.TextButton("", 0, 122 - Height, 620, 140);
    });

    /// <summary>
    /// Rows go down from LinesY: index 0 lies at -780, 1 at -866, 2 at -952. Both labels come back
    /// empty for the caller to fill.
    /// </summary>
    static (Text What, Text Extra) Line(Transform panel, int index)
    {
        var row = panel.Picture("kit/row", 0, LinesY - index * LineStep, 860, LineStep - 8).Transform;
        return (row.Label("", -390, 0, TextKind.Number, align: TextAlign.Left, width: 380), row.Label("", 390, 0, TextKind.Words, Palette.Gold, TextAlign.Right, 390));
    }
}
