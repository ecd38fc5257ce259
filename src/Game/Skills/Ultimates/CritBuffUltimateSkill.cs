/*
 * Gives the caster alone two buffs of equal size, critical rate and critical damage, when the base
 * class finishes the cast; losing the first ends the ultimate.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The cat strikes critically, and harder.
public sealed class CritBuffUltimateSkill : BuffUltimateSkill
{
    internal float critIncrease = 0.4f, duration = 20;

    protected override BuffType MainBuff => BuffType.CriticalCat;
    protected override float BaseDuration => duration;
    public override string[] GetValueString() => [SkillTexts.Number(critIncrease * 100), SkillTexts.Number(duration)];

    /// <summary>
    /// The parameter hides the field and already holds the stat bonus.
    /// </summary>
    protected override void GiveBuffs(float duration)
    {
        Give(Caster, BuffType.CriticalCat, Stat.CriticalRateIncrease, critIncrease, duration);
        Give(Caster, BuffType.CritDamageCat, Stat.CriticalDamageIncrease, critIncrease, duration);
    }
}
