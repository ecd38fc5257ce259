/*
 * Runs a two-integrator state variable filter over samples in place. `one` and `two` carry over
 * from call to call, so a filter belongs to one voice and must get its blocks in order.
 */
using System.Runtime.CompilerServices;

namespace Trovanites.Engine;

enum FilterKind { Low, High, Band }

/// Lets part of the frequencies through; the border may move.
sealed class Filter(FilterKind kind, Sweep border, float resonance)
{
    float one, two;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Apply(Span<float> samples, float time, float length)
    {
        float g = MathF.Tan(MathF.PI * Math.Clamp(border.FrequencyAt(time, length), 10, AudioClip.Rate * 0.45f) / AudioClip.Rate);
        // Resonance 0 gives a damping `k` of 2, resonance 1 gives 0.1; it stays above 0, where the
        // filter would ring without end.
        float k = 2 - 1.9f * Math.Clamp(resonance, 0, 1), a = 1 / (1 + g * (g + k)), b = g * a, c = g * b;
        for (int i = 0; i < samples.Length; i++)
        {
            float x = samples[i], rest = x - two, band = a * one + b * rest, low = two + b * one + c * rest;
            one = 2 * band - one;
            two = 2 * low - two;
            samples[i] = kind switch { FilterKind.Low => low, FilterKind.High => x - k * band - low, _ => k * band };
        }
    }
}
