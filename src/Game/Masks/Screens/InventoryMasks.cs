/*
 * Lists the masks of each unlocked hero and lets the player look at one or turn several to dust.
 * OnUpdate takes one hero a frame from a queue and builds his row, so code that walks the rows may
 * meet an unfinished list. A tap on a tile goes to Tile_OnMaskSelected, which opens the mask's
 * window or, while isMultiDisenchanting, adds it to the shared choice. After a change to that
 * choice, both the tiles and the panel have to be refreshed.
 */
namespace Trovanites.Game;

/// The masks' half of the inventory: those of each hero, and a way to turn many to dust at once.
public sealed partial class InventoryMasks : Component
{
    const float SlideTime = 0.1f, ModeEnds = 1;
    const int MostPieces = 35;
    static readonly Vector2 Scatter = new(800, 500);

    /// <summary>
    /// Holds the rows built so far; heroes still in the queue are missing from it.
    /// </summary>
    readonly List<HeroMaskListItem> heroMaskListItemPool = [];
    readonly Queue<HeroData> heroesToCome = new(HeroesManager.Instance.AllHeroDatas.Where(static h => h.IsUnlocked));
    /// In the order of choosing.
    internal readonly List<MaskData> multiDisenchantMaskDataList = [];
    internal bool isMultiDisenchanting { get; private set; }

    /// For the lesson.
    public event Action<MaskInfoPopUp>? OnTutorialMaskInfoOpen;

    static MasksManager Masks => MasksManager.Instance;
    MasksManager.SortType MaskSortType => (MasksManager.SortType)sortButton.Selected;
    /// <summary>
    /// Worked out from the current choice at each call, so it has to be read before the choice is
    /// cleared.
    /// </summary>
    long DustRegained => multiDisenchantMaskDataList.Sum(MasksManager.GetRefund);

    /// The worn mask of the hero with whom all begins. Null where no tap reaches it.
    public SmallMaskInfoItem? GetTutorialMask()
    {
        var row = heroMaskListItemPool.Find(static r => r.AssignedHeroData.HeroSettings.HeroId == LessonItems.MaskHero);
        if (row?.GetSmallMaskInfoItem(row.AssignedHeroData.EquippedMaskId) is not { } tile) return null;
        // Tests the tile's own position and not its whole area, so a tile cut off at the edge
        // counts as visible while that point is inside.
        var middle = scroll.Viewport.ToLocal(tile.Transform.Position);
        return scroll.Viewport.Rect.Contains(new(middle.X, middle.Y)) ? tile : null;
    }

    /// Null for a mask out of view.
    internal SmallMaskInfoItem? TileOf(MaskData mask) => heroMaskListItemPool.Find(r => r.AssignedHeroData.HeroSettings.HeroId == mask.HeroId)?.GetSmallMaskInfoItem(mask.MaskId);

    protected override void OnStart()
    {
        sortButton.OnSelected += _ => RearrangeMasks();
        multiDisenchantButton.OnClick += () => ToggleDisenchanting(!isMultiDisenchanting);
        disenchantButton.OnClick += Disenchant;
        disenchantButton.OnDisableClick += static _ => PopUpManager.Alert("UI_POPUP_INVENTORY_NO_MASK_SELECTED");
        Masks.OnMaskUpdated += UpdateTotalMaskCount;
        UpdateTotalMaskCount();
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        // The manager can outlive this tab and would call into it; Living may be null if it
        // didn't.
        MasksManager.Living?.OnMaskUpdated -= UpdateTotalMaskCount;
    }

    /// One a frame, so that the first can be looked at while the last are still to come.
    protected override void OnUpdate()
    {
        if (!heroesToCome.TryDequeue(out var hero)) return;
        var row = HeroMaskListItem.Build(rows.Transform);
        row.SetHeroMaskSetList(hero, MaskSortType);
        row.OnMaskSelected += Tile_OnMaskSelected;
        // Every row tells how many masks there are in all.
        row.OnMasksVisited += RearrangeMasks;
        heroMaskListItemPool.Add(row);
        // A row that comes while masks are being chosen missed the call that switched the others.
        if (isMultiDisenchanting) row.ToggleDisenchantMode(multiDisenchantMaskDataList);
    }

    void UpdateTotalMaskCount()
    {
        int count = Masks.GetAllMasks().Count;
        // Turns to the warning colour only above the limit; a count equal to it stays white.
        totalMaskCountText.Value = $"{count.ToString().WrapWithColorTag(count > MASK_LIMIT ? Palette.Harm : Color.White)}/{MASK_LIMIT}";
    }

    internal void RearrangeMasks()
    {
        foreach (var row in heroMaskListItemPool) row.Rearrange(MaskSortType);
    }

    /// As when the window opens.
    public void ResetMaskPanel()
    {
        // Leaving the mode comes first, so no choice survives the reset.
        ToggleDisenchanting(false);
        scroll.NormalizedPosition = 1;
        if (MaskSortType == MasksManager.SortType.Rarity) return;
        // Must come before rearranging, because the rows are sorted by what the button says.
        sortButton.Choose((int)MasksManager.SortType.Rarity);
        RearrangeMasks();
    }

