using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// The shares hold for each reel alone; `JackpotChance` is the percentage of spins that are jackpots.
public sealed record SlotMachineSettings([Range(0, 100)] float JackpotChance, ImmutableArray<SlotSymbol> Symbols);
