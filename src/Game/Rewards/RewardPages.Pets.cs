/*
 * Shows hatched pets in rows, with gems and dust below them if `counted` is given; all is laid out
 * and fitted before the tiles are filled.
 */
namespace Trovanites.Game;

partial class RewardPages<T>
{
    const float UntilCounted = 1, PetRow = 390;

    /// Each entry stands for all copies of its kind. `counted`: whose gems and dust come below them.
    protected void CreateHatchPet(IReadOnlyList<PetReturnData> pets, float rowHeight, bool hasHeader, Action then, ShopReturnData? counted = null)
    {
        ClearPage();
        BeginLayout();
        HatchPetItem[] tiles = [.. pets.Select(_ => petPool.GetObject())];
        Lay(hasHeader ? petGlow : null, tiles, MAX_PET_PER_ROW, new(PetWidth, rowHeight));
        if (counted != null)
        {
            appearSequence = Tweens.Sequence().Unscaled().Id(this);
            // Counters wait one second, so that the pets come first.
            turn = UntilCounted;
            ShowCounters([.. Counters(counted)]);
        }
        Fit();
        foreach (var (tile, pet) in tiles.Zip(pets))
        {
            // The higher of granted and owned level; a pet not owned counts as 0.
            tile.AssignPetData(pet, Math.Max(pet.level, PetsManager.Instance.AllPets.GetValueOrDefault(pet.id)?.Level ?? 0), true);
            tile.GameObject.SetActive(true);
        }
        AudioManager.Instance.PlayAudio(AudioItem.UI_WISP_HATCHING);
        Tweens.AfterReal(HatchPetItem.TimeOf(tiles), then).Id(this);
    }
}
