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

    /// By the number of their type, since fighters ask for them at every blow. Numbers without one are as good as `None`.
    static readonly StatAttribute[] Stats = ReadStats();

    static StatAttribute[] ReadStats()
    {
        var stats = new StatAttribute?[(int)Enum.GetValues<Type>().Max() + 1];
        foreach (var stat in typeof(Type).GetFields(BindingFlags.Public | BindingFlags.Static))
            stats[(int)stat.GetRawConstantValue()!] = stat.GetCustomAttribute<StatAttribute>() ?? throw new InvalidOperationException($"{stat.Name} doesn't say how its amounts come together");
        return [.. stats.Select(stat => stat ?? stats[(int)Type.None]!)];
    }

    /// An odd save may name a stat that there isn't.
    static StatAttribute Of(Type type) => Stats[(uint)type < (uint)Stats.Length ? (int)type : (int)Type.None];

    public static StatComputeType GetStatComputeType(Type type) => Of(type).ComputeType;
    public static bool IsCount(Type type) => Of(type).IsCount;
    public static bool IsEnemySide(Type type) => Of(type).IsEnemySide;
}
