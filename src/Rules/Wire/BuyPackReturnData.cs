/*
 * Pairs a price in gems with the goods granted, null when none came.
 */
namespace Trovanites.Rules;

public sealed class BuyPackReturnData
{
    public long gemCost;
    public ShopReturnData? shopReturnData;
}
