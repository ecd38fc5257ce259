/*
 * Checks what the bounds on a single field can't tell: unique and complete ids, rising numbers,
 * fixed places and agreement between files. The constructor calls `Check` once the properties are
 * filled. Faults are added to the list instead of being thrown, so that one start can show many,
 * and the constructor throws afterwards if there are any. The local functions carry the common
 * rules, and `IsShownWhole` judges the rewards of the event shop.
 */
using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed partial class GameContent
{
    /// What holds between entries and between files.
    void Check(List<string> faults)
    {
        // The text is built even when the check holds, so it must cope with nulls, as
        // `unlock?.Stage ?? 1` does.
        void Need(bool isTrue, string file, string text)
        {
            if (!isTrue) faults.Add($"{file}.json: {text}");
        }

        // Reports doubles and gaps, but not keys beyond `wanted`; an empty `wanted` therefore asks
        // for uniqueness alone. Keys 0, 1, 1 against 0 to 2 give "1 is there twice" and "2 is
        // missing".
        void Each<T, TKey>(IEnumerable<T> entries, Func<T, TKey> key, IEnumerable<TKey> wanted, string file, string name)
        {
            var found = entries.Select(key).ToList();
            foreach (var twice in found.GroupBy(k => k).Where(g => g.Count() > 1)) faults.Add($"{file}.json: {name} {twice.Key} is there twice");
            foreach (var missing in wanted.Except(found)) faults.Add($"{file}.json: {name} {missing} is missing");
        }

        // Compares neighbours, so equal values fail too: 3, 5, 5 reports that 5 follows 5. A list
        // of one or none passes.
        void Rising(IEnumerable<int> values, string file, string name)
        {
            foreach (var (before, next) in values.Zip(values.Skip(1))) Need(before < next, file, $"{name} must rise: {next} follows {before}");
        }

        // Players own such things by their place.
        void InOrder<T>(IEnumerable<T> entries, IEnumerable<T> known, string file, string list)
        {
            // `Zip` ends with the shorter list, so this compares places only. Where the length
            // matters, it needs a check of its own.
            foreach (var (i, (entry, wanted)) in entries.Zip(known).Index()) Need(Equals(entry, wanted), file, $"{list}[{i}] must be {wanted}, not {entry}: players know them by their places");
        }

        foreach (var (name, number, limit) in Formulas.Limits())
        {
            // A power too large for a double becomes infinity: 10 to the 308th still passes, 10 to
            // the 309th doesn't.
            if (limit > 0 && double.IsFinite(Math.Pow(number, limit))) continue;
            FormulaSettings.CalculateLimit(number, out int best);
            faults.Add($"formulas.json: {name} must lie between 1 and {best}");
        }

        Each(Heroes, h => h.HeroId, Enumerable.Range(0, 8), "heroes", "heroId");
        // These are places in the hero list, not hero ids. A place outside the list gives null,
        // which becomes a fault here instead of an exception.
        Need(StartingHeroIndexes.Length > 0 && StartingHeroIndexes.All(i => Heroes.ElementAtOrDefault(i)?.UnlockStage == 1), "heroes", "startingHeroIndexes must name places of heroes with unlockStage 1");
        foreach (var hero in Heroes)
        {
            // The count is needed beside `InOrder`, which would accept a shorter list. Together
            // they demand exactly the ids 1 to 9.
            Need(hero.PassiveSkillSettings.Length == 9, "talents", $"{hero.Key} needs 9 talents");
            InOrder(hero.PassiveSkillSettings.Select(t => t.Id), Enumerable.Range(1, 9), "talents", $"{hero.Key}.talents");
            InOrder(hero.LegendaryMaskSkills.Select(s => s.Id), Enumerable.Range(1, 3), "heroes", $"{hero.Key}.legendaryMaskSkills");
            // Names follow from the place, and a list may stop early. Costumes count from
            // `costume0`, cosmetic masks from `cosmetic1`.
            InOrder(hero.HeroCostumeSkins, Enumerable.Range(0, 99).Select(i => $"costume{i}"), "heroes", $"{hero.Key}.heroCostumeSkins");
            InOrder(hero.HeroCosmeticMaskSkins, Enumerable.Range(1, 99).Select(i => $"cosmetic{i}"), "heroes", $"{hero.Key}.heroCosmeticMaskSkins");
            // A hero without a milestone must have unlockStage 1. One with unlockStage 20 and no
            // milestone is a fault.
            var unlock = Milestones.FirstOrDefault(m => m.HeroId == hero.HeroId);
            Need((unlock?.Stage ?? 1) == hero.UnlockStage, "heroes", $"{hero.Key} has unlockStage {hero.UnlockStage}, the milestone road says {unlock?.Stage ?? 1}");
        }

        Each(Masks.MaskSetSettings, s => s.MaskSetBonusType, Enum.GetValues<MaskSetBonus>(), "masks", "maskSetBonusType");
        // Both lists are checked as one, so a stat can't be rollable and unique at once.
        Each(Masks.RollableBonuses.Concat(Masks.UniqueBonuses), b => b.Stat, [], "masks", "stat");
        foreach (var element in Enum.GetValues<Element>())
            Need(Masks.UniqueBonuses.Count(b => b.Element == element) > 1, "masks", $"{element} needs two uniqueBonuses, so that one can be rerolled");

        // Wants each pairing of colour and shape, so a new member in either enum calls for new
        // runes.
        Each(Runes.AllRuneSettings, r => (r.Color, r.Shape), from c in Enum.GetValues<ColorType>() from s in Enum.GetValues<ShapeType>() select (c, s), "runes", "rune");
        Rising(Runes.RuneMasteryExpReq, "runes", "runeMasteryExpReq");

        // These three ids must exist; further ones are allowed, but none twice.
        Each(Artifacts.AllArtifacts, a => a.Id, [1000, 1001, 1002], "artifacts", "artifact");
        Each(Artifacts.AllArtifactSets, s => s.Id, [], "artifacts", "set");
        // `ArtifactsFile.Build` hands out the second bonus by place in the set, so moving an
        // artifact would change what it gives.
        foreach (var set in Artifacts.AllArtifactSets) Rising(set.Artifacts.Select(a => a.Id), "artifacts", $"ids in set {set.Id}, where each place has its bonus,");

        Each(Gods, g => g.GodType, Enum.GetValues<GodType>(), "gods", "godType");
        // The line before finds missing gods, this one finds gods out of enum order.
        InOrder(Gods.Select(g => g.GodType), Enum.GetValues<GodType>(), "gods", "gods");
        foreach (var god in Gods) InOrder(god.EvolutionSkills.Select(s => s.Id), Enumerable.Range(1, 8), "gods", $"{god.GodType}.evolutionSkills");

        Each(Pets, p => p.Id, Enumerable.Range(0, 21), "pets", "id");
        Each(Pets, p => p.StringTableKey, [], "pets", "stringTableKey");
        foreach (var family in Pets.GroupBy(p => p.StatType)) Need(family.Count() == 7, "pets", $"{family.Key} needs 7 pets: its pack shows as many");
        foreach (var pet in Pets)
        {
            // The family decides the passive; whatever is neither attack nor health must raise
            // monster gold.
            var passive = pet.StatType switch
            {
                PetStatType.Attack => StatModifier.Type.GlobalAttackDamageIncrease,
                PetStatType.Health => StatModifier.Type.GlobalMaxHealthIncrease,
                _ => StatModifier.Type.MonsterGoldIncrease,
            };
            Need(pet.Passive == passive, "pets", $"{pet.StringTableKey} must have passive {passive}");
        }

        Each(Perks.Perks, p => p.Index, Enumerable.Range(0, 6), "perks", "index");
        // Keeps the order of the enum, which then fixes each perk's index: the first charm must
        // have index 0 and stand first in the list.
        var charms = Enum.GetValues<PerkType>().Except([PerkType.None, PerkType.Empress]);
        Each(Perks.Perks, p => p.PerkType, charms, "perks", "perkType");
        InOrder(Perks.Perks.Select(p => (p.Index, p.PerkType)), charms.Index(), "perks", "perks");
        foreach (var perk in Perks.Perks)
        {
            // Unlike with heroes, a missing milestone doesn't count as stage 1: it gives null,
            // which equals no stage number.
            int? stage = Milestones.FirstOrDefault(m => m.PerkType == perk.PerkType)?.Stage;
            Need(stage == perk.UnlockStage, "perks", $"{perk.PerkType} has unlockStage {perk.UnlockStage}, the milestone road says {stage}");
        }

        Need(Fairy.MinInterval <= Fairy.MaxInterval && Fairy.EventInterval <= Fairy.EventIntervalHigh, "boosts", "an interval of the fairy ends before it begins");

        Rising(Milestones.Select(m => m.Stage), "milestones", "stages");
        // Looks only at ids divisible by 3 and names them by their third: if 6 is there twice, the
        // fault says 2.
        Each(Quests.Datas.Where(q => q.Id % 3 == 0), q => q.Id / 3, [], "quests", "id");

        Each(Shop.Products, p => p.ProductId, [], "shop", "productId");
        foreach (string id in Shop.GemItems) Need(Shop.Find(id) != null, "shop", $"gemItems names {id}, which is no product");
        Need(Shop.VipPointsTarget[0] == 0, "shop", "vipPointsTarget must begin with 0");
        Rising(Shop.VipPointsTarget, "shop", "vipPointsTarget");

        Each(Events.Kinds, e => e.Code, [], "events", "event");
        // Months of all seasons go into one list, so no month can belong to two of them. A month
        // without a season passes.
        Each(Events.SeasonalEventSettings.SelectMany(s => s.Months), m => m, [], "events", "month");

        // Takes the first event that has a shop. Without one the list is empty and the checks on
        // it pass.
        var nodes = Events.Kinds.FirstOrDefault(e => e.Shop != null)?.Shop!.PickUpRewards ?? [];
        Need(nodes.Select(n => n.Id).Distinct().Count() == nodes.Length && nodes.SelectMany(n => n.Previous).All(p => nodes.Any(n => n.Id == p)),
            "events", "the event shop's ids are twice there or missing");
        // Reads as (is a mask skin) == (has something instead): both or neither. A mask skin
        // without a substitute fails, and so do gems with one.
        Need(nodes.All(n => n.Kind == ItemType.MaskSkin == !n.Instead.IsDefaultOrEmpty), "events", "in the event shop masks to look like, and only those, need something instead");
        foreach (var node in nodes)
            Need(IsShownWhole(node.Items) && (node.Instead.IsDefaultOrEmpty || IsShownWhole(node.Instead)), "events", $"reward {node.Id} of the event shop is more than a window shows");
        var prizes = Events.Kinds.FirstOrDefault(e => e.Tournament != null)?.Tournament!.Tournament;
        // Tries each rank from 1 to the room's capacity, so that a gap between prize ranges shows
        // up at loading.
        Need(prizes == null || Enumerable.Range(1, prizes.RoomCapacity).All(r => prizes.GetRewardDataByRank(r) != null), "events", "a tournament rank has no prize");
    }

    /// A few of one kind, or what a chest holds.
    static bool IsShownWhole(ImmutableArray<ItemData> items) => items is [{ Type: ItemType.Gems or ItemType.MaskDust or ItemType.MaskSkin }]
        or [{ Type: ItemType.Masks or ItemType.Runes or ItemType.FortuneRune or ItemType.Perks or ItemType.Pets, Quantity: <= PickUpShopRewardData.MostOfOneKind, PetData: null or { Family: null } }]
        || items.Select(i => i.Type).Order().SequenceEqual([ItemType.Masks, ItemType.Runes, ItemType.MaskDust]);
}
