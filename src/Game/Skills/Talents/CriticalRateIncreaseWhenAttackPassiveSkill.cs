/*
 * Each automatic attack adds to the critical rate through `Count`, and a critical hit sets it back
 * to 0.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Critical hits become likelier with every attack, until one lands.
public sealed class CriticalRateIncreaseWhenAttackPassiveSkill : CountedStatPassiveSkill
{
    internal float baseCritPerAttack = 0.03f, critPerAttackPerLevel = 0.01f;

    protected override TalentValue Each => TalentValue.Percent(baseCritPerAttack, critPerAttackPerLevel);
    protected override Stat StatType => Stat.CriticalRateIncrease;

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnAutoAttackTriggered += Caster_OnAutoAttackTriggered;
        Caster.OnCriticalAttack += Caster_OnCriticalAttack;
    }

    void Caster_OnAutoAttackTriggered(Character caster, Character target)
    {
        // No upper bound is set here: ten attacks without a critical hit, at 0.03 apiece, make
        // 0.3.
        if (IsReady) Count++;
    }

    void Caster_OnCriticalAttack(Character caster)
    {
        if (IsActive) Count = 0;
    }
}
