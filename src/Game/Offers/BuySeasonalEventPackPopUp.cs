/*
 * Sells a hero's seasonal clothes for gems, looked up by the product id in PopUpData. ReadyThePop
 * reads the event, the promotion and its price into fields, which the countdown, the buy button
 * and OpenThePop use afterwards. A click checks the gems and asks ShopManager to buy; the callback
 * shows the reward and closes the window.
 */
namespace Trovanites.Game;

/// A hero's clothes for the season, for gems. Its value is the promotion's product.
public sealed class BuySeasonalEventPackPopUp : PopUp<string>
{
    OfferCountdown countdown = null!;
    internal ImageButton buyButton = null!;
    Text descText = null!;
    Rig figure = null!;
    EventsManager.Event? evt;
    ShopManager.ServerPromo? serverPromo;
    long cost;

    protected override object? News => ShopManager.Instance.GetServerPromo(PopUpData) is { IsOpen: true } open ? open.Id : null;

    protected override void OnStart()
    {
        base.OnStart();
        buyButton.OnClick += BuyButton_OnClick;
        // Asked anew through the lambda, because serverPromo is only set later, in ReadyThePop.
        // While it is null the countdown shows nothing.
        countdown.EndDate = () => serverPromo?.EndDate;
        // Who has the window open may still buy.
        countdown.OnExpired += () => ShopManager.Instance.RemoveServerPromotion(PopUpData);
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        evt = EventsManager.Instance.GetEvent(EventCode.PickUp);
        serverPromo = ShopManager.Instance.GetServerPromo(PopUpData);
        // Without a promotion the price reads 0, and BuyButton_OnClick does nothing because
        // serverPromo is null.
        cost = serverPromo?.ShopItem?.Price ?? 0;
        Util.SetTextWithSprite(buyButton.LabelOf(), Util.SpriteType.Gem, cost.ToString());
        ShowClothes();
    }

    /// As the server grants them.
    void ShowClothes()
    {
        // First throws when no promotion has this product id. The hero is taken from the first
        // item, which must therefore carry skin data with a hero id.
        var items = Content.Server.Offers.Promotions.First(p => p.ProductId == PopUpData).Items;
        var hero = HeroesManager.Instance.GetHeroDataByHeroId(items[0].SkinData!.HeroId!.Value)!;
        descText.Value = Language.Format("UI_HERO_COSTUME", "game", hero.Name);
        figure.ShowInClothes(hero, items);
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        // The pattern fails for a missing event as well as for one already shown, so the mark, the
        // save and the report happen once per event.
        if (evt is not { IsIAPPopUpShown: false }) return;
        evt.IsIAPPopUpShown = true;
        GameManager.Instance.SaveGame(false);
        AnalyticsManager.TrackDesignEvent($"Promo:{EVENT_SEASON_ANALYTICS}:Shown");
    }

    void BuyButton_OnClick()
    {
        if (serverPromo != null && NotEnoughGemPoUp.CanPay(cost)) this.Ask(done => ShopManager.Instance.BuyPromotion(serverPromo.Id, done), BuyItemPackCallback);
    }

    void BuyItemPackCallback(ServerManager.PlayerActionResult result)
    {
        // Rewards and spent gems need the returned data; the window closes with or without it.
        if (result.value.To<ShopReturnData>() is { } given)
        {
            AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.SeasonalEvent, "BuySkin" + EVENT_SEASON_ANALYTICS, given.gemCost);
            PopUpManager.Show(PopupWindowType.CLAIM_EVENT_REWARD, new ClaimEventRewardPopUp.Data(given));
        }
        AnalyticsManager.TrackDesignEvent($"Promo:{EVENT_SEASON_ANALYTICS}:Bought");
        CloseThePop();
    }

    public static BuySeasonalEventPackPopUp Build() => PopUpFrame.Middle<BuySeasonalEventPackPopUp>(Language.Get("UI_POPUP_BUY_SEASONAL_PACK_TITLE", "shop"), static pop =>
    {
        // Figure, light, words, countdown and button are placed from the feet and move with this
        // value: the button lies at -800 - 272 = -1072. The gem balance has its own place.
        const float FeetY = -800;
        pop.Panel.Glow("reveal/rays", 0, FeetY + 270, 800, 620).Color = Palette.Hint.WithAlpha(0.5f);
        pop.Panel.Picture("effects/shadow", 0, FeetY, 360, 84);
        pop.figure = pop.Panel.Figure(0, FeetY, 1.45f);
        pop.Panel.Balance(Util.SpriteType.Gem, -290, -264, 260);
        pop.descText = pop.Panel.Label("", 0, FeetY - 76, TextKind.Name, Palette.Gold, width: 840);
        pop.countdown = OfferCountdown.Build(pop.Panel, 0, FeetY - 150, inCapitals: true);
        pop.buyButton = pop.Panel.TextButton("", 0, FeetY - 272, 620, 140, "price");
    }, 1200);
}
