/*
 * Names a perk by its index, not by an id, with the quantity granted.
 */
namespace Trovanites.Rules;

public sealed class PerkReturnData
{
    public int index, quantity;
}
