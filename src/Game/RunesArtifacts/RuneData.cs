namespace Trovanites.Game;

/// One rune.
public partial class RuneData(long runeId, StatModifier stat)
{
    public long RuneId { get; } = runeId;
    /// Who wears it.
    public HeroData? EquippedHero { get; set; }
    public StatModifier GetStat() => stat;
}
