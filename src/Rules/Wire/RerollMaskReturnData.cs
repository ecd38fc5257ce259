/*
 * Pairs the price of a reroll with the type of stat that came out, without its amount.
 */
namespace Trovanites.Rules;

public class RerollMaskReturnData
{
    public long rerollCost;
    public StatModifier.Type newBonus;
}
