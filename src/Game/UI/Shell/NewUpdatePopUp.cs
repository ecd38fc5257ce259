/*
 * Offers a newer version without forcing it: the yes button opens the update address and then
 * closes the pop-up. Build creates that button, and it must have done so before OnStart attaches
 * the handler.
 */
namespace Trovanites.Game;

/// There is a newer game. The player may go on with this one.
public sealed class NewUpdatePopUp : PopUp
{
    ImageButton yesButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += YesButton_OnClick;
    }

    void YesButton_OnClick()
    {
        Application.OpenUrl(APP_UPDATE_URL);
        CloseThePop();
    }

    public static NewUpdatePopUp Build() => PopUpFrame.Small<NewUpdatePopUp>(Language.Get("UI_POPUP_NEW_UPDATE_TITLE", "game"), static pop =>
    {
        pop.Panel.Label(Language.Get("UI_POPUP_NEW_UPDATE_DESC", "game"), 0, -350, TextKind.Name, width: 760, height: 220);
        pop.yesButton = pop.Panel.TextButton(Language.Get("UI_POPUP_NEW_UPDATE_YES", "game"), 0, -560, 460, 130);
    });
}
