/*
 * Rolls for each power orb in any hero's chain, at 0.15 on level 1 and 0.45 on level 3, and adds 3
 * ultimate charge per success.
 */
namespace Trovanites.Game;

/// Power orbs may charge the hero's ultimate.
public sealed class PowerOrbChargeUltiPassiveSkill : PowerOrbPassiveSkill
{
    internal float baseChance = 0.15f, chancePerLevel = 0.15f;
    internal int ultiCharge = 3;

    protected override TalentValue Chance => TalentValue.Percent(baseChance, chancePerLevel);
    protected override void Trigger() => Caster.IncreaseUltimateCharge(ultiCharge);
}
