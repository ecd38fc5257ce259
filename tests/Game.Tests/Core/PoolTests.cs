/*
 * Tests the two pools of game objects: one that gives out what was returned last, and a ring that
 * goes round in turn. Frames are stepped by hand, because filling and destroying may take some.
 */
namespace Trovanites.Game.Tests;

public sealed class PoolTests : IDisposable
{
    sealed class Spark : Component { public bool IsBusy; }

    static readonly Template<Spark> Template = new("test/spark", static () => new GameObject("Spark").Add<Spark>());

    readonly TestGame game = new();
    public void Dispose() => game.Dispose();

    /// <summary>
    /// The last two columns are the objects waiting right after the constructor and after one
    /// frame. A pool that fills over frames makes 50 at a time, so 120 gives 50, then 100, and it
    /// has one even at capacity 0. `IsInit` is true from the start all the same.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0, 0)]
    [InlineData(3, false, 3, 3)]
    [InlineData(0, true, 1, 1)]
    [InlineData(120, true, 50, 100)]
    public void Pools_fill_at_once_or_over_frames(int capacity, bool isAsync, int first, int next)
    {
        var pool = new GameObjectPool<Spark>(Template, capacity, isAsync: isAsync);
        Assert.Equal((true, first), (pool.IsInit, pool.InactivePool.Count));
        game.Step();
        Assert.Equal(next, pool.InactivePool.Count);
    }

    [Fact]
    public void The_last_object_returned_is_the_next_one_out()
    {
        var pool = new GameObjectPool<Spark>(Template, 1, isTrackingActive: true);
        // The pool holds one, so the second call has to make another.
        Spark first = pool.GetObject(), second = pool.GetObject();
        Assert.False(first.GameObject.ActiveSelf);
        pool.ReturnObject(first);
        Assert.Same(first, pool.GetObject());
        pool.DestroyPool();
        game.Run(3);
        // Destroying the pool spares what is still out; those go when they are returned.
        Assert.True(second.Exists());
        pool.ReturnAllObjects();
        game.Run(3);
        Assert.False(first.Exists() || second.Exists());
    }

    [Fact]
    public void A_ring_hands_out_in_turn_and_grows_at_a_busy_one()
    {
        var ring = new RoundRobinGameObjectPool<Spark>(Template, 4, static s => !s.IsBusy);
        var first = ring.GetObject();
        for (int i = 0; i < 3; i++) ring.GetObject();
        Assert.Same(first, ring.GetObject());
        for (int i = 0; i < 3; i++) ring.GetObject();
        // Eight calls on four objects bring the turn back to `first`. As it is busy, a fifth is
        // made, and `InactivePool` counts those handed out as well.
        first.IsBusy = true;
        Assert.NotSame(first, ring.GetObject());
        Assert.Equal(5, ring.InactivePool.Count);
    }
}
