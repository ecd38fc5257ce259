using System.Numerics;

namespace Trovanites.Engine;

/// Small seeded generator; the same seed gives the same numbers on every machine.
public sealed class RandomSource(ulong seed)
{
    ulong a = Mix(seed), b = Mix(seed + 1), c = Mix(seed + 2), d = Mix(seed + 3);

    static ulong Mix(ulong z)
    {
        z += 0x9E3779B97F4A7C15;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return z ^ z >> 31;
    }

    ulong Next()
    {
        ulong result = BitOperations.RotateLeft(b * 5, 7) * 9, t = b << 17;
        c ^= a; d ^= b; b ^= c; a ^= d; c ^= t;
        d = BitOperations.RotateLeft(d, 45);
        return result;
    }

    /// 0 to 1, both included.
    public float Value => (Next() >> 40) / (float)((1 << 24) - 1);
    /// From `from` up to but without `to`.
    public int Range(int from, int to) => to <= from ? from : from + (int)(Next() % (ulong)((long)to - from));
    public float Range(float from, float to) => from + (to - from) * Value;
}

/// Decides the game: criticals, loot, targets.
public static class GameRandom
{
    public static RandomSource Source => GameEngine.Current.GameRandom;
    public static float Value => Source.Value;
    public static int Range(int from, int to) => Source.Range(from, to);
    public static float Range(float from, float to) => Source.Range(from, to);
}

/// Serves only the looks, so that more sparks never change the loot.
public static class EffectRandom
{
    public static RandomSource Source => GameEngine.Current.EffectRandom;
    public static float Value => Source.Value;
    public static int Range(int from, int to) => Source.Range(from, to);
    public static float Range(float from, float to) => Source.Range(from, to);
}
