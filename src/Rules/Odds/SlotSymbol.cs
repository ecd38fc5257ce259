using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// A symbol with its share of reels and of jackpots, in percent, and what each pays: an amount between the first and the last number.
/// `Buff1` stands for the buffs of all team slots. The changes count while event currency can be won.
public sealed record SlotSymbol(
    SlotType Type, [Range(0, 100)] float Chance, [Range(0, 100)] float JackpotChance, [Range(0, 9999)] ImmutableArray<double> Amount, [Range(0, 9999)] ImmutableArray<double> Jackpot,
    [Range(-100, 100)] float ChanceChange = 0, [Range(-100, 100)] float JackpotChange = 0);
