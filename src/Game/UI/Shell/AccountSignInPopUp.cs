/*
 * Shows a description, the player's id and the login buttons, and turns a refused login into a
 * follow-up window. Build creates the texts and the control; SetData fills them and routes link
 * results to ShowResult. ShowResult needs no instance, only the result and a parent.
 */
namespace Trovanites.Game;

/// Invites somebody without logins to add one.
public sealed class AccountSignInPopUp : PopUp<AccountSignInPopUp.Data>
{
    /// `parent`: where the windows after a refused login open.
    public readonly record struct Data(string descText, Transform? parent = null);

    Text userIdText = null!, descText = null!;
    AccountSignInControl control = null!;

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        descText.Value = popUpData.descText;
        userIdText.Value = Language.Format("UI_POPUP_SETTINGS_ID", "game", AccountManager.UserId);
        // The lambda keeps the parent of this data, and setting the callback replaces the former
        // one.
        control.SetLinkResultCallback(result => ShowResult(result, popUpData.parent));
    }

    /// Also for other screens that let logins be added.
    public static void ShowResult(AccountManager.Result result) => ShowResult(result, null);

    static void ShowResult(AccountManager.Result result, Transform? parent)
    {
        if (result.isSuccess) return;
        var popUps = PopUpManager.Instance;
        // A login taken by another account leads to the offer to switch; other failures get an
        // error text with retry set to false.
        if (result.status == AccountManager.ResultStatus.AUTH_DATA_USED_IN_ANOTHER_ACCOUNT) popUps.OpenPop(PopupWindowType.CHANGE_USER, parent, PopInsertType.IMMEDIATE);
        else popUps.OpenPop(PopupWindowType.ERROR, new ErrorPopUp.Data(result.ToErrorString(), false), parent, PopInsertType.IMMEDIATE);
    }

    public static AccountSignInPopUp Build() => PopUpFrame.Middle<AccountSignInPopUp>(Language.Get("UI_POPUP_ACCOUNT_TITLE", "game"), static pop =>
    {
        pop.descText = pop.Panel.Label("", 0, PopUpFrame.ContentY - 130, TextKind.Words, width: 800, height: 200);
        pop.control = AccountSignInControl.Build(pop.Panel, 0, PopUpFrame.ContentY - 340);
        pop.userIdText = pop.Panel.Label("", 0, PopUpFrame.ContentY - 460, TextKind.Note, width: 800);
    }, 760);
}
