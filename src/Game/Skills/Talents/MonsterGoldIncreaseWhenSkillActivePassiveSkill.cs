/*
 * Ties a shared gold bonus to the hero's ultimate: its activation switches the bonus on and its
 * end switches it off. CheckEffectState does nothing, because the inherited condition, Level > 0,
 * would switch the bonus on at a level-up with no ultimate running. A level gained meanwhile still
 * updates the amount.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Monsters drop more gold while the hero's ultimate lasts.
public sealed class MonsterGoldIncreaseWhenSkillActivePassiveSkill : StatPassiveSkill
{
    internal float baseMonsterGold = 0.12f, monsterGoldIncreasePerLevel = 0.08f;
    HeroUltimateSkill? dependentSkill;

    TalentValue Gold => TalentValue.Percent(baseMonsterGold + monsterGoldIncreasePerLevel, monsterGoldIncreasePerLevel);
    protected override TalentValue[] Values => [Gold];
    protected override Stat StatType => Stat.MonsterGoldIncrease;
    protected override float Amount => Gold.At(Level);
    protected override bool IsShared => true;

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        dependentSkill = Caster.UltimateSkill;
        // Without an ultimate skill there is no subscription, and the bonus stays off.
        dependentSkill?.OnActivated += DependentSkill_OnActivated;
        dependentSkill?.OnDeactivated += DependentSkill_OnDeactivated;
    }

    /// Neither a battle's start nor a level switches it.
    public override void CheckEffectState() { }

    void DependentSkill_OnActivated()
    {
        if (IsReady) ActivateEffect();
    }

    void DependentSkill_OnDeactivated() => DeactivateEffect();
}
