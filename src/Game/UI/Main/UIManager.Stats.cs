/*
 * Turns a DisplayStat into the coloured text of one row, either for a single hero or for the whole
 * account. Both amount methods pick a value in a switch, format it with one of the small helpers
 * at the end and pass it through Finish, which adds the colour. The helper must fit the kind of
 * number: Excess takes a factor where 1 means no bonus, Percent and its relatives take a share
 * where 0 means nothing. Nothing is cached, so each call reads the current values of the managers
 * or the hero.
 */
using static Trovanites.Game.StatisticsManager.CareerStats;
using static Trovanites.Rules.GlobalDef.DisplayStat;
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Name and amount of each row of the stats screens.
partial class UIManager
{
    public static string GetDisplayStatName(DisplayStat displayStatType, Color color) => GetDisplayStatNameFormat(displayStatType).WrapWithColorTag(color);
    /// <summary>
    /// The key is built from the enum's number, not its name: the member with value 5 asks for
    /// DISPLAY_STATS_5. Renumbering DisplayStat therefore needs the language keys to move along.
    /// </summary>
    public static string GetDisplayStatNameFormat(DisplayStat displayStatType) => Language.Get($"DISPLAY_STATS_{(int)displayStatType}", "display_stats");

    /// Empty when the hero has no such row.
    public static string GetHeroDisplayStatAmountString(DisplayStat displayStatType, Color color, bool forceDisplay, Hero hero)
    {
        // Takes the hero's own and the global amount together, while the function of the same name
        // in the global method reads GlobalStatManager alone.
        double Of(Stat type) => hero.GetLocalAndGlobalStatAmount(type);
        // Gives an empty string, not null, for a hero without a mask or with one of another
        // element, so that Finish leaves the row blank without logging a warning.
        string OfElement(Element element, string amount) => hero.maskData?.Element == element ? amount : "";
        // Critical damage adds its second stat to the factor before Excess takes off the 1: 1.5 +
        // 0.3 = 1.8 gives +80%. Both orb chances are capped at 1 for the power orb row, which gets
        // only what soul orbs leave: 0.5 and 0.2 give 0.5 * 0.8, so 40%.
        string? amount = displayStatType switch
        {
            Damage => Big(hero.AttackDamage),
            CriticalDamage => Excess(Of(Stat.CriticalDamageIncrease) + Of(Stat.CriticalDamageIncreaseAdd)),
            CriticalChance => Percent(hero.CriticalChance),
            DamageVsNormal => Excess(Of(Stat.AttackDamageVsNormalIncrease)),
            DamageVsBoss => Excess(Of(Stat.AttackDamageVsBossIncrease)),
            AttackSpeed => SignedPercent(Of(Stat.AttackSpeedIncrease) - Of(Stat.AttackSpeedDecrease)),
            BurnDamage => OfElement(Element.Fire, ElementPercent(hero.ElementalDamage)),
            BurnChance => OfElement(Element.Fire, Percent(hero.ElementalChance)),
            StaticDamage => OfElement(Element.Electric, ElementPercent(hero.ElementalDamage)),
            StaticChance => OfElement(Element.Electric, Percent(hero.ElementalChance)),
            FrostDamage => OfElement(Element.Ice, ElementPercent(hero.ElementalDamage)),
            FrostChance => OfElement(Element.Ice, Percent(hero.ElementalChance)),
            DodgeChance => Percent(hero.DodgeChance),
            // An orb that could be both is a soul orb.
            PowerOrbChance => Percent(Math.Min(hero.PowerOrbChance, 1) * (1 - Math.Min(hero.SoulOrbChance, 1))),
            SoulOrbChance => Percent(hero.SoulOrbChance),
            Health => Big(hero.MaxHealth),
            Armor => Big(hero.Armor),
            SingleHighestHeroLevel => Count(hero.Data.TotalSkillPoint + 1),
            _ => null,
        };
        return Finish(amount, displayStatType, color, nameof(GetHeroDisplayStatAmountString));
    }

