/*
 * Checks the game server's settings against each other and against the shop and the events.
 * `CheckServer` runs right after `Check`, adds to the same list of faults and likewise goes on
 * after each. `Fits` tells whether a pack's items are what its window can show.
 */
namespace Trovanites.Rules;

public sealed partial class GameContent
{
    /// What the game server's files promise each other and the game.
    void CheckServer(List<string> faults)
    {
        void Need(bool isTrue, string file, string text)
        {
            if (!isTrue) faults.Add($"server/{file}.json: {text}");
        }

        // The tolerance allows for rounding in sums of floats: 99.995 passes, 99.9 doesn't. An
        // empty list sums to 0 and fails.
        void Whole(IEnumerable<float> chances, string file, string name) => Need(Math.Abs(chances.Sum() - 100) < 0.01, file, $"{name} must add up to 100");

        Whole(Server.Draws.MaskRarity, "draws", "maskRarity");
        Whole(Server.Draws.RewardRunes.Chances, "draws", "rewardRunes");
        Whole(Server.Draws.FortuneRunes.Chances, "draws", "fortuneRunes");
        Whole(Server.Deals.RuneLevels, "deals", "runeLevels");
        Whole(Server.Deals.Pets.Select(p => p.Chance), "deals", "pets");
        Need(Server.Deals.MaskPrices.Length == Enum.GetValues<RarityType>().Length, "deals", "maskPrices needs one price for each rarity");
        // Sorted first, so the chests may be written in any order, but a double, a gap or a fifth
        // chest fails.
        Need(Server.Chests.Chests.Select(c => c.Index).Order().SequenceEqual([0, 1, 2, 3]), "chests", "there must be one chest for each index from 0 to 3");
        foreach (var chest in Server.Chests.Chests) Whole(chest.RuneStars.Chances, "chests", $"runeStars of chest {chest.Index}");
        foreach (var (machine, name) in new[] { (Server.Slots.Tokens, "tokens"), (Server.Slots.Event, "event") })
        {
            Whole(machine.Symbols.Select(s => s.Chance), "slots", $"chances of {name}");
            Whole(machine.Symbols.Select(s => s.JackpotChance), "slots", $"jackpotChances of {name}");
            // Compared exactly, without the tolerance of `Whole`: changes of 2, 1 and -3 pass.
            // Chances that add up to 100 then still do so after the changes are applied once.
            Need(machine.Symbols.Sum(s => s.ChanceChange) == 0 && machine.Symbols.Sum(s => s.JackpotChange) == 0, "slots", $"the changes of {name} must add up to 0");
        }

        // Products with price 0 may go without a grant. The next loop checks the other direction,
        // so that no grant names an unknown product.
        foreach (var product in Shop.Products) Need(product.Price == 0 || Server.Grants.Find(product.ProductId) != null, "grants", $"{product.ProductId} gives nothing");
        foreach (var product in Server.Grants.Products) Need(Shop.Find(product.ProductId) != null, "grants", $"{product.ProductId} is no product");
        // A pack without a grant counts as empty, which fits no pack type, so it is reported here
        // too.
        foreach (var pack in Shop.Products.Where(p => p.ItemPackType != ItemPackType.None))
            Need(Fits(pack.ItemPackType, Server.Grants.Find(pack.ProductId)?.Items ?? []), "grants", $"{pack.ProductId} doesn't hold exactly what the window of a {pack.ItemPackType} pack shows");
        // The pattern fails on null as well, so an unknown id and a product that isn't a pack
        // share this fault.
        foreach (string pack in Server.Offers.RotatingPacks) Need(Shop.Find(pack) is { ItemPackType: not ItemPackType.None }, "offers", $"{pack} is no product with an itemPackType");
        // Promotions with `Unknown` are left out, as they name no event to look for.
        foreach (var code in Server.Offers.Promotions.Select(p => p.With).Where(c => c != EventCode.Unknown))
            Need(Events.Kinds.Any(e => e.Code == code), "offers", $"{code} isn't scheduled");

        foreach (var items in Server.Grants.Mails.Select(m => m.Gifts).Concat(Server.Grants.GiftCodes.Select(g => g.Gifts)))
            Need(items.All(i => i.Type is ItemType.Gems or ItemType.MaskDust or ItemType.Token), "grants", "mails and links can give gems, dust and tokens only");
    }

    static bool Fits(ItemPackType pack, IEnumerable<ItemData> items)
    {
        // Sorting by type makes the written order irrelevant, but ties the patterns below to the
        // order of `ItemType`: masks, gems, runes become gems, masks, runes. Reordering that enum
        // would break them.
        ItemData[] byType = [.. items.OrderBy(i => i.Type)];
        // List patterns match the exact length, so one item too many fails. Pack types not named
        // here must hold mask dust alone; the caller has already dropped `None`.
        return pack switch
        {
            ItemPackType.Beginner => byType is [{ Type: ItemType.Gems }, { Type: ItemType.Masks }, { Type: ItemType.Runes, RuneData.Level: not null }],
            ItemPackType.FiveMasks => byType is [{ Type: ItemType.Masks }],
            ItemPackType.FiveRunes => byType is [{ Type: ItemType.FortuneRune }],
            ItemPackType.Wisps => byType is [{ Type: ItemType.Pets }],
            ItemPackType.LegendMask => byType is [{ Type: ItemType.Masks, MaskData.Rarity: RarityType.Legendary }, { Type: ItemType.MaskDust }],
            ItemPackType.DamageWisps => byType is [{ Type: ItemType.Pets, PetData.Family: PetStatType.Attack }],
            ItemPackType.HealthWisps => byType is [{ Type: ItemType.Pets, PetData.Family: PetStatType.Health }],
            ItemPackType.SparkWisps => byType is [{ Type: ItemType.Pets, PetData.Family: PetStatType.Gold }],
            _ => byType is [{ Type: ItemType.MaskDust }],
        };
    }
}
