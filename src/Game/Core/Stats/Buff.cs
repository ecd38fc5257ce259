namespace Trovanites.Game;

/// A timed group of modifiers. The first one decides how strong the buff is.
public sealed class Buff(BuffType buffType, StatModifier[] statModifier, double expiringTime, bool lastAfterDeath)
{
    /// What the totals hold of each modifier. An owner may change a modifier meanwhile.
    readonly float[] foldedAmounts = Array.ConvertAll(statModifier, static m => m.Amount);

    public BuffType BuffType => buffType;
    public StatModifier[] StatModifier => statModifier;
    /// In game time.
    public double ExpiringTime { get; internal set; } = expiringTime;
    public bool LastAfterDeath => lastAfterDeath;

    internal ReadOnlySpan<float> FoldedAmounts => foldedAmounts;
}
