/*
 * Mirrors the JSON of a figure in plain records that convert and check nothing. Entries refer to
 * bones and slots by name, where RigData uses indexes. A parameter with a default may be missing
 * from the JSON.
 */
using System.Text.Json;

namespace Trovanites.Engine;

/// A rig.json as it is written: y down, degrees clockwise.
sealed record RigFile(string Name, float Height, RigFile.BoneEntry[] Bones, RigFile.SlotEntry[] Slots, Dictionary<string, RigFile.AnimationEntry> Animations,
    Dictionary<string, Dictionary<string, JsonElement>>? Skins = null)
{
    public sealed record BoneEntry(string Name, string? Parent, float X, float Y, float Rotation = 0, float Length = 0, AimEntry? Aim = null);
    /// <summary>
    /// RigPose.Place multiplies the target's swing by the aim strength: at 0.5, a swing of 40
    /// degrees turns the bone by 20.
    /// </summary>
    public sealed record AimEntry(string Bone, float Strength);
    public sealed record SlotEntry(string Name, string Bone, string? Part = null, float[]? Pivot = null, float Alpha = 1, float Scale = 1,
        Dictionary<string, JsonElement>? Parts = null, string? When = null, bool Split = false);
    public sealed record PictureEntry(string Part, float[]? Pivot = null);
    /// <summary>
    /// Rows are JsonElement because one row can mix numbers and text, so their form is known only
    /// once they are read.
    /// </summary>
    public sealed record AnimationEntry(float Duration, bool Loop = false, JsonElement[][]? Events = null, JsonElement[][]? Alpha = null,
        Dictionary<string, BoneKeys>? Bones = null, Dictionary<string, JsonElement[][]>? Slots = null, Dictionary<string, JsonElement[][]>? Colors = null,
        Dictionary<string, JsonElement[][]>? Parts = null, JsonElement[][]? Order = null);
    public sealed record BoneKeys(JsonElement[][]? Rotate = null, JsonElement[][]? Move = null, JsonElement[][]? Scale = null);
}
