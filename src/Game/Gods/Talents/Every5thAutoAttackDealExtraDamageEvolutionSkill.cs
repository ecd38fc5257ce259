/*
 * Registers the stat for the team and passes each hero's automatic attacks on to his own counter.
 */
namespace Trovanites.Game;

/// Counts each hero's attacks; the hero knows what the fifth is worth.
public sealed class Every5thAutoAttackDealExtraDamageEvolutionSkill : StatEvolutionSkill
{
    internal float amount;

    protected override StatModifier Stat => field ??= new(StatModifier.Type.Every5thAutoAttackDealExtraDamage, amount);

    protected override void Watch(Hero hero)
    {
        // Starts the count anew, so earlier attacks do not bring the first strong one closer.
        // `Leave` lets the count stand.
        hero.ResetAutoAttackCount();
        hero.OnAutoAttackTriggered += Hero_OnAutoAttackTriggered;
    }

    protected override void Leave(Hero hero) => hero.OnAutoAttackTriggered -= Hero_OnAutoAttackTriggered;

    static void Hero_OnAutoAttackTriggered(Character hero, Character target) => hero.AddAutoAttackCount();
}
