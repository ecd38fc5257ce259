/*
 * Names the artifact sold, the souls given back and the price in gems.
 */
namespace Trovanites.Rules;

public sealed class SellArtifactReturnData
{
    public int artifactId;
    public long soulsRegained, gemCost;
}
