/*
 * Runs a battle for thirty seconds, then notes what the thread allocates in each of 3600 frames.
 * At least 70 percent of them must allocate nothing, and the sum is bounded too.
 */
namespace Trovanites.Game.Tests;

public sealed class QuietFrameTests
{
    /// Something begins in some frames; the others must not feed the collector.
    [Fact]
    public void A_battle_without_news_allocates_nothing()
    {
        using var game = TestGame.Started(20, 1);
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = false;
        game.Run(30);
        // Made before the loop, so the measuring adds nothing to what it measures.
        var bytes = new long[60 * 60];
        for (int i = 0; i < bytes.Length; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Assert.InRange(bytes.Count(b => b == 0), bytes.Length * 0.7, bytes.Length);
        Assert.InRange(bytes.Sum() / 60, 0, 100_000);
    }
}
