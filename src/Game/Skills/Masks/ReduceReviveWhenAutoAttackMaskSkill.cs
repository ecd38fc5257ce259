/*
 * Each attack animation of the hero shortens the revive countdown of his dead fellow heroes by
 * baseAmount. The animation is the trigger, not a hit, so two attacks take off 4 by default.
 */
namespace Trovanites.Game;

/// Each attack brings the fallen back sooner.
public sealed class ReduceReviveWhenAutoAttackMaskSkill : LegendaryMaskHeroSkill
{
    internal float baseAmount = 2;

    protected override string Picture => "icons/time";
    protected override void Listen() => Caster.OnAutoAttackAnimationTriggered += Caster_OnAutoAttackAnimationTriggered;
    protected override void StopListening() => Caster.OnAutoAttackAnimationTriggered -= Caster_OnAutoAttackAnimationTriggered;

    void Caster_OnAutoAttackAnimationTriggered(Hero caster, Character target)
    {
        foreach (var ally in Caster.AllyTargetProvider.GetAllTargets(true))
        {
            // Living allies, and those who are not heroes, are passed over.
            if (ally is not Hero { CurrentState: Character.State.Dead } fallen) continue;
            fallen.DecreaseReviveCountdown(baseAmount);
            ShowOn(fallen);
        }
    }
}
