namespace Trovanites.Game;

/// The flow of the game: what is loaded when, which wave comes next, when it is saved.
public sealed partial class GameManager : MonoSingleton<GameManager>
{
    public enum GameScene { Unknown, Battle, Transcend, TeamBurst }
    public enum WaveType { Normal, MiniBoss, Boss, Limbo }

    public GameScene CurrentGameScene { get; set; }
    public WaveType CurrentWaveType { get; private set; }
    /// `Limbo` while a boss comes back from there.
    public WaveType PreviousWaveType { get; private set; }
    public bool IsLoadCompleted { get; private set; }
    /// The run begins anew after a prestige.
    public bool IsReturnFromPrestige { get; set; }
    /// This start greets who was away for long with a present. Offers fly to their buttons instead of opening.
    public bool isComeback { get; set; }

    public event Action? OnLeaveBoss, OnFightBoss, OnPauseToggle, OnBeforeResume, OnPrestigeHeroSelection, OnGameResume;

    /// The one place where managers get what was saved, each when it registers. Between two comments any order would do.
    public void Load()
    {
        StatisticsManager.Instance.Load();
        ShopManager.Instance.Load();
        EventTournamentManager.Instance.Load();
        AnalyticsManager.Instance.Load();
        AdManager.Instance.Load();
        PlayerManager.Instance.Load();
        // A birthday joins its pack in the shop.
        EventsManager.Instance.Load();
        // It also makes the team stronger.
        HeroesManager.Instance.Load();
        // Heroes put their runes on when these arrive.
        MonstersManager.Instance.Load();
        PlayerManager.Instance.CheckIsPreregisteredPlayer();
        GodsManager.Instance.Load();
        ArtifactsManager.Instance.Load();
        MasksManager.Instance.Load();
        RunesManager.Instance.Load();
        MidasManager.Instance.Load();
        PetsManager.Instance.Load();
        PerksManager.Instance.Load();
        // Screens show, and milestones open, what has been loaded.
        UIManager.Instance.Load();
        MilestoneManager.Instance.Load();
        // Lessons and boosts need the screens, and the lessons of an old save follow from its milestones.
        TutorialManager.Instance.Load();
        PowerUpManager.Instance.Load();
        GameViewManager.Instance.Load();
        FloatingTextManager.Instance.Load();
        MissionManager.Instance.Load();
        FairyManager.Instance.Load();
        InboxManager.Instance.Load();
        // Only who has had the first lesson can have come back.
        NotificationManager.Instance.Load();
        PatchDataAfterLoad();
        SettleTheClock();
        TimeManager.Instance.OnServerTimeSynced += FollowServerTime;
        InitAfterDataLoaded();
        AutoJoinEventsChecking();
        SaveSystem.Instance.RegisterSaveDataHandler(ClientVersionHandler.SAVEKEY, new ClientVersionHandler());
        var monsters = MonstersManager.Instance;
        monsters.OnAllMonstersDead += MonstersManager_OnAllMonstersDead;
        monsters.OnMonsterDeath += MonstersManager_OnMonsterDeath;
        monsters.OnBossTimerExpired += LeaveBoss;
        monsters.OnWaveSpawned += MonstersManager_OnWaveSpawned;
        SaveSystem.Instance.OnBeforeDataSaved += BeforeGameSavedHandler;
        ShopManager.Instance.OnRotatingPromotionUpdated += ShopManager_OnRotatingPromotionUpdated;
        PopUpManager.Instance.OnAnyPopUpOpen += PopUpManager_OnAnyPopUpChanged;
        PopUpManager.Instance.OnAnyPopUpRemoved += PopUpManager_OnAnyPopUpChanged;
        Links.OnDeeplinkDataFound += CheckDeeplinks;
        GameEngine.Current.OnQuit += BeforeQuit;
    }

    public void InitAfterDataLoaded()
    {
        MidasManager.Instance.InitAfterDataLoaded();
        UIManager.Instance.InitAfterDataLoaded();
        HeroesManager.Instance.InitAfterDataLoaded();
        MilestoneManager.Instance.InitAfterDataLoaded();
        MasksManager.Instance.InitAfterDataLoaded();
        // She comes anew once the player is greeted.
        if (oldPlayerTriggerEmpress) HUDUIManager.Instance.ToggleEmpressButton(false);
        IsLoadCompleted = true;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SaveSystem.Instance.OnBeforeDataSaved -= BeforeGameSavedHandler;
        DeeplinkManager.Living?.OnDeeplinkDataFound -= CheckDeeplinks;
        TimeManager.Living?.OnServerTimeSynced -= FollowServerTime;
        GameEngine.Current.OnQuit -= BeforeQuit;
        if (prestigeAudioSource != null) AudioManager.Living?.RemoveAudioSourceFromChannelType(prestigeAudioSource, AudioManager.ChannelType.BGM);
    }
}
