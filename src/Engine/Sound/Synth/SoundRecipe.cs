/*
 * Describes sounds and songs as data and works out the times and levels that the synth asks for. A
 * recipe with parts is a song whose parts name other sounds; without parts, its own layers are
 * struck by its notes. `Length` says how long a layer sounds and `Level` how loud it is at each
 * moment, and the two must agree: with a sustain the held time counts, without one the layer ends
 * after its body.
 */
using System.Text.Json.Serialization;

namespace Trovanites.Engine;

/// A sound as it is written in content/sounds; its README explains the members.
sealed record SoundRecipe
{
    public SoundLayer[] Layers { get; init; } = [];
    public string Notes { get; init; } = "C4";
    public float Gap { get; init; } = 0.1f;
    public float Held { get; init; }
    public float Pitch { get; init; }
    public float Volume { get; init; } = 1;
    public bool Stereo { get; init; }
    public float Loop { get; init; }
    public Echo? Echo { get; init; }
    public Reverb? Reverb { get; init; }
    public float Tempo { get; init; }
    public SongPart[] Parts { get; init; } = [];
    public Dictionary<string, int[]> Orders { get; init; } = [];

    [JsonIgnore] public bool IsSong => Parts.Length > 0;
    [JsonIgnore] public bool GoesRound => Loop > 0 || Tempo > 0;
    /// Seconds that echo and reverb go on.
    [JsonIgnore]
    public float Tail =>
        (Echo == null ? 0 : Echo.Seconds * MathF.Ceiling(MathF.Log(0.02f) / MathF.Log(Math.Clamp(Echo.Share, 0.01f, 0.9f)))) + (Reverb?.Seconds ?? 0);
}

enum Wave { Sine, Triangle, Square, Saw, Noise, Pluck }

/// <summary>
/// `Seconds` lies between two repeats, and `Share` is what each passes on to the next.
/// </summary>
sealed record Echo(float Seconds, float Share);
/// <summary>
/// After `Seconds` the reverb's lines are down to about a thousandth; `Share` is how much of them
/// is added to the dry sound.
/// </summary>
sealed record Reverb(float Seconds, float Share);
/// <summary>
/// `Rate` is in turns per second. `Depth` means semitones for vibrato, but the share of loudness
/// taken away at the lowest point for tremolo.
/// </summary>
sealed record Wobble(float Rate, float Depth);
/// A second oscillator bends the first: bells, wood, growls.
sealed record Bend(float Ratio, float Depth, float Decay = 0);

/// One part of a song: the patterns named in `Play`, one after another, over and over; or just `Notes`. It begins after `Delay` beats.
sealed record SongPart(string Sound, float Step = 0.5f, float Volume = 1, float Pan = 0, float Delay = 0, string Notes = "", string Play = "")
{
    public Dictionary<string, string> Patterns { get; init; } = [];
}

sealed record SoundLayer
{
    public Wave Wave { get; init; }
    /// <summary>
    /// Semitones added to the note, or to `Hz` where that is set.
    /// </summary>
    public Sweep Pitch { get; init; }
    public float? Hz { get; init; }
    public float Volume { get; init; } = 1;
    public float Pan { get; init; }
    public float Delay { get; init; }
    public float Detune { get; init; }

    public float Attack { get; init; } = 0.002f;
    public float Hold { get; init; }
    public float Decay { get; init; } = 0.3f;
    public float Sustain { get; init; }
    public float Release { get; init; } = 0.1f;

    public Bend? Bend { get; init; }
    public Wobble? Vibrato { get; init; }
    public Wobble? Tremolo { get; init; }
    public Sweep? Lowpass { get; init; }
    public Sweep? Highpass { get; init; }
    public Sweep? Bandpass { get; init; }
    public float Resonance { get; init; }
    public float Distort { get; init; }
    public float Damping { get; init; } = 0.5f;

    /// Attack, hold and decay: the time of sweeps.
    [JsonIgnore] public float Body => Attack + Hold + Decay;
    /// <summary>
    /// Even a very short tone finishes its attack before the release: held for 0.5 seconds with a
    /// release of 0.1, it lasts 0.6.
    /// </summary>
    public float Length(float held) => Sustain > 0 ? Math.Max(held, Attack) + Release : Body;

    public float Level(float t, float held)
    {
        float level = t < Attack ? t / Attack : t < Attack + Hold ? 1 : Sustain + (1 - Sustain) * Fall((t - Attack - Hold) / Decay);
        float end = Math.Max(held, Attack);
        // The release scales the level reached so far, so letting go in the middle of the decay
        // makes no jump.
        return Sustain > 0 && t > end ? level * Fall((t - end) / Release) : level;
    }

    const float Steepness = 5;
    static readonly float Floor = MathF.Exp(-Steepness);
    /// <summary>
    /// Without taking off `Floor` the curve would stop at 0.0067 instead of 0. Halfway it is
    /// already down to about 0.076.
    /// </summary>
    static float Fall(float share) => share >= 1 ? 0 : (MathF.Exp(-Steepness * share) - Floor) / (1 - Floor);
}
