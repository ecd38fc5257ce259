/*
 * Stacks the credits in a scroll list between a heading and a closing block. Build creates the
 * scroll area and both blocks; ReadyThePop then adds one item per credit, moving y down by the
 * item's height and a gap, and sets the content height last. The y values are negative, as they
 * count down from the top of the content.
 */
namespace Trovanites.Game;

/// Who made the game.
public sealed class CreditsPopUp : PopUp
{
    public sealed record CreditData(string titleLocalizedKey, string companyName, params string[] names);

    const float SPACING = 20, BOTTOM_SPACING = 78, Width = 868, Free = 300;

    /// <summary>
    /// A read builds a new array and looks up the team's name again, so ReadyThePop keeps one copy
    /// for its loop.
    /// </summary>
    static CreditData[] creditDatas =>
        [.. new[] { "GAME", "ART", "SOUND", "TEST" }.Select(static part => new CreditData("UI_POPUP_CREDITS_" + part, "", Language.Get("UI_POPUP_CREDITS_TEAM", "game")))];

    internal readonly List<CreditsListItem> items = [];
    RectTransform top = null!, bottom = null!, creditsListItemParent = null!;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        promotionPlace = AdManager.CROSSPROMOLOC_CREDITS;
        float y = -top.Size.Y;
        var datas = creditDatas;
        for (int i = 0; i < datas.Length; i++)
        {
            var item = CreditsListItem.Build(creditsListItemParent, Width);
            item.Assign(datas[i], i);
            item.Rectangle.SetAnchoredPositionY(y);
            // Four items of height 110 land at -200, -330, -460 and -590; the wider last gap then
            // puts the bottom block at -778.
            y -= item.ItemHeight + (i == datas.Length - 1 ? BOTTOM_SPACING : SPACING);
            items.Add(item);
        }
        bottom.SetAnchoredPositionY(y);
        // Here 778 + 120 + 300 = 1198, where Free leaves empty room below the bottom block.
        creditsListItemParent.SetHeight(-y + bottom.Size.Y + Free);
    }

    public static CreditsPopUp Build() => PopUpFrame.Large<CreditsPopUp>(Language.Get("UI_CREDITS", "game"), static pop =>
    {
        pop.Panel.ScrollList(0, PopUpFrame.ContentY, 928, 900, out var content);
        pop.creditsListItemParent = content;
        pop.top = Block(content, 200);
        pop.top.Label("Trovanites", 0, -70, 84, Palette.Gold);
        pop.top.Label(Language.Get("UI_POPUP_CREDITS_SUB", "game"), 0, -145, TextKind.Label, width: Width);
        pop.bottom = Block(content, 120);
        pop.bottom.Label(Language.Get("UI_POPUP_CREDITS_COPYRIGHT", "game"), 0, -20, TextKind.Label, width: Width);
        pop.bottom.Label(WEBSITE, 0, -70, TextKind.Note, width: Width);
    }, 1150);

    static RectTransform Block(Transform parent, float height)
    {
        var block = parent.Group("Block", 0, 0, Width, height);
        block.Pivot = new(0.5f, 1);
        return block;
    }
}
