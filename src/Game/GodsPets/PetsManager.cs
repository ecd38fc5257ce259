namespace Trovanites.Game;

public partial class PetsManager : MonoSingleton<PetsManager>
{
    public readonly Pet?[] equippedPets = new Pet?[3];
    public int EquipPetCount => equippedPets.Count(p => p != null);

    public void Load() { }

    /// The place of a random equipped pet that may have an orb now, or -1.
    public int GetPetsActiveSkill()
    {
        int[] free = [.. Enumerable.Range(0, equippedPets.Length).Where(i => equippedPets[i] is { IsOrbSpawned: false })];
        return free.Length > 0 ? RandomEx.Choice(free) : -1;
    }

    /// Its figure in the battle.
    public Component? GetPetInGame(Pet pet) => null;
}
