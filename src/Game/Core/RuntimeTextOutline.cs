/*
 * Writes outline and underlay values into the style of the Text on the same object.
 * SetMaterialProperties does the work: it runs at the start and whenever UnderlayColor gets a
 * different value, and callers run it themselves after setting the public fields.
 */
namespace Trovanites.Game;

/// Gives one text an edge and an underlay of its own.
public sealed class RuntimeTextOutline : Component
{
    static readonly int outlineProp = ShaderProperty.Id("_OutlineColor"), underlayProp = ShaderProperty.Id("_UnderlayColor"),
        underlayDilateProp = ShaderProperty.Id("_UnderlayDilate"), underlaySoftnessProp = ShaderProperty.Id("_UnderlaySoftness");

    /// <summary>
    /// Plain fields: a change shows when SetMaterialProperties runs next.
    /// </summary>
    public bool toggleOutline, toggleUnderlay;
    public Color outlineColor = Color.Black;
    public float underlayDilate, underlaySoftness;
    Text? textMesh;
    Color underlayColor = Color.Black;

    public Text? TextMesh => textMesh ??= Get<Text>();

    public Color UnderlayColor
    {
        get => underlayColor;
        set
        {
            if (underlayColor == value) return;
            // Kept even while toggleUnderlay is off, so a later run with the flag on uses it.
            underlayColor = value;
            SetMaterialProperties();
        }
    }

    /// Styles never change, so each text that sets one has its own.
    public TextStyle? GetMaterial() => TextMesh?.Style;

    public void SetMaterialProperties()
    {
        if (TextMesh is not { } text) return;
        // With gives a new style, so its result must be assigned back to have an effect.
        if (toggleOutline) text.Style = text.Style.With(outlineProp, outlineColor);
        if (toggleUnderlay) text.Style = text.Style.With(underlayProp, underlayColor).With(underlayDilateProp, underlayDilate).With(underlaySoftnessProp, underlaySoftness);
    }

    protected override void OnStart() => SetMaterialProperties();
}
