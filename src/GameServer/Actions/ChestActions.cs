/*
 * Sells single chests and the double offer for gems, and pays chest points for both. A single
 * chest is looked up by its index, charged, filled and then booked. The double one goes to BuyTwo,
 * which also demands a joined promotion with purchases left. Both paths end in AddPoints, which
 * moves the player's stored bar and may hand out a mask.
 */
namespace Trovanites.GameServer;

sealed class ChestActions : PlayerActions
{
    [Answers("shop.buyChest")]
    public object BuyChest(int chestIndex, double freeChestCooldownReduction, float chestPointMultiply, string? eventId)
    {
        if (chestIndex == ChestsSettings.Double) return BuyTwo();
        var chest = Settings.Chests.Chests.FirstOrDefault(c => c.Index == chestIndex) ?? throw Refusal.Invalid;
        if (chest.IsFree)
        {
            // The cooldown runs from the last claim, and the stamp becomes Now, so time waited
            // beyond it is not saved up for a second chest.
            Refusal.Unless(Now - Player.lastFreeChest >= Settings.Limits.FreeChestCooldown(Settings.Chests.FreeChestHours, freeChestCooldownReduction));
            Player.lastFreeChest = Now;
        }
        var result = new ShopChestReturnData { gemCost = Turn.TakeGems(chest.Cost) };
        Turn.Fill(result, chest, withExtras: true);
        (result.chestPoints, result.chestPointsMask) = AddPoints(chest.Points);
        return Turn.Book(result);
    }

    ShopMultipleChestReturnData BuyTwo()
    {
        var offers = new OfferList(Turn);
        var joined = offers.LastJoined(ProductSettings.DoubleChest) ?? throw Refusal.Invalid;
        Refusal.Unless(joined.timesBought < Settings.Offers.Promotions.First(p => p.ProductId == ProductSettings.DoubleChest).BuyLimit);
        var chest = Settings.Chests[ChestsSettings.Sacred];
        var result = new ShopMultipleChestReturnData { gemCost = Turn.TakeGems(Settings.Chests.DoubleCost), chests = [new(), new()] };
        foreach (var one in result.chests)
        {
            // Each chest is filled and booked on its own, so the outer result only carries the
            // totals.
            Turn.Fill(one, chest, withExtras: true);
            Turn.Book(one);
            result.eventCurrency += one.eventCurrency;
        }
        offers.CountPurchase(ProductSettings.DoubleChest);
        (result.chestPoints, result.chestPointsMask) = AddPoints(chest.Points * 2);
        return result;
    }

    /// Points earned, and the mask that a full bar pays.
    (int, MaskReturnData?) AddPoints(int points)
    {
        points = (int)(points * Turn.Multiplier(EventCode.ChestPoint));
        Player.chestPoints += points;
        int target = Settings.Chests.PointTarget - Turn.CountOf(StatModifier.Type.ChestPointsRequirementReduction);
        if (Player.chestPoints < target) return (points, null);
        // The target is subtracted instead of setting the bar to zero, so a surplus is kept: 130
        // points against a target of 100 pay one mask and leave 30.
        Player.chestPoints -= target;
        var mask = Turn.NewMask(RarityType.Legendary);
        Turn.BookMask(mask);
        return (points, mask);
    }
}
