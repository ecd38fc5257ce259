/*
 * Brings together what a prestige yields: souls, mask stages, spins, price in gems and the next
 * date.
 */
namespace Trovanites.Rules;

public sealed class PrestigeReturnData
{
    public long souls;
    public int[] maskDropStages = [];
    public SlotReturnData[] slotResults = [];
    public long gemCost;
    public DateTime superTranscendTime;
}
