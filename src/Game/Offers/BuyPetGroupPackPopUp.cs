/*
 * Sells the seven pets of one family; the pack type in PopUpData decides which family whenever
 * ReadyThePop runs. Build lays out empty cells, four above three, and keeps their icons and titles
 * in two arrays of the same order, so that one index fills both. After a purchase Reveal hands the
 * result to Hatch.
 */
namespace Trovanites.Game;

/// Each pet of one family.
public sealed class BuyPetGroupPackPopUp : BuyItemPackPopUp
{
    const int Pets = 7, FirstRow = 4;
    const float PetSize = 164, PetStep = 212, RowsY = -664, RowStep = 226;

    Text descText = null!;
    Image banner = null!, light = null!;
    Image[] petItemIcons = [];
    Text[] petItemTitles = [];

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        // The letter picks pictures and pet names, the word picks the title and description keys.
        // A pack type other than the first two falls to C.
        var (letter, name, color) = PopUpData.itemPackType switch
        {
            ItemPackType.DamageWisps => ('A', "DMG", Palette.Of(PetStatType.Attack)),
            ItemPackType.HealthWisps => ('B', "HEALTH", Palette.Of(PetStatType.Health)),
            _ => ('C', "SPARK", Palette.Of(PetStatType.Gold)),
        };
        TitleText!.Value = Words($"UI_POPUP_BUY_PET_{name}_PACK_TITLE");
        descText.Value = Language.Format($"UI_POPUP_BUY_PET_{name}_PACK_DESC", "shop", AmountOf(ItemType.Pets));
        banner.Sprite = ShopManager.GetItemPackData(ShopItem.ProductId)!.icon;
        light.Color = color.WithAlpha(0.5f);
        for (int i = 0; i < Pets; i++)
        {
            // Pets are counted from 1: i = 0 with letter A gives pets/a-01 and PET_A_01_NAME.
            petItemIcons[i].Sprite = Art.Sprite($"pets/{char.ToLowerInvariant(letter)}-0{i + 1}");
            petItemTitles[i].Value = Language.Get($"PET_{letter}_0{i + 1}_NAME", "pet");
        }
    }

    protected override PopUp Reveal(ShopReturnData given) => Hatch(given);

    public static BuyPetGroupPackPopUp Build() => Offer<BuyPetGroupPackPopUp>("", 1330, Color.Clear, static pop =>
    {
        pop.light = pop.Panel.Glow("effects/glow", 0, PopUpFrame.ContentY - 170, 800, 460);
        pop.banner = pop.Panel.Place(0, PopUpFrame.ContentY - 150, 290, 290);
        pop.descText = pop.Panel.Label("", 0, PopUpFrame.ContentY - 325, TextKind.Words, width: 800);
        // The second row holds 7 - 4 = 3 cells at -664 - 226 = -890. The upper row comes first, so
        // index 4 is the first cell below.
        var cells = pop.Panel.Line(FirstRow, 0, RowsY, PetStep, Cell).Concat(pop.Panel.Line(Pets - FirstRow, 0, RowsY - RowStep, PetStep, Cell)).ToArray();
        (pop.petItemIcons, pop.petItemTitles) = ([.. cells.Select(static c => c.Icon)], [.. cells.Select(static c => c.Title)]);
    });

    /// <summary>
    /// The title lies 164 / 2 + 18 = 100 below the picture's centre.
    /// </summary>
    static (Image Icon, Text Title) Cell(Transform parent, float x, float y) =>
        (parent.Place(x, y, PetSize, PetSize), parent.Label("", x, y - PetSize / 2 - 18, TextKind.Note, Color.White, width: PetStep - 10));
}
