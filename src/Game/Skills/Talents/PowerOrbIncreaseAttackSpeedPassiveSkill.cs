/*
 * Gives the hero a 10 second attack speed buff for any hero's chain with a power orb; more power
 * orbs add nothing. Level 3 gives 0.2 + 0.1 * 2 = 0.4.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Chains with power orbs quicken the hero.
public sealed class PowerOrbIncreaseAttackSpeedPassiveSkill : OrbChainPassiveSkill
{
    internal float baseSpeed = 0.2f, speedPerLevel = 0.1f, duration = 10;

    TalentValue Speed => TalentValue.Percent(baseSpeed, speedPerLevel);
    protected override TalentValue[] Values => [Speed];

    protected override void React(OrbChain.Data chain)
    {
        if (chain.PowerOrbCount > 0) Caster.ApplyBuff(BuffType.SpeedMouse, new StatModifier(Stat.AttackSpeedIncrease, Speed.At(Level)), duration);
    }
}
