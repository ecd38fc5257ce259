/*
 * Draws a player's six daily deals and sells them. RefreshDailyItems replaces the deals and clears
 * the purchases when a new period has begun, and BuyDailyItem then takes a position in that stored
 * list, charges for it and books the reward. Both work on the dailyItems and dailyPurchased kept
 * with the player, so what a deal holds is settled at the draw and not at the purchase.
 */
namespace Trovanites.GameServer;

sealed class DailyDealActions : PlayerActions
{
    const int FreeDeal = 0;

    DailyDealSettings Deals => Settings.Deals;

    /// Within a period the refusal brings the present deals along.
    [Answers("shop.refreshDailyItems")]
    public object RefreshDailyItems()
    {
        // Two moments lie in the same period when EndOf gives the same end for both.
        if (Deals.EndOf(Now) == Deals.EndOf(Player.dailyDate)) throw new Refusal(PlayerActionStatus.ACTION_INVALID, Present());
        (Player.dailyDate, Player.dailyPurchased) = (Now, []);
        // The order matters: BuyDailyItem addresses deals by position, and the free one must stay
        // at the position that FreeDeal names.
        Player.dailyItems = [Free(), Mask(), Mask(), Rune(), Rune(), Pet()];
        return Present();
    }

    object Present() => new { Player.dailyDate, Player.dailyItems, Player.dailyPurchased };

    DailyDeal Free() =>
        Random.Next(2) == 0 ? new() { type = ItemType.Gems, quantity = Deals.FreeGems } : new() { type = ItemType.MaskDust, quantity = Deals.FreeDust };

    DailyDeal Mask()
    {
        var (hero, rarity) = (Chances.Choice(Random, Turn.UnlockedHeroes), Turn.DrawRarity());
        // The skill is drawn with the deal and handed to NewMask at the purchase, so the player
        // gets the legendary he was shown. Other rarities store 0.
        int skill = rarity == RarityType.Legendary ? Turn.NewLegendaryId(hero) : 0;
        return new()
        {
            type = ItemType.Masks, quantity = 1, price = Deals.MaskPrices[(int)rarity],
            maskData = new() { heroId = hero, rarity = rarity, skinIndex = Random.Next(HeroSettings.HeroMaskSkins.Length), legendarySkillId = skill },
        };
    }

    DailyDeal Rune()
    {
        // Draw gives an index from 0, while rune levels begin at 1.
        int level = Chances.Draw(Random, Deals.RuneLevels.AsSpan()) + 1;
        // The price doubles with each level: from a base of 50, level 1 costs 50 and level 3 costs
        // 50 << 2 = 200.
        return new()
        {
            type = ItemType.Runes, quantity = 1, price = Deals.RunePrice << (level - 1),
            runeData = new() { level = level, color = Chances.Choice(Random, Enum.GetValues<ColorType>()), shape = Chances.Choice(Random, Enum.GetValues<ShapeType>()) },
        };
    }

    DailyDeal Pet()
    {
        int levels = Deals.Pets[Chances.Draw(Random, [.. Deals.Pets.Select(p => p.Chance)])].Levels;
        return new() { type = ItemType.Pets, quantity = 1, price = Deals.PetLevelPrice * levels, petData = new() { petId = Turn.DrawPet(new()), level = levels } };
    }

    /// Runes rise with the player's mastery.
    [Answers("shop.buyDailyItem")]
    public ShopReturnData BuyDailyItem(int itemIndex)
    {
        Refusal.Unless(itemIndex < Player.dailyItems.Length);
        Refusal.IfOwned(Player.dailyPurchased.Contains(itemIndex));
        var deal = Player.dailyItems[itemIndex];
        // The stored price is only the base. The charge also depends on the player's stats at the
        // time of buying.
        var reward = new ShopReturnData { gemCost = Turn.TakeGems(FormulaCalculations.CalculateDailyDealCost(deal.price, Turn.Stats)) };
        switch (deal.type)
        {
            case ItemType.Gems: reward.gemsQuantity = deal.quantity; break;
            case ItemType.MaskDust: reward.maskDustQuantity = deal.quantity; break;
            case ItemType.Masks: reward.newMasksWithId.Add(Turn.NewMask(deal.maskData!.rarity, deal.maskData.heroId, deal.maskData.skinIndex, legendaryId: deal.maskData.legendarySkillId)); break;
            // Mastery is added at the purchase: a level 2 deal at rank 3 gives 2 + 3 - 1 = 4, and
            // rank 1 leaves the level as it is.
            case ItemType.Runes: reward.newRunesWithId.Add(Turn.NewRune(deal.runeData!.level + Turn.MasteryRank - 1, deal.runeData.color, deal.runeData.shape)); break;
            case ItemType.Pets: Turn.AddPet(reward, deal.petData!.petId, deal.petData.level); break;
        }
        Player.dailyPurchased = [.. Player.dailyPurchased, itemIndex];
        return Turn.Book(reward, itemIndex == FreeDeal ? 1 : 0);
    }
}
