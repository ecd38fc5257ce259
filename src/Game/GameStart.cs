/*
 * Registers the game's templates and its three scenes, then loads the first of them. Each scene is
 * an iterator that creates its objects when it runs. The main scene works through `MainParts` in
 * order: managers, battle, then the screens. `BuildMain` runs the same list without pauses, so a
 * part added there reaches both ways of building.
 */
namespace Trovanites.Game;

/// Sets a game up on the running engine. Its server must be known to `CurrentGame`.
public static class GameStart
{
    public static void Begin()
    {
        // Heroes, monsters and pop-ups are registered before a scene can ask for them.
        AddTemplates();
        Scenes.Add("Loading", LoadingScene);
        Scenes.Add("Main", MainScene);
        Scenes.Add("Restart", RestartScene);
        // Loaded only after all three names are registered.
        Scenes.Load("Loading", additive: false);
    }

    public static void AddTemplates()
    {
        Hero.AddTemplates(Content);
        Monster.AddTemplates(Content);
        PopUpTemplates.Add();
    }

    /// <summary>
    /// Creates the backend and the sound before the loading manager. It needs no second frame, so
    /// it ends at once; the `yield break` is what makes it an iterator.
    /// </summary>
    static IEnumerator<Wait> LoadingScene()
    {
        BackendManagers.Create();
        AudioManager.createInstance();
        LoadingManager.Build();
        yield break;
    }

    static IEnumerator<Wait> RestartScene()
    {
        new GameObject("Restart").Add<RestartManager>();
        yield break;
    }

    /// All that the battle and its screens need. Managers find each other when it has come into effect.
    static IEnumerator<Wait> MainScene()
    {
        // One part per frame, which spreads the work of building instead of holding up a single
        // frame.
        foreach (var part in MainParts)
        {
            part();
            yield return Wait.Frame;
        }
    }

    /// Built at once, for tests.
    public static void BuildMain() => Templates.Build(static () =>
    {
        foreach (var part in MainParts) part();
        return 0;
    });

    /// <summary>
    /// The order matters: the screens come last because they read managers as they load, as the
    /// gods' tab does with `GodsManager`.
    /// </summary>
    static readonly Action[] MainParts = [AddManagers, AddBattle, static () => UIManager.Build(), static () => PopUpManager.Build(), static () => TutorialManager.Build()];

    static void AddManagers()
    {
        // `LoadingScene` makes this call too, but `BuildMain` runs without that scene and gets its
        // sound from here.
        AudioManager.createInstance();
        var managers = new GameObject("Managers");
        managers.Add<GlobalStatManager>();
        managers.Add<StatisticsManager>();
        managers.Add<GameManager>();
        managers.Add<ScreenHold>();
        managers.Add<AreaManager>();
        managers.Add<PlayerManager>();
        managers.Add<HeroesManager>();
        managers.Add<MasksManager>();
        managers.Add<RunesManager>();
        managers.Add<PetsManager>();
        managers.Add<GodsManager>();
        managers.Add<PerksManager>();
        managers.Add<ArtifactsManager>();
        managers.Add<PowerUpManager>();
        managers.Add<FairyManager>();
        managers.Add<InboxManager>();
        managers.Add<MidasManager>();
        managers.Add<IAPManager>();
        managers.Add<ShopManager>();
        managers.Add<EventTournamentManager>();
        managers.Add<EventsManager>();
        managers.Add<NoticeManager>();
        managers.Add<MilestoneManager>();
        managers.Add<MissionManager>();
        managers.Add<AnalyticsManager>();
        managers.Add<AppsFlyerAgent>();
        managers.Add<AdManager>();
        managers.Add<NotificationManager>();
    }

    /// <summary>
    /// Each of these managers has an object of its own, unlike those above, which share one.
    /// </summary>
    static void AddBattle()
    {
        GameViewManager.Build();
        new GameObject("Effects").Add<EffectManager>();
        new GameObject("Texts").Add<FloatingTextManager>();
        new GameObject("Monsters").Add<MonstersManager>();
        new GameObject("Currency").Add<CurrencyManager>();
    }
}
