/*
 * Holds several spins with a single reset time for them together.
 */
namespace Trovanites.Rules;

public sealed class EventSlotReturnData
{
    public SlotReturnData[] slotResults = [];
    public DateTime resetTime;
}
