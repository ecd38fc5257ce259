/*
 * Each dodge of the hero adds baseAmount, 2 by default, to his ultimate charge and raises the
 * sign, as long as he wears the mask.
 */
namespace Trovanites.Game;

public sealed class DodgeChargeUltiMaskSkill : LegendaryMaskHeroSkill
{
    internal int baseAmount = 2;

    protected override string Picture => "rail/ultimate-cat";
    protected override void Listen() => Caster.OnDodged += Caster_OnDodged;
    protected override void StopListening() => Caster.OnDodged -= Caster_OnDodged;

    void Caster_OnDodged(Character caster, Character attacker)
    {
        Caster.IncreaseUltimateCharge(baseAmount);
        ShowOn(Caster);
    }
}
