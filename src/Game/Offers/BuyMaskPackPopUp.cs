/*
 * Sells a pack of masks: Build lays out the window with its title and drop rates, ReadyThePop
 * writes the amount into the title, and Reveal opens a mask chest on what the purchase returned.
 */
namespace Trovanites.Game;

public sealed class BuyMaskPackPopUp : BuyItemPackPopUp
{
    Text maskTitleText = null!;

    protected override bool BringsMasks => true;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        maskTitleText.Value = NameAndAmount("UI_MASK_CAP", ItemType.Masks);
    }

    protected override PopUp Reveal(ShopReturnData given) => OpenUrn(OpenChestPopUp.ChestType.MaskContainer, new() { newMasksWithId = given.newMasksWithId });

    public static BuyMaskPackPopUp Build() => Pack<BuyMaskPackPopUp>("MASK", "masks", Palette.Edge, static pop =>
    {
        pop.maskTitleText = pop.AddTitle();
        pop.AddDropRates(Palette.Edge);
    });
}
