using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// What the mask gives. Each stat is made once and shared with whoever wears it.
partial class MaskData
{
    const float NeutralAttack = 0.3f, TwoColorBonus = 1.3f, ThreeColorBonus = 1.5f;

    StatModifier? baseStat, uniqueBonusStat, globalElementStat;
    StatModifier[]? rollableBonusStats, elementStats;

    public StatModifier GetBaseStat() => baseStat ??= new(Stat.AttackDamageAndMaxHealthIncrease, CalculateMaskBaseStatAmount());
    public StatModifier[] GetRollableBonusStats() => rollableBonusStats ??= Array.ConvertAll(rollableBonus, Bonus);
    public StatModifier GetUniqueBonusStat() => uniqueBonusStat ??= Bonus(uniqueBonus);

    public StatModifier[] GetElementStats() => elementStats ??= Element == Element.Neutral ? [new(Stat.AttackDamageIncrease, NeutralAttack)] :
    [
        new(Stat.ElementalDamageMultiplier, FormulaCalculations.CalculateMaskElementDamage(ItemLevel - 1)),
        new(Stat.ElementalChanceIncrease, FormulaCalculations.CalculateMaskElementChance(ItemLevel - 1)),
    ];

    /// Serves the whole team.
    public StatModifier? GetGlobalElementStat()
    {
        if (Element == Element.Neutral) return null;
        var type = Element switch { Element.Ice => Stat.GlobalIceChanceIncrease, Element.Electric => Stat.GlobalElectricChanceIncrease, _ => Stat.GlobalFireChanceIncrease };
        return globalElementStat ??= new(type, FormulaCalculations.CalculateMaskGlobalElementChance(ItemLevel - 1));
    }

    StatModifier Bonus(Stat type)
    {
        var (baseValue, enhanceValue) = MasksManager.Instance.GetBonusAmount(type);
        return new(type, baseValue + enhanceValue * (ItemLevel - 1));
    }

    float CalculateMaskBaseStatAmount() =>
        FormulaCalculations.CalculateMaskBaseStat(ItemLevel, EnhancementLevel, Rarity) * runeMultiplier * (float)GlobalStatManager.Instance.GetStatAmount(Stat.MaskBonusIncrease);

    public void RecalculateUpgradableStats() => GetBaseStat().UpdateAmount(CalculateMaskBaseStatAmount());

    /// What it makes of its hero's blows. A neutral one strengthens them all, so that a rarer one may do less.
    public double Force
    {
        get
        {
            double force = GetBaseStat().Amount;
            foreach (var stat in GetElementStats()) force *= InBlows(stat);
            foreach (var stat in GetRollableBonusStats()) force *= InBlows(stat);
            return force;
        }
    }

    static double InBlows(StatModifier stat) =>
        stat.ModifierType is Stat.AttackDamageIncrease or Stat.AttackSpeedIncrease or Stat.ElementalDamageMultiplier ? 1 + stat.Amount : 1;

    /// Its hero would hit harder than with the one that he wears.
    public bool IsBetterThanWorn => Hero is { } hero && MasksManager.Instance.GetMaskDataByMaskId(hero.EquippedMaskId) is { } worn && Force > worn.Force;

    /// More strength when the runes have all the colours that the mask asks for.
    public void CalculateRuneBonus(long[] runeIds)
    {
        Span<int> missing = stackalloc int[3];
        foreach (var color in runeBonuses) missing[(int)color]++;
        foreach (long id in runeIds.AsSpan(0, Math.Min(3, runeIds.Length))) if (RunesManager.Instance.GetRuneDataById(id) is { } rune) missing[(int)rune.Color]--;
        bool isMet = runeBonuses.Length > 0 && missing is [<= 0, <= 0, <= 0];
        runeMultiplier = !isMet ? 1 : runeBonuses.Length == 2 ? TwoColorBonus : ThreeColorBonus;
        RecalculateUpgradableStats();
    }
}