    /// Of all heroes and the account.
    public static string GetGlobalDisplayStatAmountString(DisplayStat displayStatType, Color color, bool forceDisplay)
    {
        static double Of(Stat type) => GlobalStatManager.Instance.GetStatAmount(type);
        // Reads whole numbers only. The type asked for goes with the ending of the stat's name: L
        // is read as long, BF as BigFloat and D as double, which is why gold, souls and play time
        // don't come through here.
        static string Career(StatisticsManager.CareerStats stat) => Count(StatisticsManager.Instance.GetCareerStats<long>(stat));
        // The three stats are factors and multiply: 1.5 * 1.2 * 1 = 1.8, shown as +80%. The
        // elemental chances below are shares and are added instead.
        static double OfElement(Stat type) => Of(type) * Of(Stat.GlobalElementalDamageIncrease) * Of(Stat.ElementalDamageIncrease);
        // Each hero holds the team's runes himself.
        static double OfTeam(Stat type, Stat global) => Of(type) * Of(global) * Of(Stat.AttackDamageAndMaxHealthIncrease)
            * (1 + HeroesManager.Instance.GetTeamRuneStats(type)) * RunesManager.Instance.RuneLevelDamageAndHealthBoost;
        var player = PlayerManager.Instance;
        // Bonuses that work together are multiplied before Excess, so the 1 is taken off just
        // once. The upgrade cost is a factor below 1 when it helps: 0.8 gives (1 - 0.8) * 100 =
        // 20, shown as -20% with the minus written by hand.
        string? amount = displayStatType switch
        {
            TeamDamage => Excess(OfTeam(Stat.AttackDamageIncrease, Stat.GlobalAttackDamageIncrease) * Of(Stat.AttackDamageReduction)),
            DamageVsNormal => Excess(Of(Stat.AttackDamageVsNormalIncrease)),
            DamageVsBoss => Excess(Of(Stat.AttackDamageVsBossIncrease)),
            BurnDamage => Excess(OfElement(Stat.FireDamageIncrease)),
            BurnChance => Percent(Of(Stat.GlobalFireChanceIncrease) + Of(Stat.ElementalChanceIncrease)),
            StaticDamage => Excess(OfElement(Stat.ElectricDamageIncrease)),
            StaticChance => Percent(Of(Stat.GlobalElectricChanceIncrease) + Of(Stat.ElementalChanceIncrease)),
            FrostDamage => Excess(OfElement(Stat.IceDamageIncrease)),
            FrostChance => Percent(Of(Stat.GlobalIceChanceIncrease) + Of(Stat.ElementalChanceIncrease)),
            TeamHealth => Excess(OfTeam(Stat.MaxHealthIncrease, Stat.GlobalMaxHealthIncrease)),
            GoldDrop => Excess(Of(Stat.MonsterGoldIncrease) * Of(Stat.AllGoldIncrease) * Of(Stat.GoldBoostMultiplier)),
            NormalMonsterGoldDrop => Excess(Of(Stat.MonsterNormalGoldIncrease)),
            BossMonsterGoldDrop => Excess(Of(Stat.MonsterBossGoldIncrease)),
            FairyGoldDrop => Excess(Of(Stat.FairyGoldIncrease)),
            GoldenMonsterGoldDrop => Excess(Of(Stat.MonsterGoldenGoldIncrease)),
            GoldenMonsterSpawnChance => Percent(Content.Formulas.MonsterVars.GoldenMonsterBaseChance + Of(Stat.GoldenMonsterChanceIncrease)),
            ExtraGoldChance => Percent(Of(Stat.GetExtraGoldChance)),
            UpgradeCostReduction => "-" + NumberUtils.ToGameDisplayString(Rounded((1 - Of(Stat.UpgradeCostDecrease)) * 100)) + "%",
            GodDestructionBonus => Excess(Of(Stat.GodDestructionBonusIncrease) * Of(Stat.GodBonusIncrease)),
            GodWealthBonus => Excess(Of(Stat.GodWealthBonusIncrease) * Of(Stat.GodBonusIncrease)),
            GodHealthBonus => Excess(Of(Stat.GodHealthBonusIncrease) * Of(Stat.GodBonusIncrease)),
            GodLuckBonus => Excess(Of(Stat.GodLuckBonusIncrease) * Of(Stat.GodBonusIncrease)),
            PrestigeCount => Count(player.Prestige),
            HighestStage => Count(player.MaxStage),
            HighestHeroLevel => Count(HeroesManager.Instance.GetHighestLevel()),
            GoldEarned => Big(StatisticsManager.Instance.GetCareerStats<BigFloat>(GoldEarnedBF)),
            OrbsUsed => Career(OrbsUsedL),
            MonstersDefeated => Career(MonstersDefeatedL),
            BossesDefeated => Career(BossesDefeatedL),
            GoldenMonstersDefeated => Career(GoldenMonstersDefeatedL),
            MaskMonstersDefeated => Career(MaskMonstersDefeatedL),
            MasksEarned => Career(MasksEarnedL),
            PetsHatched => Career(PetsHatchedL),
            FairiesTapped => Career(FairiesTappedL),
            SoulsEarned => Big(StatisticsManager.Instance.GetCareerStats<BigFloat>(SoulsEarnedBF)),
            TimePlayed => DateTimeEx.SecondsToHourMinutesString(StatisticsManager.Instance.GetCareerStats<double>(TimePlayedD), forceShowHourMinuteOnly: true),
            DailyQuestCompleted => Career(DailyQuestCompletedL),
            VoidMonsterSpawnChance => Percent(player.VoidMonsterChance),
            VoidMonsterDistance => Count(player.VoidWarpDistance),
            _ => null,
        };
        // The method's name goes along only so that the warning tells which of the two screens
        // lacked the row.
        return Finish(amount, displayStatType, color, nameof(GetGlobalDisplayStatAmountString));
    }

