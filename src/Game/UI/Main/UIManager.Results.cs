using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game;

/// What the player hears of work done elsewhere.
partial class UIManager
{
    /// Every failed server action is shown here. Callers may add their own step to its closing.
    public static PopUp? ShowPlayerActionErrorResultPopUp(ServerManager.PlayerActionResult? result, bool retry = false)
    {
        switch (result?.status)
        {
            case null: return null;
            case PlayerActionStatus.SERVER_DATA_NEWER: return PopUpManager.Instance.OpenPop(SERVER_DATA_NEWER, PopInsertType.IMMEDIATE);
            case PlayerActionStatus.VERSION_TOO_LOW: ShowVersionOutdated(); return null;
            case PlayerActionStatus.NO_INTERNET: return PopUpManager.Instance.OpenPop(INTERNET_REQUIRED, retry, PopInsertType.IMMEDIATE);
            default: return PopUpManager.Instance.OpenPop(ERROR, new ErrorPopUp.Data(result.ToErrorString(), retry), PopInsertType.IMMEDIATE);
        }
    }

    /// For every purchase that didn't succeed, a cancelled one included.
    public static void ShowPurchaseResultPopUp(IAPManager.PurchaseResult result)
    {
        var popUps = PopUpManager.Instance;
        if (result.status == IAPManager.PurchaseStatus.ITEM_ALREADY_OWNED) popUps.OpenPop(ITEM_ALREADY_OWNED, PopInsertType.IMMEDIATE);
        else if (result.status == IAPManager.PurchaseStatus.INTERNET_NOT_AVAILABLE) popUps.OpenPop(INTERNET_REQUIRED, PopInsertType.IMMEDIATE);
        else popUps.OpenPop(ERROR, new ErrorPopUp.Data(result.ToErrorString(), false), PopInsertType.IMMEDIATE);
    }
}
