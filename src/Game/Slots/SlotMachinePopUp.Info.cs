/*
 * Words the info bubbles for prize tiles and for the running buff totals; `Build` hands `Describe`
 * and `DescribeTotal` to the machine, which calls them with a tile or a total's key.
 */
namespace Trovanites.Game;

partial class SlotMachinePopUp
{
    /// <summary>
    /// The first match wins, so the order matters if a tile carries more than one value. A tile
    /// that matches nothing is described as a chest, so the result is never null.
    /// </summary>
    static (string Text, Vector2 Size)? Describe(SlotRewardDisplayItem tile)
    {
        if (tile.AssignedRuneData is { } rune) return (rune.StatText, InfoBubble.Long);
        if (tile.AssignedPerk is { } perk) return (perk.SpecialDescription, InfoBubble.Tall);
        if (tile.Gem >= 1) return (Words("UI_HOLD_REWARD_GEM", tile.Gem), InfoBubble.Short);
        if (tile.Arcana > 0) return (Words("UI_HOLD_REWARD_ARCANA", NumberUtils.ToGameDisplayString(tile.Arcana)), InfoBubble.Short);
        if (tile.HeroSetting is { } hero) return (BuffText(Words("UI_BUFF_INFO_TITLE", hero.Name), tile.HeroBuff), InfoBubble.Taller);
        if (tile.AllBuff > 0) return (BuffText(Words("UI_BUFF_INFO_TITLE_ALL"), tile.AllBuff), InfoBubble.Taller);
        if (tile.EventCurrency > 0) return (Words("UI_HOLD_REWARD_EVENTCURRENCY", tile.EventCurrency), InfoBubble.Short);
        return (Words("UI_HOLD_REWARD_CHEST"), InfoBubble.Short);
    }

    static string BuffText(string title, double amount) => $"{DescribeBuff(title, amount)}\n{Words("UI_BUFF_INFO_EXTRA").WrapWithColorTag(Palette.Soft)}";
    static string DescribeBuff(string title, double amount) => $"{title}\n{Words("UI_BUFF_INFO", SlotTotals.Percent(amount)).WrapWithColorTag(Palette.Good)}";

    /// <summary>
    /// A key without a hero stands for the buff to all heroes.
    /// </summary>
    static string DescribeTotal(int key, double sum) => DescribeBuff(PrizePicture.HeroAt(key) is { } hero ? Words("UI_BUFF_INFO_TITLE", hero.Name) : Words("UI_BUFF_INFO_TITLE_ALL"), sum);
}
