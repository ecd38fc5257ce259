/*
 * Gives the outcome for one product; check `status` first, as the goods may be null.
 */
namespace Trovanites.Rules;

public sealed class PurchaseResults
{
    /// <summary>
    /// Reads as `SUCCESS` when it was never set, since that is 0.
    /// </summary>
    public PlayerActionStatus status;
    public string productId = "";
    public ShopReturnData? shopReturnData;
}
