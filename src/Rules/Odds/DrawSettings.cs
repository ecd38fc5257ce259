using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `MaskRarity`: percent by rarity. `RewardRunes` come from machines, milestones and events, `FortuneRunes` from what is named so.
public sealed record DrawSettings([Range(0, 100)] ImmutableArray<float> MaskRarity, StarOdds RewardRunes, StarOdds FortuneRunes, [Range(1, 100)] int MaxDrawnPetLevel);
