/*
 * Gives tweens the arithmetic for BigFloat: Change yields the way from start to end, and Evaluate
 * adds a share of it to the start, so 100 to 300 at 0.25 shows 150.
 */
namespace Trovanites.Game;

/// Lets counters run from one big number to another.
public sealed class BigFloatTweenPlugin : ITweenPlugin<BigFloat>
{
    public static readonly BigFloatTweenPlugin Instance = new();
    public BigFloat RelativeEnd(BigFloat start, BigFloat end) => start + end;
    public BigFloat Change(BigFloat start, BigFloat end) => end - start;
    public float SpeedDuration(float unitsPerSecond, BigFloat change) => unitsPerSecond;
    public BigFloat Evaluate(BigFloat start, BigFloat change, float share) => start + change * share;
}
