/*
 * Draws rewards, books them into the player's state and takes them back. Reward and Fill only
 * collect results in a ShopReturnData; Book then writes that object to Player and the State
 * tables. TakeBack reads the same kind of object to reverse a booking, and TryUndo calls it with
 * what a claim has kept. The ids of masks and runes, the won pet levels and the VIP results in the
 * object therefore have to match what was booked.
 */
using System.Collections.Immutable;

namespace Trovanites.GameServer;

sealed partial class Turn
{
    /// Draws what the items leave open. Nothing is the player's before it is booked.
    public ShopReturnData Reward(IEnumerable<ItemData> items, int eventHero = -1)
    {
        var reward = new ShopReturnData();
        foreach (var item in items)
        {
            // Gems and dust use the full Quantity, all other kinds the int. A hero named by the
            // item goes before eventHero.
            int count = (int)item.Quantity, hero = item.SkinData?.HeroId ?? eventHero;
            switch (item.Type)
            {
                case ItemType.Gems: reward.gemsQuantity += item.Quantity; break;
                case ItemType.MaskDust: reward.maskDustQuantity += item.Quantity; break;
                case ItemType.Token: reward.tokenQuantity += count; break;
                // A stated rarity holds for every mask: 3 masks with a rarity are three calls of
                // NewMask. Without one, the next case leaves the draw to NewMasks. Runes do the
                // same with their level.
                case ItemType.Masks when item.MaskData?.Rarity is { } rarity: for (int i = 0; i < count; i++) reward.newMasksWithId.Add(NewMask(rarity)); break;
                case ItemType.Masks: reward.newMasksWithId.AddRange(NewMasks(count)); break;
                case ItemType.Runes when item.RuneData?.Level is { } level: for (int i = 0; i < count; i++) reward.newRunesWithId.Add(NewRune(level)); break;
                case ItemType.Runes: reward.newRunesWithId.AddRange(NewRunes(count, Settings.Draws.RewardRunes)); break;
                case ItemType.FortuneRune: reward.newFortuneRunesWithId.AddRange(NewRunes(count, Settings.Draws.FortuneRunes)); break;
                // Each pet of the family gets the whole count; it isn't shared out among them.
                case ItemType.Pets when item.PetData?.Family is { } family: foreach (var pet in Content.Pets.Where(p => p.StatType == family)) AddPet(reward, pet.Id, count); break;
                case ItemType.Pets: AddPets(reward, count); break;
                case ItemType.Perks: AddPerks(reward, Chances.Distinct(Random, Content.Perks.Perks.Select(p => p.Index), count)); break;
                // CostumeOf has to find the costume: on null, Value throws and the draw ends
                // before Book can run.
                case ItemType.Costume: reward.newSkins.Add(new() { heroId = hero, costumeIndex = [Content.Hero(hero).CostumeOf(item.SkinData!)!.Value] }); break;
                case ItemType.MaskSkin: reward.newMaskSkins.Add(new() { heroId = hero, maskIndex = [item.SkinData!.MaskIndex!.Value] }); break;
            }
        }
        return reward;
    }

    /// <summary>
    /// Indexes 4, 4 and 7 give three entries of quantity 1, not one entry with 2. TryReopen sums
    /// quantity times cost over them.
    /// </summary>
    public static void AddPerks(ShopReturnData reward, IEnumerable<int> indexes) =>
        reward.newPerksWithIndex.AddRange(indexes.Select(i => new PerkReturnData { index = i, quantity = 1 }));

    /// What a chest holds. `withExtras`: event currency too, as in the shop.
    public void Fill(ShopReturnData reward, ChestSettings chest, bool withExtras = false)
    {
        // Adds to what the reward already holds, so a chest can be combined with other gifts
        // before a single Book.
        reward.newMasksWithId.AddRange(NewMasks(chest.Masks, chest.Promise));
        reward.newRunesWithId.AddRange(NewRunes(chest.RuneCount(Stats), chest.RuneStars));
        reward.maskDustQuantity += Chances.Between(Random, chest.Dust);
        if (withExtras && IsRunning(EventCode.PickUp)) reward.eventCurrency += chest.EventCurrency;
    }

    /// Makes everything in the reward the player's. Tokens and perks are only announced: the game keeps them.
    public T Book<T>(T reward, int vipPoints = 0) where T : ShopReturnData
    {
        Player.gems += reward.gemsQuantity;
        Player.maskDust += reward.maskDustQuantity;
        Player.souls += reward.soulQuantity;
        EventCurrency += reward.eventCurrency;
        // The flag is only ever set here; a reward without the item leaves it as it was.
        Player.empress |= reward.specialItems.Contains(ShopReturnData.Empress);
        foreach (var mask in reward.newMasksWithId) BookMask(mask);
        foreach (var rune in reward.newRunesWithId.Concat(reward.newFortuneRunesWithId)) State.Runes.Put(rune);
        // A pet that the player doesn't have yet counts as level 0.
        foreach (var pet in reward.newPetsWithId) State.Pets.Put(new() { id = pet.id, level = FormulaCalculations.CalculatePetLevel(State.Pets.Find(pet.id)?.level ?? 0, pet.level) });
        foreach (var skin in reward.newSkins) foreach (int index in skin.costumeIndex) BookCosmetic(skin.heroId, false, index);
        foreach (var skin in reward.newMaskSkins) foreach (int index in skin.maskIndex) BookCosmetic(skin.heroId, true, index);
        (reward.vipPointsReward, reward.vipLevelIncrease) = BookVip(vipPoints);
        // The object now also holds the VIP points and the levels they raised, which TakeBack
        // subtracts again.
        return reward;
    }

