/*
 * Shows one bonus as a line with its name on the left and its amount on the right. VipItemList
 * builds one for each bonus of a level and calls Assign right after.
 */
namespace Trovanites.Game;

/// One bonus of a VIP level.
public sealed class VipItem : Component
{
    public const float Height = 60;

    Text bonusNameText = null!, bonusAmountText = null!;

    public void Assign(string bonusName, string bonusAmount, Color color, float shinyNameAmount)
    {
        (bonusNameText.Value, bonusAmountText.Value) = (bonusName, bonusAmount);
        bonusAmountText.Color = color;
        // The name takes the plain colour only when SetVipShinyName returns false, or its shine
        // would be painted over.
        if (!UIManager.SetVipShinyName(bonusNameText, shinyNameAmount)) bonusNameText.Color = color;
    }

    /// `y` is its upper edge.
    public static VipItem Build(Transform parent, float y, float width)
    {
        // The group is placed by its middle: an upper edge of -70 gives -70 - 30 = -100.
        var line = parent.Group("Bonus", 0, y - Height / 2, width, Height);
        var item = line.GameObject.Add<VipItem>();
        item.bonusNameText = line.Label("", 190 - width / 2, 0, TextKind.Words, align: TextAlign.Left, width: 560);
        item.bonusAmountText = line.Label("", width / 2 - 30, 0, TextKind.Number, align: TextAlign.Right, width: 140);
        return item;
    }
}
