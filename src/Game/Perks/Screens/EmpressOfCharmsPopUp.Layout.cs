/*
 * Builds the Empress's window and the table of boosts that shares the room of her picture. Build
 * places the parts and adds the table last. The price and the table's rows are left empty here;
 * UpdatePurchaseButton and UpdateBoostDetails fill them before the window is shown.
 */
namespace Trovanites.Game;

partial class EmpressOfCharmsPopUp
{
    /// <summary>
    /// UpdateBoostDetails pairs charms and rows by order and stops at the shorter list, so a
    /// seventh charm would get no row.
    /// </summary>
    const int Charms = 6;
    const float RowStep = 74, TableHeight = 480, TableY = -550;

    Image picture = null!;
    internal ImageButton purchaseButton = null!;
    internal BaseButton infoButton = null!;
    GameObject boostDetailsObject = null!;
    (Text Name, Text Before, Text After)[] details = [];
    VipPointReward vipPointReward = null!;

    public static EmpressOfCharmsPopUp Build() => PopUpFrame.Middle<EmpressOfCharmsPopUp>(Language.Get("UI_EMPRESS_OF_CHARMS", "game"), static pop =>
    {
        pop.SetRarity(RarityType.Legendary);
        var rays = pop.Panel.Glow("reveal/rays", 0, -520, 760, 620);
        rays.Color = ActivatePerkPopUp.ColorOf(PerkType.Empress).WithAlpha(0.55f);
        pop.picture = pop.Panel.Picture("charms/empress", 0, -510, 460, 460);
        pop.Panel.Label(Language.Get("UI_EMPRESS_OF_CHARMS_DESC", "game"), 0, -828, TextKind.Words, width: 800, height: 110);
        pop.infoButton = pop.Panel.InfoButton(390, -270);
        pop.purchaseButton = pop.Panel.TextButton("", 0, -990, 620, look: "price");
        pop.vipPointReward = VipPointReward.Build(pop.purchaseButton.Transform, 230, 74, Product.Contents.VipPoints);
        pop.AddDetails();
    }, 1110);

    void AddDetails()
    {
        var table = Panel.Picture("kit/row", 0, TableY, 860, TableHeight).Transform;
        boostDetailsObject = table.GameObject;
        // The first row sits at 5 / 2f * 74 = 185 and the sixth, 370 lower, at -185, which centres
        // them in the table. Whole-number division would give 2 and shift them.
        details = table.Column(Charms, 0, (Charms - 1) / 2f * RowStep, RowStep, static (parent, x, y) =>
        {
            var name = parent.Label("", -390, y, TextKind.Words, align: TextAlign.Left, width: 360);
            parent.Picture("kit/arrow", 170, y, 40, 40);
            return (name, parent.Label("", 60, y, TextKind.Words, Palette.Soft, width: 170), parent.Label("", 290, y, TextKind.Number, Palette.Gold, width: 190));
        });
    }
}
