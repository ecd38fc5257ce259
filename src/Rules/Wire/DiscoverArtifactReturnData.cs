/*
 * Gives the price in gems and the numbers discovered, an empty list by default.
 */
namespace Trovanites.Rules;

public sealed class DiscoverArtifactReturnData
{
    public long gemCost;
    public int[] discoverList = [];
}
