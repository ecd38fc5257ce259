/*
 * Turns a text with tags into a list of letters and a list of runs, the looks which letters name
 * by index. Read walks the text once and hands what stands between '<' and '>' to the tag reader,
 * which changes `now`, the look of what follows, adds a picture, or refuses, and then the '<' is a
 * plain character. Open keeps the look from before a tag, Close brings one property of it back,
 * and Add writes the letters. TextLayout fills in glyphs, widths and places afterwards.
 */
using System.Globalization;
using System.Text;

namespace Trovanites.Engine;

/// Letters of one look.
struct TextRun
{
    public Font Font;
    public float Size, Raise;
    /// <summary>
    /// Null takes the text's own colour and its gradient; a set colour shuts the gradient out.
    /// </summary>
    public Color? Color;
    public bool Underlined;
    public string? Link;
    public Sprite? Picture;
}

struct Letter
{
    public int Code, Run;
    public ushort Glyph;
    /// Left end on the base line, after arranging.
    public float X, Y;
    /// <summary>
    /// Includes the letter spacing, but not the shrinking: only times TextLayout.Fit is it in the
    /// same units as X.
    /// </summary>
    public float Width;
}

/// Splits a text into letters and runs. Unknown tags are text.
sealed class Markup
{
    /// Behind a '<' it makes a plain character of it.
    public const char Escape = '\u2060';

    enum Tag { Color, Size, Raise, Font, Link, Underline }

    /// <summary>
    /// Not a strict stack: Close takes out the last entry of its kind, wherever it stands.
    /// </summary>
    readonly List<(Tag Tag, TextRun Before)> open = [];
    List<TextRun> runs = null!;
    List<Letter> letters = null!;
    TextRun now;
    bool changed;
    float baseSize;

    /// Characters that would be seen.
    public static int Count(string text)
    {
        // Line breaks and pictures count as one letter each. Font and size have no influence on
        // the number, so any will do.
        var letters = new List<Letter>();
        GameEngine.Current.Single<Markup>().Read(text, Font.Black, 1, [], letters);
        return letters.Count;
    }

