using System.Collections.Immutable;

namespace Trovanites.Rules;

/// Draws from tables of percentages.
public static class Chances
{
    /// The index of an entry, each as likely as its share of the sum.
    public static int Draw(Random random, ReadOnlySpan<float> chances)
    {
        float sum = 0;
        foreach (float chance in chances) sum += chance;
        double drawn = random.NextDouble() * sum;
        int last = 0;
        for (int i = 0; i < chances.Length; i++)
        {
            if (chances[i] <= 0) continue;
            if (drawn < chances[i]) return i;
            drawn -= chances[i];
            last = i;
        }
        return last;
    }

    public static T Choice<T>(Random random, IReadOnlyList<T> items) => items[random.Next(items.Count)];

    /// Up to `count` different items in random order.
    public static T[] Distinct<T>(Random random, IEnumerable<T> items, int count)
    {
        T[] all = [.. items];
        random.Shuffle(all);
        return all[..Math.Min(count, all.Length)];
    }

    /// Both ends included.
    public static int Between(Random random, ImmutableArray<int> bounds) => random.Next(bounds[0], bounds[^1] + 1);
}
