using System.Collections.Concurrent;

namespace Trovanites.Engine;

/// Mixes the voices for a device, on the device's thread. Changes of volume, stops and pauses are short ramps, so nothing clicks.
public sealed class SoundOutput
{
    /// Samples in which volumes follow: 5 ms.
    internal const int Block = 240;
    const float Ceiling = 0.95f, Recovery = 0.005f;

    readonly ApplicationState application;
    readonly ConcurrentQueue<Voice> arriving = new();
    readonly List<Voice> voices = [];
    Action? firstAsked;
    float master = 1, limit = 1;
    internal volatile bool Paused, HasEnded;

    /// Of everything together. What gets too loud is held back.
    public float Volume = 1;

    internal SoundOutput(ApplicationState application, Action firstAsked) => (this.application, this.firstAsked) = (application, firstAsked);

    /// Fades out: cut off, sounds click. What plays goes on unheard, until somebody asks for a new output.
    public void End() => HasEnded = true;

    /// One whose samples aren't made yet begins when they are.
    internal void Add(Voice voice)
    {
        if (voice.Clip.Samples == null) Task.Run(voice.Clip.TryMake);
        arriving.Enqueue(voice);
    }

    /// Pairs of left and right, 48,000 a second.
    public void Fill(Span<float> stereo)
    {
        firstAsked?.Invoke();
        firstAsked = null;
        while (arriving.TryDequeue(out var voice)) voices.Add(voice);
        stereo.Clear();
        for (int at = 0; at < stereo.Length; at += Block * 2) FillBlock(stereo[at..Math.Min(at + Block * 2, stereo.Length)]);
    }

    void FillBlock(Span<float> block)
    {
        float wanted = HasEnded || Paused || application.Paused ? 0 : 1;
        if (wanted == 0 && master == 0) return;
        for (int i = voices.Count - 1; i >= 0; i--) if (!Mix(voices[i], block)) voices.RemoveAt(i);
        float peak = 0;
        foreach (ref float s in block)
        {
            s *= Volume;
            peak = MathF.Max(peak, MathF.Abs(s));
        }
        float held = MathF.Min(peak > Ceiling ? Ceiling / peak : 1, limit + Recovery), gain = master * limit, step = (wanted * held - gain) / (block.Length / 2);
        for (int i = 0; i < block.Length; i += 2)
        {
            gain += step;
            block[i] = Soft(block[i] * gain);
            block[i + 1] = Soft(block[i + 1] * gain);
        }
        (master, limit) = (wanted, held);
    }

    /// Rounds off what passes before the gain has followed.
    static float Soft(float s) => MathF.Abs(s) <= Ceiling ? s : MathF.CopySign(Ceiling + (1 - Ceiling) * MathF.Tanh((MathF.Abs(s) - Ceiling) / (1 - Ceiling)), s);

    /// False when the voice has ended.
    static bool Mix(Voice v, Span<float> block)
    {
        var samples = v.Clip.Samples;
        if (samples == null) return !v.Stopped;
        float left = v.Stopped ? 0 : v.WantedLeft, right = v.Stopped ? 0 : v.WantedRight;
        if (!v.HasBegun) v.Begin(left, right);
        if (v.Turn() is { } next)
        {
            Mix(v, samples, block, 0, 0);
            v.Position = next;
        }
        return Mix(v, samples, block, left, right) && !v.Stopped;
    }

    /// Up or down to the given volumes. False at the end.
    static bool Mix(Voice v, short[] samples, Span<float> block, float left, float right)
    {
        int frames = block.Length / 2, channels = v.Clip.IsStereo ? 2 : 1;
        const float Scale = 1 / 32768f;
        float l = v.GainLeft * Scale, r = v.GainRight * Scale, stepL = (left - v.GainLeft) * Scale / frames, stepR = (right - v.GainRight) * Scale / frames;
        (v.GainLeft, v.GainRight) = (left, right);
        for (int i = 0; i < block.Length;)
        {
            int end = Math.Min(block.Length, i + (v.Clip.Frames - v.Position) * 2);
            var from = samples.AsSpan(v.Position * channels);
            v.Position += (end - i) / 2;
            for (int k = 0; i < end; i += 2, k += channels)
            {
                l += stepL;
                r += stepR;
                block[i] += from[k] * l;
                block[i + 1] += from[k + channels - 1] * r;
            }
            if (v.Position < v.Clip.Frames) break;
            if (!v.Loop) return false;
            v.Position = 0;
        }
        return true;
    }
}
