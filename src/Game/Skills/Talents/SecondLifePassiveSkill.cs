/*
 * Steps in before the hero dies: it cancels the death, makes him invulnerable for 8 seconds, heals
 * him and starts a cooldown. While the cooldown runs, a deadly blow is left to take its course.
 */
namespace Trovanites.Game;

/// Survives a deadly blow, and then not again for a while.
public sealed class SecondLifePassiveSkill : HeroPassiveSkill
{
    const float SafeSeconds = 8;
    internal int baseCd = 168, cdPerLevel = 12;
    internal float baseHp = 0.13f, hpPerLevel = 0.02f;
    float cooldown;

    TalentValue Health => TalentValue.Percent(baseHp, hpPerLevel);
    /// <summary>
    /// The step is negative, so levels shorten the wait: 168 seconds at level 1, 144 at level 3.
    /// </summary>
    TalentValue Cooldown => TalentValue.Number(baseCd, -cdPerLevel);
    protected override TalentValue[] Values => [Health, Cooldown];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnPreDeath += Caster_OnPreDeath;
    }

    protected override void OnUpdate()
    {
        // Counts down whether or not the hero lives, and stops just below zero.
        if (cooldown >= 0) cooldown -= Clock.Delta;
    }

    void Caster_OnPreDeath(Character caster, Character.PreDeathEventArgs death)
    {
        if (Level < 1 || cooldown > 0) return;
        cooldown = Cooldown.At(Level);
        (death.IsPreventDeath, death.invulDuration, death.playInvulEffect) = (true, SafeSeconds, true);
        Caster.ReceiveHeal(Caster, Health.At(Level));
    }
}
