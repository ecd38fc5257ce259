/*
 * Waits for a rig's animation event and plays its particles at that moment. OnStart looks up the
 * animation and the event by name and subscribes; the handler compares both and calls PlayEffect.
 * Without a rig nothing is subscribed.
 */
namespace Trovanites.Game;

/// Particles that play by themselves each time a figure passes a named moment of a named animation.
public class AnimationEventParticleEffect : ParticleSystemEffect
{
    public Rig? skeletonAnimation;
    public string animationName = "", eventName = "";
    public SubEffect[] subEffectsToMove = [];
    RigAnimation? animationData;
    RigEvent? eventData;

    protected override void OnStart()
    {
        if (skeletonAnimation == null) return;
        animationData = skeletonAnimation.Data.Animation(animationName);
        eventData = skeletonAnimation.Data.Event(eventName);
        skeletonAnimation.OnEvent += SkeletonAnimation_OnEvent;
    }

    void SkeletonAnimation_OnEvent(RigTrack track, RigEvent moment)
    {
        // The same event fired from another animation is ignored, and while eventData is null
        // nothing plays.
        if (eventData != null && moment == eventData && track.Animation == animationData) PlayEffect();
    }

    public override void PlayFrom(float time, Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
    {
        Begin(onCompleteHandler, onTriggerHandler);
        GameObject.SetActive(true);
        PrepareParticles();
        foreach (var system in effectsParticleSystems) system.Play(false);
        PlayScales();
        foreach (var e in subEffectsToMove) e.Play();
    }

    /// <summary>
    /// Called once the object is active but before its systems play, so an override can still set
    /// their speed.
    /// </summary>
    protected virtual void PrepareParticles() { }
}
