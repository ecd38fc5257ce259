/*
 * Turns the soul orbs of any hero's chain into ultimate charge for this hero: at level 2 a chain
 * with three of them gives 3 * 4 = 12.
 */
namespace Trovanites.Game;

/// Soul orbs charge the hero's ultimate.
public sealed class FillUltimateWhenActivateSoulOrbPassiveSkill : OrbChainPassiveSkill
{
    internal int baseCharge = 2, ultimateChargePerSoulOrbPerLevel = 2;

    TalentValue Charge => TalentValue.Number(baseCharge, ultimateChargePerSoulOrbPerLevel);
    protected override TalentValue[] Values => [Charge];

    protected override void React(OrbChain.Data chain)
    {
        if (chain.SoulOrbCount > 0) Caster.IncreaseUltimateCharge(chain.SoulOrbCount * (int)Charge.At(Level));
    }
}
