/*
 * Holds a dust cost in a public field, which `WireJson.Options` includes.
 */
namespace Trovanites.Rules;

public class SpendDustReturnData
{
    public long dustCost;
}
