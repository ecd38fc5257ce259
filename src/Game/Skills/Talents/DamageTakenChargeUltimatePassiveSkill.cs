/*
 * Rolls a chance whenever the hero receives damage, and a success adds 3 to his ultimate's charge.
 */
namespace Trovanites.Game;

/// Hits may charge the hero's ultimate.
public sealed class DamageTakenChargeUltimatePassiveSkill : HeroPassiveSkill
{
    const int ULTIMATE_CHARGE = 3;
    internal float chancePerLevel = 0.02f;

    /// <summary>
    /// Start and step are the same number, so it begins at 0.02.
    /// </summary>
    TalentValue Chance => TalentValue.Percent(chancePerLevel, chancePerLevel);
    protected override TalentValue[] Values => [Chance];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnDamageReceived += Caster_OnDamageReceived;
    }

    void Caster_OnDamageReceived(Character caster, Character attacker, BigFloat damage)
    {
        // The amount of damage plays no part.
        if (IsReady && RandomEx.Chance01(Chance.At(Level))) Caster.IncreaseUltimateCharge(ULTIMATE_CHARGE);
    }
}
