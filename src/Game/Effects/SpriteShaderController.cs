/*
 * Keeps four shader values for one renderer and writes those whose switch is on to its properties.
 * Setting a value writes all enabled ones again, whereas the switches are plain fields: after
 * flipping one, nothing changes until the next write. The `DO...` tweens go through the same
 * setters and so write at each step.
 */
namespace Trovanites.Game;

/// Inverts, greys, fills or whitens one sprite. Values whose switch is off are kept, but not shown.
public sealed class SpriteShaderController : Component
{
    /// <summary>
    /// Looked up once and shared by all instances; the names must match those in the shader.
    /// </summary>
    static readonly int invertProp = ShaderProperty.Id("_InvertThreshold"), grayscaleProp = ShaderProperty.Id("_GrayscaleThreshold"),
        fillProp = ShaderProperty.Id("_Fill"), fillAlphaProp = ShaderProperty.Id("_FillAlpha");

    public Renderer? spriteRenderer;
    public bool invertEnabled, grayscaleEnabled, fillEnabled, fillAlphaEnabled;

    public float InvertValue { get; set { field = value; UpdatePropertyBlock(); } }
    public float GrayscaleValue { get; set { field = value; UpdatePropertyBlock(); } }
    /// <summary>
    /// The starting 1 goes straight into the backing field without running the setter, so it is
    /// first written by a later update.
    /// </summary>
    public float FillValue { get; set { field = value; UpdatePropertyBlock(); } } = 1;
    public float FillAlphaValue { get; set { field = value; UpdatePropertyBlock(); } }

    /// After a change of the sprite.
    public void InitPropertyBlock() => UpdatePropertyBlock();

    public void UpdatePropertyBlock()
    {
        // Without an assigned renderer the one on this object is used and kept. If there is none,
        // the value stays stored for a later write.
        if ((spriteRenderer ??= Get<Renderer>()) is not { } renderer) return;
        if (invertEnabled) renderer.Properties.SetFloat(invertProp, InvertValue);
        if (grayscaleEnabled) renderer.Properties.SetFloat(grayscaleProp, GrayscaleValue);
        if (fillEnabled) renderer.Properties.SetFloat(fillProp, FillValue);
        if (fillAlphaEnabled) renderer.Properties.SetFloat(fillAlphaProp, FillAlphaValue);
    }

    /// <summary>
    /// Seen only while `invertEnabled` is on, and likewise for the other three with their switches.
    /// </summary>
    public Tween DOInvert(float value, float duration) => Tweens.Make(this, static c => c.InvertValue, static (c, v) => c.InvertValue = v, value, duration);
    public Tween DOGrayscale(float value, float duration) => Tweens.Make(this, static c => c.GrayscaleValue, static (c, v) => c.GrayscaleValue = v, value, duration);
    public Tween DOFill(float value, float duration) => Tweens.Make(this, static c => c.FillValue, static (c, v) => c.FillValue = v, value, duration);
    public Tween DOFillAlpha(float value, float duration) => Tweens.Make(this, static c => c.FillAlphaValue, static (c, v) => c.FillAlphaValue = v, value, duration);

    /// <summary>
    /// Brings out switches that were set after their values, while the object was being built.
    /// </summary>
    protected override void OnStart() => UpdatePropertyBlock();
    protected override void OnDestroyed() => Tweens.Kill(this);
}
