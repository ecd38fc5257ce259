/*
 * Groups relics into a set and applies one more stat while all of them are owned. The constructor
 * creates the Artifact objects and hands itself to each as its ParentSet, by which
 * OrderedArtifacts later finds them among the owned. CheckIsSetComplete compares ownership with
 * the last result, so it has to be called after a relic is gained or lost.
 */
namespace Trovanites.Game;

partial class ArtifactsManager
{
    /// Three relics that give one more bonus together.
    public sealed class ArtifactSet
    {
        readonly ArtifactSetData artifactSetData;

        internal ArtifactSet(ArtifactSetData data)
        {
            artifactSetData = data;
            SetStatBonus = new(data.SetStatBonusType, data.SetStatBonusAmount);
            Artifacts = [.. data.Artifacts.Select(a => new Artifact(a, this))];
        }

        public IReadOnlyList<Artifact> Artifacts { get; }
        public StatModifier SetStatBonus { get; }
        public bool IsSpecial => artifactSetData.IsSpecial;
        public RarityType Rarity => artifactSetData.Rarity;
        public string Name => artifactSetData.Name;
        public string BonusDesc => artifactSetData.BonusDesc;
        /// The owned ones, in the order in which they came.
        public IEnumerable<Artifact> OrderedArtifacts => Instance.owned.Where(a => a.ParentSet == this);
        public int GetObtainedArtifactsCount => Artifacts.Count(static a => a.IsOwned);
        public bool IsSetComplete { get; private set; }
        /// Not yet looked at in the list of all sets.
        public bool IsNewCompleted { get; set; }

        internal void CheckIsSetComplete()
        {
            bool wasComplete = IsSetComplete;
            IsSetComplete = Artifacts.All(static a => a.IsOwned);
            // Nothing is marked as new here: an incomplete set loses the mark, a complete one
            // keeps what it had.
            IsNewCompleted &= IsSetComplete;
            // Acts only on a change, or a second call on a complete set would apply the bonus
            // twice. Sets with the type None have no bonus, but IsSetComplete is up to date for
            // them too.
            if (IsSetComplete == wasComplete || SetStatBonus.ModifierType == StatModifier.Type.None) return;
            if (IsSetComplete) GlobalStatManager.Instance.ApplyStat(SetStatBonus);
            else GlobalStatManager.Instance.RemoveStat(SetStatBonus);
        }
    }
}
