/*
 * Plays and stops a set of particle systems as one `VisualEffect`. `PlayFrom` hands the callbacks
 * to the base, aims, shows the object, starts the scalings and then the systems; `PlayEffect` is
 * the same from time 0.
 */
namespace Trovanites.Game;

/// A burst, glow or trail of particles, played until it is stopped.
public class ParticleSystemEffect : VisualEffect
{
    public ParticleSystem[] effectsParticleSystems = [];
    /// The part that turns to `LookAtPosition`.
    public bool lookAtTarget;
    public Transform? effectsLookAtTarget;
    /// <summary>
    /// Added after the aiming, which would otherwise overwrite it.
    /// </summary>
    public Vector3 eulerAngleOffset;
    public bool scaleWhenAppear, scaleWhenDisappear;
    public SubEffect[] subEffectsToScale = [];

    public override void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler) =>
        PlayFrom(0, onCompleteHandler, onTriggerHandler);

    public override void PlayFrom(float time, Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
    {
        base.PlayFrom(time, onCompleteHandler, onTriggerHandler);
        if (lookAtTarget && effectsLookAtTarget.Exists())
        {
            effectsLookAtTarget.LookAtX2D(LookAtPosition);
            effectsLookAtTarget.LocalEuler += eulerAngleOffset;
        }
        GameObject.SetActive(true);
        PlayScales();
        foreach (var system in effectsParticleSystems)
        {
            // Children are left out because the list can hold them itself, as `MakePlayed` fills
            // it, and they would be started twice.
            if (time > 0) system.Simulate(time, children: false, restart: true);
            else system.Play(false);
        }
    }

    protected void PlayScales()
    {
        if (scaleWhenAppear) foreach (var e in subEffectsToScale) e.PlayScaleStart();
        // The closing scale is launched here too, not by `StopEffect`.
        if (scaleWhenDisappear) foreach (var e in subEffectsToScale) e.PlayScaleEnd();
    }

    /// What was born lives on.
    public override void StopEffect()
    {
        // Completion is reported at once, without waiting for the last particle.
        foreach (var system in effectsParticleSystems) system.Stop(false);
        InvokeCompleteEvent();
    }

    public void ChangeColour(Color color)
    {
        // One colour for the whole list, so differences between the parts are lost.
        foreach (var system in effectsParticleSystems) system.StartColor = color;
    }
}
