/*
 * Fills the offer window for a larger sum of the season's currency. SetData writes the amount and
 * takes the season's colours, and Give claims the same amount through FairyManager.
 */
namespace Trovanites.Game;

/// Much of the season's currency. The value is how much.
public sealed class FairyEventPopUp : FairyOffer<int>
{
    /// <summary>
    /// Read once, when this object is made, so that the claim names the season of the offer even if
    /// SeasonId has changed by then. The local of that name in SetData hides it there.
    /// </summary>
    readonly string season = FairyManager.SeasonId;

    protected override string AnalyticsName => "Koi:EventXMAS20";
    protected override string Placement => FairyManager.EventPlacement;

    public override void SetData(int popUpData)
    {
        base.SetData(popUpData);
        ShowFairy(Fairy.Type.Event);
        centreIcon.Sprite = Art.Sprite("icons/event");
        centreDescText.Value = $"x{popUpData}";
        descText.Value = UIManager.ParseTutorialTextFormatting(Language.Format("UI_POPUP_EVENT_FAIRY_DESC", "seasonal_reuse", popUpData));
        var season = EventsManager.Instance.CurrentSeasonalEventSetting.FairyEventPopUpUiSetting;
        (TitleText!.Color, centreBg.Color, centreDescText.Color) = (Color.Hex(season.FairyNameColor), Color.Hex(season.CentrelPanelColor), Color.Hex(season.CentrelDescColor));
    }

    protected override void Give(Action<ServerManager.PlayerActionResult> callback) => FairyManager.Instance.GiveEventFairyCurrency(season, PopUpData, FairyImagePosition, callback, caughtAt);

    public static FairyEventPopUp Build() => Build<FairyEventPopUp>(Language.Get("UI_POPUP_EVENT_FAIRY_TITLE", "seasonal_reuse"));
}
