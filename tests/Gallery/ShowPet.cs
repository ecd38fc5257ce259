using System.Text.Json.Nodes;
using Trovanites.Desktop;
using Trovanites.Game;

namespace Trovanites.Gallery;

/// A pet that uses its skill again and again, or a film of it.
sealed class ShowPet : Component
{
    const float Length = 2, Pause = 3;
    const int Orbs = 9;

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
        foreach (var kind in PetsManager.AllPetSettings.Where(p => p.Id == id || p.Id < 3).OrderBy(p => p.Id != id).Take(3))
        {
            pets.AddPetFromServerReturnData(new() { id = kind.Id, level = 1 });
            pets.EquipPet(pets.AllPets[kind.Id], null);
        }
        OrbsRailUIView.Instance.SpawnOrbsWithDelay(Orbs, OrbSpecialType.None, 0);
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
        pets.AllPets[id].ActivateSkill();
        for (int i = 0; i < FilmStrip.Pictures; i++)
        {
            ((DesktopHost)GameEngine.Current.Host).Film = film;
            yield return Wait.RealSeconds(Length / FilmStrip.Pictures);
        }
        film.Save(file);
        Application.Quit();
    }
}
