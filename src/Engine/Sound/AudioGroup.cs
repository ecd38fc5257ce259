namespace Trovanites.Engine;

/// Sources that a snapshot sets together. "music/limbo" also follows "music".
public sealed class AudioGroup(string name, AudioGroup? outer = null)
{
    float from = 1, to = 1, passed, duration;

    public readonly string Name = name;
    public float Volume { get; private set; } = 1;
    internal float Loudness => outer == null ? Volume : Volume * outer.Loudness;

    internal void FadeTo(float volume, float seconds)
    {
        (from, to, passed, duration) = (Volume, volume, 0, seconds);
        Fade(0);
    }

    internal void Fade(float step)
    {
        if (Volume == to) return;
        passed += step;
        Volume = passed < duration ? float.Lerp(from, to, passed / duration) : to;
    }

    public override string ToString() => Name;
}

/// A volume for each group by name; the other groups go on as they were.
public sealed record MixerSnapshot(string Name, IReadOnlyDictionary<string, float> Volumes);
