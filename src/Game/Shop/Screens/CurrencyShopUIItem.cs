/*
 * Fills a daily deal tile for currency with the deal's own picture, its quantity as "x" text and a
 * gold glow.
 */
namespace Trovanites.Game;

public sealed class CurrencyShopUIItem : DailyShopUIItem<ShopManager.CurrencyShopItem>
{
    protected override PopupWindowType Window => PopupWindowType.BUY_SHOP_CURRENCY;
    protected override int StockAmount => (int)Deal.Quantity;

    protected override void ShowDeal()
    {
        iconImage.Sprite = Deal.Picture;
        Show(Deal.Name, $"x{Deal.Quantity}", Palette.Gold);
    }
}
