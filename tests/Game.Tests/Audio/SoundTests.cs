/*
 * Measures the game's real sound files and their settings, so that a missing, clipped, late or
 * badly balanced sound fails a test. Moments turns a clip into one loudness value per 0.05 s, and
 * nearly all checks of balance are built on it: Loudness takes the loudest moment in decibels,
 * Weight the strongest stretch of several. Items joins the settings of all files read, and ClipsOf
 * leads from an item to its clips. No game is started here; the clips are made and computed
 * directly.
 */
namespace Trovanites.Game.Tests;

/// Nobody hears the sounds in a test, so they are measured.
public sealed class SoundTests
{
    const float Moment = 0.05f, SlowestAttack = 0.4f, Silence = 0.002f;

    static readonly SoundLibrary Library = SoundLibrary.In(GameFiles.Content);

    /// <summary>
    /// Files lying directly in the sounds folder are left out; those in its subfolders are read.
    /// </summary>
    static readonly AudioManagerSettings[] AllSettings =
        [.. Directory.EnumerateFiles(Path.Combine(GameFiles.Content, "sounds"), "*.json", SearchOption.AllDirectories)
            .Where(static f => Path.GetDirectoryName(f) != Path.Combine(GameFiles.Content, "sounds"))
            .Select(static f => StrictJson.Read<AudioManagerSettings>(GameFiles.Content, Path.GetRelativePath(GameFiles.Content, f)))];

    static IEnumerable<AudioItemSettings> Items => AllSettings.SelectMany(static s => s.AudioItemSettings);
    /// <summary>
    /// The null mark is silenced here, so a name without a clip surfaces as null.
    /// Every_item_has_one_sound looks for just that; the other tests would break on it with a less
    /// telling error.
    /// </summary>
    static IEnumerable<AudioClip> ClipsOf(AudioItemSettings item) =>
        (item.HasRandomVariations ? item.VariationClips : [item.Clip]).Select(static name => Library.Find(name)!);

    /// Loudness of each moment, as ears weigh it: little rumble, more of what is bright.
    static float[] Moments(AudioClip clip, float rumbleShare = 0.01f)
    {
        var samples = clip.Make();
        int sides = clip.IsStereo ? 2 : 1, length = (int)(Moment * AudioClip.Rate);
        // Rounds up, so a rest shorter than a moment gets its own entry: frames for 2.5 moments
        // give 3. That entry is still divided by the full length and so reads quieter.
        var moments = new float[(clip.Frames + length - 1) / length];
        float rumble = 0, dull = 0;
        for (int i = 0; i < clip.Frames; i++)
        {
            // In a stereo clip this takes the first side alone; the second is not measured.
            float s = samples[i * sides] / 32768f;
            // Both values trail the signal, rumble slowly and dull faster. A steady level is
            // caught up by both, so heard falls to 0, while quick changes pass and count up to 1.6
            // times. A larger rumbleShare makes rumble follow faster and takes away more of the
            // low end, which is how the test for small speakers uses it.
            rumble += (s - rumble) * rumbleShare;
            dull += (s - dull) * 0.2f;
            float heard = s - rumble + 0.6f * (s - dull);
            moments[i / length] += heard * heard / length;
        }
        return [.. moments.Select(MathF.Sqrt)];
    }

    [Fact]
    public void Every_item_has_one_sound()
    {
        var silent = Enum.GetValues<AudioItem>().Except([AudioItem.NONE, .. Items.Select(static i => i.Item)]);
        Assert.True(!silent.Any(), $"No file in content/sounds plays {string.Join(", ", silent)}");
        // Equal counts mean that no item is set twice, even in two different files.
        Assert.Equal(Items.Count(), Items.Select(static i => i.Item).Distinct().Count());
        Assert.All(Items, static i => Assert.DoesNotContain(null, ClipsOf(i)));
        Assert.All(Items.Where(static i => i.Loop), static i => Assert.Equal(0, i.InstanceCountLimit));
    }

    [Fact]
    public void Snapshots_turn_groups_that_channels_have()
    {
        string[] groups = [.. AllSettings.SelectMany(static s => s.AudioChannelSettings).Select(static c => c.MixerGroup).Distinct()];
        string[] turned = [.. AllSettings.SelectMany(static s => s.AudioSnapshotSettings).SelectMany(static s => s.Volumes.Keys).Distinct()];
        // A snapshot may name a group itself or a parent: "music" fits "music/main" through the
        // added slash, but would not fit a group that merely begins with the same letters.
        Assert.All(turned, name => Assert.Contains(groups, g => g == name || g.StartsWith(name + "/", StringComparison.Ordinal)));
        // Names are compared whole here, so turning a parent does not cover its children. Any new
        // group must be named by some snapshot or be added to this list.
        Assert.Equal(["interface"], groups.Except(turned));
    }

