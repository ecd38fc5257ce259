namespace Trovanites.Game;

/// Bonuses in words.
public static class StatTexts
{
    public static string GetName(this StatModifier stat, Color lineColor) => StatModifier.GetNameFormat(stat.ModifierType).WrapWithColorTag(lineColor);

    /// The number in one colour, the words around it in the other.
    public static string GetDescription(this StatModifier stat, Color? statsColor = null, Color? lineColor = null, float multiplier = 1) =>
        string.Format(StatModifier.GetDescriptionFormat(stat.ModifierType), statsColor?.ToColorTag(), stat.GetAmountText(multiplier), lineColor?.ToColorTag());
}
