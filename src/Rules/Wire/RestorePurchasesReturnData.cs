/*
 * Holds a result for each purchase, so one may fail while others succeed.
 */
namespace Trovanites.Rules;

public sealed class RestorePurchasesReturnData
{
    public PurchaseResults[] purchaseResults = [];
}
