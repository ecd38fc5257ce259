namespace Trovanites.Engine;

/// Sources that a snapshot sets together.
public sealed class AudioGroup(string name)
{
    public readonly string Name = name;
    public float Volume { get; internal set; } = 1;
    internal float From = 1;
    public override string ToString() => Name;
}

/// A volume for each group by name; groups it doesn't name are at full volume.
public sealed class MixerSnapshot(string name, IReadOnlyDictionary<string, float> volumes)
{
    public readonly string Name = name;
    public float VolumeOf(AudioGroup group) => volumes.GetValueOrDefault(group.Name, 1);
}
