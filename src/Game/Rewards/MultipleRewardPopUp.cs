/*
 * Lays out one kind of reward from a ShopReturnData on a small grid of tiles; whatever else the
 * record holds is ignored. SetData calls FillTiles first, which takes tiles through Next and so
 * raises filled. Which tiles are shown, where PlaceOf puts them and how strongly they glow all
 * follow from that final count. Details later picks the bubble text for a tile from what was
 * assigned to it.
 */
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game;

/// Up to six rewards of one kind.
public sealed class MultipleRewardPopUp : RewardReveal<MultipleRewardPopUp.Data>
{
    public sealed record Data(SingleRewardType rewardType, ShopReturnData shopReturnData);

    const int MostTiles = PickUpShopRewardData.MostOfOneKind, PerRow = 3;
    const float Step = 350, StepOfTwo = 400, RowY = 150, SkinGlow = 2, SharedGlow = 0.65f;

    /// <summary>
    /// Tiles handed out so far, and so the index of the next free one. SetData relies on it being
    /// zero when it begins.
    /// </summary>
    int filled;

    ShopReturnData Given => PopUpData.shopReturnData;

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        titleText.Value = Language.Get("UI_POPUP_SINGLE_REWARD_TITLE", "game");
        // Has to come before the loop, since PlaceOf centres the rows by the final count.
        FillTiles();
        for (int i = 0; i < MostTiles; i++)
        {
            rewardItems[i].GameObject.SetActive(i < filled);
            rewardItems[i].Rectangle.AnchoredPosition = PlaceOf(i);
        }
        float glow = popUpData.rewardType == SingleRewardType.HeroMaskSkin ? SkinGlow : filled > 1 ? SharedGlow : 1;
        // Masks take the look of the first one's rarity; with no mask in the list, the general
        // look of the type is used.
        UpdateSetting(popUpData.rewardType == SingleRewardType.Mask && Given.newMasksWithId is [var first, ..] ? RewardLook.OfMask(first.rarity) : popUpData.rewardType, glow);
    }

    /// Rows of three, the last one in the middle.
    Vector2 PlaceOf(int tile)
    {
        // With five filled, tile 3 is in row 1, where inRow is min(3, 5 - 3) = 2, so x is (0 -
        // 0.5) * 400 = -200, and tile 4 gets +200. A full row stands at -350, 0 and 350. Places
        // worked out for tiles past filled don't matter, as those are switched off.
        int row = tile / PerRow, inRow = Math.Min(PerRow, filled - row * PerRow);
        return new((tile % PerRow - (inRow - 1) / 2f) * (inRow == 2 ? StepOfTwo : Step), filled <= PerRow ? 0 : row == 0 ? RowY : -RowY);
    }

    void FillTiles()
    {
        var type = PopUpData.rewardType;
        switch (type)
        {
            // Gems and dust put their whole amount on a single tile, while the lists below take a
            // tile for each entry. A quantity of zero fills no tile and leaves the small title as
            // it was.
            case SingleRewardType.Gem when Given.gemsQuantity > 0:
                Next().AssignReward(type, (int)Given.gemsQuantity);
                smallTitleText.Value = Language.Get("UI_GEM_CAP", "game");
                break;
            case SingleRewardType.Dust when Given.maskDustQuantity > 0:
                Next().AssignReward(type, (int)Given.maskDustQuantity);
                smallTitleText.Value = Language.Get("UI_DUST_CAPS_PLURAL", "game");
                break;
            case SingleRewardType.Rune:
                foreach (var rune in Given.newRunesWithId) Next().AssignReward(type, rune: RunesManager.GetNewRuneData(rune));
                Count("RUNE", filled);
                break;
            case SingleRewardType.FortuneRune:
                foreach (var rune in Given.newFortuneRunesWithId) Next().AssignReward(type, rune: RunesManager.GetNewRuneData(rune));
                Count("FORTUNE_RUNE", filled);
                break;
            case SingleRewardType.Mask:
                FillMasks();
                break;
            case SingleRewardType.Perk:
                foreach (var perk in Given.newPerksWithIndex) Next().AssignReward(type, perk.quantity, perk: PerksManager.Instance.GetPerkByIndex(perk.index));
                // Counts the perks, not the tiles: entries with quantities 3 and 1 fill two tiles,
                // but the title says 4.
                Count("PERK", Given.newPerksWithIndex.Sum(static p => p.quantity));
                break;
            case SingleRewardType.Pet:
                foreach (var pet in Given.newPetsWithId) Next().AssignReward(type, pet: pet);
                // The title adds up the levels, so two pets of levels 1 and 3 count as 4.
                Count("PET", Given.newPetsWithId.Sum(static p => p.level));
                break;
            // Shows only the first skin record and the first index in it, which therefore must
            // exist. If the hero isn't found, no tile is filled.
            case SingleRewardType.HeroMaskSkin when Given.newMaskSkins is [var skin, ..] && HeroesManager.Instance.GetHeroDataByHeroId(skin.heroId) is { } hero:
                Next().AssignReward(type, hero: hero, cosmeticMaskSkinIndex: skin.maskIndex[0]);
                smallTitleText.Value = $"{hero.CosmeticMaskSkinName(skin.maskIndex[0])}\n{Language.Format("UI_HERO_MASK_SKIN", "game", hero.Name)}";
                break;
        }
    }

    /// <summary>
    /// A list must not hold more than MostTiles entries, as the window is built with that many
    /// tiles.
    /// </summary>
    SingleRewardItem Next() => rewardItems[filled++];

    void Count(string kind, int count) => smallTitleText.Value = Language.Format($"UI_EVENT_REWARD_{kind}", "seasonal", count);

    void FillMasks()
    {
        foreach (var record in Given.newMasksWithId)
        {
            var tile = Next();
            tile.AssignReward(SingleRewardType.Mask, mask: new(record));
            tile.UpdateNameText(HeroesManager.Instance.GetHeroDataByHeroId(record.heroId)!.Name);
        }
        // The last mask's rarity names them all: three masks ending in an epic one give the key
        // UI_EVENT_REWARD_EPIC_MASK with 3. After any other rarity the small title stays as it
        // was.
        if (Given.newMasksWithId is [.., { rarity: RarityType.Rare or RarityType.Epic } last]) Count(last.rarity.ToString().ToUpperInvariant() + "_MASK", filled);
    }

    /// <summary>
    /// What was assigned is checked before the type, and the first match wins. Runes and masks have
    /// no case here and go to the base.
    /// </summary>
    protected override (string Text, Vector2 Size)? Details(SingleRewardItem tile) => tile switch
    {
        { AssignedPet: { } pet } => (pet.SkillDesc, InfoBubble.Taller),
        { AssignedPerk: { } perk } => (perk.SpecialDescription, InfoBubble.Taller),
        { AssignedHero: { } hero } => (hero.CosmeticMaskSkinName(tile.MaskSkinIndex), InfoBubble.Short),
        { Type: SingleRewardType.Gem } => (Language.Format("UI_EVENT_REWARD_GEM", "seasonal", tile.Amount), InfoBubble.Short),
        { Type: SingleRewardType.Dust } => (Language.Format("UI_EVENT_REWARD_DUST", "seasonal", tile.Amount), InfoBubble.Short),
        _ => base.Details(tile),
    };

    public static MultipleRewardPopUp Build() => Build<MultipleRewardPopUp>(MostTiles, 1);
}
