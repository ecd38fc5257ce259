/*
 * Adds echo and reverb in place to one side of a finished mix. The reverb sends each sample
 * through four feedback lines side by side, then their sum through two short ones in a row. Its
 * lines start silent and live for one call, so a sound must come whole, not in blocks. Neither
 * effect lengthens the span: the caller leaves room for the tail.
 */
using System.Runtime.CompilerServices;

namespace Trovanites.Engine;

/// Echo and reverb, baked into a sound.
static class Room
{
    static readonly float[] Walls = [0.0297f, 0.0371f, 0.0411f, 0.0437f], Corners = [0.005f, 0.0017f];

    public static void Add(Echo echo, Span<float> samples)
    {
        // At least one sample, or each sample would be added to itself.
        int way = Math.Max(1, (int)(echo.Seconds * AudioClip.Rate));
        float share = Math.Clamp(echo.Share, 0, 0.9f);
        // Going forwards, each repeat feeds the next: a share of 0.5 gives 0.5, 0.25, 0.125.
        for (int i = way; i < samples.Length; i++) samples[i] += samples[i - way] * share;
    }

    /// `shift` makes the two sides differ.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Reverb reverb, Span<float> samples, int shift)
    {
        var walls = Array.ConvertAll(Walls, w => new float[(int)(w * AudioClip.Rate) + shift]);
        var corners = Array.ConvertAll(Corners, c => new float[(int)(c * AudioClip.Rate) + shift]);
        // The gain per trip that leaves a thousandth after `Seconds`: for 1 second the first wall
        // keeps about 0.81.
        var keep = Array.ConvertAll(Walls, w => MathF.Pow(0.001f, w / Math.Max(reverb.Seconds, 0.05f)));
        Span<float> soft = stackalloc float[Walls.Length];
        Span<int> at = stackalloc int[Walls.Length + Corners.Length];
        foreach (ref float s in samples)
        {
            float wet = 0;
            for (int i = 0; i < walls.Length; i++)
            {
                ref float line = ref walls[i][at[i]];
                float back = line;
                soft[i] = back + (soft[i] - back) * 0.3f;
                line = s + soft[i] * keep[i];
                wet += back * 0.25f;
                if (++at[i] == walls[i].Length) at[i] = 0;
            }
            for (int i = 0, k = walls.Length; i < corners.Length; i++, k++)
            {
                ref float line = ref corners[i][at[k]];
                float back = line;
                line = wet + back * 0.5f;
                wet = back - wet * 0.5f;
                if (++at[k] == corners[i].Length) at[k] = 0;
            }
            s += wet * reverb.Share;
        }
    }
}
