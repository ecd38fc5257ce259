/*
 * Keeps one attack speed modifier on the hero while the mask is worn and rewrites its amount
 * whenever a buff comes or goes. The amount is baseAmount times the number of buffs, so three
 * buffs give 0.3.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Faster with every buff.
public sealed class BuffCountIncreaseSpeedMaskSkill : LegendaryMaskHeroSkill
{
    internal float baseAmount = 0.1f;
    /// <summary>
    /// The same object is applied, updated and removed; it starts at 0.
    /// </summary>
    readonly StatModifier statModifier = new(Stat.AttackSpeedIncrease, 0);

    protected override string Picture => "icons/speed";

    protected override void Listen()
    {
        Caster.OnBuffGained += Caster_OnBuffGained;
        Caster.OnBuffRemoved += CountBuffs;
        Caster.ApplyStat(statModifier);
    }

    protected override void StopListening()
    {
        Caster.OnBuffGained -= Caster_OnBuffGained;
        Caster.OnBuffRemoved -= CountBuffs;
        Caster.RemoveStat(statModifier);
    }

    void Caster_OnBuffGained(Character caster, BuffType type)
    {
        // Any buff leads to a recount, but only a good one raises the sign.
        CountBuffs(caster, type);
        if (type.IsGood) ShowOn(caster);
    }

    void CountBuffs(Character caster, BuffType type) => statModifier.UpdateAmount(baseAmount * caster.StatContainer.GetBuffsCount);
}
