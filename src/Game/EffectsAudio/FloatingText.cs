namespace Trovanites.Game;

/// One number or word that pops up, rises and is gone. Free again once it is hidden.
public sealed class FloatingText : Component
{
    const float FullScale = 10, GrowShare = 0.25f, BackBy = 100;

    public float speedMin = 50, speedMax = 100, duration = 1, defaultFontSize = 36;
    Text textMesh = null!;

    public void SetFontSize(float size) => textMesh.Size = size;
    /// Until it is gone.
    public void SetStyle(TextStyle style) => textMesh.Style = style;

    public void Show(Vector3 position, string text, Color colour)
    {
        Transform.Position = position;
        Transform.SetLocalPositionZ(0);
        Transform.LocalScale = Vector3.Zero;
        textMesh.Value = text;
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
        SetFontSize(defaultFontSize);
        SetStyle(TextStyle.Outlined);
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
        return floating;
    });
}
