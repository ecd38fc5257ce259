/*
 * Lets granted goods bring spins, whose own goods may in turn hold such extra data.
 */
namespace Trovanites.Rules;

public sealed class ShopReturnExtraData
{
    public SlotReturnData[] slotResults = [];
}
