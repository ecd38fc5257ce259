/*
 * Damage to the hero gives him a shield sized by baseAmount and starts a cooldown, 50 seconds by
 * default. Until that has run out, further damage brings nothing.
 */
namespace Trovanites.Game;

/// A hit brings a shield, and then not again for a while.
public sealed class ShieldOnHurtMaskSkill : LegendaryMaskHeroSkill
{
    internal float baseAmount = 0.25f, cdDuration = 50;
    float cooldown;

    protected override string Picture => "icons/armor";
    protected override void Listen() => Caster.OnDamageReceived += Caster_OnDamageReceived;
    protected override void StopListening() => Caster.OnDamageReceived -= Caster_OnDamageReceived;

    protected override void OnUpdate()
    {
        // Does not ask whether the mask is worn, so taking it off and on again does not reset the
        // wait.
        if (cooldown > 0) cooldown -= Clock.Delta;
    }

    void Caster_OnDamageReceived(Character caster, Character attacker, BigFloat damage)
    {
        if (cooldown > 0) return;
        cooldown = cdDuration;
        caster.ReceiveShield(caster, baseAmount);
        ShowOn(caster);
    }
}
