/*
 * Listens to the mixer without a sound device: the tests make clips from formulas, play them
 * through sources, and pull samples from the output with Hear, as a device would. Engine steps
 * pass on what was played, changed or paused and let time run, so a step comes between a change
 * and listening to it. Tests that only ask whether a source is playing use silent clips and never
 * fill a buffer. Mixer and Clock are static, so their state is shared with the engine under test.
 */
namespace Trovanites.Engine.Tests;

public sealed class MixerTests
{
    readonly GameEngine engine = new(new HeadlessHost(), new() { Stepped = true, ContentFolder = "no-content" });

    /// <summary>
    /// Takes one sample per frame from -1 to 1 and scales it to 16 bits. The clip is made at once,
    /// so its samples are there when it is played.
    /// </summary>
    static AudioClip Clip(int frames, Func<int, float> sample)
    {
        var clip = new AudioClip("test", frames, false, () => [.. Enumerable.Range(0, frames).Select(i => (short)(sample(i) * short.MaxValue))]);
        clip.Make();
        return clip;
    }

    static AudioClip Silence(float seconds) => Clip((int)(seconds * AudioClip.Rate), i => 0);

    static AudioSource Source(AudioClip? clip = null, bool loop = false)
    {
        var source = new GameObject("source").Add<AudioSource>();
        (source.Clip, source.Loop) = (clip, loop);
        return source;
    }

    /// <summary>
    /// Two floats a frame, left and right in turn; each call goes on where the last one stopped.
    /// </summary>
    static float[] Hear(int frames)
    {
        var stereo = new float[frames * 2];
        Mixer.Output.Fill(stereo);
        return stereo;
    }

    /// <summary>
    /// Compares each sample with the one two places before, which is the same side one frame
    /// earlier. A click would show as a large jump.
    /// </summary>
    static float LargestStep(float[] stereo) => Enumerable.Range(2, stereo.Length - 2).Max(i => MathF.Abs(stereo[i] - stereo[i - 2]));

    [Fact]
    public void Without_a_device_a_sound_ends_after_its_length_in_unscaled_time()
    {
        var source = Source(Silence(1));
        source.Play();
        Clock.Scale = 0;
        engine.Step(0.6);
        Mixer.Paused = true;
        engine.Step(5);
        Mixer.Paused = false;
        Assert.True(source.IsPlaying);
        // The first sound has 0.4 seconds left, as the 5 paused seconds don't count. After another
        // 0.5 only this second one keeps the source playing, and 0.6 later it has ended too.
        source.PlayOnce(Silence(1));
        engine.Step(0.5);
        Assert.True(source.IsPlaying);
        engine.Step(0.6);
        Assert.False(source.IsPlaying);
    }

    /// All of a pause would sound at its end, together.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_begins_in_a_pause_is_left_out_but_for_loops(bool isMinimised)
    {
        var (shot, music) = (Source(Silence(1)), Source(Silence(1), loop: true));
        if (isMinimised) engine.SetPaused(true);
        else Mixer.Paused = true;
        shot.Play();
        music.Play();
        // The one-shot is dropped at once, not held back, while the loop counts as playing.
        Assert.Equal((false, true), (shot.IsPlaying, music.IsPlaying));
    }

    /// A wireless headset takes seconds to begin. All sounds of a fight would come then, together.
    [Fact]
    public void A_device_that_takes_its_time_hears_what_still_sounds()
    {
        const int Second = AudioClip.Rate;
        // Calls the output once without taking any frames.
        Hear(0);
        for (int i = 0; i < 10; i++) Source(Clip(Second / 10, static _ => 0.5f)).Play();
        Source(Clip(3 * Second, static i => i < 2 * Second ? 0 : 0.25f)).Play();
        engine.Step(1);
        Source(Clip(Second, static i => i < Second / 4 ? 0.125f : 0)).Play();
        engine.Step(1.1);
        Source(Clip(Second, static i => i < Second / 4 ? 0.125f : 0)).Play();
        engine.Step(0.02);
        // At 2.12 seconds the long clip has passed its two silent ones and gives 0.25, and the
        // last clip is still in its loud quarter with 0.125. The ten short clips and the one begun
        // at 1 second are over and must not add to the sum.
        Assert.Equal(0.375f, Hear(480)[^1], 0.001f);
    }

    [Fact]
    public void The_oldest_one_shot_gives_way_never_a_loop()
    {
        var music = Source(Silence(1), loop: true);
        music.Play();
        var shots = Enumerable.Range(0, 32).Select(_ => Source(Silence(1))).ToList();
        foreach (var shot in shots) shot.Play();
        Assert.True(music.IsPlaying);
        // With the loop that makes 33 sounds. The first shot has given way, though the loop began
        // before it.
        Assert.Equal([false, true, true], shots.Take(3).Select(s => s.IsPlaying));
    }

