using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// After a chain with soul orbs the hero deflects more for a while.
public sealed class SoulOrbIncreaseDeflectChancePassiveSkill : HeroPassiveSkill
{
    internal float baseChance = 0.12f, chancePerLevel = 0.05f, maxDuration = 10;
    float duration;
    DeflectDamagePassiveSkill? skill;

    TalentValue Chance => TalentValue.Percent(baseChance, chancePerLevel);
    protected override TalentValue[] Values => [Chance];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        skill = Get<DeflectDamagePassiveSkill>();
        Caster.OnOrbTriggered += Caster_OnOrbTriggered;
    }

    protected override void OnUpdate()
    {
        if (duration <= 0) return;
        duration -= Clock.Delta;
        if (duration <= 0) skill?.SetDeflectExtraChance(0);
    }

    void Caster_OnOrbTriggered(Hero caster, OrbChain.Data chain)
    {
        if (Level < 1 || chain.SoulOrbCount == 0) return;
        // Only an icon; the chance itself goes to the other talent.
        Caster.ApplyBuff(BuffType.DeflectMonkey, new StatModifier(Stat.None, 0), maxDuration);
        duration = maxDuration;
        skill?.SetDeflectExtraChance(Chance.At(Level));
    }
}
