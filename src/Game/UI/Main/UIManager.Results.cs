namespace Trovanites.Game;

/// What the player hears of work done elsewhere.
partial class UIManager
{
    /// Tells why a server action failed. Callers may add their own step to its closing.
    public static PopUp? ShowPlayerActionErrorResultPopUp(ServerManager.PlayerActionResult? result, bool retry = false)
    {
        switch (result?.status)
        {
            case null: return null;
            case PlayerActionStatus.SERVER_DATA_NEWER:
            case not PlayerActionStatus.VERSION_TOO_LOW when ServerManager.Instance.IsRefusedForMissedAnswers(result):
                return PopUpManager.Show(PopupWindowType.SERVER_DATA_NEWER);
            case PlayerActionStatus.VERSION_TOO_LOW: ShowVersionOutdated(); return null;
            case PlayerActionStatus.NO_INTERNET: return PopUpManager.Show(PopupWindowType.INTERNET_REQUIRED, retry);
            default: return PopUpManager.Show(PopupWindowType.ERROR, new ErrorPopUp.Data(result.ToErrorString(), retry));
        }
    }

    /// For every purchase that didn't succeed, a cancelled one included.
    public static void ShowPurchaseResultPopUp(IAPManager.PurchaseResult result)
    {
        if (result.status == IAPManager.PurchaseStatus.ITEM_ALREADY_OWNED) PopUpManager.Show(PopupWindowType.ITEM_ALREADY_OWNED);
        else if (result.status == IAPManager.PurchaseStatus.INTERNET_NOT_AVAILABLE) PopUpManager.Show(PopupWindowType.INTERNET_REQUIRED);
        else PopUpManager.Show(PopupWindowType.ERROR, new ErrorPopUp.Data(result.ToErrorString(), false));
    }

    /// The offer for a pack, and its window. Packs without an offer open nothing.
    public static (BuyItemPackPopUp? popUp, PopupWindowType type) OpenItemPackPopUp(ItemPackType itemPackType, PopInsertType popInsertType, PopUpCartType popUpType)
    {
        PopupWindowType? window = itemPackType switch
        {
            ItemPackType.Beginner => PopupWindowType.BUY_BEGINNER_PACK,
            ItemPackType.FiveMasks => PopupWindowType.BUY_MASK_PACK,
            ItemPackType.FiveRunes => PopupWindowType.BUY_RUNE_PACK,
            ItemPackType.Wisps => PopupWindowType.BUY_PET_PACK,
            ItemPackType.LegendMask => PopupWindowType.BUY_MASK_LEGEND_PACK,
            ItemPackType.DamageWisps or ItemPackType.HealthWisps or ItemPackType.SparkWisps => PopupWindowType.BUY_PET_GROUP_PACK,
            ItemPackType.Dust => PopupWindowType.BUY_DUST_PACK,
            _ => null,
        };
        if (window is not { } type) return (null, PopupWindowType.BUY_BEGINNER_PACK);
        var opened = type == PopupWindowType.BUY_PET_GROUP_PACK
            ? PopUpManager.Instance.OpenPop(type, new BuyItemPackPopUp.Data(itemPackType), popInsertType) : PopUpManager.Instance.OpenPop(type, popInsertType);
        if (opened is BuyItemPackPopUp offer) offer.CartType = popUpType.ToString();
        return (opened as BuyItemPackPopUp, type);
    }

    /// What the server draws from. For a chest that it doesn't have, runes as in the refined one.
    public static void OpenChestDropRatePopUp(int chestIndex, int lowStar, int highStar)
    {
        var (draws, chest) = (Content.Server.Draws, Content.Server.Chests.Find(chestIndex));
        float[] masks = chest == null ? [.. draws.MaskRarity] : draws.MaskRarityIn(chest), runes = chest == null ? [60, 30, 10] : [.. chest.RuneStars.Chances];
        PopUpManager.Show(PopupWindowType.CHEST_DROP_RATES, new ChestDropRatesPopUp.Data(masks, lowStar, highStar, runes));
    }
}
