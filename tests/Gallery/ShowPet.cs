/*
 * Equips the wanted pet and up to two others in a sample battle, and gives the rail orbs for them.
 * Without a file the pet's skill is called directly, every three seconds and without end. With
 * one, the pet's own orb is activated instead, filmed, and the program ends.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// A pet that uses its skill again and again, or a film of it.
sealed class ShowPet : Component
{
    const float Length = 2.4f, Pause = 3;
    const int Orbs = 9, Due = 999;

    int id;
    string? file;

    public static int Run(string id, string[] args) => SampleGame.Run("Pet " + id, args, (guide, file) =>
    {
        var shown = guide.Add<ShowPet>();
        (shown.id, shown.file) = (int.Parse(id), file);
    });

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.For(StartRoutine(SampleGame.BeginBattle()));
        SampleGame.Toughen();
        var pets = PetsManager.Instance;
        var rail = OrbsRailUIView.Instance;
        // False sorts before true, so the wanted pet comes first and is never cut off by the limit
        // of three. For 6, that is pet 6 and then two with an id below 3.
        foreach (var kind in PetsManager.AllPetSettings.Where(p => p.Id == id || p.Id < 3).OrderBy(p => p.Id != id).Take(3))
        {
            pets.AddPetFromServerReturnData(new() { id = kind.Id, level = 1 });
            pets.EquipPet(pets.AllPets[kind.Id], null);
            // Raised before each spawn, so that an orb of a pet is due. The film needs one that
            // belongs to the wanted pet.
            rail.SetPetSpawnOrbCounter(Due);
            rail.SpawnOrb(true, OrbSpecialType.None, 0);
        }
        rail.SpawnOrbsWithDelay(Orbs, OrbSpecialType.None, 0);
        yield return Wait.Seconds(Pause);
        yield return Wait.For(StartRoutine(SampleGame.CloseGreetings()));
        if (file == null)
        {
            while (true)
            {
                pets.AllPets[id].ActivateSkill();
                yield return Wait.Seconds(Pause);
            }
        }
        // Fails if no orb on the rail belongs to the pet.
        rail.Orbs.First(o => o.Owner == pets.AllPets[id]).Activate();
        yield return Wait.For(StartRoutine(SampleGame.Film(file, Length)));
    }
}
