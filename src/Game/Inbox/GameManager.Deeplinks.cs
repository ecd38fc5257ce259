/*
 * Asks the server about gift links and shows what came of them once the screen is free.
 * `CheckDeeplinks` sends the question and `DeeplinkCallback` takes the answer. If the screen is
 * taken by then, the data stays in `DeeplinkManager` and `ShowHeldDeeplink` brings it back through
 * the same callback. A final answer opens a window and clears the data; any other keeps it for a
 * retry.
 */
namespace Trovanites.Game;

/// What has come of gift links, shown when the player can see it.
partial class GameManager
{
    DeeplinkGiftErrorPopUp? deeplinkErrorPopUp;

    static DeeplinkManager Links => DeeplinkManager.Instance;
    static Transform TopLayer => UIManager.Instance.topLayerUIParent;

    /// A prestige has a place for them, once the old team has left.
    bool IsScreenTaken => isPrestigeStarting || ScreenHold.Instance.IsHeldByOthersThan(ScreenHolder.Prestige);
    public bool CanShowGifts => IsStartGamePopUpCheckComplete && TutorialManager.Instance.HasStartedGame && !IsScreenTaken;

    void CheckDeeplinks()
    {
        if (CanShowGifts) Links.CheckDeeplinkData(UIManager.Instance.ShowLoadingOverlay, DeeplinkCallback);
    }

    /// The start waits for an answer that is on its way.
    IEnumerator<Wait> StartGameDeeplinkPopUpCheck()
    {
        yield return Wait.Until(static () => !Links.IsCheckingWithServer);
        ShowHeldDeeplink();
    }

    void ShowHeldDeeplink()
    {
        if (Links.GetDeeplinkData<DeeplinkManager.DeeplinkData>() is { } held) DeeplinkCallback(held.serverResult);
    }

    public void DeeplinkCallback(ServerManager.PlayerActionResult result)
    {
        UIManager.Instance.HideLoadingOverlay();
        // Once an outcome has been shown its data is cleared, so a late or repeated call ends
        // here.
        if (!Links.HasDeeplinkData) return;
        // It would lie over what a lesson that began meanwhile points at.
        if (IsScreenTaken)
        {
            ScreenHold.Instance.Await(ShowHeldDeeplink);
            return;
        }
        // These three statuses settle the matter. Any other leaves the data in place, because the
        // retry claims the same link again.
        if (result.status is not (PlayerActionStatus.SUCCESS or PlayerActionStatus.ACTION_INVALID or PlayerActionStatus.ITEM_ALREADY_OWNED))
        {
            OfferRetry();
            return;
        }
        CloseDeeplinkErrorPopUp();
        bool isGift = result.isSuccess && Links.DeeplinkDataType == DeeplinkManager.DeeplinkType.Gift;
        // A success that isn't a gift is shown as `ACTION_INVALID`; a failure keeps its own
        // status.
        var outcome = isGift ? OpenOnTop(PopupWindowType.DEEPLINK_GIFT)
            : OpenOnTop(PopupWindowType.DEEPLINK_GIFT_FAILED, result.isSuccess ? PlayerActionStatus.ACTION_INVALID : result.status);
        if (isGift && CurrentGameScene == GameScene.Battle) PlayerManager.Instance.MoveDeeplinkTokenToRealToken();
        // Cleared only now, since the type was read above and `DeeplinkGiftPopUp` reads its reward
        // from this data.
        Links.ClearDeeplinkData();
        outcome.onCloseCallback += Links.AwaitNext;
    }

    static PopUp OpenOnTop(PopupWindowType type) => PopUpManager.Instance.OpenPop(type, TopLayer, PopInsertType.IMMEDIATE);
    static PopUp OpenOnTop<T>(PopupWindowType type, T data) => PopUpManager.Instance.OpenPop(type, data, TopLayer, PopInsertType.IMMEDIATE);

    public void CloseDeeplinkErrorPopUp()
    {
        if (deeplinkErrorPopUp.Exists()) deeplinkErrorPopUp.CloseThePopImmediately();
        deeplinkErrorPopUp = null;
    }

    void OfferRetry()
    {
        // One retry window at a time: another failure while it is open changes nothing.
        if (deeplinkErrorPopUp.Exists()) return;
        deeplinkErrorPopUp = (DeeplinkGiftErrorPopUp)OpenOnTop(PopupWindowType.DEEPLINK_GIFT_ERROR);
        deeplinkErrorPopUp.onCloseCallback += () => deeplinkErrorPopUp = null;
        deeplinkErrorPopUp.OnRetry += () => Links.RetryClaimDeeplink(UIManager.Instance.ShowLoadingOverlay, DeeplinkCallback);
    }
}
