/*
 * Shows ten sets of one hero and rarity in a column. Build creates the empty rows, and SetData
 * then fills them through HeroMaskSetItem.TypeOf, so they have the same order as in the collection
 * window that opens this one.
 */
namespace Trovanites.Game;

/// All sets of one hero and one rarity, with what they pay.
public sealed class MaskCollectionInfoPopUp : PopUp<MaskCollectionInfoPopUp.Data>
{
    public sealed record Data(HeroData hero, bool isLegend);

    const float RowStep = 150;

    Image titleBg = null!;
    readonly MaskSetItem[] maskSetInfoItems = new MaskSetItem[HeroMaskSetItem.Sets];

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        var (hero, isLegend) = popUpData;
        this.SetRarity(isLegend ? RarityType.Legendary : RarityType.Epic);
        titleBg.Color = hero.HeroSettings.LinkColor;
        TitleText!.Value = Language.Format("UI_MASK_SETS_OF", "game", hero.Name);
        // Both loops rely on one index: 0 is the set of all looks, 1 to 5 are the single looks,
        // and 6 to 9 the elements.
        for (int i = 0; i < maskSetInfoItems.Length; i++) maskSetInfoItems[i].Init(hero.maskSetDictionary[HeroMaskSetItem.TypeOf(i, isLegend)], hero);
    }

    public static MaskCollectionInfoPopUp Build() => PopUpFrame.Large<MaskCollectionInfoPopUp>("", static pop =>
    {
        pop.titleBg = pop.AddBand();
        // Rows lie 150 apart and are 140 high, which leaves a gap of 10. The last argument differs
        // for the five looks.
        for (int i = 0; i < HeroMaskSetItem.Sets; i++)
            pop.maskSetInfoItems[i] = MaskSetItem.BuildRow(pop.Panel, 0, PopUpFrame.ContentY - 80 - i * RowStep, 928, RowStep - 10, i is >= 1 and <= 5 ? 4 : 5);
    }, 1760);
}
