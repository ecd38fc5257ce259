/*
 * Heals the hero once per full second while the talent is on and he lives; the timer stands still
 * while he is dead.
 */
namespace Trovanites.Game;

public sealed class HealPerSecondPassiveSkill : HeroPassiveSkill
{
    const float HEAL_DELAY = 1;
    internal float healPercentagePerLevel = 0.001f;
    float healTimer;

    TalentValue Heal => TalentValue.Percent(healPercentagePerLevel, healPercentagePerLevel) with { Format = TalentValue.FinePercent };
    protected override TalentValue[] Values => [Heal];

    public override bool ActivateEffect()
    {
        if (!base.ActivateEffect()) return false;
        healTimer = 0;
        return true;
    }

    protected override void OnUpdate()
    {
        if (!IsActive || !IsReady) return;
        healTimer += Clock.Delta;
        // A long frame pays for each full second and keeps the rest: a timer at 2.3 heals twice
        // and leaves 0.3.
        for (; healTimer >= HEAL_DELAY; healTimer -= HEAL_DELAY) Caster.ReceiveHeal(Caster, Heal.At(Level), playEffect: false, showText: false);
    }
}
