/*
 * Builds colour, alpha and fill tweens from a getter and a setter. A renderer's fade rereads the
 * colour at each step and replaces its alpha alone, whereas ColorTo writes the whole colour and
 * would override a fade beside it.
 */
namespace Trovanites.Engine;

public static class RendererTweens
{
    public static Tween ColorTo(this Renderer r, Color end, float duration) =>
        Tweens.Make(r, ColorPlugin.Instance, static r => r.Color, static (r, v) => r.Color = v, end, duration);
    public static Tween FadeTo(this Renderer r, float alpha, float duration) =>
        Tweens.Make(r, static r => r.Color.A, static (r, v) => r.Color = r.Color.WithAlpha(v), alpha, duration);
    public static Tween FadeTo(this CanvasGroup g, float alpha, float duration) =>
        Tweens.Make(g, static g => g.Alpha, static (g, v) => g.Alpha = v, alpha, duration);
    public static Tween FillTo(this Image i, float amount, float duration) =>
        Tweens.Make(i, static i => i.FillAmount, static (i, v) => i.FillAmount = v, amount, duration);
}
