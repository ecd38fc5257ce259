/*
 * Shows a mask deal with the frame, glow colour and glow scale that belong to the rarity of
 * Deal.Preview, and the rarity's text as detail.
 */
namespace Trovanites.Game;

public sealed class MaskShopUIItem : DailyShopUIItem<ShopManager.MaskShopItem>
{
    protected override PopupWindowType Window => PopupWindowType.BUY_SHOP_MASK;

    protected override void ShowDeal()
    {
        var mask = Deal.Preview;
        var look = UIManager.GetMaskRaritySetting(mask.Rarity)!;
        Frame.Sprite = Art.Sprite(Kit.TileOf(mask.Rarity));
        iconImage.Sprite = mask.UiIconSprite;
        Show(Deal.Name, mask.RarityText, look.color, look.glowEffectScale);
    }
}
