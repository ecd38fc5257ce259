/*
 * Holds one rune's identity, level and wearer, while colour, shape and base amount come from its
 * RuneSettings. The bonus is worked out from level, settings and colour.
 */
namespace Trovanites.Game;

/// One rune.
public partial class RuneData(long runeId, RuneSettings settings, int level)
{
    StatModifier? statModifier;

    public long RuneId { get; } = runeId;
    public int Level { get; private set; } = level;
    public RuneSettings RuneSettings => settings;
    public ColorType Color => settings.Color;
    public ShapeType Shape => settings.Shape;
    /// Who wears it.
    public HeroData? EquippedHero { get; set; }
    public bool IsNew { get; set; }
    public bool IsHidden { get; set; }

    /// <summary>
    /// Worked out at the first call and then kept. Whatever changes Level or the colour bonus must
    /// clear `statModifier`, or the old amount goes on counting; CalculateStatsAmount is fresh at
    /// each call.
    /// </summary>
    public StatModifier GetStat() => statModifier ??= new(settings.StatModifierType, CalculateStatsAmount());

    public float CalculateStatsAmount() =>
        FormulaCalculations.CalculateRuneStat(Level, settings.BaseAmount, settings.StatModifierType == StatModifier.Type.CriticalDamageIncreaseAdd) * GetColourBonus();

    public float GetColourBonus() => (float)GlobalStatManager.Instance.GetStatAmount(Color switch
    {
        ColorType.Red => StatModifier.Type.RuneRedBonusIncrease,
        ColorType.Blue => StatModifier.Type.RuneBlueBonusIncrease,
        _ => StatModifier.Type.RuneGreenBonusIncrease,
    });
}
