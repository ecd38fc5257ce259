/*
 * Lets the player manage the runes of one hero slot. ReadyThePop draws the hero's slots, then
 * fills the grid with runes of the slot's shape; choosing a tile runs ShowDetails, and the equip
 * and remove buttons act on the grid's current selection. Both change the hero and save the game
 * at once, while the opener is told on closing, through isConfirmEquip. Fusing happens in
 * RuneFusePopUp, whose result comes back to OnRuneFusePopUpClosed; until its show is over,
 * isFusingRunes keeps the fuse button off.
 */
namespace Trovanites.Game;

/// The runes that fit one slot of a hero: wear one, take it off, or fuse.
public sealed partial class RuneEquipPopUp : PopUp<RuneEquipPopUp.Data>
{
    /// `equippedCallback` hears at the end whether the slot has changed, with its index.
    public sealed record Data(HeroData heroData, int index, Action<int> equippedCallback);

    const float FlightTime = 0.18f, FuseShow = 0.8f;

    /// <summary>
    /// The first stays true once a rune was put on or taken off, even if a later step undoes it.
    /// The second lasts for FuseShow seconds after a fuse.
    /// </summary>
    bool isConfirmEquip, isFusingRunes;
    /// As the grid shows them.
    List<RuneData> runeDataList = [];

    HeroData Hero => PopUpData.heroData;
    ShapeType Shape => Hero.runeSlotShapes[PopUpData.index];
    /// <summary>
    /// Looked up anew at each read, so Equipped follows EquipRune and UnequipRune without being
    /// refreshed; null means that the slot is empty.
    /// </summary>
    static RuneData? Worn(long id) => RunesManager.Instance.GetRuneDataById(id);
    RuneData? Equipped => Worn(Hero.EquippedRuneIds[PopUpData.index]);

    public Transform RuneEquipTransform => equippedRuneItem.Transform;
    /// <summary>
    /// Needs a list that isn't empty and a first tile that is built and in view: the grid makes its
    /// tiles during its updates, not in Show.
    /// </summary>
    public RuneItem TutorialGetRuneItem() => grid.TileOf(runeDataList[0])!;
    public void TutorialSelectRuneItem() => grid.Select(runeDataList[0]);
    /// <summary>
    /// Goes past the transfer question, and needs a rune to be selected.
    /// </summary>
    public void TutorialConfirmEquipRune() => TransferCallback(true, grid.Selected!);

    /// None of them is new any more.
    public void UpdateAllRuneStatus()
    {
        RunesManager.Instance.ResetAllRuneStatusByShape(Shape);
        RearrangeRunes();
    }

    protected override void OnStart()
    {
        base.OnStart();
        equipButton.OnClick += EquipButton_OnClick;
        removeButton.OnClick += RemoveButton_OnClick;
        fuseButton.OnClick += FuseButton_OnClick;
        fuseButton.OnDisableClick += FuseButton_DisableAlert;
        grid.Dress = Dress;
        grid.OnSelected += ShowDetails;
    }

    public override void ReadyThePop()
    {
        TitleText!.Value = Language.Format("UI_RUNE_EQUIP_TITLE", "game", RuneFusePopUp.NameOf(Shape));
        UpdateTopEquippedPanel();
        RearrangeRunes();
        base.ReadyThePop();
    }

    void RearrangeRunes()
    {
        runeDataList = RunesManager.Instance.GetFilteredRuneDataList(Shape);
        RunesManager.SortList(runeDataList, RunesManager.SortType.Color, null);
        // Show would keep the details open for a rune still listed, but ShowDetails runs on
        // selection, so its buttons would show the state from before the change. Clearing also
        // marks the rune chosen before as seen.
        grid.Select(null);
        grid.Show(runeDataList);
        // RearrangeRunes reads the flag, so whoever ends the fuse show must reset it before
        // calling here.
        fuseButton.IsEnabled = !isFusingRunes && RuneFusePopUp.GroupsOf(Shape).Count > 0;
    }

    /// The slot's own rune is framed, those of the hero's other slots are pale.
    void Dress(RuneItem tile)
    {
        var rune = tile.AssignedRuneData!;
        bool isHere = rune == Equipped;
        // The grid has just set the frame, white for the chosen rune or none, so this colour wins
        // for the worn one and no else is needed.
        if (isHere) tile.SetSelectedBackground(Palette.Good);
        // Set both ways, because tiles are reused for other runes. A rune worn by another hero
        // stays fully visible, as it can still be taken over.
        tile.SetRuneHalfTransparent(!isHere && rune.EquippedHero == Hero);
    }

    void UpdateTopEquippedPanel()
    {
        // The hero's rune ids and slot shapes and the marks share this index, so they must be at
        // least as long as `slots`.
        for (int i = 0; i < slots.Length; i++)
        {
            if (Worn(Hero.EquippedRuneIds[i]) is { } worn) slots[i].Show(worn);
            else slots[i].ShowEmpty(Hero.runeSlotShapes[i]);
            slotMarks[i].SetActive(i == PopUpData.index);
        }
        equippedDescText.Value = Equipped?.StatText ?? Language.Get("UI_RUNE_EQUIP_DESC", "game");
        equippedDescText.Color = Equipped == null ? Palette.Soft : Color.White;
        equippedNameText.Value = Equipped?.RuneSettings.Name ?? "";
        if (MasksManager.Instance.GetMaskDataByMaskId(Hero.EquippedMaskId) is { } mask)
        {
            maskIcon.Sprite = mask.UiIconSprite;
            maskWishes.SetRuneBonus(mask, out _);
        }
        if (Equipped is { } rune) equippedRuneItem.SetRune(rune);
        else equippedRuneItem.SetRuneShape(Shape);
    }

