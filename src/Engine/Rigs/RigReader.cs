/*
 * Checks the text of a rig.json and builds a RigData from it. Parse makes a reader for one file
 * and Build runs it: bones are sorted, slots and the rest pose filled, `data` assigned, then skins
 * and animations added. That order matters, because skins and animations look up slots and bones
 * through `data`. A broken entry throws an InvalidDataException that names file and entry, while a
 * picture that `art` can't find is only logged and becomes null.
 */
using System.Numerics;
using System.Text.Json;

namespace Trovanites.Engine;

/// Turns a rig.json into what plays fast, with y up and degrees counter-clockwise.
sealed class RigReader
{
    readonly string file, folder;
    readonly Func<string, Sprite?> art;
    readonly RigFile source;
    /// <summary>
    /// Null until Build has sorted the bones and filled the slots. Slot, Animation, Event, Named
    /// and Order read it, so none of them may run earlier.
    /// </summary>
    RigData data = null!;

    RigReader(string file, string folder, RigFile source, Func<string, Sprite?> art) => (this.file, this.folder, this.source, this.art) = (file, folder, source, art);

    public static RigData Read(string contentFolder, string key)
    {
        string file = $"rigs/{key}/rig.json";
        if (!File.Exists(Path.Combine(contentFolder, file))) throw new FileNotFoundException($"There is no figure '{key}'");
        return Parse(file, File.ReadAllBytes(Path.Combine(contentFolder, file)), Art.In(contentFolder).Find);
    }

    /// <summary>
    /// The directory of `file` becomes the prefix of picture names. On Windows GetDirectoryName
    /// gives backslashes, which would not match names joined with '/'.
    /// </summary>
    public static RigData Parse(string file, ReadOnlySpan<byte> text, Func<string, Sprite?> art) =>
        new RigReader(file, Path.GetDirectoryName(file)!.Replace('\\', '/'), StrictJson.Parse<RigFile>(file, text), art).Build();

    /// <summary>
    /// Only makes the exception; the caller throws it, so it also fits into `??` and conditional
    /// expressions.
    /// </summary>
    InvalidDataException Wrong(string entry, string what) => new($"{file}: {entry}: {what}");

    RigData Build()
    {
        var bones = SortBones();
        var slots = new RigData.Slot[source.Slots.Length];
        var rest = new RigPose(bones.Length, slots.Length);
        for (int i = 0; i < bones.Length; i++)
        {
            // Each bone owns BoneWidth values in a row; turn, x and y are the first three, and the
            // others stay as RigPose made them.
            int at = i * RigPose.BoneWidth;
            (rest.Values[at], rest.Values[at + 1], rest.Values[at + 2]) = (bones[i].Turn, bones[i].X, bones[i].Y);
        }
        int part = 0;
        for (int i = 0; i < slots.Length; i++)
        {
            var s = source.Slots[i];
            string entry = $"slots.{s.Name}";
            if (source.Slots.Take(i).Any(o => o.Name == s.Name)) throw Wrong(entry, "is there twice");
            if (s.When is not (null or "bare" or "mask")) throw Wrong(entry, $"'when' is 'bare' or 'mask', not '{s.When}'");
            // A split starts a new part, except on the first slot, which is in part 0 anyway.
            // Splits on slots 0, 2 and 5 number the slots 0, 0, 1, 1, 1, 2.
            if (s.Split && i > 0) part++;
            // The index counts in the sorted bones, not in the order of the file.
            int bone = Array.FindIndex(bones, b => b.Name == s.Bone);
            if (bone < 0) throw Wrong(entry, $"there is no bone '{s.Bone}'");
            var own = s.Part == null ? null : Picture(new RigFile.PictureEntry(s.Part), s.Pivot, entry);
            // A part without a pivot of its own takes the slot's. One whose picture is missing
            // keeps its name here with null as the value, so animations may still name it.
            var others = (s.Parts ?? []).ToDictionary(p => p.Key, p => Picture(p.Value, s.Pivot, $"{entry}.parts.{p.Key}"));
            slots[i] = new(s.Name, bone, s.Scale, own, others, s.When == "mask", s.When == "bare", part);
            rest.Values[rest.SlotAt(i)] = s.Alpha;
        }
        // Must come before the skins and animations, which resolve their names against it.
        data = new(source.Name, source.Height, bones, slots, rest);
        foreach (var (name, pictures) in source.Skins ?? []) data.Skins[name] = Skin(name, pictures);
        foreach (var (name, a) in source.Animations) data.Animations[name] = Animation(name, a);
        return data;
    }

