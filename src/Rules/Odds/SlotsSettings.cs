/*
 * Pairs two slot machines' odds with the size and cost of bought event spins.
 */
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

public sealed record SlotsSettings(SlotMachineSettings Tokens, SlotMachineSettings Event, [Range(1, 99)] int BoughtEventSpins, [Range(0, 9999)] long EventSpinsCost);