    [Fact]
    public void A_loop_has_no_gap()
    {
        Source(Clip(1000, i => 0.5f * MathF.Sin(MathF.Tau * i / 100)), loop: true).Play();
        engine.Step(0);
        var heard = Hear(5000);
        // The clip holds ten whole waves, so the same formula goes on over the seam; 5000 frames
        // cross it four times.
        for (int i = 0; i < 5000; i++) Assert.Equal(0.5f * MathF.Sin(MathF.Tau * i / 100), heard[i * 2], 0.001f);
    }

    /// Each part is a level of its own.
    [Fact]
    public void A_song_plays_its_parts_in_the_order_of_the_place()
    {
        const int Part = 4800;
        var clip = new AudioClip("song", 3 * Part, false, static () => [.. Enumerable.Range(0, 3 * Part).Select(static i => (short)(i / Part * 8000))])
        {
            Orders = new Dictionary<string, int[]> { ["coast"] = [1, 3, 2, 3] },
        };
        clip.Make();
        var source = Source(clip, loop: true);
        source.Order = "coast";
        source.Play();
        engine.Step(0);
        // Orders count parts from 1, levels from 0: 1, 3, 2, 3 is heard as 0, 2, 1, 2 and then
        // starts again.
        Assert.Equal([0, 2, 1, 2, 0, 2], Parts(6));
        source.Order = "elsewhere";
        engine.Step(0);
        // There is no order of this name. The part whose turn it was, level 1, still comes, and
        // the clip's own order goes on from there.
        Assert.Equal([1, 2, 0, 1], Parts(4));

        // Index Part in a stereo buffer is the frame in the middle of the part, well away from its
        // edges.
        static int[] Parts(int count) => [.. Enumerable.Range(0, count).Select(static _ => (int)MathF.Round(Hear(Part)[Part] * short.MaxValue / 8000))];
    }

    [Fact]
    public void Many_loud_sounds_stay_within_the_range()
    {
        for (int i = 0; i < 32; i++) Source(Clip(100, i => i < 50 ? 1 : -1), loop: true).Play();
        engine.Step(0);
        Assert.All(Hear(4800), s => Assert.InRange(s, -1, 1));
        // The plain sum would be 32. The peak must be held below 1 and yet stay loud.
        Assert.InRange(Hear(4800).Max(), 0.8f, 0.96f);
    }

    [Fact]
    public void Stopping_muting_and_pausing_do_not_click()
    {
        var (first, second) = (Source(Clip(100, i => 0.4f), loop: true), Source(Clip(100, i => 0.4f), loop: true));
        first.Play();
        second.Play();
        engine.Step(0);
        Hear(480);
        first.Stop();
        second.Mute = true;
        engine.Step(0.01);
        var fading = Hear(480);
        // A sudden cut would be a step of up to 0.8. The lower limit proves that there was
        // something to fade.
        Assert.InRange(LargestStep(fading), 0.001f, 0.01f);
        Assert.Equal(0, fading[^1]);
        Assert.True(second.IsPlaying);
        second.Mute = false;
        engine.Step(0.01);
        Hear(480);
        Mixer.Paused = true;
        engine.Step(0.01);
        Assert.InRange(LargestStep(Hear(480)), 0.001f, 0.01f);
        Assert.All(Hear(480), s => Assert.Equal(0, s));
    }

    [Fact]
    public void A_transition_runs_from_the_present_volumes_and_a_new_one_replaces_it()
    {
        var (music, battle) = (Mixer.Group("music"), Mixer.Group("battle"));
        var quiet = new MixerSnapshot("quiet", new Dictionary<string, float> { ["music"] = 0 });
        Mixer.TransitionTo(quiet, 1);
        Clock.Scale = 0;
        engine.Step(0.5);
        Assert.Equal((0.5f, 1f), (music.Volume, battle.Volume));
        Mixer.TransitionTo(new("full", new Dictionary<string, float> { ["music"] = 1 }), 1);
        engine.Step(0.5);
        // The new transition starts from the 0.5 reached so far and is halfway to 1; battle, which
        // neither snapshot names, stays as it was.
        Assert.Equal(0.75f, music.Volume);
        engine.Step(3);
        Assert.Equal(1, music.Volume);
        Mixer.TransitionTo(quiet, 0);
        Assert.Equal(0, music.Volume);
    }

    [Fact]
    public void A_group_follows_the_one_around_it_and_snapshots_leave_others_alone()
    {
        var source = Source(Clip(100, i => 0.4f), loop: true);
        source.Group = Mixer.Group("music/limbo");
        source.Play();
        Mixer.TransitionTo(new("limbo", new Dictionary<string, float> { ["music/limbo"] = 0.5f }), 0);
        Mixer.TransitionTo(new("menu", new Dictionary<string, float> { ["music"] = 0.5f }), 0);
        engine.Step(0.01);
        // 0.4 * 0.5 * 0.5 = 0.1: the second snapshot names only the outer group, so the inner one
        // keeps its half.
        Assert.Equal(0.1f, Hear(480)[^1], 0.001f);
    }

    [Fact]
    public void Hidden_sources_are_silent()
    {
        var source = Source(Silence(1), loop: true);
        source.Play();
        source.GameObject.SetActive(false);
        // Playing while hidden must not start it either.
        source.Play();
        Assert.False(source.IsPlaying);
    }
}
