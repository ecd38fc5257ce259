global using AssetReferenceAudioSettings = Trovanites.Engine.AssetReference<Trovanites.Game.AudioManagerSettings>;
using System.Text.Json.Serialization;

namespace Trovanites.Game;

/// Sounds that come and go together, such as those of one hero.
public sealed record AudioManagerSettings
{
    public AudioItemSettings[] AudioItemSettings { get; init; } = [];
    public AudioSnapshotSettings[] AudioSnapshotSettings { get; init; } = [];
    public AudioChannelSettings[] AudioChannelSettings { get; init; } = [];
}

/// How a sound is played. Unless told otherwise it is the one of the item's name in content/sounds.
public sealed record AudioItemSettings(AudioItem Item, AudioChannel Channel)
{
    /// Names of sounds; one of several is drawn for each play.
    public string[] VariationClips { get; init; } = [];
    public string Clip { get; init; } = Item.ToString();
    public bool Loop { get; init; }
    public float Delay { get; init; }
    /// At most so many at a time; below 1 there is no limit.
    public int InstanceCountLimit { get; init; }

    [JsonIgnore] public bool HasRandomVariations => VariationClips.Length > 0;
    [JsonIgnore] public string ItemName => $"{Item} - {(HasRandomVariations ? $"({VariationClips.Length} Variations)" : Clip)} - [{Channel}]";
    [JsonIgnore] public string SearchName => $"{Item} {Clip}";
}

/// `mixerGroup` is what snapshots turn up and down; "music/limbo" is also turned down with "music".
public sealed record AudioChannelSettings(AudioChannel Channel, AudioManager.ChannelType ChannelType, string MixerGroup, float PanStereo = 0);

/// Volumes by mixer group; the other groups stay as they are.
public sealed record AudioSnapshotSettings(AudioSnapshot Snapshot, float TransitionTime, Dictionary<string, float> Volumes)
{
    [JsonIgnore] public MixerSnapshot MixerSnapshot { get; } = new(Snapshot.ToString(), Volumes);
}
