namespace Trovanites.Game;

/// How both sides choose by health.
static class TargetPick
{
    const float SameWithin = 1e-6f;

    /// Equals are decided by a coin. Null without candidates.
    public static T? ByHealth<T>(List<T> candidates, bool isLowest) where T : Character
    {
        T? pick = null;
        foreach (var c in candidates)
        {
            float difference = pick == null ? 0 : c.CurrentHealthPercentage - pick.CurrentHealthPercentage;
            if (pick == null || (MathF.Abs(difference) < SameWithin ? GameRandom.Range(0, 2) == 1 : difference < 0 == isLowest)) pick = c;
        }
        return pick;
    }
}
