namespace Trovanites.Rules;

public sealed class ArtifactsServerSaveData
{
    public class Artifact
    {
        public int upgrades;
        public long spent;
    }

    public Dictionary<int, Artifact>? data;
    /// In the order of purchase.
    public int[]? owned;
}
