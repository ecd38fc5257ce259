using System.Collections.Concurrent;
using SkiaSharp;

namespace Trovanites.Engine;

/// A font file with its widths; all measures are shares of the size. Shared by all games of the process.
public sealed class Font
{
    public static readonly Font Black = new("Roboto-Black"), Bold = new("Roboto-Bold");

    /// Names that markup uses.
    static readonly Dictionary<string, Font> Names = new() { ["Roboto-Black"] = Black, ["Roboto-Bold"] = Bold, ["CurrencyText SDF"] = Black };

    readonly Lock gate = new();
    readonly SKFont skia;
    readonly ConcurrentDictionary<int, (ushort, float)> rare = new();
    readonly (ushort Glyph, float Width)[] common = new (ushort, float)[0x600];

    public readonly string Name;
    public readonly float CapHeight, LineHeight;
    /// Of a line's box above and below its base line; capitals stand in the middle of it.
    public float Above => (LineHeight + CapHeight) / 2;
    public float Below => (LineHeight - CapHeight) / 2;

    Font(string name)
    {
        Name = name;
        string file = Path.Combine(AppContext.BaseDirectory, "fonts", name + ".ttf");
        var face = SKTypeface.FromFile(file) ?? throw new FileNotFoundException($"The font {name} is missing", file);
        skia = new(face, 1000) { Hinting = SKFontHinting.None, Subpixel = true, Edging = SKFontEdging.Antialias };
        var metrics = skia.Metrics;
        CapHeight = metrics.CapHeight / 1000;
        LineHeight = (metrics.Descent - metrics.Ascent) / 1000;
        for (int code = 0; code < common.Length; code++) common[code] = Measure(code);
    }

    public static Font? Find(string name) => Names.GetValueOrDefault(name);

    internal (ushort Glyph, float Width) Glyph(int code) => code < common.Length ? common[code] : rare.GetOrAdd(code, static (c, font) => font.Measure(c), this);

    (ushort, float) Measure(int code)
    {
        lock (gate)
        {
            if (code < 32) return (0, 0);
            ushort glyph = skia.GetGlyph(code);
            return (glyph, skia.GetGlyphWidths([glyph])[0] / 1000);
        }
    }

    /// The outline of a letter at this size in pixels, its base line at 0, y down.
    internal SKPath? Shape(ushort glyph, float size)
    {
        lock (gate)
        {
            skia.Size = size;
            var path = skia.GetGlyphPath(glyph);
            skia.Size = 1000;
            return path;
        }
    }
}
