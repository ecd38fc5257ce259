using static Trovanites.Game.StatisticsManager.CareerStats;

namespace Trovanites.Game;

/// What earlier versions left out is made up for.
partial class GameManager
{
    /// The last versions that didn't count the whole career, nor the lesson of prestige as the milestone it ends, and didn't offer the Empress to everybody.
    const int CareerNotCounted = 107, PrestigeNotCounted = 127, EmpressNotOffered = 133;

    bool oldPlayerTriggerEmpress;

    void PatchDataAfterLoad()
    {
        var (version, lessons) = (ServerManager.Instance.LoadedServerDataVersion, TutorialManager.Instance);
        if (version <= CareerNotCounted) CountCareer(lessons);
        if (version <= PrestigeNotCounted && lessons.HasUnlockPrestige && MilestoneManager.Datas.ElementAtOrDefault(MilestoneManager.Instance.LastClaim)?.RewardType == RewardType.Prestige)
            MilestoneManager.Instance.SkipNext();
        oldPlayerTriggerEmpress = version <= EmpressNotOffered && lessons.HasUnlockPerk;
    }

    /// From what the player has now.
    static void CountCareer(TutorialManager lessons)
    {
        var (career, relics) = (StatisticsManager.Instance, ArtifactsManager.Instance);
        long souls = PlayerManager.Instance.Souls + relics.AllArtifactSets.Sum(static s => s.Artifacts.Sum(static a => a.SoulsUsed))
            + Enumerable.Range(0, relics.ArtifactsCount).Sum(FormulaCalculations.CalculateArtifactDiscoverCost);
        career.SetCareerStats(SoulsEarnedBF, new BigFloat(souls));
        career.SetCareerStats(PetsHatchedL, Math.Max(0, PetsManager.Instance.AllPets.Values.Sum(static p => (long)p.Level) - (lessons.HasFirstPet ? 0 : 1)));
        career.SetCareerStats(MasksEarnedL, MasksManager.Instance.NextMaskId - LessonItems.FirstFreeId + (lessons.HasFirstMask ? 1 : 0));
    }
}