    void Tile_OnMaskSelected(SmallMaskInfoItem tile, MaskData mask)
    {
        if (isMultiDisenchanting) Choose(mask);
        else OpenMaskInfo(mask);
    }

    void OpenMaskInfo(MaskData mask)
    {
        var info = (MaskInfoPopUp)PopUpManager.Show(PopupWindowType.MASK_INFO, mask);
        info.CurrencyIconPos = dust.IconPosition;
        // The mask has left the manager's list, so all rows are built anew; their counts include
        // the total.
        info.OnDisenchanted += () =>
        {
            dust.Show();
            RearrangeMasks();
        };
        OnTutorialMaskInfoOpen.Raise(info);
    }

    void ToggleDisenchanting(bool on)
    {
        // Repeated calls with the same value do nothing, so the choice isn't lost by switching on
        // what is already on.
        if (on == isMultiDisenchanting) return;
        // Set before the calls below, since the panel and the rows read it.
        isMultiDisenchanting = on;
        // Drops the delayed end that Disenchant has set. If the player leaves the mode himself and
        // enters it again within that second, the old timer can't throw him out.
        Tweens.Kill(this);
        multiDisenchantButton.LabelOf().Value = Language.Get(on ? "UI_MASKS_DONE" : "UI_MASK_DISENCHANT", "game");
        if (on) dust.Show(isKept: true);
        else dust.Leave();
        // Cleared in place, as the rows hold this same list and look masks up in it.
        multiDisenchantMaskDataList.Clear();
        UpdateMultiDisenchantPanel();
        SlidePanel();
        ShowChoice();
    }

    void ShowChoice()
    {
        foreach (var row in heroMaskListItemPool) row.ToggleDisenchantMode(isMultiDisenchanting ? multiDisenchantMaskDataList : null);
    }

    void Choose(MaskData mask)
    {
        // A worn mask is refused here, so it never gets into the choice by a tap.
        if (mask.IsWorn)
        {
            PopUpManager.Alert("UI_POPUP_INVENTORY_MASK_UNABLE_SELECT");
            return;
        }
        // Whoever goes on choosing isn't interrupted.
        Tweens.Kill(this);
        // Remove tells whether the mask was in the list, so one call both tests and takes it out:
        // a first tap finds nothing and adds it, a second removes it.
        bool isChosen = !multiDisenchantMaskDataList.Remove(mask);
        if (isChosen) multiDisenchantMaskDataList.Add(mask);
        AudioManager.Instance.PlayAudio(isChosen ? AudioItem.UI_SELECT : AudioItem.UI_UNSELECT);
        ShowChoice();
        UpdateMultiDisenchantPanel();
    }

    void UpdateMultiDisenchantPanel()
    {
        multiDisenchantMaskCountText.Value = Language.Format("UI_MASKS_CHOSEN", "game", multiDisenchantMaskDataList.Count);
        Util.SetTextWithSprite(multiDisenchantSoulRegainText, Util.SpriteType.MaskDust, "x" + DustRegained);
        // With nothing chosen the button is disabled, and a tap on it leads to the alert set up in
        // OnStart.
        disenchantButton.IsEnabled = multiDisenchantMaskDataList.Count > 0;
    }

    /// Stands there from the start: one that came with the first chosen mask would lie under the next tap.
    void SlidePanel()
    {
        // The slide has the panel as its id and not this tab, so that Choose, which kills the
        // tab's tweens, doesn't stop it halfway.
        Tweens.Kill(multiDisenchantPanel);
        multiDisenchantPanel.GameObject.SetActive(true);
        // The panel must stay active while it slides out, so it is switched off only at the end.
        // The mode is read then, not when the slide began.
        multiDisenchantPanel.AnchorYTo(isMultiDisenchanting ? PanelShownY : PanelHiddenY, SlideTime).Unscaled().Id(multiDisenchantPanel)
            .OnComplete(() => multiDisenchantPanel.GameObject.SetActive(isMultiDisenchanting));
    }

    void Disenchant()
    {
        // Kept now because the choice is empty by the time the mode ends.
        long regained = DustRegained;
        // The manager gets a copy, which clearing the choice in the answer can't empty.
        this.Ask(done => Masks.DisenchantMultipleMasks([.. multiDisenchantMaskDataList], done), _ =>
        {
            CurrencyManager.Instance.CreateMaskDustExplosion(regained, MostPieces, Vector3.Zero, new(Vector3.Zero, Scatter.X, Scatter.Y), dust.IconPosition, true);
            AudioManager.Instance.PlayAudio(AudioItem.UI_MASK_DISENCHANT);
            multiDisenchantMaskDataList.Clear();
            UpdateMultiDisenchantPanel();
            RearrangeMasks();
            // The mode ends a second later unless the player chooses again: Choose and
            // ToggleDisenchanting both cancel this by the id.
            Tweens.AfterReal(ModeEnds, () => ToggleDisenchanting(false)).Id(this);
        });
    }
}
