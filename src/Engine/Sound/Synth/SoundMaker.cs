/*
 * Turns a recipe into packed 16-bit samples. The constructor only plans: it makes strikes from
 * notes or song parts and fixes `Frames`. `Make` then renders each distinct tone once, adds it
 * wherever it is struck, applies echo and reverb, folds a loop's tail into its start and packs the
 * result. The float buffers come from a pool shared by all makers and go back once they are read.
 * Parallel tasks share no array they write to: each tone has its own, and each side of the mix
 * belongs to one task.
 */
using System.Buffers;
using System.Runtime.CompilerServices;

namespace Trovanites.Engine;

/// Makes the samples of one recipe.
sealed class SoundMaker
{
    const float Peak = 0.9f, Loudness = 0.22f;
    const int Moment = AudioClip.Rate / 20, TonesAtOnce = 8;

    /// Made anew each time, the arrays of all sounds would add up to half a gigabyte.
    static ArrayPool<float> spare = ArrayPool<float>.Create();

    /// <summary>
    /// Strikes with equal tones share one rendering. That works because `Play` depends on nothing
    /// but the tone and the number of sides, and starts its noise from the same seed each time.
    /// </summary>
    readonly record struct Tone(SoundRecipe Sound, float Pitch, float Held);
    readonly record struct Strike(Tone Tone, int Frame, float Gain, float Pan);

    readonly SoundRecipe recipe;
    readonly List<Strike> strikes = [];

    /// Without the part of a loop that sounds into its beginning.
    public int Frames { get; }
    public bool IsStereo => recipe.Stereo || recipe.Tempo > 0;

    /// `find` gives the sounds that a song's parts play.
    public SoundMaker(SoundRecipe recipe, Func<string, SoundRecipe> find)
    {
        this.recipe = recipe;
        if (recipe.IsSong) Frames = Compose(find);
        else
        {
            // A loop holds its tones for the whole loop. Otherwise the longer of `Held` and the
            // written steps counts: "C4 - -" with a gap of 0.1 is held for at least 0.3 seconds.
            foreach (var n in Notes.Read(recipe.Notes, recipe.Pitch).Notes)
                strikes.Add(new(new(recipe, n.Pitch, recipe.Loop > 0 ? recipe.Loop : Math.Max(recipe.Held, n.Steps * recipe.Gap)), (int)(n.Step * recipe.Gap * AudioClip.Rate), n.Loudness, 0));
            Frames = recipe.Loop > 0 ? (int)(recipe.Loop * AudioClip.Rate) : End();
        }
        if (Frames <= 0) throw new FormatException("the sound has no length");
    }

    /// <summary>
    /// The tone that ends last decides, which need not be the one struck last.
    /// </summary>
    int End() => strikes.Count == 0 ? 0 : strikes.Max(s => s.Frame + FramesOf(s.Tone)) + (int)(recipe.Tail * AudioClip.Rate);

    /// <summary>
    /// The extra frame makes up for the fraction that is cut off, so each layer fits with its
    /// delay.
    /// </summary>
    static int FramesOf(Tone tone) => tone.Sound.Layers.Length == 0 ? 0 : (int)(tone.Sound.Layers.Max(l => l.Delay + l.Length(tone.Held)) * AudioClip.Rate) + 1;

    /// With a tempo the parts go round until the longest one ends; without, they play once and their steps are seconds.
    int Compose(Func<string, SoundRecipe> find)
    {
        // Seconds per beat: a tempo of 120 gives 0.5, so a part with a step of 0.5 moves on every
        // quarter of a second.
        double beat = recipe.Tempo > 0 ? 60 / recipe.Tempo : 1;
        var parts = recipe.Parts.Select(p => (Part: p, Row: Unroll(p))).ToList();
        // A part of 16 steps of half a beat lasts 8 beats, which is 4 seconds at a tempo of 120.
        int frames = (int)Math.Round(parts.Max(p => p.Part.Delay + p.Row.Steps * p.Part.Step) * beat * AudioClip.Rate);
        foreach (var (part, row) in parts)
        {
            var sound = find(part.Sound);
            double step = part.Step * beat * AudioClip.Rate, start = part.Delay * beat * AudioClip.Rate;
            // Short parts are repeated under the longest one. The one frame of slack keeps
            // rounding from starting another lap at the very end, and strikes at or past the end
            // are dropped.
            for (int lap = 0; lap * row.Steps * step < frames - 1 && (lap == 0 || recipe.GoesRound); lap++)
                foreach (var n in row.Notes)
                    if ((int)(start + (lap * row.Steps + n.Step) * step) is var at && at < frames)
                        strikes.Add(new(new(sound, n.Pitch + sound.Pitch, (float)(n.Steps * step / AudioClip.Rate)), at, n.Loudness * part.Volume * sound.Volume, part.Pan));
        }
        // A song that goes round keeps its exact length in beats, so that it repeats in time; its
        // tail is folded in later. One that plays once lasts until the tail is over.
        return recipe.GoesRound ? frames : End();
    }

