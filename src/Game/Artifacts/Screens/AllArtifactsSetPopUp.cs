/*
 * Shows all relic sets in a scrolling list with a line above that counts the complete ones. Build
 * makes the frame and a pool of rows, ReadyThePop fills the count and binds the rows to the sets
 * by index, and CloseThePop removes the marks of newly completed sets.
 */
namespace Trovanites.Game;

/// Every set there is, with what is still missing.
public sealed class AllArtifactsSetPopUp : PopUp
{
    const float Height = 1560, ListTop = -376, ItemHeight = 250;

    ScrollViewListPooling scrollViewSetting = null!;
    Text setCompleteCountText = null!;

    static ArtifactsManager Relics => ArtifactsManager.Instance;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        promotionPlace = AdManager.CROSSPROMOLOC_RELIC;
        setCompleteCountText.Value = Language.Format("UI_ARTIFACTS_COMPLETE_SETCOUNT", "game", Palette.Soft.ToColorTag(),
            Palette.Gold.ToColorTag() + Relics.ArtifactSetsCompletedCount, Relics.TotalArtifactSetsCount);
        // A row isn't tied to one set: the callback gets a row and an index and has to fill the
        // row for that set.
        scrollViewSetting.SetListViewData(Relics.TotalArtifactSetsCount, static (item, index) => item.Get<ArtifactSetInfoItem>()!.SetArtifactSetInfo(Relics.AllArtifactSets[index]));
    }

    public override void CloseThePop()
    {
        // Cleared on closing and not on opening, so the marks still stand while the window is up.
        // Afterwards NewArtifactSetsCompletedCount is 0.
        foreach (var set in Relics.AllArtifactSets) set.IsNewCompleted = false;
        base.CloseThePop();
    }

    public static AllArtifactsSetPopUp Build() => PopUpFrame.Large<AllArtifactsSetPopUp>(Language.Get("UI_ARTIFACTS_SET", "game"), static pop =>
    {
        pop.Panel.Label(Language.Get("UI_ARTIFACTS_SET_DESC", "game"), 0, -250, TextKind.Words, Palette.Soft, width: 900);
        pop.setCompleteCountText = pop.Panel.Label("", 0, -316, TextKind.Number, width: 900);
        // ListTop is negative, so adding it takes off the space above the list: 1560 - 376 leaves
        // 1184, less the margin at the bottom.
        var list = pop.Panel.ScrollList(0, ListTop, 940, Height + ListTop - PopUpFrame.Margin, out var content);
        pop.scrollViewSetting = list.GameObject.Add<ScrollViewListPooling>();
        (pop.scrollViewSetting.scrollRect, pop.scrollViewSetting.content) = (list, content);
        (pop.scrollViewSetting.itemHeight, pop.scrollViewSetting.itemSpacing, pop.scrollViewSetting.bottomPadding) = (ItemHeight, 12, 20);
        // The pool says how many rows it wants, not the number of sets. Counting down reads that
        // number once, before AddItem changes the pool.
        for (int i = pop.scrollViewSetting.AmountToInstantiate; i > 0; i--) pop.scrollViewSetting.AddItem(ArtifactSetInfoItem.Build(content, 928, ItemHeight).Rectangle);
    }, Height);
}
