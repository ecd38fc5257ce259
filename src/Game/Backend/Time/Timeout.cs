/*
 * Notes the time when it is made; whoever polls it compares that with the same clock, real or game
 * time.
 */
namespace Trovanites.Game;

/// A deadline for polling.
public sealed class Timeout(float timeout, bool ignoreTimescale)
{
    readonly double startTime = Now(ignoreTimescale);

    public bool HasReached => Now(ignoreTimescale) >= startTime + timeout;

    static double Now(bool ignoreTimescale) => ignoreTimescale ? Clock.Real : Clock.Game;
}
