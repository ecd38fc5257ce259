/*
 * Each critical hit adds a stack of critical damage, and a missed one clears them all; the `Count`
 * setter refreshes the stat.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Critical hits in a row hurt more and more.
public sealed class CritDamageIncreaseOnCritPassiveSkill : CountedStatPassiveSkill
{
    const int MostStacks = 5;
    internal float baseDmg = 0.1f, dmgPerLevel = 0.02f;

    protected override TalentValue Each => TalentValue.Percent(baseDmg, dmgPerLevel);
    protected override Stat StatType => Stat.CriticalDamageIncrease;

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnCriticalAttack += Caster_OnCriticalAttack;
        Caster.OnCriticalMissed += Caster_OnCriticalMissed;
    }

    void Caster_OnCriticalAttack(Character caster)
    {
        // At 0.1 apiece five stacks give 0.5; a sixth hit leaves `Count` as it is, and nothing is
        // refreshed.
        if (IsActive) Count = Math.Min(Count + 1, MostStacks);
    }

    void Caster_OnCriticalMissed(Character caster)
    {
        if (IsActive) Count = 0;
    }
}
