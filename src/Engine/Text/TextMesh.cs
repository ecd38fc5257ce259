/*
 * Builds textured quads from the letters that TextLayout has placed, and draws them in the text's
 * colours. Prepare compares what the quads depend on with the state they were built for and
 * rebuilds them only on a difference, fetching letter pictures from GlyphStore. Paint then walks
 * the list in order, so what was added later lies on top. The layout has to be arranged and the
 * store's frame begun before Prepare, and Prepare has to run before Paint, or quads point to
 * letters and pages that have changed.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Trovanites.Engine;

/// The quads of a laid-out text, kept until text, look or window change.
sealed class TextMesh(TextLayout layout)
{
    /// <summary>
    /// The order of drawing comes from the calls in Prepare, not from these values.
    /// </summary>
    enum Part : byte { Under, Edge, Fill, Picture }

    /// <summary>
    /// `Area` is in the text's own units, y up. Pictures leave `Cell` empty, as their sprite is
    /// found through `Run`.
    /// </summary>
    struct Quad
    {
        public GlyphCell Cell;
        public Rect Area;
        public Part Part;
        public int Letter, Run;
        /// Heights of upper and lower side between base line and top of the capitals, for gradients.
        public float Upper, Lower;
    }

    /// <summary>
    /// The size is missing on purpose: a new size makes the text arrange its layout again, which
    /// raises the version. A new generation means that the cells kept in the quads are no longer
    /// valid.
    /// </summary>
    readonly record struct State(int Layout, int Generation, float Scale, float Sharpness, TextStyle? Style);

    readonly List<Quad> quads = [];
    State built;

    /// `scale` is window pixels for one unit; `sharpness` below or above 1 reuses the letters of another size.
    public void Prepare(GlyphStore store, TextStyle style, float size, float scale, float sharpness)
    {
        var wanted = new State(layout.Version, store.Generation, scale, sharpness, style);
        if (wanted == built) return;
        // Set before the quads are added, because Add reads the sharpness from it.
        built = wanted;
        quads.Clear();
        // The stroke is a share of the letter size. At size 20 with width 0.05 and at least 2 it
        // is max(1, 2) / 20 = 0.1.
        float drawn = size * sharpness, stroke = style.OutlineWidth > 0 || style.OutlineAtLeast > 0 ? MathF.Max(style.OutlineWidth * drawn, style.OutlineAtLeast) / drawn : 0;
        bool edge = stroke > 0 && style.OutlineColor.A > 0, under = style.UnderlayColor.A > 0;
        // A base in the colour of the edge is part of its picture.
        bool joined = edge && under && style.UnderlayColor == style.OutlineColor && style is { UnderlaySoftness: 0, UnderlayDilate: 0, UnderlayOffset: { X: 0, Y: <= 0 } };
        // Widened by the stroke, so that the base reaches out from under the edge.
        if (under && !joined) Add(store, Part.Under, scale * sharpness, stroke + style.UnderlayDilate, style.UnderlaySoftness, 0, style.UnderlayOffset);
        // For a joined base the offset, zero or downward, turns into a positive drop, and each
        // edge picture holds both.
        if (edge) Add(store, Part.Edge, scale * sharpness, stroke, 0, joined ? -style.UnderlayOffset.Y : 0, default);
        Add(store, Part.Fill, scale * sharpness, 0, 0, 0, default);
        AddPictures();
    }

    /// <summary>
    /// `scale` is picture pixels for one unit, sharpness included. Stroke, softness, drop and
    /// offset are shares of the letter size.
    /// </summary>
    void Add(GlyphStore store, Part part, float scale, float stroke, float softness, float drop, Vector2 offset)
    {
        var letters = CollectionsMarshal.AsSpan(layout.Letters);
        var runs = CollectionsMarshal.AsSpan(layout.Runs);
        for (int i = 0; i < letters.Length; i++)
        {
            ref readonly var letter = ref letters[i];
            ref readonly var run = ref runs[letter.Run];
            float size = run.Size * layout.Fit, pixels = size * scale;
            // Before the skips below, so that spaces and pictures are underlined too.
            if (run.Underlined) AddLine(store.White, part, i, letter, size, stroke, offset);
            if (run.Picture != null || letter.Code < ' ') continue;
            var cell = store.Get(new(run.Font, letter.Glyph, GlyphKey.Parts(pixels), GlyphKey.Parts(stroke * pixels), GlyphKey.Parts(softness * pixels), (short)GlyphKey.Parts(drop * pixels)));
            // Spaces have no outline and letters larger than a page are not drawn; both come back
            // without a page.
            if (cell.Page == null) continue;
            // With window scale 2 and sharpness 1.5, `unit` is 1/3: a cell 60 pixels wide covers
            // 20 units, which is 40 pixels in the window.
            float unit = 1 / scale, x = letter.X + offset.X * size, y = letter.Y + offset.Y * size, cap = run.Font.CapHeight * pixels;
            // Only at sharpness 1 is a picture pixel as large as a window pixel, so only then does
            // rounding put one on the other.
            if (built.Sharpness == 1) (x, y) = (MathF.Round(x * scale) * unit, MathF.Round(y * scale) * unit);
            // A cell from -6 to 24 pixels with capitals of 24 gets Lower 0 and Upper 1: what hangs
            // below the base line keeps the bottom colour.
            quads.Add(new()
            {
                Cell = cell, Part = part, Letter = i, Run = letter.Run,
                Area = new(x + cell.Area.X * unit, y + cell.Area.Y * unit, cell.Area.Width * unit, cell.Area.Height * unit),
                Lower = Math.Clamp(cell.Area.Y / cap, 0, 1), Upper = Math.Clamp((cell.Area.Y + cell.Area.Height) / cap, 0, 1),
            });
        }
    }

    /// Last of all: they lie on other pages than the letters.
    void AddPictures()
    {
        for (int i = 0; i < layout.Letters.Count; i++)
        {
            var letter = layout.Letters[i];
            var run = layout.Runs[letter.Run];
            if (run.Picture is not { } picture) continue;
            // Must match the width that TextLayout.Read reserves, which has the gap on top of it.
            float size = run.Size * layout.Fit, height = run.Font.LineHeight * size * layout.PictureScale;
            // With capitals of 28 and a height of 40 the picture begins 6 below the base line and
            // ends 34 above it: both have their middle at 14.
            float y = letter.Y + (run.Font.CapHeight * size - height) / 2;
            quads.Add(new() { Part = Part.Picture, Letter = i, Run = letter.Run, Area = new(letter.X, y, height * picture.Width / picture.Height, height) });
        }
    }

    void AddLine(in GlyphCell white, Part part, int index, in Letter letter, float size, float stroke, Vector2 offset)
    {
        // Half the stroke on each side, as with the letters. At size 40 and stroke 0.1 the line
        // grows by 2 all round, from 2.8 to 6.8 high.
        float grown = stroke * size / 2, thickness = size * 0.07f;
        quads.Add(new()
        {
            Cell = white, Part = part, Letter = index, Run = letter.Run,
            Area = new(letter.X + offset.X * size - grown, letter.Y + (offset.Y - 0.17f) * size - grown, letter.Width * layout.Fit + 2 * grown, thickness + 2 * grown),
        });
    }

    public void Paint(DrawList list, in Affine place, Text text, float alpha, int visible)
    {
        // No run has this index, so the first quad always sets the colours.
        int run = -1;
        Part part = default;
        Ink upper = default, lower = default;
        bool gradient = text.GradientTop != null || text.GradientBottom != null;
        Color top = default, bottom = default;
        foreach (ref readonly var q in CollectionsMarshal.AsSpan(quads))
        {
            // Not a break: letters begin anew with each part, so visible ones may still follow.
            if (q.Letter >= visible) continue;
            if (q.Run != run || q.Part != part)
            {
                (run, part) = (q.Run, q.Part);
                var own = layout.Runs[run].Color;
                // A run's own colour reaches fill and pictures only. The text's colour goes in
                // opaque, because `alpha` already holds its transparency and would count it twice.
                bottom = top = part switch
                {
                    Part.Under => text.Style.UnderlayColor,
                    Part.Edge => text.Style.OutlineColor,
                    Part.Picture => own ?? Color.White,
                    _ => own ?? text.Color.WithAlpha(1),
                };
                // An end that is not set counts as white.
                if (gradient && part == Part.Fill && own == null) (top, bottom) = (top * (text.GradientTop ?? Color.White), bottom * (text.GradientBottom ?? Color.White));
                upper = lower = text.InkFor(top, alpha);
            }
            if (part == Part.Picture)
            {
                list.Sprite(layout.Runs[run].Picture!, place.Then(new(1, 0, 0, 1, q.Area.X, q.Area.Y, 0)), q.Area.Size, Vector2.Zero, upper);
                continue;
            }
            // Height 0 gives the bottom colour and 1 the top one, so the gradient runs alike
            // through tall and low letters.
            if (top != bottom) (upper, lower) = (text.InkFor(Color.Lerp(bottom, top, q.Upper), alpha), text.InkFor(Color.Lerp(bottom, top, q.Lower), alpha));
            list.Quad(q.Cell.Page!, place, q.Area, q.Cell.U0, q.Cell.V0, q.Cell.U1, q.Cell.V1, upper, lower.Color);
        }
    }
}
