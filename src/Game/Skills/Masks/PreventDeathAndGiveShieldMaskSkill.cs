/*
 * Listens to OnPreDeath of the hero's allies while the mask is worn. When one is about to die and
 * the cooldown is over, the handler cancels the death through the event's arguments, gives a
 * shield and a second of invulnerability, and starts the cooldown again. affectedAllies records
 * who is subscribed, so that nobody is subscribed twice and all can be released.
 */
namespace Trovanites.Game;

/// A friend who would fall keeps standing behind a shield; then nobody for a while.
public sealed class PreventDeathAndGiveShieldMaskSkill : LegendaryMaskHeroSkill
{
    const float SafeSeconds = 1;
    static readonly Color ShieldColor = new(0, 1, 0);

    internal float shieldPercentage = 0.2f, cdDuration = 70;
    readonly List<Character> affectedAllies = [];
    ParticleSystemEffect targetEffect = null!, heroEffect = null!;
    float cooldown;

    protected override string Picture => "icons/health";

    internal override void Build()
    {
        targetEffect = Caster.AddEffect("skill-burst", "skill-heal");
        heroEffect = Caster.AddEffect("skill-bless");
    }

    protected override void Listen()
    {
        CoverAllies();
        // The mask comes with the hero, before the team is complete.
        HeroesManager.Instance.OnGameStart += CoverAllies;
    }

    protected override void StopListening()
    {
        // The manager may be gone when the mask is destroyed, so this goes through Living, which
        // may be null.
        HeroesManager.Living?.OnGameStart -= CoverAllies;
        ClearAffectedAllies();
    }

    void CoverAllies()
    {
        foreach (var ally in Caster.AllyTargetProvider.GetAllTargets(true))
        {
            // CoverAllies runs again at game start; a second subscription would call the handler
            // twice for one death.
            if (affectedAllies.Contains(ally)) continue;
            ally.OnPreDeath += Ally_OnPreDeath;
            affectedAllies.Add(ally);
        }
    }

    void ClearAffectedAllies()
    {
        foreach (var ally in affectedAllies) ally.OnPreDeath -= Ally_OnPreDeath;
        // Names left in the list would be skipped the next time the mask is put on.
        affectedAllies.Clear();
    }

    protected override void OnUpdate()
    {
        if (cooldown > 0) cooldown -= Clock.Delta;
    }

    void Ally_OnPreDeath(Character ally, Character.PreDeathEventArgs death)
    {
        // Her own talent may have saved her already.
        if (cooldown > 0 || death.IsPreventDeath) return;
        // One cooldown serves the whole team: after one rescue nobody else is saved for 70 seconds
        // by default.
        cooldown = cdDuration;
        (death.IsPreventDeath, death.invulDuration, death.playInvulEffect) = (true, SafeSeconds, false);
        ally.ReceiveShield(Caster, shieldPercentage, ShieldColor);
        targetEffect.Transform.Position = ally.BodyPoint;
        targetEffect.PlayEffect();
        heroEffect.Transform.Position = Caster.BodyPoint;
        heroEffect.PlayEffect();
        ShowOn(ally);
    }
}
