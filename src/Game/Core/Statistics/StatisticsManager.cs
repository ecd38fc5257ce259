/*
 * Owns the career counts, one StatisticProgress for each CareerStats member, kept in a
 * StatisticsSystem. The init method creates them all before any can be updated or loaded; Load
 * then registers this object with the save system, which stores and restores the counts through
 * GetSaveData and LoadSaveData. Updates and sets raise OnStatisticsUpdated for listeners, but
 * loading doesn't.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Counts of the player's whole career, which a prestige doesn't touch.
public sealed class StatisticsManager : MonoSingleton<StatisticsManager>, ILocalSaveDataHandler
{
    /// The last letters name the value's type: long, `BigFloat`, double.
    public enum CareerStats
    {
        /// <summary>
        /// Saves hold these members by number, so new ones belong at the end; one put in between
        /// would shift the later counts. The ending of the name picks the value type in init.
        /// </summary>
        OrbsUsedL, GoldEarnedBF, MonstersDefeatedL, BossesDefeatedL, GoldenMonstersDefeatedL, MaskMonstersDefeatedL,
        MasksEarnedL, PetsHatchedL, FairiesTappedL, SoulsEarnedBF, TimePlayedD, DailyQuestCompletedL,
    }

    internal sealed class StatisticsLocalSaveData { public JsonNode? careerStats; }

    internal const string SAVEKEY = "STAT";

    readonly StatisticsSystem<CareerStats> careerStatistics = new();

    public event Action? OnStatisticsUpdated;

    protected override void init()
    {
        base.init();
        foreach (var stat in Enum.GetValues<CareerStats>())
        {
            string name = stat.ToString();
            // All count up by addition. A name with neither ending becomes a long, so a wrong
            // ending shows as a failed cast on first use.
            if (name.EndsWith("BF")) CreateCareerStatistics<BigFloatStatisticProgress>(stat, StatisticProgressType.Cumulative);
            else if (name.EndsWith('D')) CreateCareerStatistics<DoubleStatisticProgress>(stat, StatisticProgressType.Cumulative);
            else CreateCareerStatistics<LongStatisticProgress>(stat, StatisticProgressType.Cumulative);
        }
    }

    public void Load() => SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY, this);

    T CreateCareerStatistics<T>(CareerStats statKey, StatisticProgressType progressType) where T : StatisticProgress, new()
    {
        var statistic = new T();
        statistic.ChangeProgressType(progressType);
        careerStatistics.AddStatisticProgress(statKey, statistic);
        return statistic;
    }

    /// <summary>
    /// T must be exactly the stat's value type, as the lookup casts to it: for OrbsUsedL pass 1L,
    /// because a plain 1 makes T int and throws.
    /// </summary>
    public void UpdateCareerStats<T>(CareerStats stats, T progress) where T : struct, IComparable<T>
    {
        careerStatistics.UpdateProgress(stats, progress);
        OnStatisticsUpdated.Raise();
    }

    public void SetCareerStats<T>(CareerStats stats, T progress) where T : struct, IComparable<T>
    {
        careerStatistics.SetProgress(stats, progress);
        OnStatisticsUpdated.Raise();
    }

    public T GetCareerStats<T>(CareerStats stats) where T : struct, IComparable<T> => careerStatistics.GetProgress<T>(stats);

    public JsonNode? GetSaveData() => WireJson.ToNode(new StatisticsLocalSaveData { careerStats = careerStatistics.ExportStatistics() });

    public void LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        // A save without counts leaves the present ones as they are.
        if (saveDataObject.To<StatisticsLocalSaveData>()?.careerStats is { } stored) careerStatistics.ImportStatistics(stored);
    }

    public void ClearSaveData() { }
}
