/*
 * Renders the library's sounds whose names begin with a capital and prints a line of measurements
 * for each one whose name contains the given part. Run lets Take turn each clip into a Print, a
 * grid of energy by pitch band and time slice, and the figures are read from that grid. The
 * nearest sound is sought among all the prints, so the given part narrows what is printed but not
 * what is compared.
 */
using Trovanites.Desktop;

namespace Trovanites.Gallery;

/// For whoever can't hear the sounds: how loud and how bright each is, what a small speaker takes from it, and which other one it resembles most.
static class MeasureSounds
{
    /// <summary>
    /// A slice is a twentieth of a second, so 24 of them make 1.2 seconds. With four bands to the
    /// octave, 28 bands span seven octaves, and the last is centred near 9,700 Hz.
    /// </summary>
    const int Slice = AudioClip.Rate / 20, Slices = 24, Bands = 28, BandsPerOctave = 4, LowestOfSmallSpeakers = 250;
    const double Lowest = 90, Silence = -45;

    /// Energy by band and moment. Sounds are told apart by their first 1.2 seconds.
    sealed record Print(string Name, float Seconds, double[,] Energy)
    {
        /// <summary>
        /// Adds up the bands from the given pitch upwards within each slice and returns the
        /// greatest sum, over the whole length of the sound. From 250 Hz that starts at band 6, at
        /// about 255 Hz.
        /// </summary>
        public double Loudest(double fromHz) => Enumerable.Range(0, Energy.GetLength(1)).Max(s => Enumerable.Range(0, Bands).Where(b => HzOf(b) >= fromHz).Sum(b => Energy[b, s]));

        /// <summary>
        /// The strongest single cell, not a sum over bands, within the slices that DistanceTo
        /// compares. It serves there as the zero of the decibel scale.
        /// </summary>
        double LoudestAtFirst => Enumerable.Range(0, Slices).Max(s => Enumerable.Range(0, Bands).Max(b => Energy[b, s]));

        public double MiddleHz
        {
            get
            {
                double sum = 0, weighted = 0;
                for (int b = 0; b < Bands; b++) for (int s = 0; s < Slices; s++) (sum, weighted) = (sum + Energy[b, s], weighted + Energy[b, s] * b);
                // The mean is taken over band numbers, so it follows octaves rather than hertz:
                // equal energy in band 0 (90 Hz) and band 8 (360 Hz) gives band 4, which is 180
                // Hz.
                return HzOf(weighted / sum);
            }
        }

        /// The mean difference where either is heard, both made equally loud.
        public double DistanceTo(Print other)
        {
            double loudest = LoudestAtFirst, othersLoudest = other.LoudestAtFirst, sum = 0;
            int count = 0;
            for (int b = 0; b < Bands; b++)
                for (int s = 0; s < Slices; s++)
                {
                    // Dividing by each sound's own loudest cell cancels a difference in volume.
                    // Levels under -45 dB are raised to -45, so -60 against -30 counts as 15 and
                    // not 30.
                    double here = Math.Max(Silence, Decibels(Energy[b, s] / loudest)), there = Math.Max(Silence, Decibels(other.Energy[b, s] / othersLoudest));
                    // Cells silent in both are left out, or two short sounds would seem alike
                    // merely for their shared silence.
                    if (here == Silence && there == Silence) continue;
                    sum += Math.Abs(here - there);
                    count++;
                }
            return sum / Math.Max(1, count);
        }
    }

    static double HzOf(double band) => Lowest * Math.Pow(2, band / BandsPerOctave);
    /// <summary>
    /// The small addend keeps the logarithm finite: an energy of zero gives -90 dB.
    /// </summary>
    static double Decibels(double energy) => 10 * Math.Log10(energy + 1e-9);

    public static int Run(string part)
    {
        var library = SoundLibrary.In(DesktopOptions.ContentFolder);
        // The clips are rendered in parallel, and AsOrdered keeps the results in name order.
        var prints = library.Names.Where(static n => char.IsUpper(n[0])).Order().AsParallel().AsOrdered().Select(n => Take(library.Find(n)!)).ToArray();
        foreach (var sound in prints.Where(p => p.Name.Contains(part, StringComparison.OrdinalIgnoreCase)))
        {
            double loudness = Decibels(sound.Loudest(0)), small = Decibels(sound.Loudest(LowestOfSmallSpeakers));
            // Tuples compare by their first item, so the smallest distance wins and the name
            // decides only a tie. It takes at least two prints, since Min throws on an empty
            // sequence of tuples.
            var (distance, nearest) = prints.Where(p => p != sound).Min(p => (sound.DistanceTo(p), p.Name));
            Console.WriteLine(
                $"{sound.Name,-34}{sound.Seconds,6:0.00} s {loudness,4:0} dB, small speaker {small - loudness,4:0.0}, middle {sound.MiddleHz,5:0} Hz, like {nearest} but for {distance:0.0} dB");
        }
        return 0;
    }

    static Print Take(AudioClip clip)
    {
        var samples = clip.Make();
        // At least 24 columns, so that DistanceTo can read a short clip as silence after its end.
        // The extra column takes the frames left over after the last full slice.
        var energy = new double[Bands, Math.Max(Slices, clip.Frames / Slice + 1)];
        int sides = clip.IsStereo ? 2 : 1;
        for (int band = 0; band < Bands; band++)
        {
            // A resonator as wide as the band.
            double turn = Math.Tau * HzOf(band) / AudioClip.Rate, width = Math.Sin(turn) / 12, now = 0, before = 0, last = 0, older = 0;
            for (int i = 0; i < clip.Frames; i++)
            {
                // Stereo clips are measured by the first channel alone. Dividing by 32768 brings
                // 16-bit samples into the range from -1 to 1.
                double x = samples[i * sides] / 32768.0, y = (width * (x - older) + 2 * Math.Cos(turn) * now - (1 - width) * before) / (1 + width);
                (older, last, before, now) = (last, x, now, y);
                // Dividing by the slice length makes each cell a mean power and not a sum that
                // grows with the length.
                energy[band, i / Slice] += y * y / Slice;
            }
        }
        return new(clip.Name, clip.Length, energy);
    }
}
