using System.Reflection;

namespace Trovanites.Rules;

public sealed partial class StatModifier
{
    public enum StatComputeType { Multiply, Addition, PercentageIncrease, PercentageReduction }

    /// What holds for a stat, written at its member of `Type`.
    [AttributeUsage(AttributeTargets.Field)]
    sealed class StatAttribute(StatComputeType computeType) : Attribute
    {
        public StatComputeType ComputeType => computeType;
        /// Seconds, hours, pieces: shown as they are, not in percent.
        public bool IsCount { get; set; }
        /// Its total lives on the enemies' side.
        public bool IsEnemySide { get; set; }
    }

    /// By the number of their type, since fighters ask for them at every blow.
    static readonly StatComputeType[] ComputeTypes = new StatComputeType[(int)Enum.GetValues<Type>()[^1] + 1];
    static readonly Type[] Counts, EnemySide;

    static StatModifier()
    {
        var stats = typeof(Type).GetFields(BindingFlags.Public | BindingFlags.Static).ToDictionary(static f => (Type)f.GetRawConstantValue()!, static f =>
            f.GetCustomAttribute<StatAttribute>() ?? throw new InvalidOperationException($"{f.Name} doesn't say how its amounts come together"));
        foreach (var (type, stat) in stats) ComputeTypes[(int)type] = stat.ComputeType;
        Counts = [.. stats.Keys.Where(type => stats[type].IsCount)];
        EnemySide = [.. stats.Keys.Where(type => stats[type].IsEnemySide)];
    }

    public static ReadOnlySpan<Type> GlobalEnemyStatTypeList => EnemySide;
    public static bool IsCount(Type type) => Counts.Contains(type);
    /// An odd save may name a stat that there isn't.
    public static StatComputeType GetStatComputeType(Type type) => (uint)type < (uint)ComputeTypes.Length ? ComputeTypes[(int)type] : StatComputeType.Multiply;
}
