using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record EventsSettings(
    ImmutableArray<EventSetting> EventSettings, ImmutableArray<EventButtonSettings> EventButtons,
    SeasonalEvent CurrentSeasonalEvent, ImmutableArray<SeasonalEventSetting> SeasonalEventSettings);
