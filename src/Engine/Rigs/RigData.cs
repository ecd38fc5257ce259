using System.Collections.Concurrent;

namespace Trovanites.Engine;

/// A figure as drawn and animated by its author. Read-only and shared by all games of the process.
public sealed class RigData
{
    internal readonly record struct Bone(string Name, int Parent, float X, float Y, float Turn, int AimAt, float AimStrength);
    internal sealed record Slot(string Name, int Bone, float Scale, RigPicture? Picture, Dictionary<string, RigPicture?> Pictures, bool IsMask, bool IsBare, int Part);

    static readonly ConcurrentDictionary<(string Folder, string Key), Lazy<RigData>> Known = new();

    public static readonly RigData Empty = new("", 0, [], [], new(0, 0));

    public readonly string Name;
    public readonly float Height;
    internal readonly Bone[] Bones;
    internal readonly Slot[] Slots;
    internal readonly RigPose Rest;
    internal readonly int PartCount;
    internal readonly Dictionary<string, RigAnimation> Animations = [];
    internal readonly Dictionary<string, RigEvent> Events = [];
    internal readonly Dictionary<string, RigSkin> Skins = [];

    internal RigData(string name, float height, Bone[] bones, Slot[] slots, RigPose rest)
    {
        (Name, Height, Bones, Slots, Rest) = (name, height, bones, slots, rest);
        PartCount = slots.Length == 0 ? 1 : slots[^1].Part + 1;
    }

    /// "heroes/dog" is the folder rigs/heroes/dog. A broken file throws and names file and entry.
    public static RigData Load(string key) => Load(Application.ContentFolder, key);

    public static RigData Load(string contentFolder, string key) =>
        Known.GetOrAdd((contentFolder, key), static k => new(() => RigReader.Read(k.Folder, k.Key))).Value;

    public IEnumerable<string> AnimationNames => Animations.Keys;

    /// These give null for an unknown or missing name; callers skip then.
    public RigAnimation? Animation(string? name) => name == null ? null : Animations.GetValueOrDefault(name);
    public RigEvent? Event(string? name) => name == null ? null : Events.GetValueOrDefault(name);
    public RigSkin? Skin(string? name) => name == null ? null : Skins.GetValueOrDefault(name);

    internal int BoneIndex(string name) => Array.FindIndex(Bones, b => b.Name == name);
    internal int SlotIndex(string name) => Array.FindIndex(Slots, s => s.Name == name);

    public override string ToString() => Name;
}
