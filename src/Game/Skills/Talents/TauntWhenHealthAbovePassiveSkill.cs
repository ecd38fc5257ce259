/*
 * Offers the hero as the target when HeroesManager asks whom an auto attack should hit. The
 * handler is subscribed only while the talent is on; life, health and chance are tested anew at
 * each question, and null means he makes no claim.
 */
namespace Trovanites.Game;

/// While he is well the hero draws monsters' attacks on himself.
public sealed class TauntWhenHealthAbovePassiveSkill : HeroPassiveSkill
{
    internal float healthAbovePercentage, baseTauntChance = 0.15f, tauntChancePerLevel = 0.05f;

    TalentValue Chance => TalentValue.Percent(baseTauntChance + tauntChancePerLevel, tauntChancePerLevel);
    protected override TalentValue[] Values => [Chance, TalentValue.Percent(healthAbovePercentage, 0)];
    /// <summary>
    /// The health threshold does not grow with the level, so only the chance has a gain to show.
    /// </summary>
    public override string[] GetNextLevelValueString() => [Chance.GainText];

    public override bool ActivateEffect()
    {
        // Stops a second activation, which would subscribe the handler twice.
        if (!base.ActivateEffect()) return false;
        HeroesManager.Instance.OnGetAutoAttackTarget += HeroesManager_OnGetAutoAttackTarget;
        return true;
    }

    public override bool DeactivateEffect()
    {
        if (!base.DeactivateEffect()) return false;
        HeroesManager.Living?.OnGetAutoAttackTarget -= HeroesManager_OnGetAutoAttackTarget;
        return true;
    }

    Character? HeroesManager_OnGetAutoAttackTarget() =>
        IsReady && Caster.CurrentHealthPercentage >= healthAbovePercentage && RandomEx.Chance01(Chance.At(Level)) ? Caster : null;
}
