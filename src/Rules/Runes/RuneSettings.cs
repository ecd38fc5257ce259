using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `BaseAmount` is the stat of a rune of level 1.
public sealed record RuneSettings(ColorType Color, ShapeType Shape, StatModifier.Type StatModifierType, [Range(0.001, 10)] float BaseAmount)
{
    public string Name => RulesHost.Text($"RUNE_{Color}_{Shape}_NAME".ToUpperInvariant(), "rune");
}
