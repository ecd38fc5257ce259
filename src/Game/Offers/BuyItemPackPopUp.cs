/*
 * Base of the windows that sell the rotating pack. ReadyThePop fetches the item on sale and starts
 * its countdown if none runs yet; subclasses read amounts from it through ContentOf and AmountOf,
 * and open their reward with OpenUrn or Hatch.
 */
namespace Trovanites.Game;

/// Sells the present pack of items. Its time begins when the player first sees it.
public abstract partial class BuyItemPackPopUp : OfferPopUp<BuyItemPackPopUp.Data>
{
    /// Only for windows that sell several kinds.
    public readonly record struct Data(ItemPackType itemPackType);

    ShopManager.IAPShopItem rotatingItem = null!;

    protected override ShopManager.IAPShopItem ShopItem => rotatingItem;
    protected override DateTime? EndDate => ShopManager.Instance.RotatingPromotionExpireDate;
    protected override object? News => ShopManager.Instance is { IsRotatingPromotionAvailable: true } shop ? shop.RotatingPromotionItem.ProductId : null;

    public override void ReadyThePop()
    {
        var shop = ShopManager.Instance;
        // Set before the base call, since ShopItem hands it on.
        rotatingItem = shop.RotatingPromotionItem;
        base.ReadyThePop();
        // A running countdown is left alone, so only the first showing starts it, saves it and
        // counts as "Shown".
        if (shop.ItemPackHasExpireDate) return;
        shop.InitRotatingPromoPackExpireDate();
        GameManager.Instance.SaveGame(true);
        Track("Shown");
    }

    protected override void OnBuyItemPackSuccessful(ShopReturnData? given) => Track("Bought");

    void Track(string what) => AnalyticsManager.TrackDesignEvent(
        $"Promo:{ShopManager.GetItemPackData(rotatingItem.ProductId)!.itemPackType}:{what}:{ShopManager.Instance.RotatingPromotionItemDuration}hours");

    /// As the server grants it.
    protected ItemData ContentOf(ItemType type) => rotatingItem.Contents.Items.First(i => i.Type == type);
    protected long AmountOf(ItemType type) => ContentOf(type).Quantity;
    protected string NameAndAmount(string name, ItemType type) => $"{Language.Get(name, "game")} x{AmountOf(type)}";

    protected static PopUp OpenUrn(OpenChestPopUp.ChestType urn, ShopChestReturnData given) =>
        PopUpManager.Show(PopupWindowType.OPEN_CHEST, new OpenChestPopUp.Data(urn, given));
    protected static PopUp Hatch(ShopReturnData given) => PopUpManager.Show(PopupWindowType.CLAIM_PETS, given);
}
