/*
 * Shows a rune deal, with a RuneFace drawn where other kinds have their picture. ShowDeal fills
 * the face, stars, light and stat text from the deal's preview.
 */
namespace Trovanites.Game;

public sealed class BuyShopRunePopUp : BuyShopDailyItemPopUp<ShopManager.RuneShopItem>
{
    RuneFace face = null!;
    Text descriptionText = null!;

    protected override string AnalyticsName => PopUpData.isAdItem ? $"Rune:{Deal.Preview.Level}" : $"Rune{Deal.RuneData.color}{Deal.RuneData.shape}{Deal.Preview.Level}";

    protected override void ShowDeal()
    {
        var rune = Deal.Preview;
        TitleText!.Value = Deal.Name;
        face.Show(rune);
        Util.SetTextWithSprite(kindText, Util.SpriteType.Star, rune.Level.ToString());
        Light(Palette.Of(rune.Color));
        descriptionText.Value = rune.StatText;
    }

    public static BuyShopRunePopUp Build() => Build<BuyShopRunePopUp>(950, static pop =>
    {
        // The picture is made clear and not switched off, because the face is its child and would
        // disappear with it.
        pop.iconImage.Color = Color.Clear;
        pop.face = RuneFace.Build(pop.iconImage.Transform, 0, 0, 190);
        pop.descriptionText = pop.Panel.Label("", 0, DetailsY - 20, TextKind.Value, width: 760, height: 100);
    });
}
