/*
 * Identifies a purchase by product and transaction; both are empty texts, not null, until set.
 */
namespace Trovanites.Rules;

public sealed class PurchaseData
{
    public string productId = "", transactionId = "";
}
