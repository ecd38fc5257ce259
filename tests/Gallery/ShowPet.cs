using System.Text.Json.Nodes;
using Trovanites.Desktop;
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
        for (var start = SampleGame.Begin(); start.MoveNext();) yield return start.Current;
        var (heroes, pets) = (HeroesManager.Instance, PetsManager.Instance);
        var walkedRoad = JsonNode.Parse("""{"lastClaim":99,"stage":1000}""")!;
        ((ILocalSaveDataHandler)MilestoneManager.Instance).LoadSaveData(SaveSystem.Instance.CurrentSaveDataVersion, walkedRoad);
        PlayerManager.Instance.IncreaseStages(30, 0, 0, true);
        foreach (var hero in heroes.AllHeroDatas.Where(static h => !h.IsUnlocked).Take(3).ToArray()) heroes.UnlockHero(hero);
        var rail = OrbsRailUIView.Instance;
        foreach (var kind in PetsManager.AllPetSettings.Where(p => p.Id == id || p.Id < 3).OrderBy(p => p.Id != id).Take(3))
        {
            pets.AddPetFromServerReturnData(new() { id = kind.Id, level = 1 });
            pets.EquipPet(pets.AllPets[kind.Id], null);
            rail.SetPetSpawnOrbCounter(Due);
            rail.SpawnOrb(true, OrbSpecialType.None, 0);
        }
        rail.SpawnOrbsWithDelay(Orbs, OrbSpecialType.None, 0);
        yield return Wait.Seconds(Pause);
        PopUpManager.Instance.TerminateAllPop();
        if (file == null)
        {
            while (true)
            {
                pets.AllPets[id].ActivateSkill();
                yield return Wait.Seconds(Pause);
            }
        }
        using var film = new FilmStrip();
        rail.Orbs.First(o => o.Owner == pets.AllPets[id]).Activate();
        for (int i = 0; i < FilmStrip.Pictures; i++)
        {
            ((DesktopHost)GameEngine.Current.Host).Film = film;
            yield return Wait.RealSeconds(Length / FilmStrip.Pictures);
        }
        film.Save(file);
        Application.Quit();
    }
}
