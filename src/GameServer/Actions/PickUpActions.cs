using System.ComponentModel.DataAnnotations;

namespace Trovanites.GameServer;

/// The season's event: its currency, its machine and its shop.
sealed class PickUpActions : PlayerActions
{
    EventsSettings.PickUp PickUps => Content.Events.PickUps;

    /// The larger amount needs a video, and only some pick-ups of the day pay it. It is paid also if the season ended meanwhile: its shop is open longer.
    [Answers("events.claimEventCurrency")]
    public EventCurrencyReturnData ClaimEventCurrency(string eventId, int currency, int pickUpCount, DateTime? caughtAt)
    {
        Turn.DemandRunning(EventCode.PickUp, eventId, caughtAt);
        Turn.RefreshPickUps();
        bool isAd = currency == PickUps.AdCurrency;
        Refusal.Unless(Player.dailyPickUp > 0 && (isAd ? TakeAdDrop() : currency == PickUps.Currency));
        Turn.EventCurrency += currency;
        Player.dailyPickUp--;
        Player.hasFinishedSpins |= Player.dailyPickUp == 0;
        var (points, levels) = Turn.BookVip(isAd ? 1 : 0);
        return new()
        {
            eventCurrency = Turn.EventCurrency, dailyPickUp = Player.dailyPickUp, dailyPickUpResetTime = Player.dailyPickUpResetTime,
            dailyAdsDropSet = [.. Player.dailyAdsDropSet], vipPointsReward = points, vipLevelIncrease = levels,
        };
    }

    /// An offer that has stood open since yesterday takes the place of today's first.
    bool TakeAdDrop() =>
        Player.dailyAdsDropSet.Remove(Player.dailyPickUp) || Player.dailyPickUp == PickUps.PerDay && Player.dailyAdsDropSet.Remove(PickUps.AdsDropSet.Max());

    /// One free spin a day, and three for the day's last pick-up. These can also be taken after midnight: the machine may have stood open.
    [Answers("events.claimPickUpSlot")]
    public EventSlotReturnData ClaimPickUpSlot(string eventId, int spins, bool isSubscriber)
    {
        Turn.DemandRunning(EventCode.PickUp, eventId);
        Refusal.Unless(spins switch
        {
            EventsSettings.PickUp.FreeSpins => Now >= Player.slotResetTime,
            EventsSettings.PickUp.FinishedSpins => Player.hasFinishedSpins,
            _ => false,
        });
        bool isFree = spins == EventsSettings.PickUp.FreeSpins;
        if (isFree) Player.slotResetTime = Turn.NextMidnight;
        else Player.hasFinishedSpins = false;
        return new() { slotResults = Spin(spins, isFree ? Turn.FreeSpins : Turn.FinishedSpins), resetTime = Player.slotResetTime };
    }

    [Answers("events.buyPickUpSlots")]
    public SlotReturnData[] BuyPickUpSlots(string eventId, long gem, bool isSubscriber)
    {
        Turn.DemandRunning(EventCode.PickUp, eventId);
        return Spin(Settings.Slots.BoughtEventSpins, Turn.Paid, Turn.TakeGems(Settings.Slots.EventSpinsCost));
    }

    /// Their gold and boosts are in the game's save alone.
    SlotReturnData[] Spin(int spins, string kind, long cost = 0)
    {
        SlotReturnData[] results = [.. Enumerable.Range(0, Turn.IsSubscriber ? spins * 2 : spins).Select(_ => new SlotDraw(Turn).Event())];
        Turn.Keep(kind, new() { gemCost = cost, extraReturnData = new() { slotResults = results } });
        return results;
    }

    /// Rewards open upwards from bought ones. The final one can be had again and again.
    [Answers("events.buyPickUpRewards")]
    public EventShopReturnData BuyPickUpRewards(string eventId, [Range(EventsSettings.PickUp.FinalRewardId, int.MaxValue)] int itemId)
    {
        var joined = Turn.DemandRunning(EventCode.PickUpShop, eventId);
        var shop = Content.Events.Of(EventCode.PickUpShop);
        var nodes = shop.Shop!.PickUpRewards;
        if (itemId == EventsSettings.PickUp.FinalRewardId)
        {
            Refusal.Unless(joined.boughtNodes.Count == nodes.Length);
            return Buy(PickUps.FinalCost, Turn.Reward(PickUps.FinalReward));
        }
        var node = nodes.FirstOrDefault(n => n.Id == itemId) ?? throw Refusal.Invalid;
        Refusal.IfOwned(joined.boughtNodes.Contains(itemId));
        Refusal.Unless(node.Previous.IsEmpty || node.Previous.Any(joined.boughtNodes.Contains));
        var bought = Buy(node.Cost, node.IsChest ? Open(node) : Turn.Reward(new EventList(Turn).ItemsOf(node, Occurrence.Find(joined.id, shop)!.Open, joined)));
        joined.boughtNodes.Add(itemId);
        // Charms are in the game's save alone.
        if (bought.shopReturnData!.newPerksWithIndex is { Count: > 0 } charms) Turn.Keep(Turn.SeasonReward, new() { eventCurrency = -node.Cost, newPerksWithIndex = charms }, Turn.Key(itemId));
        return bought;
    }

    /// The shop's chest, as full as the tree has it.
    ShopReturnData Open(PickUpShopRewardData node)
    {
        int Count(ItemType type) => (int)node.Items.Single(i => i.Type == type).Quantity;
        var reward = new ShopReturnData();
        Turn.Fill(reward, Settings.Chests[node.ChestIndex] with { Masks = Count(ItemType.Masks), Runes = Count(ItemType.Runes), Dust = [Count(ItemType.MaskDust)] });
        return reward;
    }

    EventShopReturnData Buy(int cost, ShopReturnData reward)
    {
        Turn.TakeEventCurrency(cost);
        return new() { cost = cost, shopReturnData = Turn.Book(reward) };
    }
}
