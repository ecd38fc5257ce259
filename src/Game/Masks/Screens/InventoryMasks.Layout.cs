/*
 * Lays out the masks' tab of the inventory: a line with count, dust, sorting and the button for
 * disenchanting many, then the scrolling list, and a panel that slides in over its lower edge.
 * Build leaves the list empty, and the other half of the class adds the heroes' rows and moves the
 * panel.
 */
namespace Trovanites.Game;

partial class InventoryMasks
{
    /// <summary>
    /// The panel's middle is measured from the list's lower edge. Shown at 212 / 2 - 22 = 84, its
    /// lower 22 units lie beyond that edge; hidden at -212, all of it does.
    /// </summary>
    const float LineY = -52, ListY = -104, FreeBelow = 300, PanelHeight = 212, PanelSunk = 22, PanelShownY = PanelHeight / 2 - PanelSunk, PanelHiddenY = -PanelHeight;

    Text totalMaskCountText = null!, multiDisenchantMaskCountText = null!, multiDisenchantSoulRegainText = null!;
    internal DropDown sortButton = null!;
    internal ImageButton multiDisenchantButton = null!;
    internal AlertImageButton disenchantButton = null!;
    RectTransform multiDisenchantPanel = null!;
    DustBox dust = null!;
    internal ScrollRect scroll = null!;
    Stack rows = null!;

    /// Hangs from the middle of its upper edge.
    public static InventoryMasks Build(Transform parent, float x, float y, float width, float height)
    {
        var root = parent.Group("Masks", x, y, width, height);
        root.Pivot = new(0.5f, 1);
        var tab = root.GameObject.Add<InventoryMasks>();
        tab.scroll = root.StackList(0, ListY, width - 16, height + ListY, 0, out tab.rows);
        // Free space after the last row, more than the 190 units of the panel that can be seen, so
        // the last masks can be scrolled clear of it.
        tab.rows.Padding = new(0, 0, 0, FreeBelow);
        // The panel hangs on the list's frame and not on its rows, so it stays in place while they
        // scroll.
        tab.AddDisenchanting(tab.scroll.Transform, width);
        tab.totalMaskCountText = root.Label("", 40 - width / 2, LineY, TextKind.Value, align: TextAlign.Left, width: 220);
        tab.dust = DustBox.Build(root, -166, LineY);
        tab.multiDisenchantButton = root.TextButton(Language.Get("UI_MASK_DISENCHANT", "game"), width / 2 - 150, LineY, 240, 80, "secondary");
        // The index of an entry is cast to MasksManager.SortType and back, so the entries must
        // keep that enum's order.
        tab.sortButton = DropDown.Build(root, 120, LineY, 280, Language.Get("UI_SORT_RARITY", "game"), Language.Get("UI_SORT_STAT", "game"));
        return tab;
    }

    /// At the lower edge of the list, behind which it waits, and its round corners stay: masks would look out beside them.
    void AddDisenchanting(Transform list, float width)
    {
        var panel = list.Picture("kit/panel", 0, PanelHiddenY, width - 30, PanelHeight);
        panel.TakesInput = true;
        multiDisenchantPanel = panel.Rectangle.Anchor(0.5f, 0);
        // Texts and button sit 11 units higher, half of what is sunk, to be centred in the visible
        // part.
        multiDisenchantMaskCountText = panel.Transform.Label("", 50 - width / 2, 30 + PanelSunk / 2, TextKind.Name, align: TextAlign.Left, width: 500);
        multiDisenchantSoulRegainText = panel.Transform.Amount(Util.SpriteType.MaskDust, "", 50 - width / 2, -34 + PanelSunk / 2, TextKind.Value, width: 500);
        disenchantButton = panel.Transform.TextButton<AlertImageButton>(Language.Get("UI_MASK_DISENCHANT", "game"), width / 2 - 250, PanelSunk / 2, 400, 126).Dear();
        panel.Hidden();
    }
}
