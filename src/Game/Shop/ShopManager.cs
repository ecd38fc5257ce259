namespace Trovanites.Game;

public sealed partial class ShopManager : MonoSingleton<ShopManager>
{
    /// How much the name of a player of this VIP level shines: 0 to 3.
    public static int GetShinyNameLevel(int vipLevel) => vipLevel switch { 3 or 4 => 1, 5 or 6 => 2, 7 => 3, _ => 0 };

    /// Nothing can be bought yet, so nothing is missing.
    public void RestorePurchases(Action<IAPManager.RestoreResult>? callback) => callback.Raise(new(IAPManager.PurchaseStatus.SUCCESS, []));
}
