/*
 * Keeps a shared damage bonus switched on while HeroesManager reports all heroes alive. Each death
 * or revival runs CheckEffectState, which tests Condition and lets the base class apply or remove
 * the modifier.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// More damage for everybody while nobody is down.
public sealed class GlobalIncreaseDamageWhenAllAlliesAlivePassiveSkill : StatPassiveSkill
{
    internal float baseAmount, amountPerLevel;

    TalentValue Damage => TalentValue.Percent(baseAmount, amountPerLevel);
    protected override TalentValue[] Values => [Damage];
    protected override Stat StatType => Stat.AttackDamageIncrease;
    protected override float Amount => Damage.At(Level);
    protected override bool IsShared => true;
    /// <summary>
    /// The pattern also fails when Living is null, so without a manager the bonus counts as off.
    /// </summary>
    protected override bool Condition => Level > 0 && HeroesManager.Living is { IsAllHeroesAlive: true };

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        HeroesManager.Instance.AfterAnyHeroDeath += HeroesManager_OnHeroChanged;
        HeroesManager.Instance.OnAnyHeroRevived += HeroesManager_OnHeroChanged;
    }

    protected override void OnDestroyed()
    {
        // Switches the effect off, which takes the modifier out of GlobalStatManager; it is not
        // held by the hero himself.
        base.OnDestroyed();
        HeroesManager.Living?.AfterAnyHeroDeath -= HeroesManager_OnHeroChanged;
        HeroesManager.Living?.OnAnyHeroRevived -= HeroesManager_OnHeroChanged;
    }

    void HeroesManager_OnHeroChanged(Character hero) => CheckEffectState();
}
