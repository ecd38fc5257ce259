/*
 * Pairs goods granted with a cost that, unlike `gemCost` elsewhere, names no currency.
 */
namespace Trovanites.Rules;

public sealed class EventShopReturnData
{
    public ShopReturnData? shopReturnData;
    public int cost;
}
