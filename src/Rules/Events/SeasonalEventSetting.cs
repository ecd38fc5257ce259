/*
 * Gives a season its months and the colours of its windows, one record for each window.
 * EventsSettings.SeasonOf takes the first entry whose Months hold the month in which collecting
 * ends, so of two entries with the same month the earlier wins. Entry 0 also lends its colours to
 * months of no season.
 */
using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// A season's part of the year, and its colours.
public sealed record SeasonalEventSetting(
    SeasonalEvent SeasonalEventType,
    [Range(1, 12)] ImmutableArray<int> Months,
    PickUpBannerPopUpSetting PickUpBannerPopUpSetting,
    PickUpPopUpSetting PickUpPopUpUiSetting,
    FairyEventPopUpSetting FairyEventPopUpUiSetting,
    string ChestPopUpCurrencyColor,
    string ShopChestCurrencyColor);

/// <summary>
/// All are strings, so two arguments swapped in a positional call still compile.
/// </summary>
public sealed record PickUpBannerPopUpSetting(
    string GradientTopColor, string GradientBottomColor, string CountdownGradientTopColor, string CountdownGradientBottomColor,
    string ActiveDescGradientBottomColor, string UnderlayColor);

public sealed record PickUpPopUpSetting(
    string DescTextColor, string EventCurrencyBgColor, string InfoButtonBgColor, string TitleBgColor, string CloseButtonImageColor,
    string CountdownBgColor, string BackgroundColor, string RewardPathDotUnlinkColor, string RewardCostPlateColor,
    string FairyLimitBgColor, string FairyLimitTitleColor, string FairyLimitCountdownColor, string FairyLimitBarBgColor, string FairyLimitBarColor,
    string FinalRewardPageTitleColor, string FinalRwardStarEffectColor, string FinalRewardGlowSprite);

public sealed record FairyEventPopUpSetting(string FairyNameColor, string CentrelPanelColor, string CentrelDescColor);
