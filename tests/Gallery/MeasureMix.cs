using Trovanites.Desktop;

namespace Trovanites.Gallery;

/// What the loudspeakers would get while something is filmed: every 0.4 seconds its loudness as broadcasters measure it, and its peak.
/// A fight lies about -20, a boss's fall and a fever about -14, an ultimate about -11, a team burst above that. A peak of 1 would clip.
sealed class MeasureMix : Component
{
    const int Moment = AudioClip.Rate * 2 / 5;

    readonly Ear left = new(), right = new();
    float[] heard = [];
    double frames;
    int count;
    float peak;

    protected override void OnStart()
    {
        SoundLibrary.In(Application.ContentFolder).MakeAll().Wait();
        Mixer.Output.Volume = SoundDevice.Loudness;
    }

    protected override void OnLateUpdate()
    {
        if (Application.IsPaused) return;
        frames += Clock.UnscaledDelta * AudioClip.Rate;
        Array.Resize(ref heard, (int)frames * 2);
        frames -= (int)frames;
        Mixer.Output.Fill(heard);
        for (int i = 0; i < heard.Length; i += 2)
        {
            left.Hear(heard[i]);
            right.Hear(heard[i + 1]);
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(heard[i]), MathF.Abs(heard[i + 1])));
            if (++count == Moment) Tell();
        }
    }

    void Tell()
    {
        double loudness = -0.691 + 10 * Math.Log10((left.Energy + right.Energy) / Moment + 1e-7);
        Console.WriteLine($"{Clock.Real,6:0.0} s {loudness,6:0.0} LUFS, peak {peak:0.00}");
        (count, peak, left.Energy, right.Energy) = (0, 0, 0, 0);
    }

    /// Hears high tones better than low ones: the two filters of ITU-R BS.1770 for 48,000 samples a second.
    sealed class Ear
    {
        double shelf1, shelf2, cut1, cut2;
        public double Energy;

        public void Hear(double x)
        {
            double high = 1.53512485958697 * x + shelf1;
            shelf1 = -2.69169618940638 * x + 1.69065929318241 * high + shelf2;
            shelf2 = 1.19839281085285 * x - 0.73248077421585 * high;
            double all = high + cut1;
            cut1 = -2 * high + 1.99004745483398 * all + cut2;
            cut2 = high - 0.99007225036621 * all;
            Energy += all * all;
        }
    }
}
