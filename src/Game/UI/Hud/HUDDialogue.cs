/*
 * Stacks the active buttons from the top down and fits the background's height to them, at the
 * start and whenever UpdateDialogue is called.
 */
namespace Trovanites.Game;

/// A column of buttons that pops out of another one.
public class HUDDialogue : Component
{
    public RectTransform background = null!;
    public readonly List<RectTransform> allButtons = [];
    public float topExtraSpacing = 30, bottomExtraSpacing = 30, spacingBetweenButtons = 10;

    protected override void OnStart() => UpdateDialogue();

    /// Hidden buttons leave no gap.
    public void UpdateDialogue()
    {
        // Needs at least one button. Three shown ones of 96 give 50 + 3 × 106 = 368 with the
        // preset spacings; the spacing taken off here is the one after the last.
        float y = -topExtraSpacing - allButtons[0].Size.Y / 2, height = topExtraSpacing + bottomExtraSpacing - spacingBetweenButtons;
        foreach (var button in allButtons)
        {
            if (!button.GameObject.ActiveSelf) continue;
            button.SetAnchoredPositionY(y);
            float step = button.Size.Y + spacingBetweenButtons;
            y -= step;
            height += step;
        }
        background.SetHeight(height);
    }
}
