/*
 * Rolls a chance at each hit the hero lands; a success puts the `Marked` buff on the target for 6
 * seconds, lowering its resistance to critical hits by 0.2.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Attacks may mark a monster, which critical hits then strike more often.
public sealed class DebuffCritOnAttackPassiveSkill : HeroPassiveSkill
{
    const float MoreCritical = 0.2f, MarkSeconds = 6;
    internal float baseChance = 0.05f, chancePerLevel = 0.01f;

    TalentValue Chance => TalentValue.Percent(baseChance, chancePerLevel);
    protected override TalentValue[] Values => [Chance];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnAttackHit += Caster_OnAttackHit;
    }

    void Caster_OnAttackHit(Character caster, Character target, Character.AttackType attackType)
    {
        // The kind of attack isn't looked at, so hits of any type can mark.
        if (Level > 0 && RandomEx.Chance01(Chance.At(Level))) target.ApplyBuff(BuffType.Marked, new StatModifier(Stat.CriticalResistDecrease, MoreCritical), MarkSeconds, attacker: Caster);
    }
}
