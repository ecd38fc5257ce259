using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

public sealed record OrbTournamentEventData(TournamentEventData Tournament, OrbTournamentEventData.OrbFeverData OrbFever, OrbTournamentEventData.ScoreData Score)
{
    /// Every `ScoreMultiplierUpgrades` orbs the multiplier grows by `ScoreMultiplier`. `ActivateCost` in gems skips the pause.
    public sealed record OrbFeverData(
        [Range(1, 600)] float DurationSeconds, [Range(0, 10)] float ScoreMultiplier, [Range(1, 1000)] int ScoreMultiplierUpgrades,
        [Range(0, 10000)] int CooldownMinutes, [Range(0, 1000)] int ActivateCost);

    /// `OrbChain`: points by length; longer chains count as the last entry.
    public sealed record ScoreData(
        [Range(0, 1000)] ImmutableArray<int> OrbChain, [Range(0, 1000)] int PowerOrb, [Range(0, 1000)] int SoulOrb, [Range(0, 1000)] int SpecialOrb, [Range(0, 1000)] int PetOrb);
}
