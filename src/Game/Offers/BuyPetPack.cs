/*
 * Sells a pack of pets: ReadyThePop writes the amount into the title that Build adds, and Reveal
 * passes the purchase result to Hatch.
 */
namespace Trovanites.Game;

public sealed class BuyPetPack : BuyItemPackPopUp
{
    Text petTitleText = null!;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        petTitleText.Value = NameAndAmount("UI_PETS_CAP", ItemType.Pets);
    }

    protected override PopUp Reveal(ShopReturnData given) => Hatch(given);

    public static BuyPetPack Build() => Pack<BuyPetPack>("PET", "pets", Palette.Good, static pop => pop.petTitleText = pop.AddTitle());
}
