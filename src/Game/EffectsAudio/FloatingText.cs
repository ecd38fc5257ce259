/*
 * Pops a text up, lets it rise, then fades and shrinks it until End hides the object and gives it
 * back its plain look. SetCritical has to come before Show, because Show places the mark only if
 * it is already active and measures the text at its final size. The text sits on a child object,
 * so the scale of the root moves letters and mark together.
 */
namespace Trovanites.Game;

/// One number or word that pops up, rises and is gone. Free again once it is hidden.
public sealed class FloatingText : Component
{
    const float FullScale = 10, GrowShare = 0.25f, BackBy = 100, CriticalSize = 60, MarkSize = 78;
    static readonly TextStyle CriticalStyle = TextStyle.Outlined with { OutlineColor = Color.Hex("#6B1430"), UnderlayColor = Color.Hex("#6B1430") };

    public float speedMin = 50, speedMax = 100, duration = 1, defaultFontSize = 36;
    Text textMesh = null!;
    SpriteRenderer criticalMark = null!;

    public void SetFontSize(float size) => textMesh.Size = size;

    /// Larger, with a red edge and a mark, until it is gone.
    public void SetCritical()
    {
        SetFontSize(CriticalSize);
        textMesh.Style = CriticalStyle;
        criticalMark.GameObject.SetActive(true);
    }

    public void Show(Vector3 position, string text, Color colour)
    {
        Transform.Position = position;
        Transform.SetLocalPositionZ(0);
        // Starts from nothing, as the first tween grows it to FullScale.
        Transform.LocalScale = Vector3.Zero;
        textMesh.Value = text;
        textMesh.Color = colour;
        // Sets the mark against the left edge of the centred text. With a text 122 wide, x is
        // -(122 + 78) / 2 = -100, so the mark reaches from -139 to -61, where the text begins.
        if (criticalMark.GameObject.ActiveSelf) criticalMark.Transform.LocalPosition = new(-(textMesh.PreferredWidth + MarkSize) / 2, 0, 0);
        // By default the rise is between 50 and 100 and the quarter is 0.25 seconds. The text
        // climbs that far in 1 second and as far again while it fades, so it lasts 1.25 seconds.
        float rise = EffectRandom.Range(speedMin, speedMax) * duration, quarter = duration * GrowShare;
        Tweens.Sequence().Id(this)
            .Insert(0, Transform.ScaleTo(FullScale, quarter))
            .Insert(0, Transform.MoveAdding(new(0, rise, BackBy), duration))
            .Insert(duration, Transform.MoveAdding(new(0, rise, 0), quarter))
            .Insert(duration, textMesh.FadeTo(0, quarter))
            .Insert(duration, Transform.ScaleTo(0, quarter))
            .OnComplete(End);
        // Shown only after the new text, place and scale are set, so nothing of the last use is
        // seen.
        GameObject.SetActive(true);
    }

    void End()
    {
        GameObject.SetActive(false);
        // Undoes SetCritical, so the next user starts plain. The faded colour needs no reset,
        // because Show sets it anew.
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
        (floating.textMesh.Size, floating.textMesh.Layer) = (floating.defaultFontSize, SortingLayer.OnTop);
        floating.criticalMark = letters.Transform.WorldPicture("icons/critical", size: new(MarkSize), layer: SortingLayer.OnTop).Hidden();
        return floating;
    });
}
