/*
 * Maps enumeration values to statistics of mixed value types and offers typed access to them. The
 * typed methods go through Find, which casts the stored statistic to the caller's type. Export and
 * import turn the whole map into JSON and back, with the keys as numbers.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Statistics by the values of an enumeration. Each must be used with its own value type.
public sealed class StatisticsSystem<T> where T : struct, Enum
{
    /// <summary>
    /// A copy of the shared options, so the number keys for T apply here alone.
    /// </summary>
    static readonly JsonSerializerOptions Options = new(WireJson.Options) { Converters = { new CustomStatisticsDictionaryResolver<T>() } };

    readonly Dictionary<T, StatisticProgress> statisticsDictionary = [];

    /// <summary>
    /// A key that is already there keeps its first statistic, and the result is false.
    /// </summary>
    public bool AddStatisticProgress(T key, StatisticProgress statisticProgress) => statisticsDictionary.TryAdd(key, statisticProgress);
    public StatisticProgress? GetStatisticProgress(T key) => statisticsDictionary.GetValueOrDefault(key);

    public bool UpdateProgress<T2>(T key, T2 newProgress) where T2 : struct, IComparable<T2> => Find<T2>(key)?.UpdateProgress(newProgress) ?? false;
    public void SetProgress<T2>(T key, T2 newProgress) where T2 : struct, IComparable<T2> => Find<T2>(key)?.SetProgress(newProgress);
    public T2 GetProgress<T2>(T key) where T2 : struct, IComparable<T2> => Find<T2>(key)?.GetProgress() ?? default;
    public void ResetProgress(T key) => GetStatisticProgress(key)?.ResetProgress();

    public void ResetSystem()
    {
        foreach (var statistic in statisticsDictionary.Values) statistic.ResetProgress();
    }

    public JsonNode? ExportStatistics() =>
        JsonSerializer.SerializeToNode(statisticsDictionary.ToDictionary(static s => s.Key, static s => s.Value.GetProgressValueJson()), Options);

    /// Replaces values without events. Unknown keys are ignored, missing ones keep their value.
    public void ImportStatistics(JsonNode import)
    {
        foreach (var (key, value) in import.Deserialize<Dictionary<T, JsonNode?>>(Options)!)
        {
            // Each count is read on its own, so one with unreadable JSON is logged and skipped
            // while the others still load.
            try { if (value != null) GetStatisticProgress(key)?.SetProgressValueJson(value); }
            catch (JsonException e) { Log.Warning($"The count of {key} can't be read: {e.Message}"); }
        }
    }

    /// <summary>
    /// An unknown key gives null, which the callers turn into false, default or no action. A known
    /// key with the wrong T2 throws InvalidCastException.
    /// </summary>
    StatisticProgress<T2>? Find<T2>(T key) where T2 : struct, IComparable<T2> => (StatisticProgress<T2>?)GetStatisticProgress(key);
}
