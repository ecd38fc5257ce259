/*
 * Tells the player that fetching a gift failed and offers a retry, which it passes on through
 * OnRetry without fetching or closing anything itself.
 */
namespace Trovanites.Game;

/// The gift is still there, only the server didn't answer.
public sealed class DeeplinkGiftErrorPopUp : PopUp
{
    internal ImageButton yesButton = null!;

    public event Action? OnRetry;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        // The event is looked up at the tap, so a handler added after ReadyThePop is still called.
        yesButton.OnClick += () => OnRetry.Raise();
    }

    public static DeeplinkGiftErrorPopUp Build() => PopUpFrame.Small<DeeplinkGiftErrorPopUp>(Language.Get("UI_POPUP_DEEPLINK_GIFT_ERROR_TITLE", "game"), static pop =>
    {
        pop.Panel.Label(Language.Get("UI_POPUP_DEEPLINK_GIFT_ERROR_DESC", "game"), 0, -335, TextKind.Number, width: 720, height: 170);
        pop.yesButton = pop.Panel.TextButton(Language.Get("UI_RETRY", "game"), 0, -520);
    }, 640);
}