    /// "verse verse+5 chorus": patterns one after another, moved by semitones.
    (List<Note> Notes, int Steps) Unroll(SongPart part)
    {
        // A part's own notes win over its patterns.
        if (part.Notes.Length > 0) return Notes.Read(part.Notes, recipe.Pitch);
        var (notes, steps) = (new List<Note>(), 0);
        foreach (string word in part.Play.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // "verse+5" splits into the name "verse" and a shift of 5 semitones, so a pattern
            // whose name holds a plus or minus cannot be found.
            int sign = word.IndexOfAny(['+', '-']);
            string name = sign < 0 ? word : word[..sign];
            if (!part.Patterns.TryGetValue(name, out string? pattern)) throw new FormatException($"the part '{part.Sound}' has no pattern '{name}'");
            var read = Notes.Read(pattern, recipe.Pitch + (sign < 0 ? 0 : int.Parse(word[sign..])));
            // Each pattern counts its steps from 0, so it is moved behind those before it: after
            // one of 16 steps, the next starts at 16.
            notes.AddRange(read.Notes.Select(n => n with { Step = n.Step + steps }));
            steps += read.Steps;
        }
        return (notes, steps);
    }

    public short[] Make()
    {
        // What goes round needs room past `Frames` for tones and tail still ringing there. For the
        // rest, `Frames` already reaches to the end.
        int length = recipe.GoesRound ? Math.Max(Frames, End()) : Frames, sides = IsStereo ? 2 : 1;
        var mix = Sound.Silence(length, sides);
        // All tones of a song at once would take hundreds of megabytes.
        foreach (var some in strikes.GroupBy(static s => s.Tone).Chunk(TonesAtOnce))
        {
            var tones = new Sound[some.Length];
            Parallel.For(0, some.Length, i => tones[i] = Play(some[i].Key, sides));
            Parallel.For(0, sides, side =>
            {
                // Strikes of one side may overlap, which is why they are added one after another
                // within its task. The mix reaches at least to `End`, so each tone fits behind its
                // frame.
                for (int i = 0; i < some.Length; i++)
                    foreach (var s in some[i]) Add(tones[i][side], mix[side][s.Frame..], s.Gain * Side(s.Pan, side, sides));
            });
            // Only now have both sides read the tones; given back earlier, their arrays could be
            // rented and overwritten.
            foreach (var tone in tones) tone.GiveBack();
        }
        Parallel.For(0, sides, side =>
        {
            var all = mix[side];
            if (recipe.Echo != null) Room.Add(recipe.Echo, all);
            // The echo comes first, so its repeats get reverb too. The right side's lines are 23
            // samples longer.
            if (recipe.Reverb != null) Room.Add(recipe.Reverb, all, side * 23);
            // What rings on after a loop's end belongs to its beginning.
            for (int i = Frames; i < length; i++) all[i % Frames] += all[i];
        });
        var packed = Pack(mix, sides);
        mix.GiveBack();
        return packed;
    }

    /// When no more sounds are made.
    public static void ForgetSpare() => spare = ArrayPool<float>.Create();

    /// Samples of one or two sides.
    readonly record struct Sound(float[] Left, float[] Right, int Frames)
    {
        /// <summary>
        /// Rented arrays may be longer than asked and hold old samples, hence the clearing here and
        /// the cut to `Frames` in the indexer. With one side, `Left` and `Right` are the same
        /// array, which `GiveBack` must return only once.
        /// </summary>
        public static Sound Silence(int frames, int sides)
        {
            float[] left = spare.Rent(frames);
            var silence = new Sound(left, sides > 1 ? spare.Rent(frames) : left, frames);
            for (int side = 0; side < sides; side++) silence[side].Clear();
            return silence;
        }

        public Span<float> this[int side] => (side == 0 ? Left : Right).AsSpan(0, Frames);

        public void GiveBack()
        {
            spare.Return(Left);
            if (Right != Left) spare.Return(Right);
        }
    }

