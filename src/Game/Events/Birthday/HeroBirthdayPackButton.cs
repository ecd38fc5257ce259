/*
 * Keeps the pack's button up while the shop holds the promotion, and opens the offer on a click.
 * OnUpdate drops an expired promotion and then hides the button once none is left.
 */
namespace Trovanites.Game;

/// The birthday hero's pack, while it is sold.
public sealed class HeroBirthdayPackButton : OfferButton
{
    /// <summary>
    /// Lets the hiding happen once; AssignItemPack starts the watch anew.
    /// </summary>
    bool isOver;

    static ShopManager Shop => ShopManager.Instance;

    public void AssignItemPack()
    {
        isOver = false;
        var events = EventsManager.Instance;
        if (events.GetEvent(EventCode.HeroBirthday) is { } birthday) ToggleNotification(events.CheckIsEventActive(EventCode.HeroBirthday) && !birthday.IsIAPPopUpShown);
    }

    /// Its time has passed, or it was bought.
    protected override void OnUpdate()
    {
        if (isOver) return;
        // A missing promotion or end date compares as false, so nothing is removed then. The
        // second lookup catches expiry and purchase alike.
        if (Shop.GetServerPromo(HERO_BIRTHDAY_PRODUCT_ID)?.EndDate < TimeManager.Instance.ServerUtcTime) Shop.RemoveServerPromotion(HERO_BIRTHDAY_PRODUCT_ID);
        if (Shop.GetServerPromo(HERO_BIRTHDAY_PRODUCT_ID) != null) return;
        isOver = true;
        HUDUIManager.Instance.ToggleHeroBirthdayPackButton(false);
    }

    public override void TriggerClick()
    {
        base.TriggerClick();
        if (BuyHeroBirthdayPackPopUp.Open(PopInsertType.IMMEDIATE, PopUpCartType.ButtonPopUp) is { } offer) KeepOutFor(offer);
        ToggleNotification(false);
    }

    public static HeroBirthdayPackButton Build(Transform parent) => Build<HeroBirthdayPackButton>(parent, "offers/birthday");
}
