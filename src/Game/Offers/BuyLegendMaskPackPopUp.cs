/*
 * Sells the rotating pack of a legendary mask and mask dust. The mask's two lines stand on the
 * left and are fixed texts, while the dust on the right takes its amount from the item on sale.
 * Reveal counts the dust for the statistics and opens the legendary urn with both.
 */
namespace Trovanites.Game;

public sealed class BuyLegendMaskPackPopUp : BuyItemPackPopUp
{
    Text maskTitleText = null!, maskSubTitleText = null!, dustTitleText = null!;

    protected override bool BringsMasks => true;

    public override void ReadyThePop()
    {
        // Must come before AmountOf, which reads the item that the base sets.
        base.ReadyThePop();
        maskTitleText.Value = Language.Get("UI_MASK", "game");
        maskSubTitleText.Value = $"({Language.Get("UI_LEGENDARY_CAP", "game")})";
        Util.SetTextWithSprite(dustTitleText, Util.SpriteType.MaskDust, $"x{AmountOf(ItemType.MaskDust)}");
    }

    protected override PopUp Reveal(ShopReturnData given)
    {
        AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.IAP, "RotateLegendMaskPack", given.maskDustQuantity);
        // Only masks and dust are passed on, the two things that the window promises.
        return OpenUrn(OpenChestPopUp.ChestType.LegendaryMaskContainer, new() { newMasksWithId = given.newMasksWithId, maskDustQuantity = given.maskDustQuantity });
    }

    public static BuyLegendMaskPackPopUp Build() => Pack<BuyLegendMaskPackPopUp>("MASK_LEGEND", "legendary", Palette.Of(RarityType.Legendary), static pop =>
    {
        pop.SetRarity(RarityType.Legendary);
        pop.maskTitleText = pop.Panel.Label("", -190, LineY, TextKind.Heading, width: 400);
        pop.maskSubTitleText = pop.Panel.Label("", -190, SmallLineY, TextKind.Words, Palette.Of(RarityType.Legendary), width: 400);
        pop.dustTitleText = pop.Panel.Amount(Util.SpriteType.MaskDust, "", 190, LineY - 26, TextKind.Heading, TextAlign.Center, 400);
    });
}
