/*
 * Holds a gem cost in a public field, which `WireJson.Options` includes.
 */
namespace Trovanites.Rules;

public class SpendGemReturnData
{
    public long gemCost;
}
