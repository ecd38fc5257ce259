namespace Trovanites.Engine;

/// Plays clips. Hidden or destroyed it is silent.
public sealed class AudioSource : Component
{
    MixerState? mixer;
    AudioGroup? group;

    public AudioClip? Clip;
    public float Volume = 1;
    /// -1 left, 1 right.
    public float Pan;
    /// Counts for what `Play` starts.
    public bool Loop;
    /// Which of the clip's orders holds, from the next part on.
    public string Order = "";
    /// A muted source keeps running.
    public bool Mute;

    public AudioGroup Group { get => group ??= Mixer.Group("Master"); set => group = value; }

    MixerState State => mixer ??= GameObject.Engine.Single<MixerState>();

    public bool IsPlaying => mixer != null && mixer.IsPlaying(this);

    /// From the beginning, with the present clip.
    public void Play()
    {
        State.Stop(this, onlyClip: true);
        if (Clip != null && IsInEffect) State.Play(this, Clip, Loop, isOnce: false);
    }

    /// Lies over what plays.
    public void PlayOnce(AudioClip clip)
    {
        if (IsInEffect) State.Play(this, clip, false, isOnce: true);
    }

    public void Stop() => mixer?.Stop(this, onlyClip: false);

    protected internal override void OnDisabled() => Stop();
}

public static class AudioTweens
{
    public static Tween VolumeTo(this AudioSource source, float volume, float duration) =>
        Tweens.Make(source, static s => s.Volume, static (s, v) => s.Volume = v, volume, duration);
}
