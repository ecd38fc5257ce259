/*
 * Creates particle systems under a fighter's figure from named settings, placed by local height
 * and drawn in the Characters layer. Add gives the bare system; AddPlayed wraps it in a
 * ParticleSystemEffect.
 */
namespace Trovanites.Game;

/// Particles that belong to a fighter's figure.
static class FighterEffect
{
    /// `settings` names an entry of content/effects.
    public static ParticleSystem Add(Transform parent, string settings, float y, float z = -1)
    {
        var particles = new GameObject(settings, parent).Add<ParticleSystem>();
        particles.Settings = ParticleSettings.Load(settings);
        particles.Layer = SortingLayer.Characters;
        // Being shown doesn't start it, so a caller has to play it.
        particles.PlaysWhenShown = false;
        particles.Transform.LocalPosition = new(0, y, z);
        return particles;
    }

    public static ParticleSystemEffect AddPlayed(Transform parent, string settings, float y)
    {
        var particles = Add(parent, settings, y);
        var effect = particles.GameObject.Add<ParticleSystemEffect>();
        effect.effectsParticleSystems = [particles];
        return effect;
    }
}
