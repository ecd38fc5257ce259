using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Two `EvolutionSkills` a tier.
public sealed record GodSettings(
    GodType GodType, [Range(1, int.MaxValue)] int BaseCost, [Range(1, 100)] int CostMultiplier,
    StatModifier.Type StatModifierType, [Range(0, 10)] float StatAmountPerLevel,
    [RegularExpression("#[0-9A-F]{6}")] string GodTextColor, [Length(8, 8)] ImmutableArray<NumberedSkill> EvolutionSkills);
