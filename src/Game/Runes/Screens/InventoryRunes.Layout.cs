/*
 * Builds the controls of the rune tab and fills the fields that its event handlers work with.
 * `Build` makes the root, adds the component to it and then places the mastery view, the grid with
 * its details, the count and the buttons. The fields are null until then, so a tab has to be made
 * through `Build`.
 */
namespace Trovanites.Game;

partial class InventoryRunes
{
    /// <summary>
    /// Heights count down from the root's upper edge. `GridY` is negative, so `height + GridY` is
    /// what remains below it: a tab 1400 high gets a grid of 1120.
    /// </summary>
    const float LineY = -52, MasteryY = -186, GridY = -280, DetailsHeight = 170;

    Text totalRuneCountText = null!, runeNameText = null!, runeDescriptionText = null!;
    internal DropDown sortButton = null!;
    AlertImageButton runeFuseButton = null!;
    internal ImageButton runeMasteryInfoButton = null!;
    RuneMasteryView masteryView = null!;
    internal RuneGrid grid = null!;
    internal RuneRankUpPanel rankUpPanel = null!;

    /// Hangs from the middle of its upper edge. `popUp` is what the new rank covers.
    public static InventoryRunes Build(Transform parent, float x, float y, float width, float height, Transform popUp)
    {
        var root = parent.Group("Runes", x, y, width, height);
        root.Pivot = new(0.5f, 1);
        var tab = root.GameObject.Add<InventoryRunes>();
        tab.masteryView = RuneMasteryView.Build(root, 0, MasteryY);
        tab.runeMasteryInfoButton = root.InfoButton(width / 2 - 50, MasteryY + 46);
        tab.grid = RuneGrid.Build(root, 0, GridY, width, height + GridY, DetailsHeight);
        // The grid owns the details panel, so it has to be built before this.
        tab.AddDetails(tab.grid.Details, width);
        tab.grid.CloseDetailsOn(root);
        tab.totalRuneCountText = root.Label("", 40 - width / 2, LineY, TextKind.Value, align: TextAlign.Left, width: 280);
        tab.runeFuseButton = root.TextButton<AlertImageButton>(Language.Get("UI_RUNE_FUSE", "game"), width / 2 - 130, LineY, 200, 80);
        // The entries must stand in the order of `SortType`, because the chosen index is cast to
        // it: 0 is Color, 1 Shape, 2 Level.
        tab.sortButton = DropDown.Build(root, 0, LineY, 320, Language.Get("UI_SORT_COLOR", "game"), Language.Get("UI_SORT_SHAPE", "game"), Language.Get("UI_SORT_LEVEL", "game"));
        tab.rankUpPanel = RuneRankUpPanel.Build(popUp);
        return tab;
    }

    /// <summary>
    /// Places count from the panel's middle: with a width of 928 the texts begin at 50 - 464 =
    /// -414, which is 50 in from the left edge.
    /// </summary>
    void AddDetails(Transform panel, float width)
    {
        runeNameText = panel.Label("", 50 - width / 2, 34, TextKind.Name, align: TextAlign.Left, width: 600);
        runeDescriptionText = panel.Label("", 50 - width / 2, -28, TextKind.Words, Palette.Good, TextAlign.Left, 620, 76);
        var selectedPanelFuseButton = panel.TextButton<AlertImageButton>(Language.Get("UI_RUNE_FUSE", "game"), width / 2 - 160, 0, 240, 100);
        selectedPanelFuseButton.IsEnabled = false;
        selectedPanelFuseButton.OnDisableClick += static _ => PopUpManager.Alert("UI_RUNE_NO_MATCH");
    }
}
