/*
 * Lets the player compare a hero's worn mask with another one and put that on or turn it to dust.
 * SetData fills the figure, the grid and the worn card; a tap on a tile goes through SelectMask to
 * the second card, whose events lead back to UpdateEquippedMaskItem or RemoveMaskOnUI. The field
 * `selected` ties the card to the marks on the tiles, so it has to change before they are drawn.
 * The animations of the cards carry this window as their id, by which a new choice can finish them
 * and the end of the window can stop them.
 */
namespace Trovanites.Game;

/// Which mask shall the hero wear? The worn one and the one tapped stand side by side.
public sealed partial class HeroMaskPopUp : PopUp<HeroData>
{
    const int EmptyLines = 3;
    const float FoldTime = 0.1f;

    /// <summary>
    /// Null while no mask is being compared: at first, after a change of mask and after one became
    /// dust.
    /// </summary>
    MaskData? selected;

    HeroData Hero => PopUpData;
    public Transform EquipMaskTransform => equippedMaskInfoItem.Transform;
    public Transform SelectMaskTransform => selectedMaskInfoItem.Transform;

    public override void SetData(HeroData hero)
    {
        base.SetData(hero);
        (heroNameText.Value, heroNameText.Color) = (hero.Name, hero.HeroSettings.LinkColor);
        figure.Show(hero);
        ShowMasks(false);
        UpdateEquippedMaskItem(hero.EquippedMaskId, false);
    }

    protected override void OnStart()
    {
        base.OnStart();
        smallMaskGrid.OnMaskSelected += (_, mask) => SelectMask(mask);
        selectedMaskInfoItem.OnEquipped += UpdateEquippedMaskItem;
        selectedMaskInfoItem.OnDisenchanted += RemoveMaskOnUI;
    }

    /// <summary>
    /// Their callbacks touch cards and figure, which are gone after this.
    /// </summary>
    protected override void OnDestroyed() => Tweens.Kill(this);

    public override void OnAppearingDone()
    {
        base.OnAppearingDone();
        // Both cards get the place of the dust icon, read only now that the window has stopped
        // moving into place.
        selectedMaskInfoItem.CurrencyIconPos = equippedMaskInfoItem.CurrencyIconPos = dust.IconPosition;
    }

    /// By now all of them have been seen.
    public override void CloseThePop()
    {
        base.CloseThePop();
        foreach (var mask in MasksManager.Instance.GetFilteredMaskDataList(Hero.HeroSettings.HeroId)) mask.IsNew = false;
    }

    void ShowMasks(bool isAnimated)
    {
        var masks = MasksManager.Instance.GetFilteredMaskDataList(Hero.HeroSettings.HeroId);
        MasksManager.SortList(masks, MasksManager.SortType.Rarity, false);
        smallMaskGrid.Show(Hero, masks, EmptyLines, isAnimated);
    }

    void MarkSelected()
    {
        foreach (var tile in smallMaskGrid.Tiles) tile.SetSelectedBackground(tile.MaskData == selected);
    }

    /// Beside the worn one.
    public void SelectMask(MaskData mask)
    {
        // Asked before `selected` is overwritten. The card unfolds for another mask or when it was
        // hidden; a second tap on the mask it already shows just fills it again.
        bool isOther = mask != selected || !selectedMaskInfoItem.GameObject.ActiveSelf;
        // A change of mask that still runs must end first: its callback hides this very card, and
        // if it came later it would hide the new choice.
        Tweens.Complete(this);
        selected = mask;
        MarkSelected();
        var card = selectedMaskInfoItem.Rectangle;
        // The last change of mask left the card at the worn one's place.
        card.AnchoredPosition = SelectedPlace;
        selectedMaskInfoItem.AssignedMaskData(mask, Hero);
        selectedMaskInfoItem.SetEquipStatus(false);
        selectedMaskInfoItem.GameObject.SetActive(true);
        if (!isOther) return;
        card.LocalScale = new(1, 0, 1);
        card.ScaleYTo(1, FoldTime).Unscaled().Id(this);
    }

    public void UpdateEquippedMaskItem(long equippedMaskId, bool isChangeMask)
    {
        // Without a mask for this id the worn card is hidden and nothing is animated, whatever
        // isChangeMask says.
        if (MasksManager.Instance.GetMaskDataByMaskId(equippedMaskId) is not { } mask)
        {
            equippedMaskInfoItem.GameObject.SetActive(false);
            return;
        }
        if (isChangeMask) PlayChange(mask);
        else ShowWorn(mask);
    }

    void ShowWorn(MaskData mask)
    {
        equippedMaskInfoItem.GameObject.SetActive(true);
        // PlayChange folds this card to a height of zero, so its scale must be restored before it
        // can be seen again.
        equippedMaskInfoItem.Transform.LocalScale = Vector3.One;
        equippedMaskInfoItem.AssignedMaskData(mask, Hero);
        equippedMaskInfoItem.SetEquipStatus(true);
    }

    /// The old card folds away, the new one takes its place and lets the hero be seen with his new mask.
    void PlayChange(MaskData mask)
    {
        // The hero's data must already hold the new mask, because the figure is dressed from it
        // below. The choice ends here at once, while its card stays visible for the slide.
        selected = null;
        foreach (var tile in smallMaskGrid.Tiles)
        {
            tile.SetSelectedBackground(false);
            tile.SetEquippedLayer(tile.MaskData == mask);
            tile.UpdateMarks();
            if (tile.MaskData == mask) tile.PlayEquippedEffect();
        }
        selectedMaskInfoItem.SetEquipStatus(true);
        figure.Dress(Hero);
        // One sequence, so that the next choice can end it at once.
        Tweens.Sequence().Append(equippedMaskInfoItem.Transform.ScaleYTo(0, FoldTime))
            .Append(selectedMaskInfoItem.Rectangle.AnchorTo(EquippedPlace, FoldTime)).Unscaled().Id(this).OnComplete(() =>
        {
            // Both cards now lie on the same place. The worn one is filled and shown before the
            // other is hidden, so the mask doesn't vanish in between.
            ShowWorn(mask);
            selectedMaskInfoItem.GameObject.SetActive(false);
            dressEffect.Play();
            figure.Transform.PunchScale(new(0.12f), 0.4f, 4, 0).Unscaled().Id(this);
        });
    }

    /// <summary>
    /// The mask is gone from the manager's list by now, so the grid is filled anew instead of just
    /// being marked.
    /// </summary>
    void RemoveMaskOnUI()
    {
        selected = null;
        selectedMaskInfoItem.GameObject.SetActive(false);
        ShowMasks(true);
        dust.Show();
    }

    /// The worn one can't be chosen.
    public SmallMaskInfoItem TutorialGetMaskItem => smallMaskGrid.Tiles.First(t => t.MaskData!.MaskId != Hero.EquippedMaskId);
    public BaseButton TutorialGetMaskEquipButton => selectedMaskInfoItem.EquipButton;
    /// <summary>
    /// Needs at least one tile whose mask isn't worn; otherwise First throws.
    /// </summary>
    public void TutorialSelectMaskItem() => SelectMask(TutorialGetMaskItem.MaskData!);

    /// <summary>
    /// Puts the lesson's mask on the first hero and then plays the same change as a tap on the
    /// button. The window must belong to that hero, as figure and cards are drawn from Hero.
    /// </summary>
    public void TutorialEquipSelectedMask()
    {
        HeroesManager.Instance.Heroes[0].Data.EquipMask(LessonItems.Id);
        UpdateEquippedMaskItem(LessonItems.Id, true);
        GameManager.Instance.SaveGame(true);
    }
}
