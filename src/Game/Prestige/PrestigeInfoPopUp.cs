/*
 * Shows an amount of souls handed over by the caller; Build leaves the amount empty and SetData
 * fills it in with a plus sign.
 */
namespace Trovanites.Game;

/// The souls that a prestige would bring now.
public sealed class PrestigeInfoPopUp : PopUp<long>
{
    Text soulAmountText = null!;

    public override void SetData(long popUpData)
    {
        base.SetData(popUpData);
        soulAmountText.Value = "+" + NumberUtils.ToGameDisplayString(popUpData);
    }

    public static PrestigeInfoPopUp Build() => PopUpFrame.Message<PrestigeInfoPopUp>("UI_PRESTIGE_SOULS", "UI_PRESTIGE_SOULS_DESC", build: static (pop, words) =>
    {
        // Moves the words down by 56 to suit the icon and amount placed in the panel.
        words.Rectangle.SetAnchoredPositionY(words.Rectangle.AnchoredPosition.Y - 56);
        pop.Panel.Picture("icons/soul", -90, -276, 100, 100);
        pop.soulAmountText = pop.Panel.Label("", -20, -276, TextKind.Title, Palette.Gold, TextAlign.Left, 300);
    });
}
