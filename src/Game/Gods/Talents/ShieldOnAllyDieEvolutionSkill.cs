/*
 * When a hero dies, shields one other hero by a share of the fallen one's health.
 */
namespace Trovanites.Game;

/// The fallen protect one who still stands.
public sealed class ShieldOnAllyDieEvolutionSkill : GodEvolutionSkill
{
    internal float amount = 0.6f;

    protected override void TurnOn() => Heroes.OnAnyHeroDeath += Heroes_OnAnyHeroDeath;
    protected override void TurnOff() => Heroes.OnAnyHeroDeath -= Heroes_OnAnyHeroDeath;

    void Heroes_OnAnyHeroDeath(Character fallen)
    {
        // Nobody left means no shield. With 1000 health the share is 600, but an ally whose
        // `MaxShield` is 500 gets 500.
        if (Heroes.GetSingleTargetExcluding(fallen, true) is { } ally) ally.ReceiveShieldExact(fallen, BigFloat.Min(fallen.MaxHealth * amount, ally.MaxShield));
    }
}
