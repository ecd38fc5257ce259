/*
 * Holds two VIP numbers in public fields, which `WireJson.Options` includes.
 */
namespace Trovanites.Rules;

public class VipPointsReturnData
{
    public int vipPointsReward, vipLevelIncrease;
}
