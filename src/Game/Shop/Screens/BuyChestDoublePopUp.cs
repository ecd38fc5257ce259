/*
 * Sells two sacred chests for one price in gems while a promotion runs. OnStart wires the buttons
 * and the countdown, ReadyThePop looks up the promotion and starts the pulsing price, and
 * OnDestroyed stops it. A purchase runs from BuyButton_OnClick through the server's answer in
 * ShowContents to the chest opening, and OnOpenChestCompleted then leads to the shop menu.
 */
namespace Trovanites.Game;

/// Two of the finest chests at once, for a while. Its value is the promotion's product.
public sealed class BuyChestDoublePopUp : PopUp<string>
{
    const float ShopOpens = 0.5f, Rest = 2;

    internal ImageButton buyButton = null!, dropRateButton = null!;
    OfferCountdown countdown = null!;
    ShopManager.ServerPromo? serverPromo;

    static long Price => Content.Server.Chests.DoubleCost;

    protected override void OnStart()
    {
        base.OnStart();
        buyButton.OnClick += BuyButton_OnClick;
        // Handed over as a function because serverPromo is still null here and is set only in
        // ReadyThePop. Without a promotion the end date is null.
        countdown.EndDate = () => serverPromo?.EndDate;
        dropRateButton.OnClick += static () =>
        {
            var stars = Content.Server.Chests[ChestsSettings.Sacred].RuneStars;
            // Read at the click, so the range of stars fits the player's mastery at that moment.
            int mastery = RunesManager.Instance.RuneMastery;
            UIManager.OpenChestDropRatePopUp(ChestsSettings.Sacred, stars.Lowest(mastery), stars.Highest(mastery));
        };
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        serverPromo = ShopManager.Instance.GetServerPromo(PopUpData);
        buyButton.LabelOf().Value = Util.InsertSprite(Util.SpriteType.Gem) + Price;
        AnalyticsManager.TrackDesignEvent("Promo:BuyChestDouble:Shown");
        var price = buyButton.LabelOf().Transform;
        // A punch of 0.2 seconds and a rest of 2 repeat without end. The label's transform serves
        // as the id by which OnDestroyed finds the sequence.
        Tweens.Sequence().Unscaled().Id(price).Append(price.PunchScale(new(0.3f), 0.2f, 10, 0)).Interval(Rest).Loops(-1);
    }

    void BuyButton_OnClick()
    {
        // Room for masks is looked at only once the price can be paid, and the request goes out
        // only when both hold.
        if (NotEnoughGemPoUp.CanPay(Price) && MaskFullPopUp.HasRoom()) this.Ask(ShopManager.Instance.BuyDoubleChest, ShowContents);
    }

    void ShowContents(ServerManager.PlayerActionResult result)
    {
        AnalyticsManager.TrackDesignEvent("Promo:BuyChestDouble:Bought");
        PopUpManager.Show(PopupWindowType.OPEN_CHEST, new OpenChestPopUp.Data(OpenChestPopUp.ChestType.Chest, chestIndex: ChestsSettings.Sacred,
            shopMultipleReturnData: result.Read<ShopMultipleChestReturnData>(), onCloseCallbackMultipleChest: OnOpenChestCompleted));
        // Closing right away is possible because the callback given above is static and needs
        // nothing from this pop-up.
        CloseThePop();
    }

    /// The points fly where they count.
    static void OnOpenChestCompleted(ShopMultipleChestReturnData opened)
    {
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Shop);
        var shop = UIManager.Instance.GetMenuUI<ShopMenuUI>();
        // The effect waits half a second after the shop menu is called up, and carries the shop as
        // its id.
        Tweens.AfterReal(ShopOpens, () => shop.PlayChestPurchaseEffectComplete(Vector3.Zero, null, opened)).Id(shop);
    }

    /// <summary>
    /// The sequence loops for ever and would otherwise go on working on a label that is gone.
    /// </summary>
    protected override void OnDestroyed() => Tweens.Kill(buyButton.LabelOf().Transform);

    public static BuyChestDoublePopUp Build() => PopUpFrame.Middle<BuyChestDoublePopUp>(Language.Get("UI_POPUP_CHEST_DOUBLE_TITLE", "shop"), static pop =>
    {
        pop.SetRarity(RarityType.Epic);
        pop.Panel.Glow("reveal/rays", 0, -450, 800, 560).Color = Palette.Gold.WithAlpha(0.5f);
        pop.Panel.Balance(Util.SpriteType.Gem, -290, -264, 260);
        pop.dropRateButton = pop.Panel.InfoButton(380, -264);
        pop.Panel.Chest(ChestsSettings.Sacred, -170, -450, 360);
        pop.Panel.Chest(ChestsSettings.Sacred, 170, -480, 360);
        // Names what two single chests would cost, to compare with the price on the button: at 300
        // each it shows 600.
        pop.Panel.Label(Language.Format("UI_POPUP_CHEST_DOUBLE_DESC", "shop", Util.InsertSprite(Util.SpriteType.Gem) + 2 * Content.Server.Chests[ChestsSettings.Sacred].Cost),
            0, -680, TextKind.Value, width: 820, height: 110);
        pop.countdown = OfferCountdown.Build(pop.Panel, 0, -775);
        pop.buyButton = pop.Panel.TextButton("", 0, -885, 520, look: "price");
    }, 1010);
}
