/*
 * Explains why a link gave no gift, choosing the text and picture in SetData from the status it
 * receives; Build leaves the description empty until then.
 */
namespace Trovanites.Game;

/// The link brings nothing, or nothing more.
public sealed class DeeplinkGiftFailedPopUp : PopUp<PlayerActionStatus>
{
    Text descText = null!;
    Image icon = null!;

    public override void SetData(PlayerActionStatus popUpData)
    {
        base.SetData(popUpData);
        // Any status other than ITEM_ALREADY_OWNED gets the text and picture of an expired gift.
        bool isOwned = popUpData == PlayerActionStatus.ITEM_ALREADY_OWNED;
        descText.Value = Language.Get(isOwned ? "UI_POPUP_DEEPLINK_GIFT_FAILED_OWNED_DESC" : "UI_POPUP_DEEPLINK_GIFT_FAILED_EXPPIRED_DESC", "game");
        icon.Sprite = Art.Sprite(isOwned ? "icons/gift-open" : "icons/gift-over");
    }

    public static DeeplinkGiftFailedPopUp Build() => PopUpFrame.Message<DeeplinkGiftFailedPopUp>("UI_POPUP_DEEPLINK_GIFT_FAILED_TITLE", "", build: static (pop, text) =>
    {
        pop.icon = pop.Panel.Place(-270, text.Rectangle.AnchoredPosition.Y, 190, 190);
        // The text is narrowed to 500 and moved 100 to the right, so it begins at -150, clear of
        // the icon that ends at -175.
        text.Rectangle.SetWidth(500);
        text.Rectangle.SetAnchoredPositionX(100);
        pop.descText = text;
    });
}
