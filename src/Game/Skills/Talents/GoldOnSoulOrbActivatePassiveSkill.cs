/*
 * Drops coins at the hero's body for the soul orbs in any hero's chain: at level 1, three orbs
 * drop 0.5 * 3 = 1.5.
 */
namespace Trovanites.Game;

public sealed class GoldOnSoulOrbActivatePassiveSkill : OrbChainPassiveSkill
{
    internal float baseGold = 0.5f, goldPerLevel = 0.1f;

    TalentValue Gold => TalentValue.Percent(baseGold, goldPerLevel, TalentValue.Plain);
    protected override TalentValue[] Values => [Gold];

    protected override void React(OrbChain.Data chain)
    {
        if (chain.SoulOrbCount > 0) CoinBurst.Drop(Gold.At(Level) * chain.SoulOrbCount, Caster.BodyPoint, 0);
    }
}
