using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// A bonus that masks can roll; `Element` is the one that a unique bonus belongs to.
public sealed record MaskBonus(StatModifier.Type Stat, [Range(0, 10)] float BaseValue, [Range(0, 10)] float EnhanceValue, Element Element = Element.Neutral)
{
    /// Where a mask's unique bonus stands; the lines above it are rolled.
    public const int UniqueLine = 3;
}
