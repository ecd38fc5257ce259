namespace Trovanites.Game;


public partial class ProgressBar : Component
{
    public Image bar = null!;
    public Image Bar => bar;

    /// 0 to 1.
    public float Value { get; set { field = Math.Clamp(value, 0, 1); bar.FillAmount = field; } }
}
