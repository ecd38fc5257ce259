namespace Trovanites.Engine;

/// Makes the samples of one recipe.
sealed class SoundMaker
{
    const float Peak = 0.9f, Loudness = 0.22f;
    const int Moment = AudioClip.Rate / 20;

    readonly record struct Tone(SoundRecipe Sound, float Pitch, float Held);
    readonly record struct Strike(Tone Tone, int Frame, float Gain, float Pan);

    readonly SoundRecipe recipe;
    readonly List<Strike> strikes = [];

    /// Without the part of a loop that sounds into its beginning.
    public int Frames { get; }
    public bool IsStereo => recipe.Stereo || recipe.IsSong;

    /// `find` gives the sounds that a song's parts play.
    public SoundMaker(SoundRecipe recipe, Func<string, SoundRecipe> find)
    {
        this.recipe = recipe;
        if (recipe.IsSong) Frames = Compose(find);
        else
        {
            foreach (var n in Notes.Read(recipe.Notes, recipe.Pitch).Notes)
                strikes.Add(new(new(recipe, n.Pitch, recipe.Loop > 0 ? recipe.Loop : Math.Max(recipe.Held, n.Steps * recipe.Gap)), (int)(n.Step * recipe.Gap * AudioClip.Rate), n.Loudness, 0));
            Frames = recipe.Loop > 0 ? (int)(recipe.Loop * AudioClip.Rate) : End();
        }
        if (Frames <= 0) throw new FormatException("the sound has no length");
    }

    int End() => strikes.Count == 0 ? 0 : strikes.Max(s => s.Frame + FramesOf(s.Tone)) + (int)(recipe.Tail * AudioClip.Rate);

    static int FramesOf(Tone tone) => tone.Sound.Layers.Length == 0 ? 0 : (int)(tone.Sound.Layers.Max(l => l.Delay + l.Length(tone.Held)) * AudioClip.Rate) + 1;

    int Compose(Func<string, SoundRecipe> find)
    {
        float beat = 60 / recipe.Tempo;
        var parts = recipe.Parts.Select(p => (Part: p, Row: Unroll(p))).ToList();
        int frames = (int)MathF.Round(parts.Max(p => p.Row.Steps * p.Part.Step) * beat * AudioClip.Rate);
        foreach (var (part, row) in parts)
        {
            var sound = find(part.Sound);
            double step = part.Step * (double)beat * AudioClip.Rate;
            for (int lap = 0; lap * row.Steps * step < frames - 1; lap++)
                foreach (var n in row.Notes)
                    if ((int)((lap * row.Steps + n.Step) * step) is var at && at < frames)
                        strikes.Add(new(new(sound, n.Pitch + sound.Pitch, (float)(n.Steps * step / AudioClip.Rate)), at, n.Loudness * part.Volume * sound.Volume, part.Pan));
        }
        return frames;
    }

    /// "verse verse+5 chorus": patterns one after another, moved by semitones.
    static (List<Note> Notes, int Steps) Unroll(SongPart part)
    {
        var (notes, steps) = (new List<Note>(), 0);
        foreach (string word in part.Play.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            int sign = word.IndexOfAny(['+', '-']);
            string name = sign < 0 ? word : word[..sign];
            if (!part.Patterns.TryGetValue(name, out string? pattern)) throw new FormatException($"the part '{part.Sound}' has no pattern '{name}'");
            var read = Notes.Read(pattern, sign < 0 ? 0 : int.Parse(word[sign..]));
            notes.AddRange(read.Notes.Select(n => n with { Step = n.Step + steps }));
            steps += read.Steps;
        }
        return (notes, steps);
    }

    public short[] Make()
    {
        int length = recipe.IsSong || recipe.Loop > 0 ? Math.Max(Frames, End()) : Frames, sides = IsStereo ? 2 : 1;
        var mix = new float[sides][];
        for (int side = 0; side < sides; side++) mix[side] = new float[length];
        var tones = new Dictionary<Tone, float[][]>();
        foreach (var s in strikes) tones.TryAdd(s.Tone, []);
        if (tones.Count > 8) Parallel.ForEach(tones.Keys.ToArray(), t => { var made = Play(t, sides); lock (tones) tones[t] = made; });
        else foreach (var t in tones.Keys.ToArray()) tones[t] = Play(t, sides);
        foreach (var s in strikes)
            for (int side = 0; side < sides; side++)
                Add(tones[s.Tone][side], mix[side].AsSpan(s.Frame), s.Gain * Side(s.Pan, side, sides));
        for (int side = 0; side < sides; side++)
        {
            if (recipe.Echo != null) Room.Add(recipe.Echo, mix[side]);
            if (recipe.Reverb != null) Room.Add(recipe.Reverb, mix[side], side * 23);
            // What rings on after a loop's end belongs to its beginning.
            for (int i = Frames; i < length; i++) mix[side][i % Frames] += mix[side][i];
        }
        return Pack(mix);
    }

    static float Side(float pan, int side, int sides) => sides == 1 ? 1 : MathF.Min(1, side == 0 ? 1 - pan : 1 + pan);

    static float[][] Play(Tone tone, int sides)
    {
        int frames = FramesOf(tone);
        bool wide = sides > 1 && tone.Sound.Layers.Any(static l => l.Pan != 0 || l.Detune != 0);
        var left = new float[frames];
        var right = wide ? new float[frames] : left;
        var single = wide ? new float[frames] : left;
        uint seed = 1;
        foreach (var layer in tone.Sound.Layers)
        {
            // A detuned layer is two voices, one more to the left, one more to the right.
            for (int voice = layer.Detune == 0 ? 0 : -1; voice <= 1; voice += 2)
            {
                LayerVoice.Add(layer, tone.Pitch + voice * layer.Detune / 100, tone.Held, single, seed += 77);
                if (!wide) continue;
                float pan = layer.Pan + voice * 0.4f;
                Add(single, left, Side(pan, 0, 2));
                Add(single, right, Side(pan, 1, 2));
                Array.Clear(single);
            }
        }
        return sides == 1 ? [left] : [left, right];
    }

    static void Add(ReadOnlySpan<float> from, Span<float> to, float gain)
    {
        int i = 0, width = System.Numerics.Vector<float>.Count;
        for (; i + width <= from.Length; i += width) (new System.Numerics.Vector<float>(to[i..]) + new System.Numerics.Vector<float>(from[i..]) * gain).CopyTo(to[i..]);
        for (; i < from.Length; i++) to[i] += from[i] * gain;
    }

    /// All sounds are equally loud in their loudest moment, times their volume, as far as their peaks allow.
    short[] Pack(float[][] mix)
    {
        float peak = 1e-6f, loudest = 1e-12f;
        foreach (var side in mix)
            for (int at = 0; at < Frames; at += Moment)
            {
                float sum = 0;
                foreach (float s in side.AsSpan(at, Math.Min(Moment, Frames - at)))
                {
                    sum += s * s;
                    peak = MathF.Max(peak, MathF.Abs(s));
                }
                loudest = MathF.Max(loudest, sum / Moment);
            }
        float scale = Math.Clamp(recipe.Volume, 0, 1) * MathF.Min(Peak / peak, Loudness / MathF.Sqrt(loudest)) * short.MaxValue;
        var packed = new short[Frames * mix.Length];
        for (int side = 0; side < mix.Length; side++)
            for (int i = 0; i < Frames; i++) packed[i * mix.Length + side] = (short)MathF.Round(mix[side][i] * scale);
        return packed;
    }
}
