/*
 * Strikes one target with a chain of any length; from a length of 3 it also raises the attack
 * damage of the allies and upgrades soul orbs. Strike does this in one pass and mixes in the
 * modifier that another skill may have registered.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The stag: one target, and the team grows stronger.
public sealed partial class BuffAllyDamageOrbSkill : HeroOrbSkill<BuffAllyDamageOrbSkill.BuffAllyDamageOrbSkillData>
{
    public sealed class BuffAllyDamageOrbSkillData : Row
    {
        public float damageBuffMultiplier, damageBuffDuration;
        public int soulOrbCount;
    }

    /// One for each ally.
    ParticleSystemEffect[] buffEffects = [];
    IOrbSkillEffectModifier? orbSkillModifier;

    public void RegisterSkillModifier(IOrbSkillEffectModifier modifier) => orbSkillModifier = modifier;

    protected override string[] Texts(BuffAllyDamageOrbSkillData row) =>
        [SkillTexts.Percent(row.damageMultiplier), SkillTexts.Percent(row.damageBuffMultiplier), SkillTexts.Number(row.damageBuffDuration)];

    protected override void Strike(SkillActivation cast)
    {
        Shoot(cast, PickTarget(cast), true);
        if (cast.skillData is not { } row) return;
        // The modifier is read at each strike and counts only above 0: a row of 0.2 with a
        // modifier of 0.1 gives 0.3, with -0.1 it stays 0.2. The duration stat is added, not
        // multiplied.
        float increase = row.damageBuffMultiplier + Math.Max(0, orbSkillModifier?.GetModifier() ?? 0), duration = (float)GetStat(Stat.SkillDurationIncrease) + row.damageBuffDuration;
        var allies = Caster.AllyTargetProvider.GetAllTargets(false);
        for (int i = 0; i < allies.Length; i++)
        {
            allies[i].ApplyBuff(BuffType.DamageStag, new StatModifier(Stat.AttackDamageIncrease, increase), duration);
            buffEffects.PlayAt(i, allies[i].BodyPoint);
            if (orbSkillModifier?.GetModifier() > 0) (orbSkillModifier as LegendaryMaskHeroSkill)?.ShowOn(allies[i]);
        }
        OrbsRailUIView.Living?.UpgradeRandomOrbs(OrbSpecialType.Soul, row.soulOrbCount, true);
    }
}
