/*
 * Adds one spin to the answer it inherits; null when none came.
 */
namespace Trovanites.Rules;

public sealed class AdSlotReturnData : VipPointsReturnData
{
    public SlotReturnData? slotResult;
}