    /// <summary>
    /// The middle leaves both sides at full gain and panning only lowers the far one: 0.5 gives 0.5
    /// on the left and 1 on the right.
    /// </summary>
    static float Side(float pan, int side, int sides) => sides == 1 ? 1 : MathF.Min(1, side == 0 ? 1 - pan : 1 + pan);

    static Sound Play(Tone tone, int sides)
    {
        int frames = FramesOf(tone);
        // Without pan or detune both sides would be equal, so one array is enough, even for a
        // stereo mix.
        bool wide = sides > 1 && tone.Sound.Layers.Any(static l => l.Pan != 0 || l.Detune != 0);
        var all = Sound.Silence(frames, wide ? 2 : 1);
        var single = wide ? Sound.Silence(frames, 1) : all;
        uint seed = 1;
        foreach (var layer in tone.Sound.Layers)
        {
            // A detuned layer is two voices, one more to the left, one more to the right.
            for (int voice = layer.Detune == 0 ? 0 : -1; voice <= 1; voice += 2)
            {
                // Detune counts in hundredths of a semitone: 10 puts the two voices 0.1 below and
                // above the pitch. A new seed per voice keeps their noise from being the same.
                LayerVoice.Add(layer, tone.Pitch + voice * layer.Detune / 100, tone.Held, single[0], seed += 77);
                if (!wide) continue;
                float pan = layer.Pan + voice * 0.4f;
                for (int side = 0; side < 2; side++) Add(single[0], all[side], Side(pan, side, 2));
                // `LayerVoice.Add` adds to what is there, so the last voice would sound again in
                // the next.
                single[0].Clear();
            }
        }
        if (wide) single.GiveBack();
        return all;
    }

    static void Add(ReadOnlySpan<float> from, Span<float> to, float gain)
    {
        // Whole vectors first, then the rest singly: 100 samples at a width of 8 are 12 vectors
        // and 4 samples. `to` must be at least as long as `from`.
        int i = 0, width = System.Numerics.Vector<float>.Count;
        for (; i + width <= from.Length; i += width) (new System.Numerics.Vector<float>(to[i..]) + new System.Numerics.Vector<float>(from[i..]) * gain).CopyTo(to[i..]);
        for (; i < from.Length; i++) to[i] += from[i] * gain;
    }

    /// All sounds are equally loud in their loudest moment, times their volume, as far as their peaks allow.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    short[] Pack(Sound mix, int sides)
    {
        // These tiny starting values keep the divisions below finite when the mix is silent.
        float peak = 1e-6f, loudest = 1e-12f;
        for (int side = 0; side < sides; side++)
        {
            // Ears hardly notice rumble and are keen above 1500 Hz.
            float rumble = 0, dull = 0;
            for (int at = 0; at < Frames; at += Moment)
            {
                float sum = 0;
                foreach (float s in mix[side].Slice(at, Math.Min(Moment, Frames - at)))
                {
                    peak = MathF.Max(peak, MathF.Abs(s));
                    rumble += (s - rumble) * 0.008f;
                    float clear = s - rumble;
                    dull += (clear - dull) * 0.18f;
                    float heard = clear + 0.6f * (clear - dull);
                    sum += heard * heard;
                }
                // A last moment that is cut short is still divided by a full one, so a brief rest
                // counts as quieter.
                loudest = MathF.Max(loudest, sum / Moment);
            }
        }
        // The smaller factor wins: a peak of 0.5 allows 1.8 and a loudness of 0.1 asks for 2.2, so
        // 1.8 is taken. Peaks thus stay within 0.9 of the range of a short, and one scale for both
        // sides keeps their balance.
        float scale = Math.Clamp(recipe.Volume, 0, 1) * MathF.Min(Peak / peak, Loudness / MathF.Sqrt(loudest)) * short.MaxValue;
        var packed = new short[Frames * sides];
        for (int side = 0; side < sides; side++)
        {
            var samples = mix[side];
            for (int i = 0; i < Frames; i++) packed[i * sides + side] = (short)MathF.Round(samples[i] * scale);
        }
        return packed;
    }
}
