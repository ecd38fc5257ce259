namespace Trovanites.Game;

public sealed partial class ShopManager : MonoSingleton<ShopManager>
{
    /// Nothing can be bought yet, so nothing is missing.
    public void RestorePurchases(Action<IAPManager.RestoreResult>? callback) => callback.Raise(new(IAPManager.PurchaseStatus.SUCCESS, []));
}
