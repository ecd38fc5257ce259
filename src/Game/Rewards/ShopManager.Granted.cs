/*
 * Hands a server grant over to the managers that hold the player's gems, masks, runes, pets,
 * perks, skins and the rest. `GiveEventPickUpReward` goes through `GiveItems` and then reports
 * masks, dust and gems to analytics. Neither remembers what it has handed out, so each grant must
 * be passed in once, to one of the two.
 */
namespace Trovanites.Game;

/// The one way from what the server has granted into what the player owns.
partial class ShopManager
{
    /// Prices, souls and event currency are the caller's, and so is saving.
    public void GiveItems(ShopReturnData? given)
    {
        if (given == null) return;
        PlayerManager.Instance.AddGem(given.gemsQuantity);
        foreach (var mask in given.newMasksWithId) MasksManager.Instance.AddMaskFromServerReturnData(mask);
        // Fortune runes come in their own list but are stored like the others.
        foreach (var rune in given.newRunesWithId.Concat(given.newFortuneRunesWithId)) RunesManager.Instance.AddRuneFromServerReturnData(rune);
        foreach (var pet in given.newPetsWithId) PetsManager.Instance.AddPetFromServerReturnData(pet);
        // An index without a perk is skipped and the rest is still given; skins of an unknown hero
        // are treated likewise below.
        foreach (var perk in given.newPerksWithIndex) PerksManager.Instance.GetPerkByIndex(perk.index)?.AddInventoryCount(perk.quantity);
        foreach (var skins in given.newMaskSkins)
            foreach (int mask in skins.maskIndex) HeroesManager.Instance.GetHeroDataByHeroId(skins.heroId)?.UnlockCosmeticMaskSkin(mask);
        foreach (var skins in given.newSkins)
            foreach (int costume in skins.costumeIndex) HeroesManager.Instance.GetHeroDataByHeroId(skins.heroId)?.UnlockCostumeSkin(costume);
        PlayerManager.Instance.AddMaskDust(given.maskDustQuantity);
        // Only ever switched on here: a grant without it leaves the player's state alone.
        if (given.specialItems.Contains(ShopReturnData.Empress)) PlayerManager.Instance.SetEmpress(true);
        PlayerManager.Instance.AddFateToken(given.tokenQuantity);
        // A missing or empty result leaves the stored spins untouched.
        if (given.extraReturnData?.slotResults is { Length: > 0 } spins) PlayerManager.Instance.SetIapSlotDatas(spins);
        AddVipPointsReward(given);
    }

    /// What the season's currency has bought.
    public void GiveEventPickUpReward(ShopReturnData? given)
    {
        if (given == null) return;
        GiveItems(given);
        // One event per mask, not per entry: an entry with three mask indices is tracked three
        // times.
        foreach (var skins in given.newMaskSkins)
            if (HeroesManager.Instance.GetHeroDataByHeroId(skins.heroId) is { } hero)
                foreach (int mask in skins.maskIndex) AnalyticsManager.TrackSeasonalEventMaskSkin(hero.HeroSettings, mask, EVENT_SEASON_ANALYTICS);
        const string Source = "SeasonalEventShop";
        if (given.maskDustQuantity > 0) AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.SeasonalEvent, Source, given.maskDustQuantity);
        if (given.gemsQuantity > 0) AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.SeasonalEvent, Source, given.gemsQuantity);
    }
}
