namespace Trovanites.Game;

/// One rune. `RunesManager` owns it; screens also make some only to show them.
public sealed partial class RuneData(long runeId, RuneSettings settings, int level)
{
    StatModifier? statModifier;

    public long RuneId { get; } = runeId;
    public int Level { get; private set; } = level;
    public RuneSettings RuneSettings => settings;
    public ColorType Color => settings.Color;
    public ShapeType Shape => settings.Shape;
    /// The bare stone.
    public Sprite? IconSprite => Art.Sprite($"runes/{Color}-{Shape}".ToLowerInvariant());
    /// Who wears it. Written by the hero's equipping.
    public HeroData? EquippedHero { get; set; }
    /// Not looked at yet.
    public bool IsNew { get; set; }
    /// Owned, but not shown yet.
    public bool IsHidden { get; set; }

    /// The wearer's stats hold this same modifier, so a change of its amount reaches him.
    public StatModifier GetStat() => statModifier ??= new(settings.StatModifierType, CalculateStatsAmount());

    public string StatText => GetStat().GetDescription(UIManager.runeDescColor, UIManager.runeDescColor);

    public float CalculateStatsAmount() =>
        FormulaCalculations.CalculateRuneStat(Level, settings.BaseAmount, settings.StatModifierType == StatModifier.Type.CriticalDamageIncreaseAdd) * GetColourBonus();

    public float GetColourBonus() => (float)GlobalStatManager.Instance.GetStatAmount(Color switch
    {
        ColorType.Red => StatModifier.Type.RuneRedBonusIncrease,
        ColorType.Blue => StatModifier.Type.RuneBlueBonusIncrease,
        _ => StatModifier.Type.RuneGreenBonusIncrease,
    });

    public void RecalculateStats() => GetStat().UpdateAmount(CalculateStatsAmount());

    public void Upgrade()
    {
        Level++;
        RecalculateStats();
        IsNew = true;
    }

    /// True for the rune itself too.
    public bool CanFuseWith(RuneData other) => other.Color == Color && other.Shape == Shape && other.Level == Level;

    public RunesServerSaveData.Rune GetSaveData() => new() { shape = Shape, color = Color, level = Level };

    public void LoadSaveData(RunesServerSaveData.Rune rune)
    {
        if (rune.color == Color && rune.shape == Shape) Level = rune.level;
    }
}
