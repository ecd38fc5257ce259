namespace Trovanites.Game;

/// What belongs to a season besides its colours.
static class SeasonalEventSettingAssets
{
    extension(SeasonalEventSetting season)
    {
        public string Title => Language.Get($"UI_POPUP_EVENT_TITLE_{season.SeasonalEventType.ToString().ToUpperInvariant()}", "seasonal_reuse");
        public Sprite? Picture => Art.Sprite($"events/season-{season.SeasonalEventType.ToString().ToLowerInvariant()}");
    }
}