    [Fact]
    public void None_clips_whispers_or_comes_late() =>
        Assert.Empty(Items.SelectMany(static item => ClipsOf(item).Select(clip => Fault(clip, item.Loop))).OfType<string>());

    /// <summary>
    /// Gives the first fault found, or null, which the caller filters out with OfType. The cast to
    /// int matters because Math.Abs throws on the lowest short. A sound is late if it first passes
    /// a quarter of its peak at 0.4 s or after: moment 7 (0.35 s) is in time, moment 8 is not.
    /// Loops are spared this last check.
    /// </summary>
    static string? Fault(AudioClip clip, bool isLoop)
    {
        var moments = Moments(clip);
        float loudest = moments.Max();
        if (clip.Make().Max(static s => Math.Abs((int)s)) == short.MaxValue) return $"{clip} clips";
        if (loudest < 0.02f) return $"{clip} can hardly be heard";
        return isLoop || Array.FindIndex(moments, m => m > loudest / 4) * Moment < SlowestAttack ? null : $"{clip} comes late";
    }

    /// <summary>
    /// Decibels of the loudest moment: ten times the amplitude adds 20, and a difference of 3 is
    /// about 1.4 times.
    /// </summary>
    static float Loudness(string name) => 20 * MathF.Log10(Moments(Library.Find(name)!).Max());

    [Theory]
    [InlineData("DOG")]
    [InlineData("MOUSE")]
    [InlineData("STAG")]
    [InlineData("EAGLE")]
    [InlineData("BEAR")]
    [InlineData("HEN")]
    [InlineData("CAT")]
    [InlineData("MONKEY")]
    public void A_longer_chain_is_louder(string hero)
    {
        // Equal neighbours still pass, since sorting leaves them in place. The first orb must also
        // stand more than 3 dB above the normal hit.
        var order = ((string[])["IMPACT_LIGHT", "NORMAL", "ORB1", "ORB2", "ORB3", "ORB4", "ORB5", "ULTIMATE"]).Select(n => Loudness($"SFX_{hero}_{n}")).ToArray();
        Assert.True(order.SequenceEqual(order.Order()) && order[2] > order[1] + 3, string.Join(", ", order));
    }

    [Fact]
    public void Large_moments_stand_out()
    {
        float[] ultimates = [.. Library.Names.Where(static n => n.EndsWith("_ULTIMATE") && !n.Contains("MONSTER")).Select(Weight)];
        Assert.InRange(ultimates.Max() - ultimates.Min(), 0, 2);
        Assert.True(Weight("SFX_ASTRAL_END") > ultimates.Max());
        Assert.True(Weight("SFX_SLOT_JACKPOT") > Weight("SFX_SLOT_PRIZE") + 3);
        Assert.True(Weight("SFX_BOSS_FALL") > Weight("SFX_MONSTER_DEATH_NORMAL") + 3);

        // Only what lasts is large.
        static float Weight(string name)
        {
            var moments = Moments(Library.Find(name)!);
            // Slides a window of 8 moments, 0.4 s, over the clip and keeps the largest energy.
            // Squares are summed, hence 10 and not 20 before the logarithm. A short crack fills
            // one moment of the window and weighs less than a sound that holds the same level
            // throughout.
            return 10 * MathF.Log10(Enumerable.Range(0, moments.Length).Max(i => moments.Skip(i).Take(8).Sum(static m => m * m)));
        }
    }

    [Fact]
    public void Monsters_stay_below_the_heroes()
    {
        // Names with DEATH are kept out because SFX_MONSTER_DEATH_NORMAL has the same ending as
        // the heroes' normal hits.
        float heroes = Average(static n => n.EndsWith("_NORMAL") && !n.Contains("DEATH"));
        float monsters = Average(static n => n.StartsWith("SFX_MONSTER") && n.EndsWith("_ATTACK") && !n.Contains("BOSS") && !n.Contains("JESTER"));
        Assert.True(monsters < heroes - 2.5f, $"{monsters}, {heroes}");

        static float Average(Func<string, bool> isOne) => Library.Names.Where(isOne).Average(Loudness);
    }

