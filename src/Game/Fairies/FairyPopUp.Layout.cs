/*
 * Fills the fairy's pop-up with the words and numbers of her bonus. `SetData` calls
 * `UpdateFairyName` and `UpdateDescription`, which read `PopUpData` and the `times` that was fixed
 * when the pop-up was made. `Build` adds a line for the event above the gift to the shared layout.
 */
namespace Trovanites.Game;

partial class FairyPopUp
{
    /// <summary>
    /// How far the gift's box moves down in an event, to leave room for the line above it.
    /// </summary>
    const float EventLower = 17;

    Text centreEventText = null!;

    static string Words(string key, params ReadOnlySpan<object?> values) => Language.Format(key, FairyBonusData.Sheet, values);

    void UpdateFairyName()
    {
        TitleText!.Value = Content.Fairy.GetBonusData(PopUpData.bonus).AdTitle;
        ShowFairy(PopUpData.fairy);
    }

    /// The words tell what she brings on any day, the box what it is today.
    void UpdateDescription()
    {
        var bonus = PopUpData.bonus;
        bool isEvent = times > 1;
        // The cast drops a fraction: with 2.5, gems and charge are told doubled, while gold and
        // seconds are multiplied by 2.5.
        int whole = (int)times;
        centreBg.Color = isEvent ? Palette.Of(RarityType.Epic) : Palette.Raised;
        centreDescText.Color = isEvent ? Palette.Gold : Color.White;
        centreIconParent.SetAnchoredPositionY(isEvent ? -EventLower : 0);
        centreEventText.GameObject.SetActive(isEvent);
        centreEventText.Value = Words("FAIRY_FEVER", whole);
        centreIcon.Sprite = FairyManager.IconOf(bonus);

        // Without the event, because `times` is applied below for the box alone; otherwise it
        // would count twice.
        var gold = FairyManager.CalculateFinalGoldAmount(isSmallGold: false, ignoreEvent: true);
        int gems = Content.Fairy.LargeGemAmount;
        // 0 for a bonus that has no power-up, such as gold or gems.
        float seconds = FairyManager.PowerUpOf(bonus)?.Duration ?? 0;
        (object[] told, string today) = bonus switch
        {
            FairyBonus.Player_GoldLarge => ([CurrencyManager.TellWithBonus(gold)], CurrencyManager.TellWithBonus(gold * times)),
            FairyBonus.Player_GemLarge => ([gems], $"x{gems * whole}"),
            FairyBonus.Skill_UltiCharge => ([FairyManager.ULTIMATE_CHARGE_BUFF], $"x{FairyManager.ULTIMATE_CHARGE_BUFF * whole}"),
            FairyBonus.Skill_OrbSpeed => ([seconds], DateTimeEx.SecondsToMinutesString(seconds * times)),
            FairyBonus.Modifier_GoldenMonster => (new object[] { 100, 2, seconds }, DateTimeEx.SecondsToMinutesString(seconds * times)),
            _ => (Array.Empty<object>(), ""),
        };
        // `told` must hold a value for each placeholder in the bonus's text, or `string.Format`
        // throws.
        descText.Value = UIManager.ParseTutorialTextFormatting(string.Format(Content.Fairy.GetBonusData(bonus).AdDescriptionFormat, told));
        centreDescText.Value = today;
    }

    public static FairyPopUp Build() => Build<FairyPopUp>("", static pop => pop.centreEventText = pop.centreIconParent.Label("", 0, 140, TextKind.Words, Palette.Gold, width: 330));
}
