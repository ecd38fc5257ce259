/*
 * Sells the crystal dance's offer, with a staged entry around the promotion logic of its base
 * class. Build lays out the pictures and collects those that grow and the texts that fade;
 * ReadyThePop sets them to their starting state, and OpenThePop plays them in. After a purchase it
 * reports the gems and reveals the pig's breaking.
 */
namespace Trovanites.Game;

/// The pig that danced itself full, for who took all the dance's gems.
public sealed class BuyCrystalDancePopUp : PromotionPopUp<string>
{
    const float GrowTime = 0.3f, FadeTime = 0.5f;
    const long UsualGems = 2000;

    /// <summary>
    /// The array is also the id of the entry's tweens, so Build has to fill it before OpenThePop
    /// runs.
    /// </summary>
    RectTransform[] enlargeItems = [];
    Text[] fadeTexts = [];
    Text descText = null!, descText2 = null!;
    BounceEffect discountBounce = null!;
    GameObject starEffect = null!;

    protected override string ProductId => EVENT_GEMDANCE_OFFER_PRODUCT_ID;

    public BuyCrystalDancePopUp() => CartType = "CrystalDancePromoPopUp";

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        AnalyticsManager.TrackDesignEvent("Promo:CrystalDance:Shown");
        // A tap beside the window cannot close it during the entry; OpenThePop enables this again
        // after FadeTime.
        clickableOuterArea!.IsEnabled = false;
        foreach (var item in enlargeItems) item.LocalScale = Vector3.Zero;
        foreach (var text in fadeTexts) text.SetAlpha(0);
        // UsualGems stands in when the promotion, its item or its gem amount is missing.
        long gems = serverPromo?.ShopItem?.Gem ?? UsualGems;
        descText.Value = Language.Format("UI_POPUP_BUY_CRYSTAL_DANCE_DESC", "shop", gems);
        descText2.Value = Language.Format("UI_POPUP_BUY_CRYSTAL_DANCE_DESC2", "shop", gems);
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        foreach (var item in enlargeItems) item.ScaleTo(1, GrowTime).Ease(Ease.InSine).Id(enlargeItems);
        foreach (var text in fadeTexts) text.FadeTo(1, FadeTime).Id(enlargeItems);
        // FadeTime is the longer of the two times, 0.5 against 0.3 seconds, so badge and stars
        // start when both groups have finished.
        Tweens.After(FadeTime, () =>
        {
            clickableOuterArea!.IsEnabled = true;
            discountBounce.PlayEffect();
            starEffect.SetActive(true);
        }).Id(enlargeItems);
    }

    protected override void OnDestroyed()
    {
        // A pending callback would otherwise reach for parts of a destroyed window.
        Tweens.Kill(enlargeItems);
        base.OnDestroyed();
    }

    protected override PopUp Reveal(ShopReturnData given) => PopUpManager.Show(PopupWindowType.PIG_BREAK);

    protected override void OnBuyItemPackSuccessful(ShopReturnData? given)
    {
        AnalyticsManager.TrackDesignEvent("Promo:CrystalDance:Bought");
        // The pig's gems come on top of those in the answer. Without an answer only this record is
        // left out; the base still handles the purchase.
        if (given != null) AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.IAP, "CrystalDancePromo", given.gemsQuantity + PigBreakPopUp.Gems);
        base.OnBuyItemPackSuccessful(given);
    }

    public static BuyCrystalDancePopUp Build() => Offer<BuyCrystalDancePopUp>(Language.Get("UI_POPUP_BUY_CRYSTAL_DANCE_TITLE", "shop"), 1260, Color.Hex("#FF8FD0"), static pop =>
    {
        // The middle of the picture group: the gems, badge and both texts are placed relative to
        // it and move along when it changes.
        const float PigY = -500;
        var panel = pop.Panel;
        panel.Glow("effects/glow", 0, PigY, 760, 760).Color = Color.Hex("#FF8FD0").WithAlpha(0.5f);
        pop.starEffect = panel.Effect("pig-stars", 0, PigY, true).Hidden().GameObject;
        var pig = panel.Picture("events/pig", 0, PigY, 460, 460);
        var gems = panel.Picture("shop/gems-5", 250, PigY - 160, 260, 260);
        var once = panel.Picture("kit/badge-good", -290, PigY + 150, 190, 190);
        once.Transform.Label(Language.Get("UI_POPUP_BUY_CRYSTAL_DANCE_ONCE", "shop"), 0, 2, TextKind.Words, width: 150);
        pop.discountBounce = once.GameObject.Add<BounceEffect>();
        pop.enlargeItems = [pig.Rectangle, gems.Rectangle, once.Rectangle];
        pop.descText = panel.Label("", 0, PigY - 310, TextKind.Name, Palette.Gold, width: 840);
        pop.descText2 = panel.Label("", 0, PigY - 376, TextKind.Words, width: 840);
        pop.fadeTexts = [pop.descText, pop.descText2];
    });
}
