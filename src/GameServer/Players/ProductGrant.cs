/*
 * Turns a store product into a reward and books it on the turn. `Book` picks the way by the start
 * of the product's id: a character pack, a custom pack, or the plain items from the settings. The
 * packs read the buyer's choices through `Chosen` and check them before they create masks or
 * runes, since those use up ids. What all products share follows: special items, spins, hidden
 * gems, the purchase count and the VIP points.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// What a store product gives, with the choices that the buyer made. Wrong choices are refused before anything is drawn.
sealed class ProductGrant(Turn turn, JsonObject? selection, bool isRestored)
{
    const int ChosenExtras = 2;

    public ShopReturnData Book(string productId)
    {
        if (turn.Settings.Grants.Find(productId) is not { } product) throw Refusal.Invalid;
        // What follows the prefix in a character pack's id is the hero's key. Of the custom packs,
        // only the exact id of the full one skips the choice of extras.
        var reward = productId.StartsWith(ProductSettings.CharacterPack, StringComparison.Ordinal) ? Character(productId[ProductSettings.CharacterPack.Length..])
            : productId.StartsWith(ProductSettings.CustomPack, StringComparison.Ordinal) ? Custom(productId == ProductSettings.CustomPackWithAll)
            : turn.Reward(product.Items, BirthdayHero());
        if (product.Special != null) reward.specialItems = [product.Special];
        // Their machine has closed meanwhile. They are spun with those of the next prestige.
        if (isRestored) reward.tokenQuantity += product.SlotResults;
        else if (product.SlotResults > 0)
        {
            // Each spin books its own prizes at once, before the product's reward is booked below.
            // The new results replace those of an earlier purchase.
            turn.Player.iapSlotDatas = [.. Enumerable.Range(0, product.SlotResults).Select(_ => new SlotDraw(turn).Token())];
            reward.extraReturnData = new() { slotResults = [.. turn.Player.iapSlotDatas] };
        }
        // These go straight to the player and not through the reward.
        turn.Player.gems += product.HiddenGems;
        new OfferList(turn).CountPurchase(productId);
        return turn.Book(reward, product.VipPoints);
    }

    /// The hero's legendary mask, and runes that fit his slots. The mask asks for their colours.
    ShopReturnData Character(string heroKey)
    {
        var hero = turn.Content.Heroes.First(h => h.Key == heroKey);
        int[] colors = Chosen("runeColor");
        // Either no colours at all, or exactly one defined colour for each rune slot. For a hero
        // with three slots, two colours are refused.
        Refusal.Unless(colors.Length == 0 || colors.Length == hero.RuneSlotShapes.Length && colors.All(c => Enum.IsDefined((ColorType)c)));
        var mask = turn.NewMask(RarityType.Legendary, hero.HeroId, ProductSettings.OfferedMaskSkin);
        // Chosen colours replace the ones that `NewMask` drew. Without a choice the drawn ones
        // stay.
        if (colors.Length > 0) mask.runeBonuses = [.. colors.Select(static c => (ColorType)c)];
        int stars = turn.Settings.Draws.FortuneRunes.Lowest(turn.MasteryRank);
        // This runs only when the list below is filled, after the mask is made. It must be
        // enumerated just once, since each pass would take new rune ids.
        var runes = hero.RuneSlotShapes.Select((shape, i) => turn.NewRune(stars, colors.Length > 0 ? (ColorType)colors[i] : null, shape));
        return new() { newMasksWithId = [mask], newRunesWithId = [.. runes] };
    }

    ShopReturnData Custom(bool hasAllExtras)
    {
        var extras = turn.Settings.Offers.Promotions.First(p => p.ProductId == ProductSettings.CustomPack).ShopItem!.Items;
        // Duplicates are dropped before counting: [3, 3] becomes [3], which is one short of the
        // two needed and is refused.
        int[] items = hasAllExtras ? [.. Enumerable.Range(0, extras.Length)] : [.. Chosen("item").Distinct()];
        // The list patterns demand exactly one hero and one element, so a missing choice is
        // refused as well. The range check must come before the extras are indexed below.
        Refusal.Unless(Chosen("hero") is [var hero] && turn.UnlockedHeroes.Contains(hero) && Chosen("element") is [var element] && Enum.IsDefined((Element)element)
            && items.All(i => i >= 0 && i < extras.Length) && (hasAllExtras || items.Length == ChosenExtras));
        var reward = turn.Reward(items.Select(i => extras[i]));
        reward.newMasksWithId.Insert(0, turn.NewMask(RarityType.Legendary, Chosen("hero")[0], ProductSettings.OfferedMaskSkin, (Element)Chosen("element")[0]));
        return reward;
    }

    /// <summary>
    /// A missing selection or key gives an empty array, and the caller decides whether that is
    /// allowed: `Character` accepts it for colours, `Custom` refuses it.
    /// </summary>
    int[] Chosen(string key)
    {
        try { return selection?[key].Deserialize<int[]>() ?? []; }
        catch (JsonException) { throw Refusal.Invalid; }
    }

    int BirthdayHero()
    {
        var settings = turn.Content.Events.Of(EventCode.HeroBirthday);
        var events = new EventList(turn);
        // A joined birthday event decides the hero, even if another occurrence is current by now.
        // Only without one does the clock decide.
        return events.BirthdayHero(events.Latest(EventCode.HeroBirthday) is { } joined ? Occurrence.Find(joined.id, settings)! : Occurrence.At(settings, turn.Now));
    }
}
