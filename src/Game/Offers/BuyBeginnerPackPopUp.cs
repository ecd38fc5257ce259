namespace Trovanites.Game;

/// The first pack: some of everything.
public sealed class BuyBeginnerPackPopUp : BuyItemPackPopUp
{
    const float TilesY = -788, TileStep = 250;

    Text runeTitleText = null!, maskAmountText = null!, runeAmountText = null!, gemAmountText = null!;

    protected override bool BringsMasks => true;

    public override void ReadyThePop()
    {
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
        (_, pop.maskAmountText) = pop.AddTile(ItemType.Masks, "UI_MASK_CAP", -TileStep);
        (pop.runeTitleText, pop.runeAmountText) = pop.AddTile(ItemType.Runes, "UI_RUNE_CAP", 0);
        (_, pop.gemAmountText) = pop.AddTile(ItemType.Gems, "UI_GEM_CAP", TileStep);
        pop.AddDropRates();
    }, 1270);

    (Text Title, Text Amount) AddTile(ItemType type, string name, float x)
    {
        var tile = Panel.Tile(RarityType.Normal, x, TilesY, 220, 230).Transform;
        tile.Place(0, 4, 130, 130).Sprite = ItemPictures.Of(type);
        return (tile.Label(Language.Get(name, "game"), 0, 80, TextKind.Words, width: 200), tile.Label("", 0, -74, TextKind.Amount, Palette.Gold, width: 200));
    }
}
