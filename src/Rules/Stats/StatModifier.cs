namespace Trovanites.Rules;

/// One bonus: a stat and by how much. Shared by its owner and every container that holds it.
public sealed partial class StatModifier(StatModifier.Type modifierType, float amount)
{
    public enum StatComputeType { Multiply, Addition, PercentageIncrease, PercentageReduction }

    /// The form in settings.
    public sealed record Data(Type ModifierType, float Amount);

    const string LOCALIZATION_SHEET_NAME = "stats";

    readonly List<IStatModifierContainer> containers = [];

    public StatModifier(Data data) : this(data.ModifierType, data.Amount) { }

    public Type ModifierType { get; } = modifierType;
    public float Amount { get; private set; } = amount;
    /// It comes and goes with the battle, as a buff does.
    public bool IsPassing { get; init; }

    public void UpdateAmount(float newAmount)
    {
        float old = Amount;
        Amount = newAmount;
        for (int i = 0; i < containers.Count; i++) containers[i].UpdatePermanentStat(this, old, newAmount);
    }

    public void Register(IStatModifierContainer container)
    {
        if (!containers.Contains(container)) containers.Add(container);
    }

    public void Unregister(IStatModifierContainer container) => containers.Remove(container);

    /// Types whose totals live on the enemies' side.
    public static ReadOnlySpan<Type> GlobalEnemyStatTypeList =>
    [
        Type.InstantKillNormalEnemiesChance, Type.MonsterGoldIncrease, Type.MonsterBossGoldIncrease, Type.MonsterNormalGoldIncrease,
        Type.MonsterGoldenGoldIncrease, Type.GoldenMonsterChanceIncrease, Type.StunMonsterDropGold, Type.StunGoldIncrease, Type.BurnGoldIncrease,
        Type.FrostGoldIncrease, Type.StaticGoldIncrease, Type.MarkedGoldIncrease, Type.AttackDamageReduction, Type.ExtraDamageAmplify,
        Type.AttackSpeedDecrease, Type.CriticalResistDecrease, Type.MarkedAttackDamageReduction, Type.MarkedDamageAmplify,
    ];

    public static StatComputeType GetStatComputeType(Type type) => (int)type switch
    {
        >= 1 and <= 7
            or 101 or 102 or 109 or 112 or 113 or 114 or 116 or >= 118 and <= 121 or 128 or >= 137 and <= 139
            or 201 or 203 or 204 or 207 or 209 or 212 or 214 or 215
            or 306 or 307 or 310 or >= 312 and <= 315 or 320
            or 402 or 403
            or >= 501 and <= 504 or 514 or 515 or 517 or 518 or >= 523 and <= 527 or >= 537 and <= 543 or >= 547 and <= 552 => StatComputeType.Addition,
        100 or >= 103 and <= 108 or 110 or 115 or 117 or >= 122 and <= 127 or >= 130 and <= 136
            or 200 or 210 or 213 or 216 or 217
            or >= 300 and <= 305 or 308 or 309 or 311 or 316 or 319
            or 401 or 405
            or >= 508 and <= 511 or 513 or 516 or >= 519 and <= 522 or >= 528 and <= 534 or >= 544 and <= 546 => StatComputeType.PercentageIncrease,
        202 or 205 or 211 or 317 or 400 or 404 or 505 or 507 or 512 or 535 or 536 => StatComputeType.PercentageReduction,
        _ => StatComputeType.Multiply,
    };

    public static string GetNameFormat(Type type) => RulesHost.Text($"STATS_{(int)type}_NAME", LOCALIZATION_SHEET_NAME);

    /// {0} opens the amount's colour, {1} is the amount, {2} returns to the line's colour.
    public static string GetDescriptionFormat(Type type) => RulesHost.Text($"STATS_{(int)type}_DESC", LOCALIZATION_SHEET_NAME);

    /// Seconds, hours, pieces: shown as they are, not in percent.
    public static bool IsCount(Type type) => type is Type.BossTimerIncrease or Type.SkipMonsterWave or Type.SkipMonsterStage or Type.VoidWarpDistanceIncrease
        or Type.FreeChestCooldownReduction or Type.FreePetCoreCooldownReduction or Type.PerkDurationIncrease
        or Type.ChestPointsRequirementReduction or Type.JesterTokenDropIncrease;

    /// The amount as descriptions show it.
    public string GetAmountText(float multiplier = 1)
    {
        float v = Amount * multiplier;
        if (IsCount(ModifierType)) return MathF.Round(v, 2).ToString();
        return v >= 1 ? NumberUtils.ToGameDisplayString(v * 100d) : (v * 100).ToString(v < 0.1f ? "0.00" : "0.0");
    }
}
