/*
 * Keeps a fill value between 0 and 1 and passes it to the shader controller that draws it. Each
 * accepted change of Value, set directly or step by step by the tween of DOValue, goes through
 * UpdateBar and then raises OnValueChanged.
 */
namespace Trovanites.Game;

/// A bar in the world, filled from the left.
public sealed class SpriteProgressBar : Component
{
    public SpriteShaderController? spriteShaderController;
    public event Action? OnValueChanged;

    /// 0 to 1.
    public float Value
    {
        get;
        set
        {
            float old = field;
            field = Math.Clamp(value, 0, 1);
            if (old.IsNear(value)) return;
            UpdateBar();
            OnValueChanged.Raise();
        }
    }

    public void UpdateBar()
    {
        // A controller set from outside is used as it is, otherwise the object's own is looked up
        // and kept.
        if ((spriteShaderController ??= Get<SpriteShaderController>()) is { } controller) controller.FillValue = Value;
    }

    /// Takes the place of what still runs.
    public Tween DOValue(float value, float duration)
    {
        // The tween carries this bar as its id, which is how Kill finds it here and in
        // OnDestroyed.
        Tweens.Kill(this);
        return Tweens.Make(this, static b => b.Value, static (b, v) => b.Value = v, value, duration).Id(this);
    }

    protected override void OnStart() => UpdateBar();
    protected override void OnDestroyed() => Tweens.Kill(this);
}
