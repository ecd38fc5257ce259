/*
 * Names the artifact and its price, which is in souls, not in gems.
 */
namespace Trovanites.Rules;

public sealed class BuyArtifactReturnData
{
    public int artifactId;
    /// Souls.
    public long cost;
}
