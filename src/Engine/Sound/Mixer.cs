namespace Trovanites.Engine;

public static class Mixer
{
    static MixerState State => GameEngine.Current.Single<MixerState>();

    /// The same name gives the same group.
    public static AudioGroup Group(string name) => State.Group(name);

    /// From the present volumes, on unscaled time. A new transition replaces it.
    public static void TransitionTo(MixerSnapshot snapshot, float seconds) => State.TransitionTo(snapshot, seconds);

    /// Holds all output; it goes on in place.
    public static bool Paused { get => State.Paused; set => State.Paused = value; }

    /// For the host: a device fills its buffers here, from its own thread. The first one has all clips of the content folder made in the background. After its end there is a new one.
    public static SoundOutput Output => State.Output;
}
