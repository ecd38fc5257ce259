namespace Trovanites.Game;

/// A number of a talent that grows with its level, in battle and in its description.
/// `Format` shows it, `Gain` what one level adds; fractions are shown times `Scale`.
public readonly record struct TalentValue(float First, float Step, float Scale, string Format, string Gain)
{
    public const string WithPercent = "(+{0}%)", Plain = "(+{0})", Less = "(-{0})";
    /// For small steps.
    public const string FinePercent = "0.#\\%";

    /// A fraction, `first` at level 1.
    public static TalentValue Percent(float first, float step, string gain = WithPercent) => new(first, step, 100, "0\\%", gain);
    /// A count or seconds, `first` at level 1.
    public static TalentValue Number(float first, float step) => new(first, step, 1, "", step < 0 ? Less : Plain);

    public float At(int level) => First + Step * (level - 1);
    public string TextAt(int level) => Show(At(Math.Max(level, 1)), Format);
    public string GainText => string.Format(Gain, Show(MathF.Abs(Step), ""));

    /// Without the dust that binary fractions leave.
    string Show(float amount, string format) => Math.Round(amount * (double)Scale, 3).ToString(format);
}
