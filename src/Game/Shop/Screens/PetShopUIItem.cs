/*
 * Shows a pet deal by the pet's picture with a glow coloured by StatType; the pet's level is both
 * the "x" number and the stock amount.
 */
namespace Trovanites.Game;

public sealed class PetShopUIItem : DailyShopUIItem<ShopManager.PetShopItem>
{
    protected override PopupWindowType Window => PopupWindowType.BUY_SHOP_PET;
    protected override int StockAmount => Deal.PetData.level;

    protected override void ShowDeal()
    {
        var pet = Deal.Settings;
        iconImage.Sprite = pet.Sprite;
        Show(Deal.Name, $"x{Deal.PetData.level}", Palette.Of(pet.StatType));
    }
}
