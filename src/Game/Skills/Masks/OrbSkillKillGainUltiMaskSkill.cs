/*
 * Each monster that the hero's orb skill kills adds baseAmount to his ultimate charge. The event
 * names one victim, so with the default of 3, three victims bring 9.
 */
namespace Trovanites.Game;

/// Monsters felled by orbs charge the ultimate.
public sealed class OrbSkillKillGainUltiMaskSkill : LegendaryMaskHeroSkill
{
    internal int baseAmount = 3;

    protected override string Picture => "rail/ultimate-eagle";
    protected override void Listen() => Caster.OnKilledByOrbSkill += Caster_OnKilledByOrbSkill;
    protected override void StopListening() => Caster.OnKilledByOrbSkill -= Caster_OnKilledByOrbSkill;

    void Caster_OnKilledByOrbSkill(Character caster, Character killed)
    {
        Caster.IncreaseUltimateCharge(baseAmount);
        ShowOn(Caster);
    }
}
