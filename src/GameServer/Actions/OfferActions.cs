/*
 * Lists the current offers, joins promotions and sells those with a gem price. Joining comes
 * first: BuyPromotion only accepts a promotion that is stored for the player with a join date.
 */
namespace Trovanites.GameServer;

sealed class OfferActions : PlayerActions
{
    /// No pack is sold for gems.
    [Answers("shop.buyPack")]
    public void BuyPack(string packId) => throw Refusal.Invalid;

    [Answers("shop.refreshItemPacks")]
    public object RefreshItemPacks(bool isEditorMode)
    {
        var offers = new OfferList(Turn);
        return new { rotatingPackData = offers.RotatingPack(), promotions = offers.Promotions() };
    }

    [Answers("shop.joinPromotion")]
    public ShopServerSaveData.Promotion JoinPromotion(string promoId)
    {
        var offers = new OfferList(Turn);
        var (promotion, occurrence) = offers.Find(promoId) ?? throw Refusal.Invalid;
        // Granted promotions are not joined on request. They are opened by other actions, such as
        // the last tier of the crystal dance.
        Refusal.Unless(!promotion.IsGranted);
        return offers.Join(promotion, occurrence);
    }

    /// For those sold for gems.
    [Answers("shop.buyPromotion")]
    public ShopReturnData BuyPromotion(string promoId)
    {
        // The settings are searched by the name within the id, but the player's row by the full
        // id, which also holds the purchase count.
        var promotion = Settings.Offers.Promotions.FirstOrDefault(p => p.ProductId == Occurrence.NameOf(promoId));
        var joined = State.Promotions.Find(promoId);
        Refusal.Unless(promotion?.ShopItem?.Price != null && joined?.joinDate != null && joined.timesBought < promotion.BuyLimit);
        var reward = Turn.Reward(promotion!.Items);
        reward.gemCost = Turn.TakeGems(promotion.ShopItem!.Price!.Value);
        joined!.timesBought++;
        return Turn.Book(reward);
    }
}
