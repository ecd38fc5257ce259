/*
 * Heals a hero when a chain of his own goes off, by the stat's total at that moment.
 */
namespace Trovanites.Game;

/// A hero's own chains heal him.
public sealed class HealWhenActivateOrbSkillEvolutionSkill : StatEvolutionSkill
{
    const int HealingChain = 3;

    internal float amount;

    protected override StatModifier Stat => field ??= new(StatModifier.Type.HealWhenActivateOrbSkill, amount);

    protected override void Watch(Hero hero) => hero.OnOrbTriggered += Hero_OnOrbTriggered;
    protected override void Leave(Hero hero) => hero.OnOrbTriggered -= Hero_OnOrbTriggered;

    void Hero_OnOrbTriggered(Hero hero, OrbChain.Data chain)
    {
        // A chain of 3 is enough. The hero is both healer and healed.
        if (chain.Length >= HealingChain) hero.ReceiveHeal(hero, (float)Total);
    }
}
