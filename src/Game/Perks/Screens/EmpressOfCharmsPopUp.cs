/*
 * Sells the Empress and compares the charms with and without her. ReadyThePop fills price and
 * table from the managers, and the shop product's OnUpdated refreshes the button while the window
 * lives. A purchase goes through Asking.Buy to PurchaseEmpressCallback, which hands over to
 * Welcome. Welcome is static and needs no open window; it plays her arrival and lets the purchase
 * take effect when that show is done.
 */
namespace Trovanites.Game;

/// What the Empress does for each charm, and her price. Its value is where it was opened.
public sealed partial class EmpressOfCharmsPopUp : PopUp<string>
{
    static ShopManager.IAPShopItem Product => ShopManager.Instance.EmpressShopItem;

    protected override void OnStart()
    {
        base.OnStart();
        purchaseButton.OnClick += PurchaseButton_OnClick;
        infoButton.OnClick += InfoButton_OnClick;
        Product.OnUpdated += UpdatePurchaseButton;
    }

    protected override void OnDestroyed()
    {
        // The product outlives this window and would go on calling it. Living may be null here,
        // and then there is nothing to leave.
        ShopManager.Living?.EmpressShopItem.OnUpdated -= UpdatePurchaseButton;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        UpdatePurchaseButton();
        UpdateBoostDetails();
        boostDetailsObject.SetActive(false);
        if (!PlayerManager.Instance.EmpressPopUpIsTriggered) PlayerManager.Instance.SetEmpressPopUpIsTriggered();
        vipPointReward.GameObject.SetActive(!PlayerManager.Instance.IsEmpressPurchased);
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        AnalyticsManager.Instance.TrackUniqueDesignEvent(AnalyticsManager.UniqueEvents.EmpressPromoShown);
    }

    void UpdatePurchaseButton()
    {
        bool isPurchased = PlayerManager.Instance.IsEmpressPurchased;
        purchaseButton.IsEnabled = !isPurchased;
        purchaseButton.LabelOf().Value = isPurchased ? Language.Get("UI_POPUP_EMPRESS_OF_CHARMS_BUTTON_PURCHASED", "game") : Product.FormattedPrice;
    }

    /// <summary>
    /// Rows follow the order of AllPerks. Gold compares a factor of 1 with 1 plus the gain, kill
    /// compares two gem costs, and the rest compare hours: 4 hours with a gain of 2 become 6.
    /// </summary>
    void UpdateBoostDetails()
    {
        foreach (var (perk, row) in PerksManager.Instance.AllPerks.Zip(details))
        {
            row.Name.Value = perk.Name;
            (string text, double before, double after) = perk.GetPerkType switch
            {
                PerkType.Gold => ("GOLD", 1, 1 + GainOf(StatModifier.Type.GoldPerkAmountIncrease)),
                PerkType.Kill => ("GEM_COST", Content.Perks.CostOf(perk.Index, false), Content.Perks.CostOf(perk.Index, true)),
                _ => ("DURATION", HoursOf(perk), HoursOf(perk) + GainOf(StatModifier.Type.PerkDurationIncrease)),
            };
            row.Before.Value = Language.Format("UI_POPUP_EMPRESS_OF_CHARMS_" + text, "game", before);
            row.After.Value = Language.Format("UI_POPUP_EMPRESS_OF_CHARMS_" + text, "game", after);
        }
    }

    /// <summary>
    /// Throws for a charm that isn't a DurationPerk, so a new type without hours needs its own case
    /// in UpdateBoostDetails.
    /// </summary>
    static double HoursOf(Perk perk) => ((DurationPerk)perk).durationInHours;
    /// <summary>
    /// Sums the amounts of that type; without a match it is 0, and both columns show the same.
    /// </summary>
    static double GainOf(StatModifier.Type type) => Content.Perks.Empress.PassiveStatsData.Where(s => s.ModifierType == type).Sum(static s => s.Amount);

    void InfoButton_OnClick() => boostDetailsObject.SetActive(!boostDetailsObject.ActiveSelf);

    /// <summary>
    /// Offered only while the table is open, so the toggle can do nothing but close it.
    /// </summary>
    public override Action? CloseOverlay => boostDetailsObject.ActiveSelf ? InfoButton_OnClick : null;

    void PurchaseButton_OnClick() => Asking.Buy(Product, PurchaseEmpressCallback);

    void PurchaseEmpressCallback(IAPManager.PurchaseResult result)
    {
        AnalyticsManager.Instance.TrackUniqueDesignEvent(AnalyticsManager.UniqueEvents.EmpressPromoBought);
        AnalyticsManager.TrackIAP(Product, result.verifiedProduct, PopUpData);
        // The answer may come after the window is gone; both places are then zero, but the Empress
        // is still welcomed. They are read now because the crowns fly later, when the window has
        // closed.
        var (from, crowns) = this.Exists() ? (picture.Transform.Position.ToXY(), vipPointReward.Transform.Position) : default;
        Welcome(from, () => UIManager.Instance.PlayGetVipPointEffect(crowns, result.shopReturnData, 1, skipAddVipPoint: true));
        if (this.Exists()) CloseThePop();
    }

    /// Her arrival in the battle. `arrived` follows when she has taken her place.
    public static void Welcome(Vector2 from, Action? arrived)
    {
        var show = (ActivatePerkPopUp)PopUpManager.Show(PopupWindowType.ACTIVATE_PERK, new ActivatePerkPopUp.Data(null, PerkType.Empress, from));
        // The purchase runs first and `arrived` after it. A null `arrived` adds nothing to the
        // delegate.
        show.OnAnimateDone += Pending.Promise(PerksManager.Instance.PurchaseEmpress) + arrived;
        AudioManager.Instance.PlayAudio(AudioItem.SFX_CHARM_EMPRESS);
        UIManager.Instance.HideMenu();
    }
}
