/*
 * Tells what a name change cost in gems and whether a free one is available.
 */
namespace Trovanites.Rules;

public class NameReturnData
{
    public long gemCost;
    public bool hasFreeNameChange;
}
