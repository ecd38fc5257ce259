namespace Trovanites.Game;

/// A stat while the hero has much health, or little.
public abstract class HealthPassiveSkill : StatPassiveSkill
{
    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnHealthUpdated += Caster_OnHealthUpdated;
        // His health is full before he stands again.
        Caster.OnRevived += Caster_OnHealthUpdated;
    }

    void Caster_OnHealthUpdated(Character caster) => CheckEffectState();
}
