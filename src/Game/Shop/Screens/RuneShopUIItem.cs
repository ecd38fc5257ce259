/*
 * Shows a rune deal with a RuneFace, while iconImage is made clear. ShowDeal can run again through
 * RefreshRuneStars, so the face is built once and then reused.
 */
namespace Trovanites.Game;

public sealed class RuneShopUIItem : DailyShopUIItem<ShopManager.RuneShopItem>
{
    const float Size = 150;

    RuneFace? face;

    protected override PopupWindowType Window => PopupWindowType.BUY_SHOP_RUNE;

    /// It rises with the player's mastery.
    public void RefreshRuneStars() => ShowDeal();

    protected override void ShowDeal()
    {
        var rune = Deal.Preview;
        face ??= RuneFace.Build(Frame.Transform, 0, 0, Size);
        iconImage.Color = Color.Clear;
        face.Show(rune);
        Show(Deal.Name, Util.InsertSprite(Util.SpriteType.Star) + rune.Level, Palette.Of(rune.Color));
    }
}
