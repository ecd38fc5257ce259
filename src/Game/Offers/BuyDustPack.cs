/*
 * Sells the rotating pack of mask dust, shown as a single line with name and amount; after the
 * purchase the dust is counted for the statistics and handed to the claim window.
 */
namespace Trovanites.Game;

public sealed class BuyDustPack : BuyItemPackPopUp
{
    Text dustTitleText = null!;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        dustTitleText.Value = NameAndAmount("UI_DUST_CAP", ItemType.MaskDust);
    }

    protected override PopUp Reveal(ShopReturnData given)
    {
        AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.IAP, "RotateDustPack", given.maskDustQuantity);
        return PopUpManager.Show(PopupWindowType.CLAIM_OTHER, new ClaimOtherPopUp.Data(given, true));
    }

    public static BuyDustPack Build() => Pack<BuyDustPack>("DUST", "dust", Palette.Of(RarityType.Epic), static pop => pop.dustTitleText = pop.AddTitle());
}
