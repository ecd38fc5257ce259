/*
 * Hatches bought pets in pages of at most eight, each page offering the next through OfferNext.
 */
namespace Trovanites.Game;

/// Hatches bought pets, so many on each page.
public sealed class ClaimPetsPopUp : RewardPages<ShopReturnData>
{
    const int MAX_PER_PAGE = 8;
    const float PET_ROW_GAP = 400;

    public override void OpenThePop()
    {
        base.OpenThePop();
        OpenBand(() => ShowPage(0));
    }

    void ShowPage(int first)
    {
        int next = first + MAX_PER_PAGE;
        PetReturnData[] page = [.. PopUpData.newPetsWithId.Skip(first).Take(MAX_PER_PAGE)];
        // With 10 pets the first page takes 0 to 7, and next is 8, so a second page of two
        // follows; with exactly 8, null says there is none.
        CreateHatchPet(page, PET_ROW_GAP, false, () => OfferNext(next < PopUpData.newPetsWithId.Count ? () => ShowPage(next) : null));
    }

    public static ClaimPetsPopUp Build() => Build<ClaimPetsPopUp>();
}
