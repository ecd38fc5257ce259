/*
 * Keeps the record of which epic and legendary masks a hero has had, grouped into sets.
 * SetMaskSetBonus takes one mask, lets Collect enter it in the sets of its rarity and raises that
 * rarity's count if it was new. ReaddMaskCollection feeds the hero's present masks through the
 * same path. The two Close methods clear the marks that the sets carry.
 */
namespace Trovanites.Game;

partial class HeroData
{
    const int MOST_MASKS_IN_SETS = 20;

    public Dictionary<GlobalDef.MaskSetBonus, MaskSetBonus> maskSetDictionary { get; } = [];
    /// Different epic and legendary masks that the hero has had.
    public int EpicMaskSetCount { get => saved.epicMaskCount; private set => saved.epicMaskCount = value; }
    public int LegendMaskSetCount { get => saved.legendMaskCount; private set => saved.legendMaskCount = value; }
    public bool HasMaskSetNotification { get; private set; }

    /// A mask of the hero counts for his sets.
    public void SetMaskSetBonus(int skinIndex, RarityType rarity, Element element)
    {
        var hero = HeroesManager.Instance.GetHeroByHeroData(this);
        // Collect runs only for the matching rarity, and its result decides whether the count
        // rises.
        if (rarity == RarityType.Epic && Collect(GlobalDef.MaskSetBonus.AllMaskEpic, skinIndex, element, hero)) EpicMaskSetCount++;
        if (rarity == RarityType.Legendary && Collect(GlobalDef.MaskSetBonus.AllMaskLegend, skinIndex, element, hero)) LegendMaskSetCount++;
        // Drawn from the sets of both rarities, so an older unseen mark keeps it on.
        HasMaskSetNotification = maskSetDictionary.Values.Any(static s => s.HasNotification);
        EpicMaskSetCount = Math.Min(MOST_MASKS_IN_SETS, EpicMaskSetCount);
        LegendMaskSetCount = Math.Min(MOST_MASKS_IN_SETS, LegendMaskSetCount);
    }

    /// The sets of a rarity follow each other: all looks, the five looks, the four elements. True for a new mask.
    bool Collect(GlobalDef.MaskSetBonus all, int skinIndex, Element element, Hero? hero)
    {
        // A fire mask of look 2 goes into `all`, `all + 7` and `all + 3`. The enum's order must
        // therefore not change, and looks must stay within 0 to 4, as 5 would reach the Neutral
        // set.
        maskSetDictionary[all].UpdateCollection(skinIndex, hero);
        int ofElement = element switch { Element.Neutral => 6, Element.Fire => 7, Element.Ice => 8, _ => 9 };
        // This answer tells whether the mask is new: look and element together identify it, while
        // the set of all looks knows no element.
        bool isNew = maskSetDictionary[all + ofElement].UpdateCollection(skinIndex, hero);
        if (maskSetDictionary.TryGetValue(all + 1 + skinIndex, out var ofLook)) ofLook.UpdateCollection(element, hero);
        return isNew;
    }

    public void CloseMaskSetNotification()
    {
        foreach (var set in maskSetDictionary.Values) set.ToggleNotification(false);
        // Cleared by hand, as the flag is stored and not read from the sets.
        HasMaskSetNotification = false;
    }

    public void CloseAllMaskSetIsNew()
    {
        foreach (var set in maskSetDictionary.Values) set.ToggleIsNew(false);
    }

    public void ReaddMaskCollection()
    {
        foreach (var rarity in (ReadOnlySpan<RarityType>)[RarityType.Epic, RarityType.Legendary])
            foreach (var mask in MasksManager.Instance.GetFilteredRarityMaskDataList(HeroSettings.HeroId, rarity))
                SetMaskSetBonus(mask.SkinIndex, mask.Rarity, mask.Element);
    }
}
