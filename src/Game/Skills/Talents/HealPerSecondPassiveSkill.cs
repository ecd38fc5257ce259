namespace Trovanites.Game;

public sealed class HealPerSecondPassiveSkill : HeroPassiveSkill
{
    const float HEAL_DELAY = 1;
    internal float healPercentagePerLevel = 0.001f;
    float healTimer, nextHealTime;

    TalentValue Heal => TalentValue.Percent(healPercentagePerLevel, healPercentagePerLevel) with { Format = TalentValue.FinePercent };
    protected override TalentValue[] Values => [Heal];

    public override bool ActivateEffect()
    {
        if (!base.ActivateEffect()) return false;
        (healTimer, nextHealTime) = (0, HEAL_DELAY);
        return true;
    }

    protected override void OnUpdate()
    {
        if (!IsActive || !IsReady) return;
        healTimer += Clock.Delta;
        for (; healTimer >= nextHealTime; nextHealTime += HEAL_DELAY) Caster.ReceiveHeal(Caster, Heal.At(Level), playEffect: false, showText: false);
    }
}
