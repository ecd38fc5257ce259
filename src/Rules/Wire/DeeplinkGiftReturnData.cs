/*
 * Lists gifts by item type and amount, beside the goods granted for them, which may be null.
 */
namespace Trovanites.Rules;

public sealed class DeeplinkGiftReturnData
{
    public InboxServerSaveData.Gift[] gifts = [];
    public ShopReturnData? giftShopReturnData;
}
