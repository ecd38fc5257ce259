/*
 * Adds chest points to a chest's goods, and a mask for them, null when none came.
 */
namespace Trovanites.Rules;

public sealed class ShopChestReturnData : ShopReturnData
{
    public int chestPoints;
    public MaskReturnData? chestPointsMask;
}
