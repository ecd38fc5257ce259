/*
 * Sells the pack of the hero whose birthday event is on. Open checks that there is an offer and
 * passes the hero's id along; ReadyThePop looks the hero up and fills the texts, the light and the
 * figure that Build has laid out. OpenThePop notes the first showing of the event's offer. The
 * hero found by ReadyThePop also names the offer in the tracked events, so tracking comes after
 * it.
 */
namespace Trovanites.Game;

/// What the birthday hero wears at his party.
public sealed class BuyHeroBirthdayPackPopUp : PromotionPopUp<BuyHeroBirthdayPackPopUp.Data>
{
    public sealed record Data(int heroId);

    Text descText = null!, descText2 = null!;
    Image light = null!;
    Rig figure = null!;
    HeroData? hero;

    protected override string ProductId => HERO_BIRTHDAY_PRODUCT_ID;

    /// Null while there is nothing to sell.
    public static BuyHeroBirthdayPackPopUp? Open(PopInsertType insertType, PopUpCartType cartType)
    {
        // Needs both a promotion with an end date and an event that carries birthday data. A
        // missing promotion counts as one without an end date.
        if (ShopManager.Instance.GetServerPromo(HERO_BIRTHDAY_PRODUCT_ID)?.EndDate == null
            || EventsManager.Instance.GetEvent(EventCode.HeroBirthday)?.GetData<HeroBirthdayEventData>() is not { } birthday) return null;
        var offer = (BuyHeroBirthdayPackPopUp)PopUpManager.Instance.OpenPop(PopupWindowType.BUY_HERO_BIRTHDAY_PACK, new Data(birthday.HeroId), insertType);
        offer.CartType = cartType.ToString();
        return offer;
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Takes the promotion away when the time is up, so that it is not offered any longer.
        countdown.OnExpired += () => ShopManager.Instance.RemoveServerPromotion(ProductId);
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        hero = HeroesManager.Instance.GetHeroDataByHeroId(PopUpData.heroId);
        // For an unknown id the texts and the figure stay as they are, and Track leaves the key
        // empty.
        if (hero == null) return;
        string key = hero.HeroSettings.StringTableKey;
        // The title and the second text are written for each hero and found by key; the first text
        // is shared and takes the name.
        TitleText!.Value = Language.Get("UI_POPUP_BUY_BIRTHDAY_PACK_TITLE_" + key, "shop_reuse");
        descText.Value = Language.Format("UI_POPUP_BUY_BIRTHDAY_PACK_DESC", "shop", hero.Name);
        descText2.Value = Language.Get("UI_POPUP_BUY_BIRTHDAY_PACK_DESC_2_" + key, "shop_reuse");
        light.Color = hero.HeroSettings.LinkColor.WithAlpha(0.6f);
        // The figure wears the very items that the product grants, so the product has to be listed
        // among the grants.
        figure.ShowInClothes(hero, Content.Server.Grants.Find(ProductId)!.Items);
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        // Goes on only for an event that is there and not yet marked. Later openings return here,
        // so the save and the tracking happen once for each event.
        if (EventsManager.Instance.GetEvent(EventCode.HeroBirthday) is not { IsIAPPopUpShown: false } birthday) return;
        // Marked before SaveGame, so that the saved game holds it.
        birthday.IsIAPPopUpShown = true;
        HUDUIManager.Instance.HeroBirthdayPackBtn.ToggleNotification(false);
        GameManager.Instance.SaveGame(false);
        Track("Shown");
    }

    protected override PopUp Reveal(ShopReturnData given) => PopUpManager.Show(PopupWindowType.CLAIM_EVENT_REWARD, new ClaimEventRewardPopUp.Data(given));

    protected override void OnBuyItemPackSuccessful(ShopReturnData? given)
    {
        // Tracked before the base handles the purchase, and also when nothing was returned.
        Track("Bought");
        base.OnBuyItemPackSuccessful(given);
    }

    void Track(string what) => AnalyticsManager.TrackDesignEvent($"Promo:{HERO_BIRTHDAY_ANALYTICS}:{hero?.HeroSettings.StringTableKey}:{what}");

    public static BuyHeroBirthdayPackPopUp Build() => Offer<BuyHeroBirthdayPackPopUp>("", 1290, Palette.Gold, static pop =>
    {
        // The figure, its shadow, the light and both texts hang on this height: the light is at
        // -525 and the texts at -825 and -925, so they move together.
        const float FeetY = -735;
        pop.light = pop.Panel.Glow("effects/glow", 0, FeetY + 210, 720, 720);
        pop.Panel.Picture("effects/shadow", 0, FeetY, 360, 84);
        pop.figure = pop.Panel.Figure(0, FeetY, 1.26f);
        pop.descText = pop.Panel.Label("", 0, FeetY - 90, TextKind.Name, Palette.Gold, width: 840);
        pop.descText2 = pop.Panel.Label("", 0, FeetY - 190, TextKind.Words, width: 800, height: 110);
    }, countsInCapitals: true);
}
