using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Time-limited events, counted in days from a Monday. `Kinds`: in the order of their buttons.
public sealed record EventsSettings(
    ImmutableArray<EventSetting> Kinds, EventsSettings.PickUp PickUps, EventsSettings.Rivals Tournament,
    [MinLength(1)] ImmutableArray<SeasonalEventSetting> SeasonalEventSettings)
{
    public static readonly DateTime FirstDay = new(2020, 1, 6, 0, 0, 0, DateTimeKind.Utc);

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

    public EventSetting Of(EventCode code) => Kinds.First(e => e.Code == code);

    /// What opened on that day belongs to the month in which its collecting ends. In months of no season it has the first one's colours alone.
    public SeasonalEventSetting SeasonOf(DateTime opened)
    {
        int month = opened.AddHours(Of(EventCode.PickUp).Hours).Month;
        return SeasonalEventSettings.FirstOrDefault(s => s.Months.Contains(month)) ?? SeasonalEventSettings[0] with { SeasonalEventType = SeasonalEvent.None };
    }
}
