using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Time-limited events, counted in days from a Monday.
public sealed record ScheduleSettings(ImmutableArray<ScheduleSettings.Event> Events, ScheduleSettings.PickUp PickUps, ScheduleSettings.Rivals Tournament)
{
    /// Opens on day `First` and every `Every` days after it; can be joined for `Days` days, then runs for `Hours` hours. At most one payload.
    public sealed record Event(
        EventCode Code, [Range(1, 365)] int Every, [Range(0, 365)] int First, [Range(1, 365)] int Days, [Range(1, 9999)] int Hours,
        BasicEventData? Multiplier = null, OrbTournamentEventData? Tournament = null, GemPotEventData? GemPot = null, GemDanceEventData? CrystalDance = null,
        HeroBirthdayEventData? Birthday = null, PickUpShopEventData? Shop = null)
    {
        public object? Payload => Multiplier ?? Tournament ?? GemPot ?? CrystalDance ?? Birthday ?? (object?)Shop;
    }

    /// `AdsDropSet`: the pick-ups, counted by how many are left, that pay `AdCurrency` for a video.
    public sealed record PickUp(
        [Range(1, 999)] int PerDay, [Range(1, 999)] ImmutableArray<int> AdsDropSet, [Range(1, 999)] int Currency, [Range(1, 999)] int AdCurrency,
        [Range(1, 9999)] int FinalCost, ImmutableArray<ItemData> FinalReward)
    {
        /// Of the season's machine: once a day, and for the day's last pick-up.
        public const int FreeSpins = 1, FinishedSpins = 3;
        /// The final reward, where other rewards of the season's shop give their ids.
        public const int FinalRewardId = -1;
    }

    /// The weakest rival ends near `LowestScore`, the strongest at `Range` times that, each in `Steps` steps.
    public sealed record Rivals([Range(1, 99999)] double LowestScore, [Range(1, 9999)] double Range, [Range(1, 999)] int Steps);

    public static readonly DateTime FirstDay = new(2020, 1, 6, 0, 0, 0, DateTimeKind.Utc);

    public Event Of(EventCode code) => Events.First(e => e.Code == code);
}
