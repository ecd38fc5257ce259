/*
 * Checks the parts that visual effects are made of: timelines, completion events, borrowed
 * parents, sprays, sub-effects, idle motions and marks. Most tests build bare game objects, play
 * them and let time pass in steps. Told effects and callbacks write into one shared list, so the
 * order in which things happened can be compared as a whole.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

public sealed class VisualEffectTests : IDisposable
{
    readonly TestGame game = new();
    readonly List<string> told = [];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Notes its name whenever it is played. Story has to be set before the first play, which
    /// Effect does.
    /// </summary>
    sealed class Told : VisualEffect
    {
        public List<string> Story = null!;
        public override void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
        {
            base.PlayEffect(onCompleteHandler, onTriggerHandler);
            Story.Add(GameObject.Name);
        }
    }

    Told Effect(string name)
    {
        var effect = new GameObject(name).Add<Told>();
        effect.Story = told;
        return effect;
    }

    [Theory]
    [InlineData(60, 1, "start effect")]
    [InlineData(60, 30, "start effect hit last")]
    [InlineData(2, 2, "start effect hit last")]
    [InlineData(2, 9, "start effect hit last")]
    public void A_timeline_plays_every_entry_once_however_long_the_frames(int framesPerSecond, int frames, string expected)
    {
        var sequence = new GameObject("sequence").Add<VisualEffectSequence>();
        var last = Effect("last");
        // Entries are added out of order and must play by time. The hit at 0.25 s comes before
        // frame 10, so timeline frames are longer than 1/40 s and don't depend on the frame rate
        // of the game.
        sequence.AddEffectByFrame(10, last);
        sequence.AddCallbackByFrame(0, () => told.Add("start"));
        sequence.AddEffectByFrame(0, Effect("effect"));
        sequence.AddEffectSequence(0.25f, () => told.Add("hit"), null);
        game.Step();
        sequence.PlaySequence();
        // At 2 frames per second a step lasts 0.5 s and passes several entries at once; none may
        // be skipped, swapped or played twice.
        for (int i = 0; i < frames; i++) game.Engine.Step(1.0 / framesPerSecond);
        Assert.Equal(expected, string.Join(' ', told));
        Assert.True(sequence.IsPlaying);
        last.InvokeCompleteEvent();
        // The sequence ends with its last effect, though the other effect never completes. If the
        // last one hasn't been played yet, its completion must not end the sequence.
        Assert.Equal(!expected.EndsWith("last"), sequence.IsPlaying);
        told.Clear();
        // Playing again starts from the first entry, even when the sequence was still in the
        // middle.
        sequence.PlaySequence();
        game.Run(1);
        Assert.Equal("start effect hit last", string.Join(' ', told));
    }

    [Fact]
    public void Whoever_waits_for_an_effect_hears_of_its_end_in_order()
    {
        var effect = Effect("effect");
        effect.OnComplete += () => told.Add("event " + effect.IsPlaying);
        effect.OnCompleteEffect += _ => told.Add("effect");
        // The second play replaces this handler, so completion may call only the newer one.
        effect.PlayEffect(static _ => Assert.Fail("Its play was replaced"), null);
        effect.PlayEffect(_ => told.Add("play"), null);
        told.Clear();
        effect.InvokeCompleteEvent();
        // The effect already counts as stopped when the first listener hears of it; a handler
        // given to PlayEffect comes after both events.
        Assert.Equal(["event False", "effect", "play"], told);
    }

    [Fact]
    public void A_borrowed_effect_returns_to_its_first_parent()
    {
        var (home, first, second) = (new GameObject("home").Transform, new GameObject("first").Transform, new GameObject("second").Transform);
        var effect = Effect("effect");
        // Nothing has been borrowed yet, so this must not fix the missing parent as the one to
        // return to.
        effect.ResetParent();
        effect.Transform.SetParent(home);
        effect.ChangeParent(first, true);
        // A second loan must not overwrite the remembered parent: the way back leads to home, not
        // to first.
        effect.ChangeParent(second, false);
        effect.ResetParent();
        Assert.Same(home, effect.Transform.Parent);
    }

    /// <summary>
    /// The speed steps up above 170, 190 and 210 degrees, and each limit still belongs to the lower
    /// step. Angles wrap: -149.9 is 210.1 and gives the fourth speed, while 210 gives the third.
    /// Particles without a speed list keep 1.
    /// </summary>
    [Theory]
    [InlineData(170, 1)]
    [InlineData(170.1f, 2)]
    [InlineData(190.1f, 3)]
    [InlineData(-149.9f, 4)]
    [InlineData(210, 3)]
    public void Spray_flies_as_far_as_the_bone_points(float angle, float speed)
    {
        var spray = new GameObject("spray").Add<AmphibianAnimationEventParticleEffect>();
        var (particles, plain) = (new GameObject("particles").Add<ParticleSystem>(), new GameObject("plain").Add<ParticleSystem>());
        spray.pointFollower = new GameObject("point").Transform;
        spray.pointFollower.LocalEuler = new(0, 0, angle);
        spray.startSpdMulParticleDatas = [new(particles, [1, 2, 3, 4]), new(plain, null)];
        spray.PlayEffect();
        Assert.Equal((speed, 1f), (particles.SpeedMultiplier, plain.SpeedMultiplier));
    }

    [Fact]
    public void A_stopped_sub_effect_ends_after_its_delay_even_when_played_again()
    {
        var sprite = new GameObject("sprite").Add<SpriteRenderer>();
        var turn = new GameObject("turn").Add<TransformRotateSubEffect>();
        (turn.spriteRenderer, turn.startRotation, turn.endRotation, turn.stopDelay) = (sprite, new(0, 0, 350), new(0, 0, 10), 0.4f);
        turn.Play();
        game.Run(0.3);
        // The turn from 350 to 10 goes the short way through 360, so the angle may read up to 370.
        Assert.InRange(sprite.Transform.LocalEuler.Z, 350, 370);
        turn.Stop();
        // Playing again doesn't call off the stop: 0.3 s after it the sprite is still seen, and at
        // 0.5 s, past the delay of 0.4 s, it is hidden and back at its start angle.
        turn.Play();
        game.Run(0.3);
        Assert.True(sprite.Enabled);
        game.Run(0.2);
        Assert.Equal((false, 350f), (sprite.Enabled, sprite.Transform.LocalEuler.Z));
    }

    [Fact]
    public void Idle_motions_return_to_rest()
    {
        var rect = GameObject.Rect("rect").Rectangle;
        var bob = rect.GameObject.Add<FloatEffect>();
        bob.offset = new(0, 20, 0);
        bob.PlayEffect();
        // Idle motions have to go on while game time stands still.
        Clock.Scale = 0;
        game.Run(1.05);
        Assert.InRange(rect.AnchoredPosition.Y, 18, 20);
        bob.StopEffect();
        Assert.Equal((Vector2.Zero, false), (rect.AnchoredPosition, bob.IsPlaying));
        rect.GameObject.SetActive(false);
        // On a hidden object the play must be refused, or the effect would count as playing
        // unseen.
        bob.PlayEffect();
        Assert.False(bob.IsPlaying);
    }

    [Fact]
    public void A_mark_moves_in_a_screen_that_stood_before_it()
    {
        var mark = GameObject.Rect("screen").Rectangle.Badge(0, 0, out _);
        game.Step();
        Assert.True(mark.IsPlaying);
    }

    [Fact]
    public void Particles_below_a_sub_effect_play_when_it_is_shown()
    {
        var effect = Templates.Build(static () =>
        {
            var made = new GameObject("effect").Add<ParticleSubEffect>();
            made.playOnEnable = true;
            // Its own start is switched off, so only the sub-effect above can set it going. The
            // sub-effect also has to find it by itself, as the list is never filled here.
            new GameObject("below", made.Transform).Add<ParticleSystem>().PlaysWhenShown = false;
            return made;
        });
        Assert.True(effect.particleSystems[0].IsPlaying);
        effect.GameObject.SetActive(false);
        effect.GameObject.SetActive(true);
        Assert.True(effect.particleSystems[0].IsPlaying);
    }

    [Fact]
    public void What_is_played_from_its_end_on_doesnt_begin_again()
    {
        var effect = new GameObject("effect").Add<ParticleSystemEffect>();
        var burst = effect.GameObject.Add<ParticleSystem>();
        burst.Settings = new() { Bursts = [new(5)], Life = 2 };
        effect.effectsParticleSystems = [burst];
        effect.PlayFrom(1, null, null);
        game.Step();
        // The five particles have a life of 2 and are still there at 1; a burst fired again would
        // make ten.
        Assert.Equal(5, burst.Count);
    }

    /// Marks are set while their tab is closed, and taken off again.
    [Fact]
    public void A_mark_can_be_set_and_taken_off_out_of_sight()
    {
        var tab = GameObject.Rect("tab").Rectangle;
        var mark = tab.BobbingBadge(0, 0, out _);
        tab.GameObject.SetActive(false);
        // While the tab is closed nothing can be shown or moved, so the mark must remember the
        // change and follow it when the tab opens.
        mark.Toggle(true);
        tab.GameObject.SetActive(true);
        Assert.Equal((true, true), (mark.GameObject.ActiveInHierarchy, mark.IsPlaying));
        tab.GameObject.SetActive(false);
        mark.Toggle(false);
        tab.GameObject.SetActive(true);
        Assert.False(mark.GameObject.ActiveInHierarchy);
    }
}
