using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// A bonus that masks can roll; `Element` is the one that a unique bonus belongs to.
public sealed record MaskBonus(StatModifier.Type Stat, [Range(0, 10)] float BaseValue, [Range(0, 10)] float EnhanceValue, Element Element = Element.Neutral);
