/*
 * Lets a known player straight through to loading and asks a new one how he wants to play.
 * CheckUser shows the start button, whose tap reveals the guest button and the logins. A
 * successful login or the closing of the guest's window leads to HideControlsAndStartLoading,
 * which begins the loading routine. Windows open here without the pop-up manager, under a group of
 * this screen.
 */
namespace Trovanites.Game;

/// Somebody new on this machine: a login, or a game of his own at once.
partial class LoadingManager
{
    /// The logins lie where a second tap on the start would land.
    const float PopTime = 0.2f, PopStep = 0.1f, LoginsFrom = 0.6f;

    ImageButton tapToStartButton = null!, guestButton = null!;
    AccountSignInControl accountSignInControl = null!;
    GameObject loadingOverlayObject = null!, barObject = null!;
    RectTransform popUps = null!;

    /// <summary>
    /// Null until the guest button is tapped; NewPlayerTaps looks here for the close button.
    /// </summary>
    AccountSignInLoadingPopUp? guestPopUp;

    /// The way of somebody who just wants to play.
    internal Vector3? NewPlayerTaps => Scenes.Find<ConsentPopUp>() is { } question ? question.yesButton.Transform.Position
        : tapToStartButton.GameObject.ActiveInHierarchy ? tapToStartButton.Transform.Position
        : guestPopUp.Exists() ? guestPopUp.closeButton!.Transform.Position
        : guestButton.GameObject.ActiveInHierarchy ? guestButton.Transform.Position : null;

    /// <summary>
    /// Handlers are attached only for somebody new. Whoever is known returns before that and never
    /// sees the buttons.
    /// </summary>
    void CheckUser()
    {
        AccountManager.RefreshUser();
        if (AccountManager.IsPlayerKnown)
        {
            HideControlsAndStartLoading();
            return;
        }
        tapToStartButton.GameObject.SetActive(true);
        tapToStartButton.OnClick += TapToStart_OnClicked;
        guestButton.OnClick += GuestButton_OnClicked;
        accountSignInControl.SetLinkResultCallback(LinkAccountCallback);
        accountSignInControl.SetButtonClickCallback(ShowLoadingOverlay);
    }

    void TapToStart_OnClicked()
    {
        // Hidden before the logins show, so the start can't be tapped again.
        tapToStartButton.GameObject.SetActive(false);
        accountSignInControl.GameObject.SetActive(true);
        ImageButton[] buttons = [guestButton, .. accountSignInControl.Buttons];
        var sequence = Tweens.Sequence().Unscaled();
        for (int i = 0; i < buttons.Length; i++)
        {
            // Scaled to nothing at once, or the later buttons would show at full size until their
            // turn.
            buttons[i].Transform.LocalScale = Vector3.Zero;
            // The guest button pops at 0 s, the logins at 0.6, 0.7, 0.8 s and so on.
            sequence.Insert(i == 0 ? 0 : LoginsFrom + (i - 1) * PopStep, buttons[i].Transform.ScaleTo(1, PopTime).Ease(Ease.OutBack));
        }
    }

    /// <summary>
    /// The overlay goes in either case; after a failure the buttons are still there for another
    /// try.
    /// </summary>
    void LinkAccountCallback(AccountManager.Result result)
    {
        HideLoadingOverlay();
        if (result.isSuccess) HideControlsAndStartLoading();
        else OpenErrorPopUp(result.ToErrorString());
    }

    void GuestButton_OnClicked()
    {
        guestPopUp = Templates.Build(AccountSignInLoadingPopUp.Build);
        OpenPopUpWithoutManager(guestPopUp, new(ShowLoadingOverlay, HideLoadingOverlay, OpenErrorPopUp));
        // Loading waits until the window is closed, not merely until the guest button is tapped.
        guestPopUp.onCloseCallback += HideControlsAndStartLoading;
    }

    void OpenErrorPopUp(string message) => OpenPopUpWithoutManager(Templates.Build(ErrorPopUp.Build), new(message, false));

    /// The main scene, where the manager lives, isn't there yet.
    void OpenPopUpWithoutManager<T>(PopUp<T> popUp, T popUpData)
    {
        popUp.SetData(popUpData);
        Show(popUp);
    }

    /// <summary>
    /// The parent comes first, as Fill measures against it. Data must be set before this call,
    /// because the window is made ready and opened here. The window is returned so that a caller
    /// can wait for its end.
    /// </summary>
    PopUp Show(PopUp popUp)
    {
        popUp.Transform.SetParent(popUps, keepWorld: false);
        popUp.Rectangle.Fill();
        popUp.ReadyThePop();
        popUp.OpenThePop();
        return popUp;
    }

    void ShowLoadingOverlay() => loadingOverlayObject.SetActive(true);
    void HideLoadingOverlay() => loadingOverlayObject.SetActive(false);

    /// <summary>
    /// The start button needs no hiding: it was never shown to a known player, and its own tap hid
    /// it for a new one.
    /// </summary>
    void HideControlsAndStartLoading()
    {
        barObject.SetActive(true);
        accountSignInControl.GameObject.SetActive(false);
        StartRoutine(StartLoading());
    }
}
