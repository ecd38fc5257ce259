using System.Collections.ObjectModel;

namespace Trovanites.Engine;

/// A sound, 48,000 samples a second. Its length is known at once; a device has the samples made in the background.
public sealed class AudioClip
{
    public const int Rate = 48000;

    readonly Func<short[]> make;
    readonly Lock gate = new();
    short[]? samples;

    /// `make` gives `frames` samples, or pairs of left and right when stereo.
    public AudioClip(string name, int frames, bool stereo, Func<short[]> make) => (Name, Frames, IsStereo, this.make) = (name, frames, stereo, make);

    public readonly string Name;
    public readonly int Frames;
    public readonly bool IsStereo;
    /// A song's equal parts in the order of a place, counted from 1; other places hear it from the beginning to the end.
    public IReadOnlyDictionary<string, int[]> Orders
    {
        get;
        init => (field, Parts) = (value, value.Values.SelectMany(static o => o).DefaultIfEmpty(1).Max());
    } = ReadOnlyDictionary<string, int[]>.Empty;
    internal readonly int Parts = 1;
    public float Length => Frames / (float)Rate;

    /// Null until made.
    internal short[]? Samples => Volatile.Read(ref samples);

    /// Made now, unless they are there already.
    public short[] Make()
    {
        lock (gate)
        {
            if (samples == null) Volatile.Write(ref samples, make());
            return samples!;
        }
    }

    /// For workers: a clip that can't be made stays silent.
    internal void TryMake()
    {
        try { Make(); } catch (Exception e) { Log.Fault(e, this); }
    }

    public override string ToString() => Name;
}
