namespace Trovanites.Game;

/// One number or word that pops up, rises and is gone. Free again once it is hidden.
public sealed class FloatingText : Component
{
    const float FullScale = 10, GrowShare = 0.25f, BackBy = 100, CriticalSize = 60, MarkSize = 62, OnCanvasSize = 72, LeaveTime = 0.1f, Side = 480, SmallestShare = 0.75f;
    static readonly TextStyle RedEdge = TextStyle.Outlined with { OutlineColor = Color.Hex("#6B1430"), UnderlayColor = Color.Hex("#6B1430") };

    public float speedMin = 50, speedMax = 100, duration = 1, defaultFontSize = 36;
    Text textMesh = null!;
    SpriteRenderer criticalMark = null!;
    BigFloat amount;
    /// `share` is what a narrow gap leaves of its size.
    float fullWidth, share = 1;
    float Width => fullWidth * share;
    float Height => textMesh.Size * share * Grown;
    float MarkWidth => criticalMark.GameObject.ActiveSelf ? MarkSize : 0;
    /// Where the letters stand, seen from the object.
    Vector2 lift;
    /// To which side a head has pushed it: -1 is the left one, 0 none. And the lower edge of that head.
    int side;
    float besideFrom;
    /// Free of the fighter's own bars.
    float lowest;
    /// Between two heads: it can't rise on.
    bool isHeldDown;

    /// The fighter whom it tells of.
    public Character? Over { get; private set; }
    public FloatingTextManager.FloatingTextType Type { get; private set; }
    public double Begun { get; private set; }
    /// It doesn't shoot away yet.
    public bool IsRising => GameObject.ActiveSelf && Clock.Game - Begun < duration;
    /// It makes room for newer ones.
    public bool IsLeaving { get; private set; }
    public float Y => Transform.LocalPosition.Y + lift.Y;
    float X => Transform.LocalPosition.X + lift.X;
    float Grown => Transform.LocalScale.Y / FullScale;

    public void SetFontSize(float size) => textMesh.Size = size;

    /// Larger, with a red edge and a mark, until it is gone.
    public void SetCritical()
    {
        SetFontSize(CriticalSize);
        textMesh.Style = RedEdge;
        criticalMark.GameObject.SetActive(true);
    }

    /// A hero's: read on light and on dark ground.
    public void SetLoss() => textMesh.Style = RedEdge;

    /// Over the head and what stands there: faces and bars stay free, however large it is.
    public void Describe(Character? over, FloatingTextManager.FloatingTextType type, BigFloat amount)
    {
        (Over, Type, this.amount, lift, share, side, isHeldDown) = (over, type, amount, over?.TextLift ?? Vector2.Zero, 1, 0, false);
        if (over != null) lift.Y += (textMesh.Size - defaultFontSize) / 2;
    }

    /// Another hit of the same moment.
    public void Add(BigFloat more)
    {
        amount += more;
        Write(NumberUtils.ToWholeDisplayString(amount));
    }

    public void Write(string text)
    {
        textMesh.Value = text;
        float letters = textMesh.PreferredWidth;
        fullWidth = letters + MarkWidth;
        criticalMark.Transform.LocalPosition = new(-(letters + MarkSize) / 2, 0, 0);
    }

    public void KeepAbove(FloatingText below)
    {
        if (MathF.Abs(X - below.X) > (Width + below.Width) / 2) return;
        float missing = below.Y + (Height + below.Height) / 2 - Y;
        if (missing <= 0) return;
        if (!isHeldDown) lift.Y += missing;
        else if (!IsLeaving && !below.IsLeaving) (StandsBefore(below) ? below : this).Leave();
    }

    /// Where there is room for one: a critical hit, else the newer.
    bool StandsBefore(FloatingText other)
    {
        bool isCritical = Type == FloatingTextManager.FloatingTextType.Critical, isOther = other.Type == FloatingTextManager.FloatingTextType.Critical;
        return isCritical == isOther ? Begun >= other.Begun : isCritical;
    }

