/*
 * Tests the random helpers, mostly with input that leaves one possible result, and the moving of
 * list elements.
 */
namespace Trovanites.Game.Tests;

public sealed class RandomTests : IDisposable
{
    readonly TestGame game = new();
    public void Dispose() => game.Dispose();

    [Fact]
    public void Choices_keep_to_their_bounds()
    {
        // Repeated, since a single lucky draw would prove little.
        for (int i = 0; i < 50; i++)
        {
            Assert.Equal("c", RandomEx.WeightedChoice(["a", "b", "c"], [0, 0, 5]));
            // With no weight at all the first choice is taken.
            Assert.Equal("a", RandomEx.WeightedChoice(["a", "b", "c"], [0, 0, 0]));
            Assert.Equal((true, false), (RandomEx.Chance01(1), RandomEx.Chance01(0)));
            Assert.Equal([0, 1, 2, 3, 4], RandomEx.RangeN(0, 5, 5, true).Order());
            // Without 0, 2 and 3 just 1 and 4 are left, so two can be drawn; the three asked for
            // below the loop are too many and throw.
            Assert.Equal([1, 4], RandomEx.RangeN(0, 5, 2, true, [0, 2, 3]).Order());
            Assert.Equal([1, 2, 3], RandomEx.Shuffle((int[])[1, 2, 3]).Order());
        }
        Assert.Throws<ArgumentOutOfRangeException>(() => RandomEx.RangeN(0, 5, 3, true, [0, 2, 3]));
    }

    /// <summary>
    /// `to` counts places before the move: from 0 to 3 puts a in front of d, "bcade". The list's
    /// length, 5, means the end.
    /// </summary>
    [Theory]
    [InlineData(0, 3, "bcade")]
    [InlineData(3, 1, "adbce")]
    [InlineData(1, 5, "acdeb")]
    public void A_moved_element_lands_in_front(int from, int to, string result)
    {
        List<char> letters = [.. "abcde"];
        letters.Move(from, to);
        Assert.Equal(result, string.Concat(letters));
    }
}