    /// `burst`: seconds from the sound's start until the picture bursts.
    [Theory]
    [InlineData("UI_CHEST_OPEN", Rattling.Time)]
    [InlineData("UI_GEMPACK_OPEN", Rattling.Time)]
    [InlineData("UI_WISP_HATCHING", 1)]
    [InlineData("SFX_PRESTIGE_END", 4.1f)]
    [InlineData("SFX_EVENT_CRYSTAL_PIG_HIT", 0.5f)]
    [InlineData("SFX_CRYSTAL_CRACK_BURST", 0.15f)]
    public void A_show_is_loudest_once_it_bursts(string name, float burst)
    {
        // The first of the loudest moments, turned into seconds, may lie up to 0.45 s after the
        // burst but not before it. For a burst at 0.5 s, moment 12 (0.6 s) passes and moment 8
        // (0.4 s) fails.
        var moments = Moments(Library.Find(name)!);
        Assert.InRange(Array.IndexOf(moments, moments.Max()) * Moment, burst, burst + 0.45f);
    }

    [Fact]
    public void Families_are_equally_loud()
    {
        // A family is a channel plus the second word of the item's name, so
        // SFX_CRYSTAL_CRACK_BURST counts under CRYSTAL. Families with fewer than five items are
        // dropped. Peaks are averaged before they become decibels, and the quietest and loudest
        // family must lie less than 4 dB apart.
        var families = Items.Where(static i => !i.Loop && i.Channel is not (AudioChannel.BATTLE_LEFT or AudioChannel.BATTLE_RIGHT) && i.Item != AudioItem.SFX_SPARKS_PICKUP)
            .GroupBy(static i => (i.Channel, Family: i.Item.ToString().Split('_')[1]))
            .Where(static f => f.Count() >= 5)
            .ToDictionary(static f => f.Key.ToString(), static f => 20 * MathF.Log10(f.SelectMany(ClipsOf).Average(static c => Moments(c).Max())));
        Assert.True(families.Values.Max() - families.Values.Min() < 4, string.Join(", ", families));
    }

    /// They have next to nothing below 250 Hz.
    [Fact]
    public void Small_speakers_lose_no_sound() =>
        Assert.DoesNotContain(
            Items.SelectMany(ClipsOf).Distinct().Select(static c => (Clip: c, Left: Moments(c, 0.032f).Max() / Moments(c).Max())).OrderBy(static c => c.Left),
            static c => c.Left < 0.6f);

    /// With closed eyes one knows what was won.
    [Fact]
    public void Rarer_things_sound_longer_and_fuller()
    {
        var sounds = ((string[])["COMMON", "RARE", "EPIC", "LEGENDARY"]).Select(static r => Moments(Library.Find("UI_ITEM_" + r)!)).ToArray();
        for (int i = 1; i < sounds.Length; i++)
        {
            // Each rarity needs at least 1.2 times the one before, so from COMMON to LEGENDARY
            // both length and energy grow by 1.728 or more.
            Assert.True(Heard(sounds[i]) >= 1.2f * Heard(sounds[i - 1]), string.Join(", ", sounds.Select(Heard)));
            Assert.True(Fullness(sounds[i]) >= 1.2f * Fullness(sounds[i - 1]), string.Join(", ", sounds.Select(Fullness)));
        }

        static float Heard(float[] moments) => moments.Count(static m => m > 0.02f) * Moment;
        static float Fullness(float[] moments) => moments.Sum(static m => m * m);
    }

    [Theory]
    [InlineData("BGM_MAIN")]
    [InlineData("BGM_LIMBO")]
    [InlineData("SFX_COMIC_LOOP")]
    [InlineData("SFX_PRESTIGE_LOOP")]
    [InlineData("SFX_ASTRAL_LOOP")]
    [InlineData("SFX_MONKEY_ULTIMATE_LOOP")]
    public void Loops_have_no_gap(string name)
    {
        var clip = Library.Find(name)!;
        var samples = clip.Make();
        int sides = clip.IsStereo ? 2 : 1, usual = 0;
        // Finds the largest step between neighbouring samples of the same side; in stereo these
        // lie two apart.
        for (int i = sides; i < samples.Length; i++) usual = Math.Max(usual, Math.Abs(samples[i] - samples[i - sides]));
        // The jump from the last frame back to the first may be no larger than that step, or the
        // seam would click. A clip ending at 900 and starting at 1000 needs a step of 100
        // somewhere inside.
        Assert.InRange(Math.Abs(samples[0] - samples[^sides]), 0, usual);
        Assert.All(Moments(clip), static m => Assert.True(m > Silence));
    }
}
