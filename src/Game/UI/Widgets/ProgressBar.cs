/*
 * Shows a clamped share as the width of the bar or, for a filled image, as its fill amount.
 * Setting Value redraws through UpdateBar, which also picks the colour, then raises
 * OnValueChanged. `bar` must be set before either that or OnStart runs.
 */
namespace Trovanites.Game;

/// Shows a share between 0 and 1 on a canvas.
public partial class ProgressBar : Component
{
    public readonly record struct BarColor(float percentage, Color color);

    public Image bar = null!;
    public RectTransform? widthReferenceRectTransform;
    public bool enableFillAnimation;
    public float fillAnimateTime = 0.3f;
    /// Highest share first.
    public BarColor[] barColors = [];
    public event Action? OnFillCompleted, OnValueChanged;
    bool isInit;
    float _value;

    public Image Bar => bar;
    public bool IsFilledTypeBar => bar.Kind == ImageKind.Filled;

    public float Value
    {
        get => _value;
        set
        {
            float old = _value;
            _value = Math.Clamp(value, 0, 1);
            if (old.IsNear(value)) return;
            UpdateBar();
            OnValueChanged.Raise();
        }
    }

    public void UpdateBar()
    {
        // A reference 200 wide at a share of 0.25 gives a bar 50 wide, at once and without
        // OnFillCompleted.
        if (!IsFilledTypeBar) bar.Rectangle.SetWidth((widthReferenceRectTransform ?? Rectangle).Size.X * _value);
        else if (enableFillAnimation && isInit) bar.FillTo(_value, fillAnimateTime).Unscaled().Id(this).OnComplete(() => OnFillCompleted.Raise());
        else
        {
            bar.FillAmount = _value;
            // The first draw jumps to its share; later ones animate.
            isInit |= enableFillAnimation;
        }
        UpdateBarColor();
    }

    public void UpdateBarColor()
    {
        // With bands at 0.5 and 0, a share of 0.3 takes the second. Without a match the colour
        // stays.
        foreach (var band in barColors) if (band.percentage <= _value) { bar.Color = band.color; return; }
    }

    protected override void OnStart()
    {
        isInit = false;
        UpdateBar();
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
