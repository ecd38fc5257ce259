using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `ActiveGoldDrop`: the share of a monster's gold that falls once more.
public sealed record EmpressSettings(ImmutableArray<StatModifier.Data> PassiveStatsData, [Range(0, 10)] float ActiveGoldDrop);
