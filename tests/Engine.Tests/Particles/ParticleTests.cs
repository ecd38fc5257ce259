/*
 * Tests how many particles are born and alive, where they are drawn, and how the effect pool lends
 * its systems. The engine reads a temporary content folder with a single picture, which `Dispose`
 * removes from use after each test. Each draw replaces the vertices in `seen`, four to a quad, so
 * positions and colours are those of the latest step. `Play` makes a system and starts it, but its
 * particles are born in the steps that follow.
 */
namespace Trovanites.Engine.Tests;

public sealed class ParticleTests : IDisposable
{
    readonly TestContent content = new TestContent().Picture("effects/glow", 10, 10);
    readonly GameEngine engine;
    readonly List<Vertex> seen = [];

    public ParticleTests() =>
        engine = new(new HeadlessHost(draw: list => { seen.Clear(); seen.AddRange(list.Vertices); }), new() { Stepped = true, ContentFolder = content.Folder });

    public void Dispose() => content.Dispose();

    static ParticleSystem Play(ParticleSettings settings, string name = "sparks")
    {
        var particles = new GameObject(name).Add<ParticleSystem>();
        particles.Settings = settings;
        particles.Play();
        return particles;
    }

    /// <summary>
    /// Vertices 0 and 2 are opposite corners, so their mean is the middle of the quad.
    /// </summary>
    float MiddleX(int quad) => (seen[quad * 4].X + seen[quad * 4 + 2].X) / 2;

    [Theory]
    [InlineData(0.01)]
    [InlineData(0.3)]
    [InlineData(3)]
    public void As_many_are_born_however_long_the_steps(double step)
    {
        // One second at 20 gives 20, and the bursts add 5 and 3: 28. A life of 100 keeps them all
        // countable, and the step of 3 jumps over the whole duration at once, second burst
        // included.
        var p = Play(new() { Duration = 1, Rate = 20, Bursts = [new(5), new(3, 0.5f)], Life = 100 });
        for (double t = 0; t < 3; t += step) engine.Step(step);
        Assert.Equal(28, p.Count);
        Assert.False(p.IsPlaying);
        Assert.True(p.IsAlive);
    }

    [Fact]
    public void After_a_stop_the_living_finish_and_a_play_begins_anew()
    {
        var p = Play(new() { Loop = true, Rate = 10, Bursts = [new(1)] });
        engine.Step(0.5);
        // Playing what already plays changes nothing: the burst's 1 and the 5 from half a second
        // at 10 still make 6, without a second burst.
        p.Play();
        engine.Step(0);
        Assert.Equal(6, p.Count);
        p.Stop();
        // The six are now about 0.75 to 1.25 seconds old, so some have outlived the default life
        // and some have not.
        engine.Step(0.75);
        Assert.InRange(p.Count, 1, 5);
        p.Play();
        engine.Step(0);
        Assert.True(p.IsEmitting);
        p.Stop();
        engine.Step(2);
        Assert.False(p.IsAlive);
    }

    [Fact]
    public void A_burst_can_be_played_again_while_the_last_one_still_glows()
    {
        var p = Play(new() { Bursts = [new(3)] });
        engine.Step(0.1);
        // The new burst joins the three that are still alive. Hiding the object, in contrast,
        // empties it at once, without a step.
        p.Play();
        engine.Step(0.1);
        Assert.Equal(6, p.Count);
        p.GameObject.SetActive(false);
        Assert.Equal(0, p.Count);
    }

    [Theory]
    [InlineData(true, 100)]
    [InlineData(false, 300)]
    public void World_particles_stay_when_the_emitter_moves(bool world, float expected)
    {
        var p = Play(new() { Bursts = [new(1)], World = world });
        // Moved after `Play` but before the first step, so the particle is born at 100. From there
        // a world particle stays, and a local one goes along to 300.
        p.Transform.LocalPosition = new(100, 0, 0);
        engine.Step(0.1);
        p.Transform.LocalPosition = new(300, 0, 0);
        engine.Step(0.1);
        Assert.Equal(expected, MiddleX(0), 0.01f);
    }

    [Fact]
    public void Changed_values_count_for_those_born_later_a_length_for_all()
    {
        var p = Play(new() { Bursts = [new(1)], Shape = EmitShape.Cone, Direction = 0, Stretch = 1, Size = 10 });
        engine.Step(0.1);
        p.StartColor = Color.Hex("#FF0000");
        p.Play();
        // The first particle was born before both changes: it stays white but grows to the new
        // length, 10 x 8 = 80, measured from the emitter at 0.
        p.LengthScale = 8;
        engine.Step(0.1);
        Assert.Equal([Color.White.Packed, Color.Hex("#FF0000").Packed], [seen[0].Color, seen[4].Color]);
        Assert.Equal((0f, 80f), (seen[0].X, seen[2].X));
    }

    [Fact]
    public void Simulated_it_looks_as_it_would_later_and_plays_on()
    {
        var p = Play(new() { Rate = 10, Life = 0.45f });
        // Ten a second give five in half a second. A tenth later one more is born and the oldest,
        // now past its 0.45, is gone, so the count stays 5.
        p.Simulate(0.5f, children: true, restart: true);
        Assert.Equal(5, p.Count);
        p.Play();
        engine.Step(0.1);
        Assert.Equal(5, p.Count);
    }

    [Fact]
    public void The_pool_hands_out_hidden_ones_first_then_the_oldest()
    {
        int made = 0;
        var template = new Template<ParticleSystem>("spark", () =>
        {
            var p = new GameObject($"spark {made++}").Add<ParticleSystem>();
            p.Settings = new() { Bursts = [new(4)] };
            return p;
        });
        EffectPool.Add(template, 2);
        // The copies are made during steps, so before the first one there is nothing to hand out.
        Assert.Null(EffectPool.Next(template));
        Assert.False(EffectPool.AllLoaded);
        engine.Step(0.1);
        Assert.True(EffectPool.AllLoaded);
        var first = EffectPool.Next(template)!;
        first.Transform.SetParent(new GameObject("hero").Transform);
        first.Transform.LocalScale = new(3);
        engine.Step(0.1);
        Assert.Equal(4, first.Count);
        // The second copy is still hidden and is preferred to the one in use. With `active: false`
        // it is handed out without being shown.
        var second = EffectPool.Next(template, active: false)!;
        Assert.NotSame(first, second);
        Assert.False(second.GameObject.ActiveSelf);
        second.GameObject.SetActive(true);
        // Both are shown now, so the one lent first is taken back, and the scale of 3 its last
        // user gave it is reset to 1.
        Assert.Same(first, EffectPool.Next(template));
        Assert.Equal(Vector3.One, first.Transform.LocalScale);
        engine.Step(0.1);
        // Long enough for the burst to die out; a finished system must hide itself so that the
        // pool can lend it again. `made` shows that no third copy was ever built.
        engine.Step(2);
        engine.Step(0.1);
        Assert.False(first.GameObject.ActiveSelf);
        Assert.Equal(2, made);
    }
}