    /// Grows beside a neighbour's head instead of rising into it, and less where the edge is near. Between two it stays beside the lower and below the higher one.
    public void KeepOff(Rect head)
    {
        if (Y + Height / 2 < head.Y || Y - Height / 2 > head.Max.Y) return;
        float aside = X - head.Center.X, room = aside < 0 ? head.X + Side : Side - head.Max.X;
        share = MathF.Min(share, Math.Clamp(room / fullWidth, SmallestShare, 1));
        float free = (Width * Grown + head.Width) / 2 - MathF.Abs(aside);
        if (free <= 0) return;
        int away = aside < 0 ? -1 : 1;
        if (side == -away)
        {
            isHeldDown = true;
            float below = MathF.Max(head.Y, besideFrom) - Height / 2;
            lift.Y += MathF.Min(0, MathF.Max(below, lowest) - Y);
            if (head.Y >= besideFrom) return;
        }
        (side, besideFrom) = (away, head.Y);
        lift.X += away * free;
    }

    /// Clear of the buttons at the edges.
    public void StayInside()
    {
        if (Over != null) lift.X += MathF.Max(0, Width / 2 - Side - X) - MathF.Max(0, X + Width / 2 - Side);
    }

    /// However far the object has grown.
    public void PlaceLetters()
    {
        if (Grown > 0) textMesh.Transform.LocalPosition = new((lift + new Vector2(MarkWidth * share / 2, 0)) / Transform.LocalScale.Y, 0);
        textMesh.Transform.LocalScale = new(share / FullScale);
    }

    public void Leave()
    {
        IsLeaving = true;
        Tweens.Kill(this);
        Tweens.Sequence().Id(this).Insert(0, textMesh.FadeTo(0, LeaveTime)).Insert(0, Transform.ScaleTo(0, LeaveTime)).OnComplete(End);
    }

    public void Show(Vector3 position, string text, Color colour)
    {
        (Begun, IsLeaving) = (Clock.Game, false);
        Transform.Position = position;
        Transform.SetLocalPositionZ(0);
        Transform.LocalScale = Vector3.Zero;
        lowest = Y;
        Write(text);
        textMesh.Color = colour;
        float rise = EffectRandom.Range(speedMin, speedMax) * duration, quarter = duration * GrowShare;
        Tweens.Sequence().Id(this)
            .Insert(0, Transform.ScaleTo(FullScale, quarter))
            .Insert(0, Transform.MoveAdding(new(0, rise, BackBy), duration))
            .Insert(duration, Transform.MoveAdding(new(0, rise, 0), quarter))
            .Insert(duration, textMesh.FadeTo(0, quarter))
            .Insert(duration, Transform.ScaleTo(0, quarter))
            .OnComplete(End);
        GameObject.SetActive(true);
    }

    void End()
    {
        GameObject.SetActive(false);
        Over = null;
        SetFontSize(defaultFontSize);
        textMesh.Style = TextStyle.Outlined;
        criticalMark.GameObject.SetActive(false);
    }

    /// The letters are a tenth as large as their object, which grows tenfold.
    public static Template<FloatingText> Template(bool onCanvas) => new("texts/floating" + (onCanvas ? "-canvas" : ""), () =>
    {
        var root = onCanvas ? GameObject.Rect("Floating text") : new GameObject("Floating text");
        var floating = root.Add<FloatingText>();
        var letters = onCanvas ? GameObject.Rect("Letters", root.Transform) : new GameObject("Letters", root.Transform);
        letters.Transform.LocalScale = new(1 / FullScale);
        floating.textMesh = letters.Add<Text>();
        if (onCanvas) floating.defaultFontSize = OnCanvasSize;
        (floating.textMesh.Size, floating.textMesh.Layer) = (floating.defaultFontSize, SortingLayer.OnTop);
        floating.criticalMark = letters.Transform.WorldPicture("icons/critical", size: new(MarkSize), layer: SortingLayer.OnTop).Hidden();
        return floating;
    });
}
