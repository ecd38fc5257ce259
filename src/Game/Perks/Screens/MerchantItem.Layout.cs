/*
 * Builds the tile of one charm, 350 by 510, with its texts still empty. Price, stock and lock text
 * share the same strip at the bottom, and Refresh chooses what is seen there. PerksUI hands Build
 * to its grid as the maker of a tile, so the parameters have to stay parent, x and y.
 */
namespace Trovanites.Game;

partial class MerchantItem
{
    public const float Width = 350, Height = 510;

    Text nameText = null!, priceText = null!, lockText = null!, inventoryText = null!;
    Image icon = null!;
    GameObject lockIcon = null!, activeGlow = null!, pricePlate = null!;
    internal FloatEffect notification = null!;

    public static MerchantItem Build(Transform parent, float x, float y)
    {
        var item = parent.Button<MerchantItem>("kit/row", x, y, Width, Height);
        var glow = item.Transform.Glow("reveal/rays", 0, 40, 330, 330);
        glow.Color = Palette.Gold.WithAlpha(0.5f);
        glow.Turning(20);
        item.activeGlow = glow.GameObject;
        item.nameText = item.Transform.Label("", 0, 205, TextKind.Number, width: Width - 40);
        item.icon = item.Transform.Place(0, 30, 230, 230);
        item.lockIcon = item.Transform.Picture("kit/lock", 0, 30, 100, 100).GameObject;
        // Comes before the price's text, so that the text lies in front of the plate.
        item.pricePlate = item.Transform.Picture("kit/button-price", 0, -188, Width - 40, 100).GameObject;
        item.priceText = item.Transform.Label("", 0, -184, TextKind.Amount, width: Width - 80);
        item.inventoryText = item.Transform.Label("", 0, -190, TextKind.Number, Palette.Gold, width: Width - 40);
        item.lockText = item.Transform.Label("", 0, -190, TextKind.Words, Palette.Soft, width: Width - 40);
        // Half the size less 22 gives 153 and 233, just inside the corner.
        item.notification = item.Transform.BobbingBadge(Width / 2 - 22, Height / 2 - 22, out _);
        return item;
    }
}
