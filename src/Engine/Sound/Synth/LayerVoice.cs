/*
 * Mixes one layer at one pitch into a buffer that other voices may share, so it adds instead of
 * overwriting. Each block runs through the oscillator, the filters, the distortion and a ramp of
 * loudness, in this order. Oscillator and filters live for one call and keep their state between
 * blocks, so the blocks must follow each other in time.
 */
using System.Runtime.CompilerServices;

namespace Trovanites.Engine;

/// Plays one layer at one pitch.
static class LayerVoice
{
    /// Samples in which pitch, filters and loudness are steady or straight.
    const int Block = 32;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(SoundLayer layer, float note, float held, Span<float> into, uint seed)
    {
        // `length` is how long the layer sounds, `body` the time its sweeps take. Note 69 is 440
        // Hz and twelve more double it, so 81 gives 880.
        float length = layer.Length(held), body = layer.Body, hz = layer.Hz ?? 440 * MathF.Pow(2, (note - 69) / 12);
        var oscillator = new Oscillator(layer, seed);
        var filters = new List<Filter>(3);
        if (layer.Lowpass is { } low) filters.Add(new(FilterKind.Low, low, layer.Resonance));
        if (layer.Highpass is { } high) filters.Add(new(FilterKind.High, high, layer.Resonance));
        if (layer.Bandpass is { } band) filters.Add(new(FilterKind.Band, band, layer.Resonance));
        // Dividing by tanh(drive) brings an input of 1 back to 1, however hard it is driven.
        float drive = 1 + layer.Distort * 20, tamed = 1 / MathF.Tanh(drive);
        Span<float> block = stackalloc float[Block];
        // A delay that reaches past the buffer makes the count zero or negative, and the loop does
        // not run.
        int first = (int)(layer.Delay * AudioClip.Rate), count = Math.Min((int)(length * AudioClip.Rate), into.Length - first);
        float level = Level(0);
        for (int at = 0; at < count; at += Block)
        {
            var samples = block[..Math.Min(Block, count - at)];
            float time = at / (float)AudioClip.Rate, semitones = layer.Pitch.At(time, body);
            if (layer.Vibrato is { } v) semitones += v.Depth * MathF.Sin(MathF.Tau * v.Rate * time);
            oscillator.Fill(samples, semitones == 0 ? hz : hz * MathF.Pow(2, semitones / 12), time);
            foreach (var filter in filters) filter.Apply(samples, time, body);
            if (layer.Distort > 0) foreach (ref float s in samples) s = MathF.Tanh(s * drive) * tamed;
            // The ramp ends at the level where the next block starts, so no step is heard between
            // blocks.
            float next = Level((at + samples.Length) / (float)AudioClip.Rate), step = (next - level) / samples.Length;
            var target = into.Slice(first + at, samples.Length);
            for (int i = 0; i < samples.Length; i++) target[i] += samples[i] * (level += step);
            level = next;
        }

        float Level(float t)
        {
            float now = layer.Level(t, held) * layer.Volume;
            return layer.Tremolo is { } m ? now * (1 - m.Depth * (0.5f - 0.5f * MathF.Cos(MathF.Tau * m.Rate * t))) : now;
        }
    }
}
