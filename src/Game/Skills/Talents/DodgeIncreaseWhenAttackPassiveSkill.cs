/*
 * Builds up dodge chance by raising the inherited Count by one with each of the hero's auto
 * attacks, and starts again from zero when he dodges.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Harder to hit with every attack, until he dodges.
public sealed class DodgeIncreaseWhenAttackPassiveSkill : CountedStatPassiveSkill
{
    internal float baseDodgePerAttack = 0.05f, dodgePerAttackPerLevel;

    /// <summary>
    /// The step is added to the base because At adds none at level 1: with a step of 0.01, level 3
    /// gives 0.06 + 0.01 * 2 = 0.08.
    /// </summary>
    protected override TalentValue Each => TalentValue.Percent(baseDodgePerAttack + dodgePerAttackPerLevel, dodgePerAttackPerLevel);
    protected override Stat StatType => Stat.DodgeChanceIncrease;

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnAutoAttackTriggered += Caster_OnAutoAttackTriggered;
        Caster.OnDodged += Caster_OnDodged;
    }

    void Caster_OnAutoAttackTriggered(Character caster, Character target)
    {
        if (IsReady) Count++;
    }

    void Caster_OnDodged(Character caster, Character attacker)
    {
        if (IsActive) Count = 0;
    }
}
