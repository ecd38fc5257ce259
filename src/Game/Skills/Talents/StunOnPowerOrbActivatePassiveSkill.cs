/*
 * Rolls for each power orb in any hero's chain and, on success, stuns the hero's current target
 * for 5 seconds; without a target nothing happens.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Power orbs may stun whom the hero fights.
public sealed class StunOnPowerOrbActivatePassiveSkill : PowerOrbPassiveSkill
{
    const float StunSeconds = 5;
    internal float baseChance = 0.5f, chancePerLevel = 0.1f;

    protected override TalentValue Chance => TalentValue.Percent(baseChance, chancePerLevel, TalentValue.Plain);
    protected override void Trigger() => Caster.CurrentTarget?.ApplyBuff(BuffType.Stun, new StatModifier(Stat.Stun, 1), StunSeconds, attacker: Caster);
}