    /// Parents, and bones that others aim at, come first.
    RigData.Bone[] SortBones()
    {
        var sorted = new List<RigData.Bone>();
        // Adds a bone after its parent and its aim and gives its index in `sorted`, so both
        // indices are lower than its own. If the file has a hand before its parent arm, the arm
        // gets 0 and the hand 1. `asker` is the entry to blame when the name is unknown.
        int Add(string name, string asker, int depth)
        {
            int known = sorted.FindIndex(b => b.Name == name);
            if (known >= 0) return known;
            // A bone is in `sorted` only after those it depends on, so a circle would recurse
            // without end. A chain without a circle can't get deeper than the number of bones.
            if (depth > source.Bones.Length) throw Wrong($"bones.{name}", "depends on itself");
            var b = source.Bones.FirstOrDefault(b => b.Name == name) ?? throw Wrong(asker, $"there is no bone '{name}'");
            int parent = b.Parent == null ? -1 : Add(b.Parent, $"bones.{name}", depth + 1);
            int aim = b.Aim == null ? -1 : Add(b.Aim.Bone, $"bones.{name}.aim", depth + 1);
            // The signs of y and rotation flip here, as Animation flips them in its keys; both
            // must agree or figures bend the wrong way. Without a parent or an aim the index is
            // -1.
            sorted.Add(new(name, parent, b.X, -b.Y, -b.Rotation, aim, b.Aim?.Strength ?? 0));
            return sorted.Count - 1;
        }
        foreach (var b in source.Bones)
        {
            // Add finds bones by name and would silently drop the second one.
            if (source.Bones.Count(o => o.Name == b.Name) > 1) throw Wrong($"bones.{b.Name}", "is there twice");
            Add(b.Name, "bones", 0);
        }
        return [.. sorted];
    }

    /// <summary>
    /// Takes the forms an entry may have: null for no picture, a string for just the svg, or an
    /// object that can bring its own pivot. Errors of the deserializer are rethrown with the
    /// entry's place.
    /// </summary>
    RigPicture? Picture(JsonElement e, float[]? pivot, string entry)
    {
        if (e.ValueKind == JsonValueKind.Null) return null;
        if (e.ValueKind == JsonValueKind.String) return Picture(new RigFile.PictureEntry(e.GetString()!), pivot, entry);
        try { return Picture(e.Deserialize<RigFile.PictureEntry>(StrictJson.Options)!, pivot, entry); }
        catch (JsonException x) { throw Wrong(entry, x.Message); }
    }

    /// Without its picture the figure plays on.
    RigPicture? Picture(RigFile.PictureEntry e, float[]? pivot, string entry)
    {
        string name = e.Part.EndsWith(".svg") ? e.Part[..^4] : throw Wrong(entry, $"'{e.Part}' is no svg file");
        // The entry's pivot wins over the slot's; one of them must be there.
        if ((e.Pivot ?? pivot) is not { Length: 2 } p) throw Wrong(entry, "the pivot needs two numbers");
        // A leading '/' counts from the root of the art instead of the rig's folder: in rigs/a,
        // "arm.svg" is "rigs/a/arm" and "/b/arm.svg" is "b/arm". The pivot comes in units of the
        // sprite's size from the top left and becomes a fraction from the lower left: [25, 50] on
        // 100 by 200 gives (0.25, 0.75).
        if (art(name[0] == '/' ? name[1..] : $"{folder}/{name}") is { } sprite) return new(sprite, new(p[0] / sprite.Width, 1 - p[1] / sprite.Height));
        Log.Missing($"{file}: {entry}: there is no picture '{e.Part}'");
        return null;
    }

    RigSkin Skin(string name, Dictionary<string, JsonElement> pictures)
    {
        // IsShared makes RigSkin.Add throw, so the pictures go straight into the dictionary. A
        // null among them is kept and overrides too when skins combine.
        var skin = new RigSkin(name) { IsShared = true };
        foreach (var (slot, e) in pictures)
            skin.Pictures[slot] = Picture(e, source.Slots[Slot(slot, $"skins.{name}")].Pivot, $"skins.{name}.{slot}");
        return skin;
    }

    /// <summary>
    /// Turns a negative index into an error at `entry`, so callers can index with the result
    /// unchecked.
    /// </summary>
    int Slot(string name, string entry) => data.SlotIndex(name) is var i and >= 0 ? i : throw Wrong(entry, $"there is no slot '{name}'");

