/*
 * Asks whether to move to the account that owns the login; a yes starts SwitchAccount, whose
 * callback either restarts the game or reports the error.
 */
namespace Trovanites.Game;

/// The login belongs to another game. Go on there?
public sealed class ChangeUserPopUp : PopUp
{
    ImageButton yesButton = null!;

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += YesButton_OnClick;
    }

    void YesButton_OnClick() => AccountManager.SwitchAccount(UIManager.Cover<AccountManager.Result>(SwitchAccountCallback));

    void SwitchAccountCallback(AccountManager.Result result)
    {
        if (result.isSuccess)
        {
            // The other's save is here already.
            RestartManager.RestartFromLoading(false);
            return;
        }
        // After a failed switch the player stays in the present game, so saving has to be on.
        // Success returns before this, since the restart takes over.
        SaveSystem.Instance.IsSaveEnabled = true;
        PopUpManager.Show(PopupWindowType.ERROR, new ErrorPopUp.Data(result.ToErrorString(), false));
    }

    public static ChangeUserPopUp Build() => PopUpFrame.Small<ChangeUserPopUp>(Language.Get("UI_POPUP_CHANGE_USER_TITLE", "game"), static pop =>
    {
        pop.Panel.Label(Language.Get("UI_POPUP_CHANGE_USER_DESC", "game"), 0, PopUpFrame.ContentY - 130, TextKind.Words, width: 740, height: 220);
        pop.yesButton = pop.Panel.TextButton(Language.Get("UI_POPUP_CHANGE_USER_YES", "game"), 0, PopUpFrame.ContentY - 340);
    });
}
