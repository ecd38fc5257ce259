/*
 * Writes sound recipes as JSON into a temporary content folder, lets the sound library build clips
 * from them and measures the samples. Clip puts the given recipe under the name SOUND beside a
 * plain "tone" that lasts 0.2 seconds, which other recipes can refer to. Pitch is judged by Hz,
 * length by the clip itself, and broken recipes by the message of the exception that Clip lets
 * through.
 */
namespace Trovanites.Engine.Tests;

public sealed class RecipeTests : IDisposable
{
    readonly TestContent content = new();
    public void Dispose() => content.Dispose();

    AudioClip Clip(string recipe)
    {
        content.Add("sounds/test.json", $$"""{"tone": {"layers": [{"decay": 0.2}]}, "SOUND": {{recipe}}}""");
        return SoundLibrary.In(content.Folder).Find("SOUND")!;
    }

    /// Zero crossings tell the pitch.
    static float Hz(AudioClip clip, float from, float to)
    {
        var s = clip.Make();
        int a = (int)(from * AudioClip.Rate), b = (int)(to * AudioClip.Rate);
        // Counts only rising crossings, one a wave, and divides by the time. Over 0.1 seconds one
        // crossing more or less is 10 Hz, hence the tolerance of 15. One sample is taken as one
        // frame, so the clip must be mono.
        return Enumerable.Range(a + 1, b - a - 1).Count(i => s[i - 1] < 0 && s[i] >= 0) / (to - from);
    }

    [Fact]
    public void A_row_of_tones_sounds_one_after_another()
    {
        var clip = Clip("""{"like": "tone", "notes": "A4 . a5", "gap": 0.1, "volume": 0.5}""");
        // Notes begin 0.1 apart and the dot is a rest, so a5 starts at 0.2 and ends at 0.4.
        Assert.Equal(0.4f, clip.Length, 0.005f);
        Assert.Equal(440, Hz(clip, 0, 0.1f), 15f);
        Assert.Equal(880, Hz(clip, 0.25f, 0.35f), 15f);
    }

    [Fact]
    public void Instruments_sound_together_and_end_by_themselves()
    {
        var clip = Clip("""{"pitch": 12, "parts": [{"sound": "tone", "notes": "A3"}, {"sound": "tone", "notes": "A4 A4", "step": 0.1, "delay": 0.3}]}""");
        // The second part's last note starts at 0.3 + 0.1 and lasts 0.2. The pitch of 12 semitones
        // doubles 220 to 440 and 440 to 880.
        Assert.Equal((0.6f, false), (MathF.Round(clip.Length, 2), clip.IsStereo));
        Assert.Equal(440, Hz(clip, 0, 0.1f), 15f);
        Assert.Equal(880, Hz(clip, 0.4f, 0.5f), 15f);
    }

    [Fact]
    public void A_name_with_semitones_is_the_same_sound_moved()
    {
        Clip("""{"like": "tone", "notes": "A4"}""");
        var library = SoundLibrary.In(content.Folder);
        Assert.Equal(880, Hz(library.Find("SOUND+12")!, 0, 0.1f), 15f);
        Assert.Equal(220, Hz(library.Find("SOUND-12")!, 0, 0.1f), 15f);
        // A sign without a number finds nothing, nor does a shift of an unknown name.
        Assert.Null(library.Find("SOUND+"));
        Assert.Null(library.Find("NOISE+12"));
    }

    [Theory]
    [InlineData("pluck")]
    [InlineData("saw")]
    [InlineData("square")]
    [InlineData("triangle")]
    public void Every_wave_keeps_its_pitch(string wave) =>
        Assert.Equal(220, Hz(Clip($$$"""{"notes": "A3", "layers": [{"wave": "{{{wave}}}", "hold": 0.5, "decay": 0.5, "lowpass": 400}]}"""), 0.2f, 0.5f), 6f);

    /// <summary>
    /// In the second case four steps of one beat at tempo 120, half a second each, make the 2
    /// seconds.
    /// </summary>
    [Theory]
    [InlineData("""{"loop": 1, "reverb": {"seconds": 0.5, "share": 0.3}, "layers": [{"attack": 0.2, "sustain": 1, "release": 0.2}]}""", 1)]
    [InlineData("""
        {"tempo": 120, "parts": [
            {"sound": "tone", "step": 1, "play": "a a+2", "patterns": {"a": "C4 E4+G4"}}, {"sound": "tone", "step": 0.25, "play": "b", "patterns": {"b": "x . ."}}
        ]}
        """, 2)]
    public void Loops_end_as_they_begin(string recipe, float seconds)
    {
        var clip = Clip(recipe);
        var s = clip.Make();
        int sides = clip.IsStereo ? 2 : 1;
        Assert.Equal(seconds, clip.Length, 0.0001f);
        int usual = Enumerable.Range(sides, s.Length - sides).Max(i => Math.Abs(s[i] - s[i - sides]));
        // The jump from the last frame to the first may be no larger than the largest between
        // neighbours inside the clip.
        Assert.InRange(Math.Abs(s[0] - s[^sides]), 0, usual);
        // The end must still sound, or a clip that merely fades to silence would pass too.
        Assert.Contains(s[^4800..], v => Math.Abs((int)v) > 100);
    }

    [Theory]
    [InlineData("""{"like": "tone", "notes": "H4"}""", "'H4'")]
    [InlineData("""{"like": "tune"}""", "'tune'")]
    [InlineData("""{"like": "SOUND"}""", "itself")]
    [InlineData("""{"layers": [{"wave": "sinus"}]}""", "wave")]
    [InlineData("""{"layers": [{"lowpas": 3}]}""", "lowpas")]
    [InlineData("""{"layers": []}""", "length")]
    [InlineData("""{"tempo": 90, "parts": [{"sound": "tone", "play": "b", "patterns": {"a": "C4"}}]}""", "'b'")]
    public void A_broken_recipe_names_the_sound(string recipe, string what)
    {
        var e = Assert.Throws<InvalidDataException>(() => Clip(recipe));
        Assert.Contains("SOUND", e.Message);
        Assert.Contains(what, e.Message);
    }
}