    RigAnimation Animation(string name, RigFile.AnimationEntry a)
    {
        string entry = $"animations.{name}";
        // Written as a negation so that NaN would fail too.
        if (!(a.Duration > 0)) throw Wrong(entry, "the duration must be above 0");
        // Rotation and the y of a move change sign as in SortBones; scale has no direction and
        // stays.
        var bones = (a.Bones ?? []).Select(b => new RigAnimation.BoneKeys(
            data.BoneIndex(b.Key) is var i and >= 0 ? i : throw Wrong(entry, $"there is no bone '{b.Key}'"),
            Keys(b.Value.Rotate, 1, $"{entry}.bones.{b.Key}.rotate", static v => v[0] = -v[0]),
            Keys(b.Value.Move, 2, $"{entry}.bones.{b.Key}.move", static v => v[1] = -v[1]),
            Keys(b.Value.Scale, 2, $"{entry}.bones.{b.Key}.scale"))).ToArray();
        // A slot may be named under slots, colors or parts; the union gives one SlotKeys for each
        // name, with null for the kinds it lacks.
        var slots = (a.Slots ?? []).Keys.Concat((a.Colors ?? []).Keys).Concat((a.Parts ?? []).Keys).Distinct().Select(s => new RigAnimation.SlotKeys(Slot(s, entry),
            Keys(a.Slots?.GetValueOrDefault(s), 1, $"{entry}.slots.{s}"),
            Colors(a.Colors?.GetValueOrDefault(s), $"{entry}.colors.{s}"),
            Steps(a.Parts?.GetValueOrDefault(s), $"{entry}.parts.{s}", e => Named(s, e, $"{entry}.parts.{s}")))).ToArray();
        // Events are sorted because RigTrack walks them with an index that only goes forward.
        // OrderBy is stable, so events at the same time keep the file's order.
        return new()
        {
            Name = name,
            Duration = a.Duration,
            Loop = a.Loop,
            Data = data,
            Bones = bones,
            Slots = slots,
            Alpha = Keys(a.Alpha, 1, $"{entry}.alpha"),
            Order = Steps(a.Order, $"{entry}.order", e => Order(e, $"{entry}.order")),
            Events = [.. (a.Events ?? []).Select(e => Event(e, a.Duration, $"{entry}.events")).OrderBy(e => e.Time)],
        };
    }

    (float Time, RigEvent Event) Event(JsonElement[] key, float duration, string entry)
    {
        if (key is not [{ ValueKind: JsonValueKind.Number } time, { ValueKind: JsonValueKind.String } name]) throw Wrong(entry, "an event is [time, name]");
        // Both ends count as inside: an event may lie at 0 or exactly at the duration.
        if (time.GetSingle() < 0 || time.GetSingle() > duration) throw Wrong(entry, $"'{name}' lies outside the animation");
        string known = name.GetString()!;
        // Animations of a rig that use the same event name share one RigEvent.
        if (!data.Events.TryGetValue(known, out var e)) data.Events[known] = e = new(known);
        return (time.GetSingle(), e);
    }

    /// <summary>
    /// Packs keys into flat arrays, `width` values for each: with width 2, key 3 has values 6 and
    /// 7. Missing or empty keys give null. `turn` changes the values of one key in place.
    /// </summary>
    RigKeys? Keys(JsonElement[][]? keys, int width, string entry, Action<Span<float>>? turn = null)
    {
        if (keys is not { Length: > 0 }) return null;
        var (times, values, eases) = (new float[keys.Length], new float[keys.Length * width], new KeyEase[keys.Length]);
        for (int i = 0; i < keys.Length; i++)
        {
            var k = keys[i];
            // With width 2, [0.5, 10, 4] and [0.5, 10, 4, "linear"] both pass.
            if (k.Length < width + 1 || k.Length > width + 2 || k.Take(width + 1).Any(e => e.ValueKind != JsonValueKind.Number))
                throw Wrong($"{entry}[{i}]", $"a key is a time, {width} number(s) and perhaps an easing");
            // The first key is compared with 0, which rules out negative times.
            times[i] = Time(k, i == 0 ? 0 : times[i - 1], $"{entry}[{i}]");
            for (int n = 0; n < width; n++) values[i * width + n] = k[n + 1].GetSingle();
            turn?.Invoke(values.AsSpan(i * width, width));
            eases[i] = k.Length > width + 1 ? Ease(k[width + 1], $"{entry}[{i}]") : KeyEase.Smooth;
        }
        return new(times, values, eases, width);
    }

