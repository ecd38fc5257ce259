/*
 * Each hit of a thrown-back attack adds baseAmount, 2 by default, to the hero's ultimate charge,
 * whoever was hit.
 */
namespace Trovanites.Game;

/// Throwing attacks back charges the ultimate.
public sealed class DeflectIncreaseUltiChargeMaskSkill : DeflectMaskSkill
{
    internal int baseAmount = 2;

    protected override string Picture => "rail/ultimate-monkey";

    protected override void Skill_OnDeflect(Character target)
    {
        Caster.IncreaseUltimateCharge(baseAmount);
        ShowOn(Caster);
    }
}
