/*
 * Lets readers ask for combined stat amounts without being able to change them, as `StatTotals`
 * answers them.
 */
namespace Trovanites.Rules;

public interface IStatTotals
{
    double GetStatAmount(StatModifier.Type type);
}
