/*
 * Shoots one target and, from chains of 3, heals the most hurt ally. The animation's dagger event
 * puts the dagger for the chain's length in her hand, and Rest puts the usual one back.
 */
namespace Trovanites.Game;

/// The mouse: one target, and the most hurt ally heals.
public sealed partial class HealAllyOrbSkill : HeroOrbSkill<HealAllyOrbSkill.HealAllyOrbSkillData>
{
    public sealed class HealAllyOrbSkillData : Row
    {
        public float healMultiplier;
        public int powerOrbCount;
    }

    const string daggerSlot = "dagger";
    /// For chains of 3, 4 and 5, and at rest.
    static readonly string[] daggerKey = ["chain3", "chain4", "chain5", "rest"];

    protected override string[] Texts(HealAllyOrbSkillData row) => [SkillTexts.Percent(row.damageMultiplier), SkillTexts.Percent(row.healMultiplier)];

    void HoldDagger(string key) => Caster.SkeletonComponent?.SetAttachment(daggerSlot, key);

    protected override void React(SkillActivation cast, RigEvent moment)
    {
        // Chains of 3, 4 and 5 give index 0, 1 and 2; shorter ones have no row and keep the dagger
        // at rest.
        if (moment.Name == "dagger" && cast.skillData != null) HoldDagger(daggerKey[GetSkillDataIndex(cast.Length)]);
    }

    protected override void Strike(SkillActivation cast)
    {
        Shoot(cast, PickTarget(cast), false);
        if (cast.skillData is not { } row) return;
        // Heals at the strike, without waiting for the shot to land.
        Caster.AllyTargetProvider.GetLowestHealthTarget(true)?.ReceiveHeal(Caster, row.healMultiplier);
        if (cast.Length >= 5) OrbsRailUIView.Living?.UpgradeRandomOrbs(OrbSpecialType.Power, row.powerOrbCount, true);
    }

    protected override void Rest() => HoldDagger(daggerKey[^1]);
}
