/*
 * Small conversions and checks: a vector without its z, floats compared with a tolerance, colours
 * as hex digits, and objects switched only when needed.
 */
namespace Trovanites.Game;

public static class VectorExtensions
{
    public static Vector2 ToXY(this Vector3 v) => new(v.X, v.Y);
}

public static class FloatExtensions
{
    /// Equal but for rounding.
    public static bool IsNear(this float a, float b) => MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}

public static class ColorExtensions
{
    public static string ToRGBHex(this Color color) => color.ToRGBAHex()[..6];

    public static string ToRGBAHex(this Color color)
    {
        uint c = color.Packed;
        // The lowest byte is written first and the highest, alpha, last: 0x80FF0000 gives
        // "0000FF80".
        return $"{c & 255:X2}{c >> 8 & 255:X2}{c >> 16 & 255:X2}{c >> 24:X2}";
    }
}

public static class GameObjectExtensions
{
    public static void SetActiveWithCheck(this GameObject? gameObject, bool value)
    {
        // An object already in the wanted state gets no further SetActive call.
        if (gameObject.Exists() && gameObject.ActiveSelf != value) gameObject.SetActive(value);
    }
}
