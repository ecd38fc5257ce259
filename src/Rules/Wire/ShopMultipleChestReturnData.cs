/*
 * Keeps the goods of each chest apart, with points, points mask, price and event currency once
 * beside them.
 */
namespace Trovanites.Rules;

public sealed class ShopMultipleChestReturnData
{
    public ShopReturnData[] chests = [];
    public int chestPoints;
    public MaskReturnData? chestPointsMask;
    public long gemCost;
    public int eventCurrency;
}
