/*
 * Builds rich text tags around values. Methods named To... leave their tag open for the caller to
 * close, while the Wrap... ones close it.
 */
namespace Trovanites.Game;

/// Marks for texts.
public static class RichTextExtensions
{
    public static string ToColorTag(this Color color)
    {
        // Red, green, blue, alpha, two hex digits each. Shares are cut, not rounded: 0.5 * 255 =
        // 127.5 becomes 7F.
        return $"<#{Part(color.R):X2}{Part(color.G):X2}{Part(color.B):X2}{Part(color.A):X2}>";
        static int Part(float share) => (int)(Math.Clamp(share, 0, 1) * 255);
    }

    public static string WrapWithColorTag(this object value, Color color) => $"{color.ToColorTag()}{value}</color>";
    public static string WrapWithCurrencyFont(this object value) => $"<font=\"CurrencyText SDF\">{value}</font>";
    public static string ToLinkTag(this string link) => $"<link=\"{link}\">";
    /// <summary>
    /// The value's text is both the link's target and the underlined words, so it must not be null.
    /// </summary>
    public static string WrapWithLinkTag(this object value) => $"{value.ToString()!.ToLinkTag()}<u>{value}</u></link>";
    public static string ToFontSizeTag(this object value, float fontSize) => $"<size={fontSize}>{value}";
    public static string WrapWithFontSizeTag(this object value, float fontSize) => value.ToFontSizeTag(fontSize) + "</size>";
    /// <summary>
    /// Literal braces in `formatText` must be doubled, since string.Format reads single ones as
    /// places.
    /// </summary>
    public static void SetText(this Text text, string formatText, params ReadOnlySpan<object?> arguments) =>
        text.Value = string.Format(formatText, arguments);
}