    RigKeys? Colors(JsonElement[][]? keys, string entry)
    {
        if (keys is not { Length: > 0 }) return null;
        var (times, values, eases) = (new float[keys.Length], new float[keys.Length * 3], new KeyEase[keys.Length]);
        for (int i = 0; i < keys.Length; i++)
        {
            var k = keys[i];
            // The time isn't checked here, as Time does that below.
            if (k.Length is not (2 or 3) || k[1].ValueKind != JsonValueKind.String || !Color.TryHex(k[1].GetString(), out var c))
                throw Wrong($"{entry}[{i}]", "a key is a time, a colour \"#RRGGBB\" and perhaps an easing");
            times[i] = Time(k, i == 0 ? 0 : times[i - 1], $"{entry}[{i}]");
            (values[i * 3], values[i * 3 + 1], values[i * 3 + 2]) = (c.R, c.G, c.B);
            eases[i] = k.Length > 2 ? Ease(k[2], $"{entry}[{i}]") : KeyEase.Smooth;
        }
        return new(times, values, eases, 3);
    }

    /// <summary>
    /// Values that switch without easing, so a key has exactly two members. `read` turns the second
    /// into a T and reports its own errors.
    /// </summary>
    RigSteps<T>? Steps<T>(JsonElement[][]? keys, string entry, Func<JsonElement, T> read)
    {
        if (keys is not { Length: > 0 }) return null;
        var (times, values) = (new float[keys.Length], new T[keys.Length]);
        for (int i = 0; i < keys.Length; i++)
        {
            if (keys[i].Length != 2) throw Wrong($"{entry}[{i}]", "a key is a time and a value");
            times[i] = Time(keys[i], i == 0 ? 0 : times[i - 1], $"{entry}[{i}]");
            values[i] = read(keys[i][1]);
        }
        return new(times, values);
    }

    /// <summary>
    /// Equal times are allowed, so two keys may share a moment.
    /// </summary>
    float Time(JsonElement[] key, float before, string entry) =>
        key[0].ValueKind == JsonValueKind.Number && key[0].GetSingle() >= before ? key[0].GetSingle() : throw Wrong(entry, "times are numbers that don't go back");

    KeyEase Ease(JsonElement e, string entry) => e.ValueKind != JsonValueKind.String ? throw Wrong(entry, "an easing is a word") : e.GetString() switch
    {
        "smooth" => KeyEase.Smooth,
        "linear" => KeyEase.Linear,
        "in" => KeyEase.In,
        "out" => KeyEase.Out,
        "hold" => KeyEase.Hold,
        var other => throw Wrong(entry, $"there is no easing '{other}'"),
    };

    RigPicture? Named(string slot, JsonElement e, string entry)
    {
        if (e.ValueKind == JsonValueKind.Null) return null;
        string name = e.ValueKind == JsonValueKind.String ? e.GetString()! : throw Wrong(entry, "a picture is a name or null");
        if (name == "") return RigPicture.Own;
        // The part found may itself be null when its picture was missing at loading.
        return data.Slots[data.SlotIndex(slot)].Pictures.TryGetValue(name, out var found) ? found : throw Wrong(entry, $"the slot has no part '{name}'");
    }

    /// <summary>
    /// Gives slot indices by place, starting from the slots' own order and applying the moves one
    /// after another.
    /// </summary>
    int[] Order(JsonElement e, string entry)
    {
        if (e.ValueKind != JsonValueKind.Object) throw Wrong(entry, "an order is an object of slots and places");
        var order = Enumerable.Range(0, data.Slots.Length).ToList();
        foreach (var move in e.EnumerateObject())
        {
            int slot = Slot(move.Name, entry);
            if (move.Value.ValueKind != JsonValueKind.Number || !move.Value.TryGetInt32(out int places)) throw Wrong(entry, $"'{move.Name}' moves by a whole number");
            order.Remove(slot);
            // Places count from the slot's index in the file, not from where earlier moves have
            // pushed it. With four slots, moving slot 0 by 2 gives 1, 2, 0, 3. The clamp comes
            // after the removal, so order.Count is the last place.
            order.Insert(Math.Clamp(slot + places, 0, order.Count), slot);
        }
        return [.. order];
    }
}
