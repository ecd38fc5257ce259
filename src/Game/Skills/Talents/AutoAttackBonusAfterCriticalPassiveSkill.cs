/*
 * Each critical hit of the hero raises his `AutoAttackBonusMultiplier`, provided the skill is
 * ready.
 */
namespace Trovanites.Game;

/// After a critical hit the next attack hurts more.
public sealed class AutoAttackBonusAfterCriticalPassiveSkill : HeroPassiveSkill
{
    internal float baseBonus = 0.5f, bonusPerLevel = 0.1f;

    TalentValue Bonus => TalentValue.Percent(baseBonus, bonusPerLevel);
    protected override TalentValue[] Values => [Bonus];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnCriticalAttack += Caster_OnCriticalAttack;
    }

    public float GetAutoAttackBonus() => 1 + Bonus.At(Level);

    void Caster_OnCriticalAttack(Character caster)
    {
        // Added, not set: with a bonus of 0.5 each critical hit puts 1.5 on top of what is there.
        if (IsReady) Caster.AutoAttackBonusMultiplier += GetAutoAttackBonus();
    }
}
