/*
 * Adds up the strength of the heroes and holds the bonuses that count for the team as a whole.
 * RecalculateTeamStats fills the team's damage values, which keep their last state until it runs
 * again. Bonuses from runes are gathered by type and read with GetTeamRuneStats; those from mask
 * sets go to GlobalStatManager. When that manager reports a change, the handler has the masks or
 * the heroes worked out anew, if the type concerns them. The ultimate charge for time away is
 * given out here too.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The numbers of the team as a whole.
partial class HeroesManager
{
    const int TEAM_BURST_DAMAGE_MULTIPLIER = 5;
    const float SecondsForCharge = 5;

    readonly Dictionary<Stat, StatModifier> teamRuneStats = [], teamMaskSetStats = [];
    /// More exact than their modifiers, or something would be left of strong runes that are taken off.
    readonly Dictionary<Stat, double> teamRuneSums = [];

    public BigFloat TeamAttackDamage { get; private set; }
    public BigFloat TeamFireElementDamage { get; private set; } = 1;
    public BigFloat TeamIceElementDamage { get; private set; } = 1;
    public BigFloat TeamElectricElementDamage { get; private set; } = 1;
    public BigFloat TeamBurstAttackDamage { get; private set; }

    public event Action<Stat>? OnTeamRuneStatUpdated;

    public void RecalculateTeamStats()
    {
        // Elements start at 1 because they are factors: heroes with 0.2 and 0.3 of fire give 1.5,
        // and a team without fire gives 1.
        BigFloat attack = 0, fire = 1, ice = 1, electric = 1, average = 0;
        foreach (var hero in heroes)
        {
            if (hero == null) continue;
            attack += hero.AttackDamage;
            fire += hero.FireElementDamage;
            ice += hero.IceElementDamage;
            electric += hero.ElectricElementDamage;
            average += hero.AverageDamage;
        }
        (TeamAttackDamage, TeamFireElementDamage, TeamIceElementDamage, TeamElectricElementDamage) = (attack, fire, ice, electric);
        // Averages are summed over the team before they are multiplied: 100 and 300 give 400 * 5 =
        // 2000.
        TeamBurstAttackDamage = average * TEAM_BURST_DAMAGE_MULTIPLIER;
    }

    public void RecalculateAllHeroesStats()
    {
        foreach (var hero in heroes) hero?.RecalculateStats();
    }

    /// How many masks of the team count for a stat that asks for masks.
    public int GetAllHeroesMaskType(Stat type)
    {
        // `elements` has one bit for each element, so fire, fire and ice set two bits and count as
        // 2 different elements, while `count` is the number of masks of the wanted one.
        int count = 0, elements = 0;
        // Other stats land on Electric as well, which has no effect: the last switch uses `count`
        // just for the stats from fire to electric.
        var wanted = type switch
        {
            Stat.FireMaskIncreaseAttackDamageAndMaxHealth => Element.Fire,
            Stat.IceMaskIncreaseAttackDamageAndMaxHealth => Element.Ice,
            _ => Element.Electric,
        };
        foreach (var hero in heroes)
        {
            if (hero?.maskData is not { } mask) continue;
            elements |= 1 << (int)mask.Element;
            if (mask.Element == wanted) count++;
        }
        return type switch
        {
            Stat.ElementMaskIncreaseAttackDamageAndMaxHealth => BitOperations.PopCount((uint)elements),
            >= Stat.FireMaskIncreaseAttackDamageAndMaxHealth and <= Stat.ElectricMaskIncreaseAttackDamageAndMaxHealth => count,
            _ => 0,
        };
    }

    /// Gold counts for the whole game, the others for each hero.
    public void IncreaseTeamRuneStats(Stat type, double amount)
    {
        if (!teamRuneStats.TryGetValue(type, out var stat))
        {
            // Starts at 0 and is registered once; later amounts change this same object, so it
            // must not be replaced.
            stat = teamRuneStats[type] = new(type, 0);
            if (type == Stat.MonsterGoldIncrease) GlobalStatManager.Instance.ApplyStat(stat);
        }
        // The sum is kept in double and rounded only for the modifier. In float, 100,000,000 + 1 -
        // 100,000,000 leaves 0, but here it leaves 1.
        teamRuneSums[type] = teamRuneSums.GetValueOrDefault(type) + amount;
        stat.UpdateAmount((float)teamRuneSums[type]);
        OnTeamRuneStatUpdated.Raise(type);
    }

    public float GetTeamRuneStats(Stat type) => teamRuneStats.GetValueOrDefault(type)?.Amount ?? 0;
    public List<Stat> GetAllTeamRuneStatTypes() => [.. teamRuneStats.Keys];

    public void AddTeamMaskSetStats(StatModifier stat)
    {
        if (teamMaskSetStats.TryGetValue(stat.ModifierType, out var known))
        {
            known.UpdateAmount(known.Amount + stat.Amount);
            return;
        }
        // A factor gets its 1 once, when it is made, and later sets add just their gain: 0.1 and
        // then 0.2 give 1.1 and then 1.3. A new modifier is made so that the updates above don't
        // change the one that belongs to the hero's set.
        bool isFactor = stat.ModifierType == Stat.AttackDamageAndMaxHealthIncrease;
        var made = teamMaskSetStats[stat.ModifierType] = new(stat.ModifierType, stat.Amount + (isFactor ? 1 : 0));
        GlobalStatManager.Instance.ApplyStat(made);
    }

    public void RemoveTeamMaskSetStats()
    {
        // The modifiers are taken off before the dictionary is cleared, as it holds the references
        // needed for it.
        foreach (var stat in teamMaskSetStats.Values) GlobalStatManager.Instance.RemoveStat(stat);
        teamMaskSetStats.Clear();
    }

    void GlobalStatManager_OnStatsUpdated(Stat type)
    {
        if (type == Stat.MaskBonusIncrease) MasksManager.Instance.RecalculateAllMaskStats();
        else if (ConcernsHeroes(type)) RecalculateAllHeroesStats();
    }

    /// <summary>
    /// The ranges go by the order of the enum: a new stat placed inside one counts as a hero's
    /// stat. One that heroes use but that lies outside has to be named here, or its change won't
    /// have them recalculated.
    /// </summary>
    static bool ConcernsHeroes(Stat type) => type is
        >= Stat.AttackDamageIncrease and <= Stat.CriticalDamageIncrease or Stat.ElementalDamageIncrease or Stat.ElementalChanceIncrease
        or Stat.SpawnPowerOrbChance or Stat.SpawnSoulOrbChance or Stat.AttackDamageIncreaseWhenHasShield
        or >= Stat.GlobalFireChanceIncrease and <= Stat.SupporterAttackDamageIncrease or >= Stat.FireDamageIncrease and <= Stat.GlobalElementalDamageIncrease
        or >= Stat.MaxHealthIncrease and <= Stat.RedirectDamageChanceIncrease or Stat.StunChanceWhenHitWithShield or Stat.GlobalMaxHealthIncrease
        or Stat.ArmorIncrease or Stat.ArmorIncreaseWhenHasShield or Stat.GlobalArmorIncrease
        or Stat.AttackDamageReduction or Stat.ReviveSpeedIncrease or Stat.ReviveTimeReduction;

    /// A point for every five seconds away.
    public void CheckOfflineUltimateCharge()
    {
        var last = PlayerManager.Instance.LastLoginTime;
        // Without a known last login the time away would run from the year 1 and give an enormous
        // charge.
        if (last == DateTime.MinValue) return;
        // 62 seconds give 12.4 and so 12 points. The lower bound catches a server time before the
        // last login, the upper one keeps the cast within an int.
        int charge = (int)Math.Clamp((TimeManager.Instance.ServerUtcTime - last).TotalSeconds / SecondsForCharge, 0, int.MaxValue);
        if (charge < 1) return;
        foreach (var hero in heroes) hero?.IncreaseUltimateCharge(charge);
    }

    public void ResetAllHeroesUltimateCharge()
    {
        foreach (var hero in heroes) hero?.ResetUltimateCharge();
    }
}
