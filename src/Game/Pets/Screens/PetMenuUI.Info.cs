/*
 * Opens and closes the info box and makes room for it in the grid. OpenInfo fills the box, pushes
 * the rows below it down, enlarges the content and scrolls until the box can be seen; CloseInfo
 * undoes all but the scrolling. Tweens of the box carry `infoRect` as id and those of a row the
 * row itself, so each new movement replaces the one before.
 */
namespace Trovanites.Game;

/// The box that unfolds below a pet and tells what it does.
partial class PetMenuUI
{
    const float InfoTime = 0.1f;

    internal bool IsInfoMoving => Tweens.IsTweening(infoRect);

    void UpdateInfo(Pet pet)
    {
        (infoName.Value, infoSkill.Value, infoIcon.Sprite) = (pet.Name, pet.SkillDesc, pet.OrbSprite);
        (infoPassive.Value, infoPassive.Color) = (PercentOf(pet.PassiveAmount), Palette.Of(pet.statType));
        infoPassiveIcon.Sprite = UIManager.GetStatSetting(pet.Settings.Passive)!.statIcon;
    }

    void OpenInfo(PetItem item)
    {
        UpdateInfo(item.AssignedPet!);
        bool isPlace = item.rowParent == null;
        equipBtn.GameObject.SetActive(!isPlace);
        unequipBtn.GameObject.SetActive(isPlace);
        closePetInfoLayer.GameObject.SetActive(true);
        // For a cell in row 1 the rows from 2 on move down by 200 and the box starts at -480. For
        // a place all rows move by 45 - 200 = -155, just where the box ends.
        int firstMoving = isPlace ? 0 : item.rowParent!.Index + 1;
        float top = isPlace ? SlotGap : -firstMoving * RowHeight;
        MoveRows(firstMoving, isPlace ? SlotGap - InfoHeight : -InfoHeight);
        infoRect.AnchoredPosition = new(0, top);
        infoArrowRect.AnchoredPosition = new(isPlace ? item.Rectangle.AnchoredPosition.X : PlaceOfColumn(Array.IndexOf(item.rowParent!.petItems, item)), infoArrowRect.AnchoredPosition.Y);
        infoRect.GameObject.SetActive(true);
        // A closing tween still running would hide the box at its end, even though it has been
        // opened again.
        Tweens.Kill(infoRect);
        infoRect.ScaleYTo(1, InfoTime).Ease(Ease.OutBack).Unscaled().Id(infoRect);
        SetHeight(true);
        ShowUntil(petItemRowParent.AnchoredPosition.Y + top - InfoHeight - BottomSpace);
    }

    void CloseInfo()
    {
        Tweens.Kill(infoRect);
        closePetInfoLayer.GameObject.SetActive(false);
        infoRect.ScaleYTo(0, InfoTime).Unscaled().Id(infoRect).OnComplete(() => infoRect.GameObject.SetActive(false));
        MoveRows(0, 0);
        SetHeight(false);
    }

    void MoveRows(int first, float by)
    {
        foreach (var row in petItemRows)
        {
            Tweens.Kill(row);
            // Counted from the resting place and not from where the row is now, so interrupted
            // moves don't add up.
            row.Rectangle.AnchorYTo(row.initPosY + (row.Index >= first ? by : 0), InfoTime).Unscaled().Id(row);
        }
    }

    void SetHeight(bool isInfoOpen)
    {
        // Only rows that are shown count: two of them with the box closed give 2 * 240 + 30 = 510.
        float height = petItemRows.Count(static r => r.GameObject.ActiveSelf) * RowHeight + BottomSpace + (isInfoOpen ? InfoHeight : 0);
        petItemRowBackground.SetHeight(height);
        contentParent.SetHeight(height - petItemRowParent.AnchoredPosition.Y);
    }

    /// Scrolls down so far that this height of the content can be seen.
    void ShowUntil(float y)
    {
        // Reads the content's height, so SetHeight must have run before. Position 1 is the top and
        // 0 the bottom: with y = -1200, a port of 900 and content of 1500 it becomes 1 - 300 / 600
        // = 0.5.
        float port = scrollRect.Viewport.Size.Y, room = contentParent.Size.Y - port;
        float position = 1 - Math.Clamp((-y - port) / MathF.Max(1, room), 0, 1);
        if (position < scrollRect.NormalizedPosition) scrollRect.ScrollTo(position, ScrollTime).Unscaled();
    }
}
