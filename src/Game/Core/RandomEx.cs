/*
 * Makes chances, choices and shuffles from GameRandom, the one source of numbers here.
 * Whole-number ranges leave out their upper end, which the indexing relies on. Shuffle and the
 * unique numbers of RangeN end in the ChoiceN that takes a list; as it removes what it draws, the
 * callers here hand it a copy or a list of their own.
 */
namespace Trovanites.Game;

/// Chances and random choices that decide the game.
public static class RandomEx
{
    public static Vector2 insideUnitSquare => new(GameRandom.Range(-1f, 1f), GameRandom.Range(-1f, 1f));
    public static Vector3 insideUnitCube => new(GameRandom.Range(-1f, 1f), GameRandom.Range(-1f, 1f), GameRandom.Range(-1f, 1f));

    public static bool SplitChance() => GameRandom.Range(0, 2) == 0;
    public static int Sign() => GameRandom.Range(0, 2) == 0 ? 1 : -1;
    /// <summary>
    /// Chance(3, 10) wins on 0, 1 and 2 out of 0 to 9, so three times in ten.
    /// </summary>
    public static bool Chance(int nProbabilityFactor, int nProbabilitySpace) => GameRandom.Range(0, nProbabilitySpace) < nProbabilityFactor;
    /// <summary>
    /// From 1 upwards it wins without drawing a number.
    /// </summary>
    public static bool Chance01(double probability) => probability >= 1 || GameRandom.Value < probability;

    /// <summary>
    /// The list must not be empty, as there would be nothing to index.
    /// </summary>
    public static T Choice<T>(IReadOnlyList<T> from) => from[GameRandom.Range(0, from.Count)];
    public static T EnumChoice<T>() where T : struct, Enum => Choice(Enum.GetValues<T>());

    /// `n` different elements in random order; all of them when `n` is out of range.
    public static T[] ChoiceN<T>(T[] from, int n) => [.. ChoiceN(new List<T>(from), n)];

    /// The chosen elements leave the given list.
    public static List<T> ChoiceN<T>(List<T> from, int n)
    {
        // An n of 0 therefore means the whole list and not an empty result.
        if (n < 1 || n > from.Count) n = from.Count;
        var chosen = new List<T>(n);
        while (chosen.Count < n)
        {
            int i = GameRandom.Range(0, from.Count);
            chosen.Add(from[i]);
            // Removed so that it can't be drawn twice; the order of the draws is the order of the
            // result.
            from.RemoveAt(i);
        }
        return chosen;
    }

    /// A weight of 0 never wins while any other is positive.
    public static T WeightedChoice<T>(IReadOnlyList<T> from, int[] nWeights)
    {
        int sum = 0;
        // Needs a weight for each element; surplus weights are ignored.
        for (int i = 0; i < from.Count; i++) sum += nWeights[i];
        int r = GameRandom.Range(0, sum);
        for (int i = 0; i < from.Count; i++)
        {
            // Weights 2, 0 and 3 give r from 0 to 4. 0 and 1 pick the first; 2 to 4 drop to 0 to
            // 2, which isn't below the second's 0, and pick the third.
            if (r < nWeights[i]) return from[i];
            r -= nWeights[i];
        }
        return from[0];
    }

    public static T[] Shuffle<T>(T[] from) => ChoiceN(from, from.Length);
    public static List<T> Shuffle<T>(List<T> from) => ChoiceN(new List<T>(from), from.Count);

    /// Unique numbers come from those that aren't excluded.
    public static int[] RangeN(int min, int max, int n, bool unique = false, HashSet<int>? excludedSet = null)
    {
        if (!unique)
        {
            var numbers = new int[n];
            for (int i = 0; i < n; i++) numbers[i] = GameRandom.Range(min, max);
            return numbers;
        }
        var allowed = new List<int>();
        // `max` itself is left out: 1 and 4 allow 1, 2 and 3.
        for (int i = min; i < max; i++) if (excludedSet?.Contains(i) != true) allowed.Add(i);
        if (allowed.Count < n) throw new ArgumentOutOfRangeException(nameof(n), "Not enough unique number within range");
        // ChoiceN would take 0 as a wish for all, so 0 is answered before it.
        return n == 0 ? [] : [.. ChoiceN(allowed, n)];
    }
}
