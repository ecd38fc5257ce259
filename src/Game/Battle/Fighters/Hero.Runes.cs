/*
 * Turns equipped runes into stats. AddRuneStat and RemoveRuneStat feed signed amounts to
 * ChangeRuneStat, which sends team types to HeroesManager and sums the others in
 * selfRuneStatsAmount. UpdateRuneStat then adds the team's share and keeps one applied modifier
 * for each type. DamageReceivedReduction goes around these sums and is applied as a modifier of
 * its own.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Runes serve their hero, and some the whole team.
partial class Hero
{
    readonly List<StatModifier> appliedRuneStatsList = [];
    readonly Dictionary<Stat, double> selfRuneStatsAmount = [];
    /// One for each type: the hero's own sum and the team's share.
    readonly List<StatModifier> actualRuneStatsList = [];

    void HeroData_RuneEquipped(long oldRuneId, long newRuneId)
    {
        if (RunesManager.Instance.GetRuneDataById(oldRuneId) is { } old) RemoveRuneStat(old.GetStat());
        if (RunesManager.Instance.GetRuneDataById(newRuneId) is { } rune) AddRuneStat(rune.GetStat());
        // The mask's base stat depends on the equipped runes, so it is renewed after each change.
        ApplyMaskRuneBonusStat();
    }

    void HeroData_RuneUnequipped(long oldRuneId)
    {
        if (RunesManager.Instance.GetRuneDataById(oldRuneId) is { } old) RemoveRuneStat(old.GetStat());
        ApplyMaskRuneBonusStat();
    }

    /// The type under which a rune of this type serves the team; `None` for what stays with the hero.
    static Stat TeamTypeOf(Stat type) => type switch
    {
        Stat.GlobalAttackDamageIncrease => Stat.AttackDamageIncrease,
        Stat.GlobalElementalDamageIncrease => Stat.ElementalDamageIncrease,
        Stat.GlobalMaxHealthIncrease => Stat.MaxHealthIncrease,
        Stat.GlobalArmorIncrease => Stat.ArmorIncrease,
        Stat.MonsterGoldIncrease => Stat.MonsterGoldIncrease,
        _ => Stat.None,
    };

    public void AddRuneStat(StatModifier modifier)
    {
        // A modifier counts once however often it is added, and removing one that isn't listed
        // does nothing. The sums therefore stay balanced.
        if (appliedRuneStatsList.Contains(modifier)) return;
        appliedRuneStatsList.Add(modifier);
        if (modifier.ModifierType == Stat.DamageReceivedReduction) ApplyStat(modifier);
        else ChangeRuneStat(modifier.ModifierType, modifier.Amount);
    }

    public void RemoveRuneStat(StatModifier modifier)
    {
        if (!appliedRuneStatsList.Remove(modifier)) return;
        if (modifier.ModifierType == Stat.DamageReceivedReduction) RemoveStat(modifier);
        else ChangeRuneStat(modifier.ModifierType, -modifier.Amount);
    }

    void ChangeRuneStat(Stat type, double amount)
    {
        if (TeamTypeOf(type) is var teamType and not Stat.None)
        {
            HeroesManager.Living?.IncreaseTeamRuneStats(teamType, amount);
            return;
        }
        selfRuneStatsAmount[type] = selfRuneStatsAmount.GetValueOrDefault(type) + amount;
        UpdateRuneStat(type);
    }

    /// A worn rune grew.
    void UpdateRuneStatAmount(Stat type, float oldAmount, float newAmount)
    {
        // Only the difference is added: growth from 0.2 to 0.25 adds 0.05. A
        // DamageReceivedReduction rune never enters the dictionary and is passed over.
        if (TeamTypeOf(type) != Stat.None || selfRuneStatsAmount.ContainsKey(type)) ChangeRuneStat(type, (double)newAmount - oldAmount);
    }

    void UpdateRuneStat(Stat type)
    {
        // This type serves the team alone. A hero holding it would pass it on through
        // ShareWithTeam.
        if (type == Stat.MonsterGoldIncrease) return;
        // Own runes of 0.3 and a team share of 0.1 give 0.4.
        float sum = (float)selfRuneStatsAmount.GetValueOrDefault(type) + (HeroesManager.Living?.GetTeamRuneStats(type) ?? 0);
        if (actualRuneStatsList.Find(s => s.ModifierType == type) is { } actual)
        {
            // Changed in place, so that a type never has two modifiers applied. One whose sum
            // falls to 0 stays in the list.
            actual.UpdateAmount(sum);
            return;
        }
        actual = new(type, sum);
        ApplyStat(actual);
        actualRuneStatsList.Add(actual);
    }
}