    /// <summary>
    /// Both lists are emptied first. The state lives in fields, so one call has to end before the
    /// next begins on the same object.
    /// </summary>
    public void Read(string text, Font font, float size, List<TextRun> runs, List<Letter> letters)
    {
        (this.runs, this.letters, baseSize) = (runs, letters, size);
        runs.Clear();
        letters.Clear();
        open.Clear();
        now = new() { Font = font, Size = size };
        changed = true;
        for (int i = 0; i < text.Length;)
        {
            // In "a < b > c" the tag would be " b ", which is refused, so '<' is added as a letter
            // and reading goes on right behind it.
            if (text[i] == '<' && text.IndexOf('>', i) is var end and > 0 && Read(text.AsSpan(i + 1, end - i - 1))) { i = end + 1; continue; }
            // A surrogate pair becomes one letter and moves `i` by two; half a pair becomes the
            // replacement character and moves it by one.
            if (Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out int used) != System.Buffers.OperationStatus.Done) rune = Rune.ReplacementChar;
            i += used;
            if (rune.Value is not (Escape or '\r')) Add(rune.Value);
        }
    }

    void Add(int code)
    {
        // A run is written only when a letter needs it, so tags with nothing between them leave no
        // empty run.
        if (changed) { runs.Add(now); changed = false; }
        letters.Add(new() { Code = code, Run = runs.Count - 1 });
    }

    bool Read(ReadOnlySpan<char> tag)
    {
        if (tag.Length == 0) return false;
        if (tag[0] == '/') return Close(tag[1..]);
        if (tag[0] == '#') return Color(tag);
        if (tag is "u") { Open(Tag.Underline); now.Underlined = true; return true; }
        int equals = tag.IndexOf('=');
        if (equals < 0) return false;
        var value = tag[(equals + 1)..];
        return tag[..equals] switch
        {
            "size" => Size(value),
            "voffset" => Raise(value),
            "font" => FontOf(value.Trim('"')),
            "link" => Link(value.Trim('"')),
            "sprite" => Picture(value),
            _ => false,
        };
    }

    void Open(Tag tag)
    {
        // Has to come before the change to `now`: the struct is copied here with its old values.
        open.Add((tag, now));
        changed = true;
    }

    bool Close(ReadOnlySpan<char> name)
    {
        Tag tag;
        switch (name)
        {
            case "color": tag = Tag.Color; break;
            case "size": tag = Tag.Size; break;
            case "voffset": tag = Tag.Raise; break;
            case "font": tag = Tag.Font; break;
            case "link": tag = Tag.Link; break;
            case "u": tag = Tag.Underline; break;
            default: return false;
        }
        int at = open.FindLastIndex(o => o.Tag == tag);
        // A closing tag that was never opened is swallowed, not shown.
        if (at < 0) return true;
        var before = open[at].Before;
        open.RemoveAt(at);
        changed = true;
        // Only the closed property goes back, so tags may cross: after size, u and /size the
        // letters are still underlined.
        switch (tag)
        {
            case Tag.Color: now.Color = before.Color; break;
            case Tag.Size: now.Size = before.Size; break;
            case Tag.Raise: now.Raise = before.Raise; break;
            case Tag.Font: now.Font = before.Font; break;
            case Tag.Link: now.Link = before.Link; break;
            case Tag.Underline: now.Underlined = before.Underlined; break;
        }
        return true;
    }

    bool Color(ReadOnlySpan<char> hex)
    {
        if (!Engine.Color.TryHex(hex, out var color)) return false;
        Open(Tag.Color);
        now.Color = color;
        return true;
    }

    bool Size(ReadOnlySpan<char> value)
    {
        bool share = value.EndsWith("%");
        if (!Number(share ? value[..^1] : value, out float size) || size < 0) return false;
        Open(Tag.Size);
        // A share is of the text's base size, not of the size around it: 50% at base 40 is 20,
        // even inside another size tag.
        now.Size = share ? baseSize * size / 100 : size;
        return true;
    }

    bool Raise(ReadOnlySpan<char> value)
    {
        if (!Number(value, out float raise)) return false;
        Open(Tag.Raise);
        now.Raise = raise;
        return true;
    }

    bool FontOf(ReadOnlySpan<char> name)
    {
        if (Font.Find(name.ToString()) is not { } font) return false;
        Open(Tag.Font);
        now.Font = font;
        return true;
    }

    bool Link(ReadOnlySpan<char> id)
    {
        Open(Tag.Link);
        now.Link = id.ToString();
        return true;
    }

    /// "sheet" index=n color=#RRGGBBAA
    bool Picture(ReadOnlySpan<char> value)
    {
        // Counted from behind the first quote: for "ab" with its quotes it is 2, the name is
        // Slice(1, 2) and the rest begins at 4.
        int quote = value.Length > 0 && value[0] == '"' ? value[1..].IndexOf('"') : -1;
        if (quote < 0) return false;
        var sheet = value.Slice(1, quote);
        var rest = value[(quote + 2)..];
        int index = 0;
        var color = Engine.Color.White;
        foreach (var part in rest.Split(' '))
        {
            var setting = rest[part];
            if (setting.StartsWith("index=")) { if (!int.TryParse(setting[6..], NumberStyles.None, null, out index)) return false; }
            else if (setting.StartsWith("color=")) { if (!Engine.Color.TryHex(setting[6..], out color)) return false; }
            else if (setting.Length > 0) return false;
        }
        // All settings are checked by now, so a refused tag has changed nothing. The picture is a
        // single letter in a run of its own, and the look around it comes back afterwards.
        var around = now;
        now.Picture = GameEngine.Current.Single<TextSheets>().Find(sheet, index);
        now.Color = color;
        changed = true;
        Add('\uFFFC');
        now = around;
        changed = true;
        return true;
    }

    /// <summary>
    /// NaN and infinity can be parsed too, but would spoil every width summed from them.
    /// </summary>
    static bool Number(ReadOnlySpan<char> text, out float value) =>
        float.TryParse(text, NumberStyles.Float, null, out value) && float.IsFinite(value);
}
