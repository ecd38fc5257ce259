using static Trovanites.Game.ServerManager;

namespace Trovanites.Game;

/// How a screen asks the server. What the answer gives or takes is booked by the manager that sends the question; the screen only shows it, if it still stands.
public static class Asking
{
    /// Nothing can be tapped until the answer is there. Refusals are shown, but for one that the screen itself explains.
    public static void Ask(this Component screen, Action<Action<PlayerActionResult>> send, Action<PlayerActionResult>? whenDone = null, Action<PlayerActionResult>? whenRefused = null,
        PlayerActionStatus? explained = null)
    {
        var answered = UIManager.Cover<PlayerActionResult>(result =>
        {
            bool stands = screen.Exists();
            if (!result.isSuccess && !(stands && result.status == explained)) UIManager.ShowPlayerActionErrorResultPopUp(result);
            if (stands) (result.isSuccess ? whenDone : whenRefused).Raise(result);
        });
        Send(send, answered, GetFailedPlayerActionResult, screen);
    }

    /// What can't be sent is answered at once, or nothing could be tapped any more.
    static void Send<T>(Action<Action<T>> send, Action<T> answered, Func<string, T> failed, object asker)
    {
        try { send(answered); }
        catch (Exception e)
        {
            Log.Fault(e, asker);
            answered(failed(e.Message));
        }
    }

    /// For real money. The goods come also when the screen has gone; whoever gets none is told why.
    public static void Buy(ShopManager.IAPShopItem item, Action<IAPManager.PurchaseResult> whenBought, Dictionary<string, object?>? selection = null)
    {
        var answered = UIManager.Cover<IAPManager.PurchaseResult>(result =>
        {
            if (result.status == IAPManager.PurchaseStatus.SUCCESS) whenBought(result);
            else UIManager.ShowPurchaseResultPopUp(result);
        });
        Send(answer => ShopManager.Instance.RequestItemPurchase(item, answer, selection), answered,
            static error => new(IAPManager.PurchaseStatus.IAP_ERROR, iapCode: IAPCode.UNKNOWN, errorMessage: error), item);
    }

    /// Who gets to see no video is told why; who closes it early knows.
    public static void WatchVideo(string placement, Action whenWatched, Action whenNot) => AdManager.Instance.ShowVideoAds(placement, result =>
    {
        if (result == AdManager.VideoAdResult.SUCCESS)
        {
            whenWatched();
            return;
        }
        whenNot();
        if (result == AdManager.VideoAdResult.FAILED) return;
        PopUpManager.Show(result == AdManager.VideoAdResult.NO_ADS ? PopupWindowType.NO_ADS : PopupWindowType.INTERNET_REQUIRED);
    });

    /// For managers that hand over what they have made of the answer.
    public static void Ask<T>(this Component screen, Action<Action<PlayerActionResult, T>> send, Action<T> whenDone, Action<PlayerActionResult>? whenRefused = null)
    {
        T made = default!;
        screen.Ask(answered => send((result, value) =>
        {
            made = value;
            answered(result);
        }), _ => whenDone(made), whenRefused);
    }
}
