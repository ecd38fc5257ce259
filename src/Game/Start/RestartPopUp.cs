namespace Trovanites.Game;

/// The server knows more than this game: closing it begins anew. The save stays until the server has answered, which then replaces it if its own is newer.
public sealed class RestartPopUp : PopUp
{
    const float Pause = 1;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        isCancellable = false;
        GameManager.Instance.SaveGame(false);
        SaveSystem.Instance.IsSaveEnabled = false;
        // Also when a lesson takes the screen: nothing would be saved any more.
        onCloseCallback += static () => RestartManager.RestartFromLoading(false);
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        closeButton!.IsEnabled = false;
        Tweens.AfterReal(Pause, () => closeButton.IsEnabled = true).Id(this);
    }

    public static RestartPopUp Build() => PopUpFrame.Message<RestartPopUp>("UI_POPUP_RESTART_TITLE", "UI_POPUP_RESTART_DESC");
}
