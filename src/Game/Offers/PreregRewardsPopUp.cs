/*
 * Shows a hero in the costume that is granted, with the runes and gems beside it, and lets the
 * player claim them. Build creates the controls, OnStart wires the buttons, and ReadyThePop fills
 * in the texts, the figure and the state of both buttons from the server's grants. A claim is
 * answered in a callback that repacks the goods for the chest window, reports the gems and closes
 * this window.
 */
namespace Trovanites.Game;

/// Thanks those who registered before the game came out, and tells them of the subscription.
public sealed class PreregRewardsPopUp : PopUp
{
    const float FeetY = -720, TilesY = -900, Height = 1260;

    Text descText = null!, runeTitleText = null!, runeAmountText = null!, gemAmountText = null!;
    internal ImageButton claimButton = null!, monthlySubButton = null!;
    Rig heroGraphic = null!;

    /// <summary>
    /// Takes the first entry of the type and throws when there is none, so the grants must hold
    /// runes, gems and a costume before ReadyThePop runs.
    /// </summary>
    static ItemData Reward(ItemType type) => Content.Server.Grants.Preregistration.First(i => i.Type == type);

    protected override void OnStart()
    {
        base.OnStart();
        claimButton.OnClick += ClaimButton_OnClick;
        monthlySubButton.OnClick += static () => PopUpManager.Show(PopupWindowType.MONTHLY_SUBSCRIPTION, new MonthlySubPopUp.Data("preregistrationrewards"));
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        descText.Value = Language.Format("UI_POPUP_PREREG_REWARDS_DESC_GOOGLE", "game", UNLOCK_PRE_REG_REWARDS_CLAIM_STAGE);
        Util.SetTextWithSprite(runeTitleText, Util.SpriteType.Star, $"{Reward(ItemType.Runes).RuneData!.Level} {Language.Get("UI_RUNE_CAP", "game")}");
        runeAmountText.Value = $"x{Reward(ItemType.Runes).Quantity}";
        gemAmountText.Value = $"x{Reward(ItemType.Gems).Quantity}";
        claimButton.OpenFrom(UNLOCK_PRE_REG_REWARDS_CLAIM_STAGE, Language.Get("UI_CLAIM", "game"));
        var costume = Reward(ItemType.Costume).SkinData!;
        SetSkeletonGraphic(HeroesManager.Instance.GetHeroDataByHeroId(costume.HeroId!.Value)!, costume.CostumeIndex!.Value);
        // Offered only while no subscription is active, and decided again whenever the window is
        // made ready.
        monthlySubButton.GameObject.SetActive(!ShopManager.Instance.SubscriptionItemNormal.IsActive);
    }

    /// <summary>
    /// Show gives the rig its hero before the skin is set. The skin joins two parts, the costume
    /// and the mask the hero wears, and the slots are reset last, when it is in place.
    /// </summary>
    void SetSkeletonGraphic(HeroData hero, int costumeIndex)
    {
        heroGraphic.Show(hero);
        var skin = new RigSkin("TempSkin");
        skin.Add(hero.FindCostumeSkinByIndex(costumeIndex));
        skin.Add(hero.FindMaskSkinByIndex(hero.EquippedMaskId, false));
        heroGraphic.Skin = skin;
        heroGraphic.ResetSlots();
    }

    void ClaimButton_OnClick() => this.Ask(PlayerManager.Instance.ClaimPreregistrationReward, result =>
    {
        if (result.value.To<ShopReturnData>() is { } given)
        {
            // The chest window takes this type, so the goods are copied over. Only these four
            // kinds reach it; a further kind of reward would need its own line here.
            var found = new ShopChestReturnData
            {
                gemsQuantity = given.gemsQuantity, newMasksWithId = given.newMasksWithId, newRunesWithId = given.newRunesWithId, newSkins = given.newSkins,
            };
            PopUpManager.Show(PopupWindowType.OPEN_CHEST, new OpenChestPopUp.Data(OpenChestPopUp.ChestType.MaskContainer, found));
            AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.Special, "500kPreRegistrationReward", given.gemsQuantity);
        }
        CloseThePop();
    });

    public static PreregRewardsPopUp Build() => PopUpFrame.Create<PreregRewardsPopUp>(Language.Get("UI_POPUP_PREREG_REWARDS_TITLE_GOOGLE", "game"), 940, Height, static pop =>
    {
        var panel = pop.Panel;
        // FeetY is the ground line: shadow and figure stand at -720, the glow is 210 higher at
        // -510 and the text 230 higher at -490.
        panel.Glow("reveal/rays", -190, FeetY + 210, 640, 560).Color = Palette.Gold.WithAlpha(0.5f);
        panel.Picture("effects/shadow", -190, FeetY, 320, 74);
        pop.heroGraphic = panel.Figure(-190, FeetY, 1.25f);
        pop.descText = panel.Label("", 220, FeetY + 230, TextKind.Words, width: 400, height: 300);
        (pop.runeTitleText, pop.runeAmountText) = panel.ContentTile(ItemType.Runes, "", -130, TilesY);
        (_, pop.gemAmountText) = panel.ContentTile(ItemType.Gems, Language.Get("UI_GEM_CAP", "game"), 130, TilesY);
        pop.claimButton = panel.TextButton("", 0, 122 - Height, 620, 140);
        // At -1260 - 76 = -1336 it lies below the panel's own height.
        var subscription = panel.TextButton(Util.InsertSprite(Util.SpriteType.MonthlySub) + ShopManager.Instance.SubscriptionName, 0, -Height - 76, 760, 100, "secondary");
        pop.monthlySubButton = subscription;
    });
}
