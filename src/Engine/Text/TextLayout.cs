using System.Runtime.InteropServices;

namespace Trovanites.Engine;

/// Upper left first, row by row.
public enum TextAlign { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// Where the letters of a text stand. Knows fonts and sizes, no pixels.
sealed class TextLayout
{
    struct Line { public int First, End; public float Width, Above, Below; }

    /// Keeps the next letter off a picture, as a share of the size.
    const float PictureGap = 0.15f;

    public readonly List<Letter> Letters = [];
    public readonly List<TextRun> Runs = [];
    readonly List<Line> lines = [];
    float spacing;
    /// Height of pictures, in lines.
    public float PictureScale = 1;

    /// Grows when letters may have moved.
    public int Version { get; private set; }
    /// The room that the lines take; raised letters and outlines reach beyond.
    public Rect Bounds { get; private set; }
    /// What the letters were shrunk to, 1 for none.
    public float Fit { get; private set; } = 1;

    public void Read(string text, Font font, float size, float letterSpacing)
    {
        GameEngine.Current.Single<Markup>().Read(text, font, size, Runs, Letters);
        spacing = letterSpacing;
        foreach (ref var letter in CollectionsMarshal.AsSpan(Letters))
        {
            var run = Runs[letter.Run];
            if (run.Picture is { } picture) { letter.Width = (run.Font.LineHeight * PictureScale * picture.Width / picture.Height + PictureGap) * run.Size + spacing; continue; }
            (letter.Glyph, float width) = run.Font.Glyph(letter.Code);
            letter.Width = letter.Code == '\n' ? 0 : width * run.Size + spacing;
        }
    }

    /// Breaks lines at this width and tells the size of the whole.
    public (float Width, float Height) Measure(float widest, Font font, float size)
    {
        lines.Clear();
        var letters = CollectionsMarshal.AsSpan(Letters);
        int first = 0, gap = -1;
        float width = 0, untilGap = 0;
        for (int i = 0; i < letters.Length; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Code == '\n') { End(first, i + 1, width); first = i + 1; gap = -1; width = 0; continue; }
            bool blank = letter.Code is ' ' or '\u200B';
            if (!blank && width + letter.Width - spacing > widest + 0.01f && i > first)
            {
                if (gap >= 0) { End(first, gap + 1, untilGap); i = gap; first = gap + 1; width = 0; gap = -1; continue; }
                End(first, i, width);
                first = i;
                width = 0;
            }
            if (blank) { if (gap != i - 1 || gap < 0) untilGap = width; gap = i; }
            width += letter.Width;
        }
        End(first, letters.Length, width);
        if (lines.Count > 1) JoinLastWord(widest);

        float total = 0, longest = 0;
        foreach (ref var line in CollectionsMarshal.AsSpan(lines))
        {
            SetHeight(ref line, font, size);
            total += line.Above + line.Below;
            longest = MathF.Max(longest, line.Width);
        }
        return (longest, total);
    }

    void End(int first, int end, float width) => lines.Add(new() { First = first, End = end, Width = MathF.Max(0, width - (end > first ? spacing : 0)) });

    /// A last word that would stand alone gets the one before it into its line, unless that one's line would then have a single word.
    void JoinLastWord(float widest)
    {
        var (before, last) = (lines[^2], lines[^1]);
        int end = before.End, start = last.First;
        if (Letters[end - 1].Code != ' ' || HasBlank(last.First, last.End)) return;
        do start--; while (start > before.First && Letters[start - 1].Code != ' ');
        float width = WidthOf(start, last.End);
        if (!HasBlank(before.First, start - 1) || width > widest) return;
        lines.RemoveRange(lines.Count - 2, 2);
        End(before.First, start, WidthOf(before.First, start - 1));
        End(start, last.End, width);
    }

    bool HasBlank(int first, int end)
    {
        for (int i = first; i < end; i++) if (Letters[i].Code == ' ') return true;
        return false;
    }

    float WidthOf(int first, int end)
    {
        float width = 0;
        for (int i = first; i < end; i++) width += Letters[i].Width;
        return width;
    }

    /// The tallest run gives a line its height.
    void SetHeight(ref Line line, Font font, float size)
    {
        int from = line.First < line.End ? Letters[line.First].Run : -1, to = line.First < line.End ? Letters[line.End - 1].Run : -2;
        for (int i = from; i <= to; i++)
        {
            var run = Runs[i];
            line.Above = MathF.Max(line.Above, run.Font.Above * run.Size);
            line.Below = MathF.Max(line.Below, run.Font.Below * run.Size);
        }
        if (from < 0) (line.Above, line.Below) = (font.Above * size, font.Below * size);
    }

    /// In as many lines, but alike: no last word stands alone.
    (float Width, float Height) Balance(float widest, Font font, float size)
    {
        int count = lines.Count;
        float low = LongestWord(), high = widest;
        while (high - low > size / 4)
        {
            float middle = (low + high) / 2;
            Measure(middle, font, size);
            if (lines.Count > count) low = middle; else high = middle;
        }
        return Measure(high, font, size);
    }

    float LongestWord()
    {
        float longest = 0, width = 0;
        foreach (ref readonly var letter in CollectionsMarshal.AsSpan(Letters))
        {
            width = letter.Code is ' ' or '\u200B' or '\n' ? 0 : width + letter.Width;
            longest = MathF.Max(longest, width);
        }
        return longest;
    }

    /// Places all letters in `area`, shrunk down to `smallest` until they fit.
    public void Arrange(in Rect area, TextAlign align, bool wrap, Font font, float size, float smallest)
    {
        Version++;
        Fit = 1;
        var (width, height) = Measure(wrap ? area.Width : float.PositiveInfinity, font, size);
        if (smallest > 0 && smallest < size && (width > area.Width || height > area.Height))
        {
            // Whole sizes only, so that texts share their letters' pictures.
            float low = smallest, high = size;
            while (high - low > 1)
            {
                float middle = MathF.Floor((low + high) / 2), fit = middle / size;
                if (middle <= low) break;
                (width, height) = Measure(wrap ? area.Width / fit : float.PositiveInfinity, font, size);
                if (width * fit <= area.Width && height * fit <= area.Height) low = middle; else high = middle;
            }
            Fit = low / size;
            (width, height) = Measure(wrap ? area.Width / Fit : float.PositiveInfinity, font, size);
        }
        if (wrap && lines.Count > 1 && (int)align % 3 == 1) (width, height) = Balance(area.Width / Fit, font, size);
        float across = (int)align % 3 * 0.5f, down = (int)align / 3 * 0.5f;
        float y = area.Y + area.Height - (area.Height - height * Fit) * down;
        Bounds = new(area.X + (area.Width - width * Fit) * across, y - height * Fit, width * Fit, height * Fit);
        var letters = CollectionsMarshal.AsSpan(Letters);
        foreach (ref readonly var line in CollectionsMarshal.AsSpan(lines))
        {
            y -= line.Above * Fit;
            float x = area.X + (area.Width - line.Width * Fit) * across;
            for (int i = line.First; i < line.End; i++)
            {
                letters[i].X = x;
                letters[i].Y = y + Runs[letters[i].Run].Raise * Fit;
                x += letters[i].Width * Fit;
            }
            y -= line.Below * Fit;
        }
    }
}
