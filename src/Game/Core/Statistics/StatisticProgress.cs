/*
 * Holds one statistic's value and the rule by which updates change it. The untyped base lets
 * statistics of different value types share a collection and go to and from JSON; the generic
 * layer applies the rule, and the sealed classes supply the addition. UpdateProgress and
 * ResetProgress raise OnProgressUpdated, while SetProgress and loading from JSON don't.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// How an update combines with the value so far.
public enum StatisticProgressType { Cumulative, Highest, Lowest, Record }

public abstract class StatisticProgress
{
    protected StatisticProgressType type;

    public event Action? OnProgressUpdated;

    public bool ChangeProgressType(StatisticProgressType newType)
    {
        // The value so far stays; the new rule holds from the next update on.
        type = newType;
        return true;
    }

    protected void TriggerProgressUpdated() => OnProgressUpdated.Raise();

    public abstract void ResetProgress();
    public abstract JsonNode? GetProgressValueJson();
    public abstract void SetProgressValueJson(JsonNode jToken);
}

public abstract class StatisticProgress<T> : StatisticProgress where T : struct, IComparable<T>
{
    protected T progress;

    /// <summary>
    /// IComparable offers no addition, so each value type brings its own.
    /// </summary>
    protected abstract T Add(T amount);

    /// True when the value changed.
    public virtual bool UpdateProgress(T newProgress)
    {
        // With 5 stored and 3 coming in, Cumulative makes 8, Highest keeps 5 and returns false,
        // and Lowest and Record take 3.
        int order = newProgress.CompareTo(progress);
        switch (type)
        {
            // Counts as a change even when the amount is zero, so the event is raised then too.
            case StatisticProgressType.Cumulative: progress = Add(newProgress); break;
            case StatisticProgressType.Highest when order > 0:
            case StatisticProgressType.Lowest when order < 0:
            case StatisticProgressType.Record when order != 0: progress = newProgress; break;
            default: return false;
        }
        TriggerProgressUpdated();
        return true;
    }

    /// Raises no event.
    public virtual void SetProgress(T newProgress) => progress = newProgress;
    public virtual T GetProgress() => progress;

    public override void ResetProgress()
    {
        progress = default;
        TriggerProgressUpdated();
    }

    public override JsonNode? GetProgressValueJson() => WireJson.ToNode(GetProgress());
    public override void SetProgressValueJson(JsonNode jToken) => SetProgress(jToken.To<T>());
}

public sealed class LongStatisticProgress : StatisticProgress<long>
{
    protected override long Add(long amount) => progress + amount;
}

public sealed class DoubleStatisticProgress : StatisticProgress<double>
{
    protected override double Add(double amount) => progress + amount;
}

public sealed class BigFloatStatisticProgress : StatisticProgress<BigFloat>
{
    protected override BigFloat Add(BigFloat amount) => progress + amount;
}
