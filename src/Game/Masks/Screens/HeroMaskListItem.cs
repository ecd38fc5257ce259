namespace Trovanites.Game;

/// One hero's masks among those of all heroes, the best first. Its height follows their number.
public sealed class HeroMaskListItem : Component
{
    const float TITLE_SIZE_Y = 70, BUTTON_BOTTOM_PADDING = 35, ButtonGap = 10, ButtonHeight = 110, CellWidth = 264, CellHeight = 350;

    Text heroNameText = null!;
    internal Text heroMaskCountText = null!;
    MaskGrid smallMaskGrid = null!;
    internal ImageButton changeMaskButton = null!;
    /// Null unless masks are being chosen to become dust.
    IReadOnlyCollection<MaskData>? disenchantList;

    /// A tap on a tile.
    public event Action<SmallMaskInfoItem, MaskData>? OnMaskSelected;
    /// The player has gone through the hero's masks: none is new any more, and some may be dust.
    public event Action? OnMasksVisited;

    public HeroData AssignedHeroData { get; private set; } = null!;
    public float HeroMaskListHeight => Rectangle.Size.Y;

    protected override void OnStart()
    {
        smallMaskGrid.OnMaskSelected += (tile, mask) => OnMaskSelected.Raise(tile, mask);
        changeMaskButton.OnClick += ChangeMaskButton_OnClick;
    }

    public void SetHeroMaskSetList(HeroData hero, MasksManager.SortType order = MasksManager.SortType.Rarity)
    {
        AssignedHeroData = hero;
        (heroNameText.Value, heroNameText.Color) = (hero.Name, hero.HeroSettings.LinkColor);
        Rearrange(order, false);
    }

    /// After another order was chosen, or masks have gone.
    public void Rearrange(MasksManager.SortType order, bool isAnimated = true)
    {
        var masks = MasksManager.Instance.GetFilteredMaskDataList(AssignedHeroData.HeroSettings.HeroId);
        MasksManager.SortList(masks, order, false);
        smallMaskGrid.Show(AssignedHeroData, masks, isAnimated: isAnimated);
        heroMaskCountText.Value = $"{masks.Count}/{MasksManager.Instance.GetAllMasks().Count}";
        float bottom = TITLE_SIZE_Y + smallMaskGrid.Rectangle.Size.Y + ButtonGap;
        changeMaskButton.Rectangle.SetAnchoredPositionY(-bottom - ButtonHeight / 2);
        Rectangle.SetHeight(bottom + ButtonHeight + BUTTON_BOTTOM_PADDING);
    }

    /// With a list, tiles show which masks are in it, and worn ones stand in the dark; null ends that.
    public void ToggleDisenchantMode(IReadOnlyCollection<MaskData>? chosen)
    {
        disenchantList = chosen;
        changeMaskButton.IsEnabled = chosen == null;
        foreach (var tile in smallMaskGrid.Tiles) ShowDisenchanting(tile);
    }

    void ShowDisenchanting(SmallMaskInfoItem tile)
    {
        bool on = disenchantList != null;
        tile.ToggleDisenchantMode(on);
        tile.SetDisenchantMaskSelected(on && disenchantList!.Contains(tile.MaskData!));
        tile.SetBlackOverlay(on && tile.MaskData!.MaskId == AssignedHeroData.EquippedMaskId);
        tile.ForceDisableReadyEnhanceIcon(on);
    }

    /// Null for a mask out of view.
    public SmallMaskInfoItem? GetSmallMaskInfoItem(long maskId) => smallMaskGrid.TileOf(maskId);

    void ChangeMaskButton_OnClick() =>
        PopUpManager.Show(PopupWindowType.HERO_MASK, AssignedHeroData).onCloseCallback += () =>
        {
            if (this.Exists()) OnMasksVisited.Raise();
        };

    /// Stands in a list, `y` being its upper edge.
    public static HeroMaskListItem Build(Transform parent, float y = 0)
    {
        var place = parent.Group("Hero's masks", 0, y, MaskGrid.Columns * CellWidth);
        place.Pivot = new(0.5f, 1);
        var item = place.GameObject.Add<HeroMaskListItem>();
        float edge = place.Size.X / 2 - 20;
        item.heroNameText = place.Label("", -edge, -TITLE_SIZE_Y / 2, TextKind.Name, align: TextAlign.Left, width: 600);
        // The count alone would read like a limit.
        var ofAll = place.Label(Language.Get("UI_MASK_OF_ALL", "game"), edge, -TITLE_SIZE_Y / 2, TextKind.Note, align: TextAlign.Right);
        item.heroMaskCountText = place.Label("", edge - ofAll.PreferredWidth - 10, -TITLE_SIZE_Y / 2, TextKind.Number, Palette.Soft, TextAlign.Right, 200);
        item.smallMaskGrid = MaskGrid.Build(place, 0, -TITLE_SIZE_Y, CellWidth, CellHeight);
        item.smallMaskGrid.OnTileShown = tile =>
        {
            tile.InvokeWithoutCheck = true;
            item.ShowDisenchanting(tile);
        };
        item.changeMaskButton = place.TextButton(Language.Get("UI_MASK_CHANGE", "game"), 0, 0, 420, ButtonHeight, "secondary");
        return item;
    }
}