    public void BookMask(MaskReturnData mask)
    {
        State.Masks.Put(mask);
        // From Epic on, the first mask of a kind makes the pair and stays its mask. If masks 10
        // and 11 are of one kind, the pair names 10.
        if (mask.rarity < RarityType.Epic || State.MaskPairs.Has(KindOf(mask))) return;
        State.MaskPairs.Put(new() { hero = mask.heroId, rarity = mask.rarity, skin = mask.skin, element = mask.element, mask = mask.id });
    }

    /// <summary>
    /// This is also the key of MaskPairs, so the order of the four values has to match it.
    /// </summary>
    static (int, RarityType, int, Element) KindOf(MaskReturnData mask) => (mask.heroId, mask.rarity, mask.skin, mask.element);

    /// Its kind counts as never had, unless another one has come since.
    void TakeBackMask(MaskReturnData mask)
    {
        // Removed first, or the search below could find this very mask as the other one.
        State.Masks.Remove(mask.id);
        var kind = KindOf(mask);
        // Also ends here when there is no pair, as for masks below Epic. Taking back mask 11
        // leaves a pair that names 10.
        if (State.MaskPairs.Find(kind)?.mask != mask.id) return;
        // BookMask makes no pair while one exists, so the old one has to go before another mask
        // can take its place.
        State.MaskPairs.Remove(kind);
        if (State.Masks.All.FirstOrDefault(m => KindOf(m) == kind) is { } other) BookMask(other);
    }

    void BookCosmetic(int hero, bool isMask, int index)
    {
        // One that is already owned keeps its place in the order, and no number is used up.
        if (!State.Cosmetics.Has((hero, isMask, index))) State.Cosmetics.Put(new() { hero = hero, isMask = isMask, index = index, order = Player.nextOrder++ });
    }

    /// Nothing but costumes and masks that the player has.
    public bool OwnsAll(ImmutableArray<ItemData> items, int eventHero = -1) => !items.IsDefaultOrEmpty && items.All(i => i.SkinData is { } skin && Owns(skin, skin.HeroId ?? eventHero));

    /// <summary>
    /// With a MaskIndex it is looked up as a mask skin, otherwise as a costume. A costume that
    /// isn't found becomes -1 here, where Reward would throw.
    /// </summary>
    bool Owns(ItemData.Skin skin, int hero) => State.Cosmetics.Has((hero, skin.MaskIndex != null, skin.MaskIndex ?? Content.Hero(hero).CostumeOf(skin) ?? -1));

    /// The points and the levels that they raise the player.
    public (int Points, int Levels) BookVip(int points)
    {
        Player.vipPoints += points;
        // The level never falls: at level 3, points worth level 5 raise it by 2, and points worth
        // level 2 leave it at 3 with 0 levels raised.
        int level = Math.Max(Player.vipLevel, Content.Shop.VipLevelAt(Player.vipPoints)), levels = level - Player.vipLevel;
        Player.vipLevel = level;
        return (points, levels);
    }

    /// Undoes a booking that the game never received. What of it is gone by now stays gone.
    public void TakeBack(ShopReturnData reward)
    {
        // TryUndo pays the price back before this, and the order matters because of the floor at
        // 0. With 0 gems, a price of 50 and 20 granted, 30 remain; the other way round it would be
        // 50.
        Player.gems = Math.Max(0, Player.gems - reward.gemsQuantity);
        Player.maskDust = Math.Max(0, Player.maskDust - reward.maskDustQuantity);
        Player.souls = Math.Max(0, Player.souls - reward.soulQuantity);
        (Player.vipPoints, Player.vipLevel) = (Player.vipPoints - reward.vipPointsReward, Player.vipLevel - reward.vipLevelIncrease);
        foreach (var mask in reward.newMasksWithId) TakeBackMask(mask);
        foreach (var rune in reward.newRunesWithId.Concat(reward.newFortuneRunesWithId)) State.Runes.Remove(rune.id);
        // The won levels come off an owned pet: 7 less 2 leaves 5. If nothing would be left, the
        // pet goes.
        foreach (var pet in reward.newPetsWithId)
            if (State.Pets.Find(pet.id) is { } owned && owned.level > pet.level) State.Pets.Put(new() { id = pet.id, level = owned.level - pet.level });
            else State.Pets.Remove(pet.id);
        // Each slot result carries rewards of its own, which are taken back in the same way.
        // Without extra data there are none.
        foreach (var won in reward.extraReturnData?.slotResults.SelectMany(static s => s.rewardDataList) ?? []) TakeBack(won);
    }
}
