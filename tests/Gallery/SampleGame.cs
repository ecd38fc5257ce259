using System.Text.Json.Nodes;
using Trovanites.Desktop;
using Trovanites.Game;

namespace Trovanites.Gallery;

/// A new game in which something is shown: on the screen, or as a picture when a file is named.
static class SampleGame
{
    /// Until a screen's motion has come to rest.
    const float Rest = 3;

    /// `show` adds what leads through the game and gets the file.
    public static int Run(string name, string[] args, Action<GameObject, string?> show)
    {
        string folder = Directory.CreateTempSubdirectory("sample").FullName;
        try
        {
            string? file = null;
            if (args is [var path, ..] && !path.StartsWith('-')) (file, args) = (path, args[1..]);
            bool measuresMix = file != null && args is ["--loud", ..];
            if (measuresMix) args = args[1..];
            args = ["--data", folder, .. args];
            if (file != null)
            {
                string script = Path.Combine(folder, "script");
                File.WriteAllText(script, "wait 90");
                args = ["--script", script, .. args];
            }
            return GameLoop.Run(name, args, () =>
            {
                LocalServer.Start();
                BackendManagers.Create();
                var guide = new GameObject("Sample");
                guide.KeepAcrossScenes();
                if (measuresMix) guide.Add<MeasureMix>();
                show(guide, file);
            });
        }
        finally { Directory.Delete(folder, true); }
    }

    public static IEnumerator<Wait> Begin()
    {
        ParseAgent.createInstanceIfNeed();
        AccountManager.SignUpAnonymousUser(null);
        yield return Wait.Until(static () => AccountManager.IsUserAvailable);
        TolvoAgent.Instance.setConsent(false);
        GameStart.Begin();
        yield return Wait.Until(static () => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted);
        TutorialManager.Instance.SkipTutorial();
        yield return Wait.Until(static () => !LoadingManager.isInstanceReady);
    }

    /// Four heroes on stage 31, `first` among them, whom no reward of the road interrupts.
    public static IEnumerator<Wait> BeginBattle(int first = -1)
    {
        for (var start = Begin(); start.MoveNext();) yield return start.Current;
        var heroes = HeroesManager.Instance;
        if (heroes.GetHeroDataByHeroId(first) is { IsUnlocked: false } wanted) heroes.UnlockHero(wanted);
        var walkedRoad = JsonNode.Parse("""{"lastClaim":99,"stage":1000}""")!;
        ((ILocalSaveDataHandler)MilestoneManager.Instance).LoadSaveData(SaveSystem.Instance.CurrentSaveDataVersion, walkedRoad);
        PlayerManager.Instance.IncreaseStages(30, 0, 0, true);
        foreach (var hero in heroes.AllHeroDatas.Where(static h => !h.IsUnlocked).Take(3).ToArray()) heroes.UnlockHero(hero);
    }

    /// One picture, if a file is named; then the program ends.
    public static void Photograph(Component shown, string? file)
    {
        if (file != null) shown.StartRoutine(TakePicture(file));
    }

    static IEnumerator<Wait> TakePicture(string file)
    {
        yield return Wait.RealSeconds(Rest);
        ((DesktopHost)GameEngine.Current.Host).Shot = file;
        yield return Wait.Frame;
        yield return Wait.Frame;
        Application.Quit();
    }

    /// The season's greetings come one after the other.
    public static IEnumerator<Wait> CloseGreetings()
    {
        for (int i = 0; i < 8; i++)
        {
            PopUpManager.Instance.TerminateAllPop();
            yield return Wait.Seconds(0.5f);
        }
    }

    const float Grown = 600_000;

    /// As if they had grown up to their stage.
    public static void Strengthen()
    {
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GlobalAttackDamageIncrease, Grown));
        Toughen();
    }

    /// Nobody falls before he is filmed, nor do the monsters.
    public static void Toughen() => GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GlobalMaxHealthIncrease, Grown));

    /// Twelve moments in one picture; after the last one the program ends.
    public static IEnumerator<Wait> Film(string file, float seconds, bool isLast = true)
    {
        using var film = new FilmStrip();
        for (int i = 0; i < FilmStrip.Pictures; i++)
        {
            ((DesktopHost)GameEngine.Current.Host).Film = film;
            yield return Wait.RealSeconds(seconds / FilmStrip.Pictures);
        }
        film.Save(file);
        if (isLast) Application.Quit();
    }
}
