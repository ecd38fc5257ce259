namespace Trovanites.Game;

/// Offers and claims on the left, events on the right. They close their gaps and make room by themselves.
partial class HUDUIManager
{
    const float ColumnGap = 15, GapTime = 0.1f;

    readonly List<BaseButton> visibleTopLeftButtons = [], visibleTopRightButtons = [];
    /// Where each stands or is going: what hangs below it doesn't ask how far it has come.
    readonly Dictionary<BaseButton, float> slots = [];
    /// Above all others; those of the second list at fixed places.
    BaseButton[] highPriorityTopLeftButtons = [], topLeftButtonsArrangeByIndex = [];
    /// The columns hang below these.
    RectTransform topLeftLastItem = null!, topRightLastItem = null!;

    /// The caller shows and hides the button itself.
    public void AddOrRemoveButtonFromList(BaseButton button, bool isVisible, bool isLeft, bool animate = true)
    {
        var column = isLeft ? visibleTopLeftButtons : visibleTopRightButtons;
        int index = column.IndexOf(button);
        if (isVisible == index >= 0) return;
        if (isVisible)
        {
            index = IsHighPriorityButton(button, isLeft) ? PriorityIndex(button) : column.Count;
            column.Insert(index, button);
            MoveButton(index++, isLeft, column, false);
        }
        else
        {
            column.RemoveAt(index);
            slots.Remove(button);
        }
        for (; index < column.Count; index++) MoveButton(index, isLeft, column, animate || !isVisible);
    }

    void ToggleLeftButton(ImageButton button, bool on, bool animateMoveButtons)
    {
        button.GameObject.SetActive(on);
        AddOrRemoveButtonFromList(button, on, true, animateMoveButtons);
    }

    bool IsHighPriorityButton(BaseButton button, bool isLeft) => isLeft && highPriorityTopLeftButtons.Contains(button);

    int PriorityIndex(BaseButton button)
    {
        int count = visibleTopLeftButtons.Count, slot = topLeftButtonsArrangeByIndex.IndexOf(button);
        if (slot >= 0) return Math.Min(slot, count);
        int first = visibleTopLeftButtons.FindIndex(b => !IsHighPriorityButton(b, true));
        return first >= 0 ? first : count;
    }

    float GetButtonYPosForIndexZero(BaseButton button, bool isLeft)
    {
        var anchor = isLeft ? topLeftLastItem : goldBoostButton.GameObject.ActiveSelf ? goldBoostButton.Rectangle : topRightLastItem;
        return Below(anchor.LocalPosition.Y, anchor, button);
    }

    static float Below(float y, RectTransform above, BaseButton button) => y - above.Size.Y / 2 - button.Rectangle.Size.Y / 2 - ColumnGap;

    void MoveButton(int index, bool isLeft, List<BaseButton> column, bool animate)
    {
        var button = column[index];
        float y = slots[button] = index == 0 ? GetButtonYPosForIndexZero(button, isLeft) : Below(slots[column[index - 1]], column[index - 1].Rectangle, button);
        Tweens.Kill(button.GameObject);
        if (animate) button.Transform.LocalMoveYTo(y, GapTime).Id(button.GameObject);
        else button.Transform.SetLocalPositionY(y);
    }
}
