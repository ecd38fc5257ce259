/*
 * Each time the hero takes damage he gains a DamageMouse buff, by default 0.2 attack damage for 10
 * seconds. With five of them on him, further hits add nothing and show no sign until one is gone.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Each hit taken makes the hero stronger for a while, up to five times.
public sealed class BuffStackDamageOnHurtMaskSkill : LegendaryMaskHeroSkill
{
    internal float baseAmount = 0.2f, duration = 10;
    const int MostStacks = 5;

    protected override string Picture => "icons/attack";
    protected override void Listen() => Caster.OnDamageReceived += Caster_OnDamageReceived;
    protected override void StopListening() => Caster.OnDamageReceived -= Caster_OnDamageReceived;

    void Caster_OnDamageReceived(Character caster, Character attacker, BigFloat damage)
    {
        if (caster.StatContainer.GetBuffCount(BuffType.DamageMouse) >= MostStacks) return;
        caster.ApplyBuff(BuffType.DamageMouse, new StatModifier(Stat.AttackDamageIncrease, baseAmount), duration);
        ShowOn(caster);
    }
}
