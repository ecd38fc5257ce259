/*
 * While the mask is worn, a critical hit may add time to both buffs of the cat's ultimate.
 * currentExtend sums what was added and starts again from 0 at each activation of the ultimate.
 */
namespace Trovanites.Game;

/// Critical hits may lengthen the cat's ultimate.
public sealed class CritExtendUltiDurationMaskSkill : LegendaryMaskHeroSkill
{
    internal float baseChance = 0.5f, extendDuration = 1, maxExtend = 15;
    float currentExtend;

    protected override string Picture => "icons/time";

    protected override void Listen()
    {
        Caster.OnUltimateActivated += Caster_OnUltimateActivated;
        Caster.OnCriticalAttack += Caster_OnCriticalAttack;
    }

    protected override void StopListening()
    {
        Caster.OnUltimateActivated -= Caster_OnUltimateActivated;
        Caster.OnCriticalAttack -= Caster_OnCriticalAttack;
    }

    void Caster_OnUltimateActivated(Hero caster) => currentExtend = 0;

    void Caster_OnCriticalAttack(Character caster)
    {
        // The limit is tested before adding. Steps of 1 stop exactly at 15, while steps of 2 would
        // go from 14 to 16.
        if (currentExtend >= maxExtend || !RandomEx.Chance01(baseChance)) return;
        currentExtend += extendDuration;
        // Without the ultimate's buff there is nothing to lengthen, and no sign appears.
        if (caster.StatContainer.GetBuffCount(BuffType.CriticalCat) == 0) return;
        caster.StatContainer.ExtendBuffTime(BuffType.CriticalCat, extendDuration);
        caster.StatContainer.ExtendBuffTime(BuffType.CritDamageCat, extendDuration);
        ShowOn(caster);
    }
}
