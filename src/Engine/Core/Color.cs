/*
 * Keeps a colour as four floats and turns it to and from hex text and packed bytes. Both Hex and
 * the JSON converter parse through TryHex, and both outputs round through Byte. The floats
 * themselves are not limited, so arithmetic may leave 0 to 1 until a colour is packed or written.
 */
using System.Globalization;

namespace Trovanites.Engine;

/// Straight alpha, 0 to 1 each.
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    /// <summary>
    /// Clear is white without alpha: halfway from Clear to White is (1, 1, 1, 0.5), with no grey in
    /// between.
    /// </summary>
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(1, 1, 1, 0);

    /// "#RRGGBB" or "#RRGGBBAA".
    public static Color Hex(string text) => TryHex(text, out var color) ? color : throw new FormatException($"'{text}' is no colour");

    public static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        // What the caller gets when the text is refused.
        color = White;
        if (text.Length > 0 && text[0] == '#') text = text[1..];
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, null, out uint v)) return false;
        // Six digits get full alpha: FF8000 becomes FF8000FF, so both lengths unpack alike.
        if (text.Length == 6) v = v << 8 | 255;
        color = new((v >> 24) / 255f, (v >> 16 & 255) / 255f, (v >> 8 & 255) / 255f, (v & 255) / 255f);
        return true;
    }

    public Color WithAlpha(float a) => this with { A = a };
    public static Color Lerp(Color a, Color b, float t) => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// Bytes red, green, blue, alpha from the lowest up, not premultiplied.
    public uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;
    /// <summary>
    /// The added half rounds to the nearest byte, since the cast cuts off: 0.5 gives 128.
    /// </summary>
    static uint Byte(float v) => (uint)(Math.Clamp(v, 0, 1) * 255 + 0.5f);

    public string ToHex() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{(A < 1 ? Byte(A).ToString("X2") : "")}";
}
