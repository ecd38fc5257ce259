using System.Numerics;

namespace Trovanites.Engine;

public enum Corner { BottomLeft, TopLeft, TopRight, BottomRight }

/// Text with markup, on a canvas or in the world. Without a rectangle it stands around the object's place.
public class Text : Graphic
{
    const int All = int.MaxValue;

    readonly TextLayout layout = new();
    readonly TextMesh mesh;
    /// While the size is animated the letters of `sharpSize`, the largest on its way, are shrunk.
    float sharpSize;
    long animatedIn = -2;
    string value = "";
    Font font = Font.Black;
    TextAlign align = TextAlign.Center;
    float size = 40, letterSpacing, minSize;
    bool wrap, unread = true, unplaced = true;
    Rect placedIn;
    (float Widest, (float, float) Size) natural, wrapped;
    Vector2 paintedAt;

    public Text() => mesh = new(layout);

    public string Value { get => value; set { if (this.value != value) { this.value = value; unread = true; } } }
    public Font Font { get => font; set { if (font != value) { font = value; unread = true; } } }
    public TextStyle Style = TextStyle.Outlined;
    public float Size { get => size; set { if (size != value) { size = value; unread = true; } } }
    /// Multiplied with the colour, from the height of the capitals down to the base line.
    public Color? GradientTop, GradientBottom;
    public TextAlign Align { get => align; set { if (align != value) { align = value; unplaced = true; } } }
    public bool Wrap { get => wrap; set { if (wrap != value) { wrap = value; unplaced = true; } } }
    public float LetterSpacing { get => letterSpacing; set { if (letterSpacing != value) { letterSpacing = value; unread = true; } } }
    /// Height of the pictures in it, in lines. They stay in the middle of the capitals.
    public float PictureScale { get => layout.PictureScale; set { if (layout.PictureScale != value) { layout.PictureScale = value; unread = true; } } }
    /// Above 0 the text shrinks down to this size until it fits its rectangle.
    public float MinSize { get => minSize; set { if (minSize != value) { minSize = value; unplaced = true; } } }
    /// Pictures count as one, tags don't count.
    public int VisibleCharacters = All;

    public int CharacterCount => Read().Letters.Count;
    /// In one line, unless the text itself breaks.
    public float PreferredWidth => Measure(ref natural, float.PositiveInfinity).Width;
    /// At the present width, if the text wraps.
    public float PreferredHeight => (wrap && Area.Width > 0 ? Measure(ref wrapped, Area.Width) : Measure(ref natural, float.PositiveInfinity)).Height;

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

    public override Rect Bounds => (Transform is RectTransform ? Area : Placed().Bounds).In(Transform.World);

    Rect Area => Transform is RectTransform r ? r.Rect : default;
    protected internal override bool Covers(Vector2 point) => Area.Contains(point);

    Rect CharacterBox(int index)
    {
        var letters = Placed().Letters;
        if (letters.Count == 0)
        {
            var area = Area;
            return new(area.X + area.Width * ((int)align % 3 * 0.5f), area.Center.Y - font.LineHeight * size / 2, 0, font.LineHeight * size);
        }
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
        natural = wrapped = default;
        return layout;
    }

    /// Stacks ask in every frame: the answer is kept until text or width change.
    (float Width, float Height) Measure(ref (float Widest, (float, float) Size) known, float widest)
    {
        Read();
        if (known.Widest == widest) return known.Size;
        known = (widest, layout.Measure(widest, font, size));
        return known.Size;
    }

    TextLayout Placed()
    {
        Read();
        var area = Area;
        if (!unplaced && area == placedIn) return layout;
        layout.Arrange(area, align, wrap && area.Width > 0, font, size, area.Width > 0 ? minSize : 0);
        placedIn = area;
        unplaced = false;
        return layout;
    }

    internal Ink InkFor(Color color, float alpha) => InkOf(color, alpha);

    /// A text at rest stands on whole pixels, which keeps small letters clear.
    Affine OnPixels(in Affine place, float scale)
    {
        var at = new Vector2(place.X, place.Y);
        bool rests = at == paintedAt && place is { A: 1, B: 0, C: 0, D: 1 };
        paintedAt = at;
        if (!rests) return place;
        var corner = Vector2.Round((at + Screen.Middle) * scale) / scale - Screen.Middle;
        return new(1, 0, 0, 1, corner.X, corner.Y, place.Z);
    }

    internal void AnimateSize(float now, float end)
    {
        Size = now;
        animatedIn = Clock.Frame;
        sharpSize = MathF.Max(sharpSize, end);
    }

    protected internal override void Paint(DrawList list, in Affine place, float alpha)
    {
        alpha *= Color.A;
        if (value.Length == 0 || alpha <= 0) return;
        if (!list.Sees(place, Placed().Bounds.Grown(size))) return;
        var engine = GameObject.Engine;
        var store = engine.Single<GlyphStore>();
        store.BeginFrame(engine.Frame);
        if (sharpSize <= 0 || animatedIn < engine.Frame - 1) sharpSize = size;
        mesh.Prepare(store, Style, size, list.PixelScale, sharpSize / size);
        mesh.Paint(list, OnPixels(place, list.PixelScale), this, alpha, VisibleCharacters);
    }
}
