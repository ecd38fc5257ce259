namespace Trovanites.GameServer;

/// Promotions and the rotating pack, made from the schedule and what the player joined and bought.
sealed class OfferList(Turn turn)
{
    const int DaysPerWeek = 7;

    OfferSettings Offers => turn.Settings.Offers;
    IEnumerable<(OfferSettings.Promotion Settings, Occurrence Occurrence)> InSeason =>
        from p in Offers.Promotions let o = At(p) where turn.Content.IsInSeason(p.Items, o.Open) select (p, o);

    public ShopServerSaveData.PromoPackData RotatingPack()
    {
        // A clock far in the past is odd, but no reason to fail.
        int week = Math.Max(0, (turn.Now - EventsSettings.FirstDay).Days / DaysPerWeek);
        return new() { productId = Offers.RotatingPacks[week % Offers.RotatingPacks.Length], durationsInHours = [.. Offers.PackHours] };
    }

    /// All but those that are over, bought out, owned or more than a day away.
    public List<ShopServerSaveData.Promotion> Promotions() =>
        [.. from offer in InSeason let p = offer.Settings let o = offer.Occurrence let row = turn.State.Promotions.Find(o.Id)
            where turn.Now >= o.Show && (row?.endDate ?? o.Close) > turn.Now && (row?.timesBought ?? 0) < p.BuyLimit && !IsOwned(p, o) select Describe(p, o, row)];

    /// Clothes last, and heroes and seasons come again.
    bool IsOwned(OfferSettings.Promotion p, Occurrence o) => p.With == EventCode.HeroBirthday
        ? turn.OwnsAll(turn.Settings.Grants.Find(p.ProductId)!.Items, new EventList(turn).BirthdayHero(o.Of(EventCode.HeroBirthday)))
        : turn.OwnsAll(p.Items);

    public (OfferSettings.Promotion Settings, Occurrence Occurrence)? Find(string promotionId) =>
        InSeason.Where(f => f.Occurrence.Id == promotionId).Cast<(OfferSettings.Promotion, Occurrence)?>().FirstOrDefault();

    /// A promotion that goes with an event stays until the last player can have finished that event.
    Occurrence At(OfferSettings.Promotion p)
    {
        if (p.With == EventCode.Unknown) return Occurrence.At(p.ProductId, p.Every, p.First, p.Days, turn.Now);
        var e = turn.Content.Events.Of(p.With);
        return Occurrence.At(p.ProductId, e.Every, e.First, e.Days + e.Hours / 24, turn.Now);
    }

    public ShopServerSaveData.Promotion Describe(OfferSettings.Promotion p, Occurrence o, PromotionRow? row) => new()
    {
        id = o.Id, productId = ProductOf(p, o), showDate = o.Show, openDate = o.Open, closeDate = o.Close, joinDate = row?.joinDate, endDate = row?.endDate,
        duration = p.Hours, buyLimit = p.BuyLimit, shopItem = EventList.Payload(p.ShopItem)?.AsObject() ?? [],
    };

    string ProductOf(OfferSettings.Promotion p, Occurrence o) =>
        p.ProductId.EndsWith('*') ? p.ProductId[..^1] + turn.Content.Hero(HeroTurns.Of(turn.Player, o.Name, o.Id, turn.UnlockedHeroes)).Key : p.ProductId;

    /// Joining again changes nothing.
    public ShopServerSaveData.Promotion Join(OfferSettings.Promotion p, Occurrence o)
    {
        var row = turn.State.Promotions.Find(o.Id);
        if (row?.joinDate == null)
        {
            Refusal.Unless(turn.Now >= o.Open && turn.Now < o.Close);
            var end = turn.Now.AddHours(p.Hours);
            row = turn.State.Promotions.Put(new() { id = o.Id, joinDate = turn.Now, endDate = end < o.Close ? end : o.Close, timesBought = row?.timesBought ?? 0 });
        }
        return Describe(p, o, row);
    }

    /// Those that come with joining the event.
    public List<ShopServerSaveData.Promotion> JoinWith(EventCode code) =>
        [.. from offer in InSeason let p = offer.Settings let o = offer.Occurrence where p.With == code && !p.IsGranted && !IsOwned(p, o) select Join(p, o)];

    /// The one that the event's rewards open. Null when they were taken so late that it is over.
    public ShopServerSaveData.Promotion? JoinGranted(EventCode code)
    {
        var promotion = Offers.Promotions.First(p => p.With == code && p.IsGranted);
        var occurrence = At(promotion);
        return turn.Now >= occurrence.Open ? Join(promotion, occurrence) : null;
    }

    /// The last time that the player joined the offer of a product.
    public PromotionRow? LastJoined(string productId) =>
        turn.State.Promotions.All.Where(r => r.joinDate != null && Occurrence.NameOf(r.id) == productId).MaxBy(r => r.joinDate);

    /// Counts for the offer even if it ended while its window was open.
    public void CountPurchase(string productId)
    {
        if (Offers.Promotions.FirstOrDefault(p => Sells(p.ProductId, productId)) is not { } offer || LastJoined(offer.ProductId) is not { } row) return;
        row.timesBought++;
    }

    /// Some sell one of several products, and one has a dearer product with everything.
    static bool Sells(string offered, string productId) =>
        offered.EndsWith('*') ? productId.StartsWith(offered[..^1], StringComparison.Ordinal) : productId == offered || productId == offered + ".all";
}
