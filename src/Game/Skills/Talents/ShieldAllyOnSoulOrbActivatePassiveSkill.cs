/*
 * Answers any hero's chain with one shield for each soul orb in it, 0.1 at level 1 and 0.2 at
 * level 3.
 */
namespace Trovanites.Game;

/// Each soul orb shields whoever is hurt most.
public sealed class ShieldAllyOnSoulOrbActivatePassiveSkill : OrbChainPassiveSkill
{
    internal float baseShield = 0.1f, shieldPerLevel = 0.05f;

    TalentValue Shield => TalentValue.Percent(baseShield, shieldPerLevel, TalentValue.Plain);
    protected override TalentValue[] Values => [Shield];

    protected override void React(OrbChain.Data chain)
    {
        // The ally is looked up again for each orb.
        for (int i = 0; i < chain.SoulOrbCount; i++) Caster.AllyTargetProvider.GetLowestHealthTarget(true)?.ReceiveShield(Caster, Shield.At(Level));
    }
}
