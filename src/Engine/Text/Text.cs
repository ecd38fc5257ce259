using System.Numerics;

namespace Trovanites.Engine;

public enum Corner { BottomLeft, TopLeft, TopRight, BottomRight }

/// Text with markup, on a canvas or in the world. Without a rectangle it stands around the object's place.
public class Text : Graphic
{
    const int All = int.MaxValue;

    readonly TextLayout layout = new();
    string value = "";
    Font font = Font.Black;
    TextStyle style = TextStyle.Outlined;
    TextAlign align = TextAlign.Center;
    float size = 40, letterSpacing, minSize;
    bool wrap, unread = true, unplaced = true;
    Rect placedIn;

    public string Value { get => value; set { if (this.value != value) { this.value = value; unread = true; } } }
    public Font Font { get => font; set { if (font != value) { font = value; unread = true; } } }
    public TextStyle Style { get => style; set { if (style != value) style = value; } }
    public float Size { get => size; set { if (size != value) { size = value; unread = true; } } }
    /// Multiplied with the colour, from the height of the capitals down to the base line.
    public Color? GradientTop, GradientBottom;
    public TextAlign Align { get => align; set { if (align != value) { align = value; unplaced = true; } } }
    public bool Wrap { get => wrap; set { if (wrap != value) { wrap = value; unplaced = true; } } }
    public float LetterSpacing { get => letterSpacing; set { if (letterSpacing != value) { letterSpacing = value; unread = true; } } }
    /// Above 0 the text shrinks down to this size until it fits its rectangle.
    public float MinSize { get => minSize; set { if (minSize != value) { minSize = value; unplaced = true; } } }
    /// Pictures count as one, tags don't count.
    public int VisibleCharacters = All;

    public int CharacterCount => Read().Letters.Count;
    /// In one line, unless the text itself breaks.
    public float PreferredWidth => Measure(float.PositiveInfinity).Width;
    /// At the present width, if the text wraps.
    public float PreferredHeight => Measure(wrap ? Area.Width : float.PositiveInfinity).Height;

    /// In the text's own space.
    public Vector3 CharacterCorner(int index, Corner corner)
    {
        var box = CharacterBox(index);
        return new(corner is Corner.BottomLeft or Corner.TopLeft ? box.X : box.X + box.Width, corner is Corner.BottomLeft or Corner.BottomRight ? box.Y : box.Y + box.Height, 0);
    }

    /// The id of the link at this point of the screen.
    public string? LinkAt(Vector2 screen)
    {
        var camera = GameObject.GetInParents<Canvas>() != null ? Camera.Canvas : Camera.Battle;
        var p = Transform.ToLocal(camera.ScreenToWorld(screen));
        var letters = Placed().Letters;
        for (int i = 0; i < letters.Count; i++)
            if (layout.Runs[letters[i].Run].Link is { } link && CharacterBox(i).Contains(new(p.X, p.Y))) return link;
        return null;
    }

    /// For texts from players: their '<' begins no markup.
    public static string Escape(string text) => text.Replace("<", "<" + Markup.Escape);

    Rect Area => Transform is RectTransform r ? r.Rect : default;
    protected internal override bool Covers(Vector2 point) => Area.Contains(point);

    Rect CharacterBox(int index)
    {
        var letters = Placed().Letters;
        if (letters.Count == 0) return new(Area.Center.X, Area.Center.Y, 0, 0);
        var letter = letters[Math.Clamp(index, 0, letters.Count - 1)];
        var run = layout.Runs[letter.Run];
        float scale = run.Size * layout.Fit;
        return new(letter.X, letter.Y - run.Font.Below * scale, letter.Width * layout.Fit, run.Font.LineHeight * scale);
    }

    TextLayout Read()
    {
        if (!unread) return layout;
        layout.Read(value, font, size, letterSpacing);
        unread = false;
        unplaced = true;
        return layout;
    }

    (float Width, float Height) Measure(float widest)
    {
        unplaced = true;
        return Read().Measure(widest, font, size);
    }

    TextLayout Placed()
    {
        Read();
        var area = Area;
        if (!unplaced && area == placedIn) return layout;
        layout.Arrange(area, align, wrap && area.Width > 0, font, size, minSize);
        placedIn = area;
        unplaced = false;
        return layout;
    }

    protected internal override void Paint(DrawList list, in Affine place, float alpha) { }
}
