/*
 * Tells the player that the coming rename is free and hands control back through an event. Okay
 * raises OnConfirmContinue first and closes the pop-up after that, so a listener such as
 * SettingsPopUp opens the rename pop-up while this one is still up.
 */
namespace Trovanites.Game;

/// The next change of the name costs nothing.
public sealed class FreeChangeNameMessagePopUp : PopUp
{
    internal ImageButton okayButton = null!;

    public event Action? OnConfirmContinue;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        okayButton.OnClick += OkayButton_OnClick;
    }

    void OkayButton_OnClick()
    {
        OnConfirmContinue.Raise();
        CloseThePop();
    }

    public static FreeChangeNameMessagePopUp Build() => PopUpFrame.Small<FreeChangeNameMessagePopUp>(Language.Get("UI_POPUP_FREE_NAME_TITLE", "game"), static pop =>
    {
        pop.Panel.Label(Language.Get("UI_POPUP_FREE_NAME_DESC", "game"), 0, -320, TextKind.Number, width: 720, height: 150);
        pop.okayButton = pop.Panel.TextButton(Language.Get("UI_POPUP_BUTTON_OKAY", "game"), 0, -480);
    }, 600);
}
