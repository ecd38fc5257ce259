/*
 * Waits a random 10 to 600 seconds between absences, then pauses the engine and resumes it within
 * the same step, handing over a randomly picked absence. The first comes once the clock reaches
 * 600.
 */
using Trovanites.Engine;

namespace Trovanites.Robot;

/// Minimises the window now and then, for seconds or hours.
sealed class AwayPlay(RandomSource chance) : IPlayerHabit
{
    const float LongestVisit = 600;
    static readonly float[] Absences = [5, 110, 130, 3600, 30000];
    double next = LongestVisit;

    public void Step(double now)
    {
        if (now < next) return;
        next = now + chance.Range(10, LongestVisit);
        GameEngine.Current.SetPaused(true);
        GameEngine.Current.SetPaused(false, Absences[chance.Range(0, Absences.Length)]);
    }
}
