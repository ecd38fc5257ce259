/*
 * Shows a currency deal, gems or dust, inside the daily deal pop-up, whose base class does the
 * buying.
 */
namespace Trovanites.Game;

public sealed class BuyShopCurrencyPopUp : BuyShopDailyItemPopUp<ShopManager.CurrencyShopItem>
{
    /// <summary>
    /// Fifty gems give "CRYSTAL:50"; any other currency counts as dust.
    /// </summary>
    protected override string AnalyticsName => $"{(Deal.ItemType == ItemType.Gems ? "CRYSTAL" : "DUST")}:{Deal.Quantity}";

    protected override void ShowDeal()
    {
        TitleText!.Value = Deal.Name;
        iconImage.Sprite = Deal.Picture;
        kindText.Value = $"x{Deal.Quantity}";
        Light(Palette.Gold);
    }

    public static BuyShopCurrencyPopUp Build() => Build<BuyShopCurrencyPopUp>(850, static _ => { });
}
