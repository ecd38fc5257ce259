namespace Trovanites.Game;

/// The server knows more than this game: closing it begins anew. The save stays until the server has answered, which then replaces it if its own is newer.
public sealed class RestartPopUp : PopUp
{
    const float Pause = 1;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        isCancellable = false;
        SaveSystem.Instance.IsSaveEnabled = false;
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        closeButton!.IsEnabled = false;
        Tweens.AfterReal(Pause, () => closeButton.IsEnabled = true).Id(this);
    }

    public override void CloseThePop()
    {
        base.CloseThePop();
        RestartManager.RestartFromLoading(false);
    }

    public static RestartPopUp Build() => PopUpFrame.Message<RestartPopUp>("UI_POPUP_RESTART_TITLE", "UI_POPUP_RESTART_DESC");
}
