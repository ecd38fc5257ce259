/*
 * Plays a group of particle systems as one effect. PlayEffect is PlayFrom at time 0, so a subclass
 * that changes PlayFrom changes both. The effect does not end by itself here: StopEffect stops the
 * systems and reports the completion.
 */
namespace Trovanites.Game;


/// A burst, glow or trail of particles, played until it is stopped.
public partial class ParticleSystemEffect : VisualEffect
{
    public ParticleSystem[] effectsParticleSystems = [];

    public override void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler) => PlayFrom(0, onCompleteHandler, onTriggerHandler);

    public override void PlayFrom(float time, Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
    {
        base.PlayFrom(time, onCompleteHandler, onTriggerHandler);
        GameObject.SetActive(true);
        foreach (var system in effectsParticleSystems)
        {
            // Runs the system ahead to the wanted time before it plays; at 0 there is nothing to
            // skip.
            if (time > 0) system.Simulate(time, false, true);
            system.Play(false);
        }
    }

    public override void StopEffect()
    {
        foreach (var system in effectsParticleSystems) system.Stop(false);
        InvokeCompleteEvent();
    }

    public void ChangeColour(Color color)
    {
        foreach (var system in effectsParticleSystems) system.StartColor = color;
    }
}
