using System.Runtime.CompilerServices;

namespace Trovanites.Engine;

/// Fills short stretches of one wave at a steady pitch each.
sealed class Oscillator
{
    const int LowestHz = 20;

    readonly SoundLayer layer;
    readonly float[] stringLine = [];
    uint noise;
    float phase, second, last;
    int at;
    bool isPlucked;

    public Oscillator(SoundLayer layer, uint seed)
    {
        (this.layer, noise) = (layer, seed * 2654435761 | 1);
        if (layer.Wave == Wave.Pluck) stringLine = new float[AudioClip.Rate / LowestHz + 2];
    }

    float Noise()
    {
        noise ^= noise << 13;
        noise ^= noise >> 17;
        noise ^= noise << 5;
        return (int)noise * (1 / 2147483648f);
    }

    // Sounds are made once, while the game loads: such loops have no time to warm up.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(Span<float> into, float hz, float time)
    {
        float step = Math.Clamp(hz / AudioClip.Rate, 0, 0.45f);
        switch (layer.Wave)
        {
            case Wave.Noise: foreach (ref float s in into) s = Noise(); break;
            case Wave.Pluck: Pluck(into, Math.Max(hz, LowestHz)); break;
            case Wave.Sine when layer.Bend is { } bend:
                float depth = bend.Depth / MathF.Tau * (bend.Decay > 0 ? MathF.Exp(-3 * time / bend.Decay) : 1);
                foreach (ref float s in into)
                {
                    float bent = phase + depth * Sine(second);
                    s = Sine(bent - MathF.Floor(bent));
                    second = Turn(second, step * bend.Ratio);
                    phase = Turn(phase, step);
                }
                break;
            default:
                foreach (ref float s in into)
                {
                    s = layer.Wave switch
                    {
                        Wave.Sine => Sine(phase),
                        Wave.Triangle => 4 * MathF.Abs(phase - 0.5f) - 1,
                        Wave.Saw => 2 * phase - 1 - Corner(phase, step),
                        _ => (phase < 0.5f ? 1 : -1) + Corner(phase, step) - Corner(Turn(phase, 0.5f), step),
                    };
                    phase = Turn(phase, step);
                }
                break;
        }
    }

    /// Two parabolas, a thousandth off at most: half of all time is spent on sines.
    static float Sine(float phase)
    {
        phase -= 0.5f;
        float wave = -16 * phase * (0.5f - MathF.Abs(phase));
        return wave * (0.775f + 0.225f * MathF.Abs(wave));
    }

    static float Turn(float phase, float step) => (phase += step) >= 1 ? phase - MathF.Floor(phase) : phase;

    /// Rounds the jumps of saw and square, which else ring in wrong pitches.
    static float Corner(float phase, float step)
    {
        if (phase < step) { phase /= step; return phase + phase - phase * phase - 1; }
        if (phase > 1 - step) { phase = (phase - 1) / step; return phase * phase + phase + phase + 1; }
        return 0;
    }

    /// A string: a burst of noise runs round a line as long as the tone and loses brightness on the way.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Pluck(Span<float> into, float hz)
    {
        float length = AudioClip.Rate / hz, keep = MathF.Pow(0.001f, 1 / (hz * Math.Max(layer.Decay, 0.01f)));
        if (!isPlucked)
        {
            isPlucked = true;
            // A soft finger: smoothed noise without a shift to one side.
            var burst = stringLine.AsSpan(stringLine.Length - (int)length - 1);
            float soft = 0, sum = 0;
            foreach (ref float s in burst) sum += s = soft = float.Lerp(Noise(), soft, layer.Damping);
            foreach (ref float s in burst) s -= sum / burst.Length;
        }
        int size = stringLine.Length, whole = (int)length;
        float share = 1 - (length - whole);
        foreach (ref float s in into)
        {
            int i = at - whole - 1, next = i + 1;
            if (i < 0) i += size;
            if (next < 0) next += size;
            s = stringLine[i] + (stringLine[next] - stringLine[i]) * share;
            last = s + (last - s) * layer.Damping;
            stringLine[at] = last * keep;
            if (++at == size) at = 0;
        }
    }
}
