/*
 * Shows one bonus of the rank-up pop-up as a line with name, old amount, arrow and new amount.
 * VipRankUpPopUp builds it, assigns it, then folds it flat until its turn to appear.
 */
namespace Trovanites.Game;

/// One bonus of a new VIP level, with its value before and now.
public sealed class VipRankUpItem : Component
{
    public const float Height = 60;
    const float Width = 960, Margin = 28;

    Text bonusNameText = null!, oldAmountText = null!, newAmountText = null!;
    GameObject arrowObject = null!;

    public void Assign(string bonusName, string oldAmount, string newAmount, float shinyNameAmount = 0)
    {
        (bonusNameText.Value, oldAmountText.Value, newAmountText.Value) = (bonusName, oldAmount, newAmount);
        UIManager.SetVipShinyName(bonusNameText, shinyNameAmount);
        // An empty old amount means there is nothing to compare, so the arrow goes too and only
        // the new amount is left.
        oldAmountText.GameObject.SetActive(oldAmount != "");
        arrowObject.SetActive(oldAmount != "");
    }

    public static VipRankUpItem Build(Transform parent, float y)
    {
        // Here y is the middle of the line, not its upper edge as in VipItem.Build.
        var line = parent.Plate(Palette.Ground, 0, y, Width, Height).Transform;
        var item = line.GameObject.Add<VipRankUpItem>();
        item.bonusNameText = line.Label("", Margin - Width / 2, 0, TextKind.Words, align: TextAlign.Left, width: 580);
        item.oldAmountText = line.Label("", 280, 0, TextKind.Words, Palette.Soft, TextAlign.Right, 130);
        item.arrowObject = line.Picture("kit/arrow", 308, 0, 30, 30).GameObject;
        item.newAmountText = line.Label("", Width / 2 - Margin, 0, TextKind.Number, Palette.Good, TextAlign.Right, 130);
        return item;
    }
}
