/*
 * Loads the managers in a fixed order, joins their events to the flow of waves and starts a run.
 * Load comes first and ends with the hooks on monsters and saving; StartGame then enables saving,
 * picks the area and chooses how the run begins: the opening, a return to Limbo, or a wave at once
 * or after a delay. CurrentWaveType is shared by these paths and must be set before SpawnNextWave,
 * which passes it on.
 */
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
    public bool isComeback { get; set; }

    public event Action? OnLeaveBoss, OnFightBoss, OnPauseToggle, OnBeforeResume, OnGameResume;

    bool startGameTranscending;

    /// The order counts: a manager's saved data reach it when it registers.
    public void Load()
    {
        PlayerManager.Instance.Load();
        HeroesManager.Instance.Load();
        MonstersManager.Instance.Load();
        MasksManager.Instance.Load();
        UIManager.Instance.Load();
        MilestoneManager.Instance.Load();
        TutorialManager.Instance.Load();
        GameViewManager.Instance.Load();
        FloatingTextManager.Instance.Load();
        MissionManager.Instance.Load();
        InitAfterDataLoaded();
        // Registered after InitAfterDataLoaded, so its saved data arrive when the managers already
        // have theirs.
        SaveSystem.Instance.RegisterSaveDataHandler(ClientVersionHandler.SAVEKEY, new ClientVersionHandler());
        var monsters = MonstersManager.Instance;
        // Hooked once loading is done, so nothing raised while the managers load reaches these
        // handlers.
        monsters.OnAllMonstersDead += MonstersManager_OnAllMonstersDead;
        monsters.OnMonsterDeath += MonstersManager_OnMonsterDeath;
        monsters.OnBossTimerExpired += LeaveBoss;
        monsters.OnWaveSpawned += MonstersManager_OnWaveSpawned;
        SaveSystem.Instance.OnBeforeDataSaved += BeforeGameSavedHandler;
    }

    public void InitAfterDataLoaded()
    {
        UIManager.Instance.InitAfterDataLoaded();
        HeroesManager.Instance.InitAfterDataLoaded();
        MilestoneManager.Instance.InitAfterDataLoaded();
        MasksManager.Instance.InitAfterDataLoaded();
        // Set last: whoever sees true can count on the four calls above having returned.
        IsLoadCompleted = true;
    }

    /// 0 at the start of the program; above 0 after a prestige.
    public void StartGame(float delaySpawn)
    {
        SaveSystem.Instance.IsSaveEnabled = true;
        var player = PlayerManager.Instance;
        // A run after a prestige leaves the scene as it is.
        if (delaySpawn <= 0) CurrentGameScene = GameScene.Battle;
        HeroesManager.Instance.StartGame();
        player.MoveDeeplinkTokenToRealToken();
        // The pop-ups are checked at each program start, but after a prestige only if
        // startGameTranscending was set. The flag is read here before it is cleared below.
        if (delaySpawn <= 0) StartRoutine(CheckStartGamePopUp(true));
        else if (startGameTranscending) StartRoutine(CheckStartGamePopUp(false));
        startGameTranscending = false;
        CurrentWaveType = WaveType.Normal;
        HUDUIManager.Instance.ChangeBossIcon(1, MonsterType.Boss, 0);
        // Only a delay of exactly 0 takes up the saved area; a run after a prestige gets a random
        // one.
        AreaManager.Instance.LoadNextArea(delaySpawn == 0 ? player.SavedAreaSettingIndex : AreaManager.RandomArea);
        OrbsRailUIView.Instance.StartGame();
        MonstersManager.Instance.SetSaveMonster(player.SavedMonsterType);
        // The order decides: the opening goes before a saved Limbo, and Limbo before the delay, so
        // a player in Limbo gets no new wave from here even after a prestige.
        if (!TutorialManager.Instance.HasStartedGame) StartOpening();
        else if (player.SavedWaveType == WaveType.Limbo) ReturnToLimbo();
        else if (delaySpawn > 0) Tweens.After(delaySpawn, SpawnNextWave).Id(this);
        else SpawnNextWave();
    }

    /// The player left the boss before closing the game.
    void ReturnToLimbo()
    {
        // The buttons are updated for Boss and then for Limbo. The type must end as Limbo before
        // the boss wave is left.
        CurrentWaveType = WaveType.Boss;
        HUDUIManager.Instance.UpdateWaveButtons();
        CurrentWaveType = WaveType.Limbo;
        HUDUIManager.Instance.UpdateWaveButtons();
        MonstersManager.Instance.LeaveBossWave();
        PlayEnterLimboEffects();
    }

    /// First launch: the comic, then a boss at stage 0.
    void StartOpening()
    {
        PlayerManager.Instance.IncreaseStages(-1, 0, 0, true);
        PlayerManager.Instance.IsOfflineGoldChecked = true;
        // Read only when the comic has ended and SpawnNextWave runs; it makes that first wave a
        // boss.
        CurrentWaveType = WaveType.Boss;
        UIManager.Instance.EnableMenuDrag(false);
        // StartGame has just turned saving on; it is off again for the opening, and
        // Tutorial_OnComicFinish does not turn it back on.
        SaveSystem.Instance.IsSaveEnabled = false;
        // Hooked before the comic is spawned, so that its end cannot be missed.
        TutorialManager.Instance.OnComicFinish += Tutorial_OnComicFinish;
        TutorialManager.Instance.SpawnComic(0);
        TutorialManager.Instance.HasStartComic = false;
        OrbsRailUIView.Instance.ToggleOrbSpawn(false);
    }

    void Tutorial_OnComicFinish()
    {
        // Takes itself off first, so a later comic does not start the tutorial and a wave again.
        TutorialManager.Instance.OnComicFinish -= Tutorial_OnComicFinish;
        TutorialManager.Instance.StartTutorial();
        TutorialManager.Instance.HasStartComic = true;
        SpawnNextWave();
    }

    void SpawnNextWave() => MonstersManager.Instance.SpawnNewWave(PlayerManager.Instance.Stage, CurrentWaveType, true);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // SaveSystem would otherwise keep hold of this manager and call it at the next save.
        SaveSystem.Instance.OnBeforeDataSaved -= BeforeGameSavedHandler;
    }
}
