namespace Trovanites.Game;

/// Shows gems and how many the player has.
public sealed class CrystalsPurchasePopUp : PopUp
{
    public static CrystalsPurchasePopUp Build() => PopUpFrame.Small<CrystalsPurchasePopUp>(Language.Get("UI_GEM_CAPS", "shop"), static pop =>
    {
        pop.Panel.Picture("shop/gems-6", 0, -390, 300, 300);
        pop.Panel.Balance(Util.SpriteType.Gem, 0, -590);
    });
}
