/*
 * Offers the logins in a small popup, hands clicks and results to the callbacks in its Data, and
 * closes itself after a successful link.
 */
namespace Trovanites.Game;

/// The last chance to bring an older game along. Closed without a login, a new one begins.
public sealed class AccountSignInLoadingPopUp : PopUp<AccountSignInLoadingPopUp.Data>
{
    public readonly record struct Data(Action buttonClickCallback, Action linkCallback, Action<string> errorCallback);

    AccountSignInControl control = null!;

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        control.SetButtonClickCallback(popUpData.buttonClickCallback);
        control.SetLinkResultCallback(LinkAccountCallback);
    }

    void LinkAccountCallback(AccountManager.Result result)
    {
        // Runs for success and failure alike, before the close or the error report. A failure does
        // not close the popup here, so another login can be tried.
        PopUpData.linkCallback();
        if (result.isSuccess) CloseThePop();
        else PopUpData.errorCallback(result.ToErrorString());
    }

    public static AccountSignInLoadingPopUp Build() => PopUpFrame.Small<AccountSignInLoadingPopUp>(Language.Get("UI_PLAYASGUEST", "game"), static pop =>
    {
        pop.Panel.Label(Language.Get("UI_POPUP_ACCOUNT_GUEST_DESC", "game"), 0, PopUpFrame.ContentY - 90, TextKind.Words, width: 740, height: 160);
        pop.control = AccountSignInControl.Build(pop.Panel, 0, PopUpFrame.ContentY - 240);
        pop.Panel.TextButton(Language.Get("UI_POPUP_ACCOUNT_GUEST_GO", "game"), 0, PopUpFrame.ContentY - 400).OnClick += pop.CloseThePop;
    }, 760);
}