    void ShowDetails(RuneData? rune)
    {
        // The details are closing; their old texts are hidden with them.
        if (rune == null) return;
        // Three cases: a rune in this slot can be removed; one in another slot of this hero gets a
        // mark and no button; a free rune or another hero's can be equipped, and insteadText names
        // what the slot would lose, if it holds something.
        bool isHere = rune == Equipped, isOwn = rune.EquippedHero == Hero;
        equipNameText.Value = rune.RuneSettings.Name;
        equipDescText.Value = rune.StatText;
        insteadText.Value = isOwn || Equipped == null ? "" : Language.Format("UI_RUNE_INSTEAD", "game", Equipped.StatText);
        equipButton.GameObject.SetActive(!isOwn);
        removeButton.GameObject.SetActive(isHere);
        equippedMark.SetActive(isOwn && !isHere);
    }

    void EquipButton_OnClick()
    {
        var rune = grid.Selected!;
        // Holds on to the rune chosen now, since the selection may be gone when the question is
        // answered.
        void Transfer(bool confirmed) => TransferCallback(confirmed, rune);
        if (rune.EquippedHero == null) Transfer(true);
        else PopUpManager.Show(PopupWindowType.RUNE_TRANSFER_CONFIRMATION, new RuneTransferConfirmationPopUp.Data(rune, Hero, Transfer));
    }

    /// The rune is worn at once; its picture flies there. The grid may have been filled anew during the question.
    void TransferCallback(bool confirmed, RuneData rune)
    {
        if (!confirmed) return;
        // Read before RearrangeRunes, which closes the details and so moves the tiles. Without a
        // tile in view there is no start point, and the rune lands without a flight.
        var from = grid.TileOf(rune)?.Transform.Position;
        Hero.EquipRune(PopUpData.index, rune.RuneId);
        isConfirmEquip = true;
        GameManager.Instance.SaveGame(true);
        AudioManager.Instance.PlayAudio(AudioItem.UI_RUNE_EQUIP_P1);
        // The grid shows the new wearer now, but the top panel keeps the old picture until Land.
        RearrangeRunes();
        if (from is { } start) Fly(rune, start);
        else Land();
    }

    void Fly(RuneData rune, Vector3 start)
    {
        var flying = RuneFace.Build(popMain, 0, 0, RuneItem.IconSize);
        flying.Show(rune);
        flying.Transform.Position = start;
        // Size and place take the same FlightTime, so both arrive together. The hero is changed
        // and saved before, so nothing but the picture hangs on this flight.
        flying.Transform.ScaleTo(EquippedScale, FlightTime).Unscaled().Id(this);
        flying.Transform.MoveTo(equippedRuneItem.Transform.Position, FlightTime).Ease(Ease.InSine).Unscaled().Id(this).OnComplete(() =>
        {
            flying.GameObject.Destroy();
            Land();
        });
    }

    void Land()
    {
        UpdateTopEquippedPanel();
        equippedRuneItem.PlayEffect();
        landingEffect.Play();
    }

    void RemoveButton_OnClick()
    {
        // Kept because RearrangeRunes clears the selection. The wobble comes last, on the tile
        // where the rune now lies, if it is in view.
        var rune = grid.Selected!;
        Hero.UnequipRune(PopUpData.index);
        isConfirmEquip = true;
        GameManager.Instance.SaveGame(true);
        AudioManager.Instance.PlayAudio(AudioItem.UI_RUNE_UNEQUIP_P1);
        UpdateTopEquippedPanel();
        RearrangeRunes();
        grid.TileOf(rune)?.PlayEffect();
    }

    void FuseButton_OnClick()
    {
        grid.Select(null);
        RuneFusePopUp.Open(Shape, OnRuneFusePopUpClosed);
    }

    void FuseButton_DisableAlert(AlertImageButton _)
    {
        // During the fuse show the button is off for another reason, so the alert would be wrong.
        if (!isFusingRunes) PopUpManager.Alert("UI_POPUP_INVENTORY_FUSERUNE_ALERT");
    }

    void OnRuneFusePopUpClosed(RuneFusePopUp.Result result)
    {
        isFusingRunes = true;
        fuseButton.IsEnabled = false;
        // The grid still holds the old list here, so fused runes can glow before they go: 0.2 s of
        // scrolling and 0.4 s of rising light fit into the 0.8 s of FuseShow.
        grid.PointOut(result.Touched);
        Tweens.AfterReal(FuseShow, () =>
        {
            UpdateTopEquippedPanel();
            isFusingRunes = false;
            RearrangeRunes();
            // Comes after RearrangeRunes, as the light must fall on tiles that already hold the
            // new list.
            grid.Glow(result.data.upgradedRunes, isFading: true);
            if (result.data.isMasteryLevelUp) rankUpPanel.Show(result.oldRank, () => grid.PointOut(result.data.masteryUpgradedRunes));
        }).Id(this);
    }

    public override Action? CloseOverlay => rankUpPanel.CloseShown;

    public override void callCloseCallback()
    {
        RunesManager.Instance.ResetAllRuneStatusByShape(Shape);
        // Closing without a change tells the opener nothing.
        if (isConfirmEquip) PopUpData.equippedCallback(PopUpData.index);
        base.callCloseCallback();
    }

    /// <summary>
    /// The flight and the delay after a fuse carry this id; their callbacks touch parts of this
    /// window.
    /// </summary>
    protected override void OnDestroyed() => Tweens.Kill(this);
}
