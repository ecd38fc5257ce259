/*
 * Builds the window of one charm with an empty title and texts, which SetData and Refresh fill.
 * The two buttons lie on the same spot, and Refresh shows one of them at most.
 */
namespace Trovanites.Game;

partial class MerchantPopUp
{
    /// The time left has the buttons' room to itself.
    const float PriceY = -850, TimeY = -905;

    Image icon = null!;
    Text priceText = null!, descText = null!, hoursText = null!, lockText = null!;
    GameObject lockObject = null!;
    internal ImageButton purchaseButton = null!, inventoryButton = null!;

    public static MerchantPopUp Build() => PopUpFrame.Middle<MerchantPopUp>("", static pop =>
    {
        pop.Panel.Balance(Util.SpriteType.Gem, 0, PopUpFrame.ContentY - 34);
        pop.Panel.Glow("effects/glow", 0, -480, 620, 520).Color = Palette.Edge.WithAlpha(0.5f);
        pop.icon = pop.Panel.Place(0, -480, 340, 340);
        pop.descText = pop.Panel.Label("", 0, -722, TextKind.Number, width: 800, height: 130);
        pop.hoursText = pop.Panel.Label(Language.Get("UI_POPUP_MERCHANT_HOURS", "game"), 0, -792, TextKind.Note, width: 800);
        pop.priceText = pop.Panel.Label("", 0, PriceY, TextKind.Heading, width: 800);
        // The group sits at the price's height, so the lock's 370 lands at -850 + 370 = -480, the
        // middle of the charm's picture. Moving PriceY moves the lock as well.
        var locked = pop.Panel.Group("Locked", 0, PriceY);
        pop.lockObject = locked.GameObject;
        locked.Picture("kit/lock", 0, 370, 110, 110);
        pop.lockText = locked.Label("", 0, 0, TextKind.Name, Palette.Soft, width: 800);
        pop.purchaseButton = pop.Panel.TextButton(Language.Get("UI_POPUP_MERCHANT_BUY", "game"), 0, -965, 850, 130, "price");
        pop.inventoryButton = pop.Panel.TextButton(Language.Get("UI_POPUP_MERCHANT_USE", "game"), 0, -965, 850, 130).Dear();
    }, 1090);
}
