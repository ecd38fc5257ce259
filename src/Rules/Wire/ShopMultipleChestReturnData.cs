namespace Trovanites.Rules;

public sealed class ShopMultipleChestReturnData
{
    public ShopReturnData[] chests = [];
    public int chestPoints;
    public List<MaskReturnData> chestPointsMasks = [];
    public long gemCost;
    public int eventCurrency;
}
