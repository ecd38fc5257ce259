/*
 * Sells the beginner pack from the rotating offers, with a tile each for masks, runes and gems.
 * Build lays out the tiles, ReadyThePop fills in the amounts from the item on sale, and after the
 * purchase Reveal lets everything come out of a single urn.
 */
namespace Trovanites.Game;

/// The first pack: some of everything.
public sealed class BuyBeginnerPackPopUp : BuyItemPackPopUp
{
    const float TilesY = -788, TileStep = 250;

    Text runeTitleText = null!, maskAmountText = null!, runeAmountText = null!, gemAmountText = null!;

    protected override bool BringsMasks => true;

    public override void ReadyThePop()
    {
        // Comes first, because it sets the item that ContentOf and AmountOf read. Each type asked
        // for below must be in the pack, or First throws.
        base.ReadyThePop();
        Util.SetTextWithSprite(runeTitleText, Util.SpriteType.Star, $"{ContentOf(ItemType.Runes).RuneData!.Level} {Language.Get("UI_RUNE_CAP", "game")}");
        maskAmountText.Value = $"x{AmountOf(ItemType.Masks)}";
        runeAmountText.Value = $"x{AmountOf(ItemType.Runes)}";
        gemAmountText.Value = $"x{AmountOf(ItemType.Gems)}";
    }

    protected override PopUp Reveal(ShopReturnData given) =>
        OpenUrn(OpenChestPopUp.ChestType.MaskContainer, new() { newMasksWithId = given.newMasksWithId, newRunesWithId = given.newRunesWithId, gemsQuantity = given.gemsQuantity });

    public static BuyBeginnerPackPopUp Build() => Pack<BuyBeginnerPackPopUp>("BEGINNER", "beginner", Palette.Gold, static pop =>
    {
        (_, pop.maskAmountText) = pop.Panel.ContentTile(ItemType.Masks, Language.Get("UI_MASK_CAP", "game"), -TileStep, TilesY);
        (pop.runeTitleText, pop.runeAmountText) = pop.Panel.ContentTile(ItemType.Runes, "", 0, TilesY);
        (_, pop.gemAmountText) = pop.Panel.ContentTile(ItemType.Gems, Language.Get("UI_GEM_CAP", "game"), TileStep, TilesY);
        pop.AddDropRates(Palette.Gold);
    }, 1270);
}
