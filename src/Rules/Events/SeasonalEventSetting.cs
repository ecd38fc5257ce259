namespace Trovanites.Rules;

/// The colours of a season.
public sealed record SeasonalEventSetting(
    SeasonalEvent SeasonalEventType,
    SeasonalEventSetting.PickUpBanner PickUpBannerPopUpSetting,
    SeasonalEventSetting.PickUpPopUp PickUpPopUpUiSetting,
    SeasonalEventSetting.FairyEventPopUp FairyEventPopUpUiSetting,
    string ChestPopUpCurrencyColor,
    string ShopChestCurrencyColor)
{
    public sealed record PickUpBanner(
        string GradientTopColor, string GradientBottomColor, string CountdownGradientTopColor, string CountdownGradientBottomColor,
        string ActiveDescGradientBottomColor, string UnderlayColor);

    public sealed record PickUpPopUp(
        string DescTextColor, string EventCurrencyBgColor, string InfoButtonBgColor, string TitleBgColor, string CloseButtonImageColor,
        string CountdownBgColor, string BackgroundColor, string RewardPathDotUnlinkColor, string RewardCostPlateColor,
        string FairyLimitBgColor, string FairyLimitTitleColor, string FairyLimitCountdownColor, string FairyLimitBarBgColor, string FairyLimitBarColor,
        string FinalRewardPageTitleColor, string FinalRwardStarEffectColor);

    public sealed record FairyEventPopUp(string FairyNameColor, string CentrelPanelColor, string CentrelDescColor);
}
