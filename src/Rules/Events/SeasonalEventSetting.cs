namespace Trovanites.Rules;

/// The colours of a season.
public sealed record SeasonalEventSetting(
    SeasonalEvent SeasonalEventType,
    PickUpBannerPopUpSetting PickUpBannerPopUpSetting,
    PickUpPopUpSetting PickUpPopUpUiSetting,
    FairyEventPopUpSetting FairyEventPopUpUiSetting,
    string ChestPopUpCurrencyColor,
    string ShopChestCurrencyColor);

public sealed record PickUpBannerPopUpSetting(
    string GradientTopColor, string GradientBottomColor, string CountdownGradientTopColor, string CountdownGradientBottomColor,
    string ActiveDescGradientBottomColor, string UnderlayColor);

public sealed record PickUpPopUpSetting(
    string DescTextColor, string EventCurrencyBgColor, string InfoButtonBgColor, string TitleBgColor, string CloseButtonImageColor,
    string CountdownBgColor, string BackgroundColor, string RewardPathDotUnlinkColor, string RewardCostPlateColor,
    string FairyLimitBgColor, string FairyLimitTitleColor, string FairyLimitCountdownColor, string FairyLimitBarBgColor, string FairyLimitBarColor,
    string FinalRewardPageTitleColor, string FinalRwardStarEffectColor, string FinalRewardGlowSprite);

public sealed record FairyEventPopUpSetting(string FairyNameColor, string CentrelPanelColor, string CentrelDescColor);