    /// <summary>
    /// Null means that the switch has no case for the stat and is logged; an empty string means
    /// that the row doesn't apply. Both come back as a plain empty string without a colour tag, so
    /// callers can test for emptiness.
    /// </summary>
    static string Finish(string? amount, DisplayStat type, Color color, string asked)
    {
        if (amount == null) Log.Warning($"[UIManager.{asked}] '{type}' Display Stat Type is not found");
        return string.IsNullOrEmpty(amount) ? "" : amount.WrapWithColorTag(color);
    }

    /// Without the dust of binary fractions.
    static double Rounded(double value) => Math.Round(value, 6);
    /// <summary>
    /// Zero counts as positive and shows +0. Negative values get nothing here, since the formatted
    /// number brings its own minus.
    /// </summary>
    static string Sign(double value) => value >= 0 ? "+" : "";
    /// <summary>
    /// At most two decimals, and none that aren't needed: 12.50 becomes 12.5 and 12.00 becomes 12.
    /// </summary>
    static string Plain(double value) => Rounded(value).ToString("0.##");

    static string Excess(double factor)
    {
        // Rounded before the sign is chosen: a factor a hair below 1 would otherwise count as
        // negative and lose the plus of +0%. A factor of 1.25 gives +25%.
        double percent = Rounded((factor - 1) * 100);
        return $"{Sign(percent)}{NumberUtils.ToGameDisplayString(percent)}%";
    }

    /// <summary>
    /// A share of 0.125 gives 12.5%. There is no cap, so a share above 1 shows more than 100%.
    /// </summary>
    static string Percent(double share) => Plain(share * 100) + "%";
    /// <summary>
    /// For a difference that may fall below zero: 0.25 gives +25%, -0.25 gives -25%.
    /// </summary>
    static string SignedPercent(double share) => Sign(share) + Percent(share);
    /// <summary>
    /// Shows the whole share, without taking off 1: 1.5 is 150% in a hero's row, while the global
    /// elemental rows use Excess and would show +50%.
    /// </summary>
    static string ElementPercent(double share) => NumberUtils.ToGameDisplayString(Rounded(share * 100)) + "%";
    static string Big(BigFloat value) => NumberUtils.ToGameDisplayString(value, truncate: true);
    /// <summary>
    /// Whole number with the group separators of the current culture, such as 1,234,567.
    /// </summary>
    static string Count(long value) => value.ToString("N0");
}
