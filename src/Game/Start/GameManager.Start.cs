/*
 * Picks where play resumes and sets the game up for it. StartGame tests for a hero selection left
 * open, then for slot results left open, and only then lets StartBattle run. Both prestige returns
 * share BeginTranscending and ShowPrestigeScene and raise startGameTranscending, which the next
 * StartBattle reads and clears. StartBattle itself ends in the opening comic, in limbo, or in a
 * wave that comes at once or after a delay. Its steps depend on delaySpawn: 0 is the start of the
 * program, more is the return from a prestige.
 */
namespace Trovanites.Game;

/// Three ways to begin: in battle, or where an interrupted prestige was left.
partial class GameManager
{
    /// <summary>
    /// Raised by BeginTranscending and held until the next StartBattle. That call has a delay above
    /// 0, yet must still do what a start of the program does, such as checking the event buttons
    /// and greeting the player.
    /// </summary>
    bool startGameTranscending;

    /// <summary>
    /// Souls still wait and the team is not complete. StartGame asks this first, so an unfinished
    /// selection wins over unseen slot results.
    /// </summary>
    static bool IsHeroSelectionPending => PlayerManager.Instance.TranscendingSouls >= 1 && HeroesManager.Instance.Heroes.Count < HeroSelectionUI.HeroesToChoose;

    /// An index beyond its list means that everything in it was shown. The merchant also comes to whoever has no tokens.
    static bool AreSlotResultsPending
    {
        get
        {
            var player = PlayerManager.Instance;
            // An index equal to the count is still pending: with 3 entries, 3 is pending and 4 is
            // done. An empty prestige list with index 0 counts as pending too, while an empty list
            // of purchases never does.
            return player.PrestigeSlotIndex <= player.PrestigeSlotDatas.Count
                || player.IapSlotDatas.Count > 0 && player.IapSlotIndex <= player.IapSlotDatas.Count || !player.AdsSlotDataCompleted;
        }
    }

    /// 0 at the start of the program; above 0 after a prestige.
    public void StartGame(float delaySpawn)
    {
        // Comes before the branches, because StartOpening switches it off again for the first
        // launch.
        SaveSystem.Instance.IsSaveEnabled = true;
        if (delaySpawn <= 0) Links.CheckDeeplinkData(null, null);
        if (IsHeroSelectionPending) ReturnToHeroSelection();
        else if (AreSlotResultsPending) ReturnToSlotResults();
        else
        {
            StartBattle(delaySpawn);
            return;
        }
        // Reached by the two prestige returns alone. A battle has returned above, and its own
        // greetings run this check.
        StartRoutine(StartGameDeeplinkPopUpCheck());
        AudioManager.Instance.TransitionToSnapshot(AudioSnapshot.PRESTIGE);
        PlayPrestigeLoopAudio(0.1f);
    }

    /// <summary>
    /// Runs at the start of the program with 0, or after a prestige with the seconds to wait before
    /// the first wave.
    /// </summary>
    void StartBattle(float delaySpawn)
    {
        var player = PlayerManager.Instance;
        if (delaySpawn <= 0)
        {
            CurrentGameScene = GameScene.Battle;
            EndInterruptedPrestige(player);
        }
        HeroesManager.Instance.StartGame();
        // After a prestige they stand where they stood.
        if (delaySpawn <= 0 || startGameTranscending) HUDUIManager.Instance.UpdateAllEventButtonsWithCheck();
        if (startGameTranscending) HUDUIManager.Instance.HideBirthdayPackButtonChecking();
        player.MoveDeeplinkTokenToRealToken();
        // An ordinary prestige gets no greeting here. The one that was resumed after a restart
        // does, but with false, which pauses the lessons meanwhile.
        if (delaySpawn <= 0) StartRoutine(CheckStartGamePopUp(true));
        else if (startGameTranscending) StartRoutine(CheckStartGamePopUp(false));
        // Cleared only after the checks above have read it, so that the next prestige counts as an
        // ordinary one.
        startGameTranscending = false;
        CurrentWaveType = WaveType.Normal;
        HUDUIManager.Instance.ChangeBossIcon(1, MonsterType.Boss, 0);
        // The saved area belongs to a run that goes on; a run after a prestige draws a new one.
        AreaManager.Instance.LoadNextArea(delaySpawn == 0 ? player.SavedAreaSettingIndex : AreaManager.RandomArea);
        GameViewManager.Instance.HideHeroSelectCircles();
        OrbsRailUIView.Instance.StartGame();
        MonstersManager.Instance.SetSaveMonster(player.SavedMonsterType);
        // The order of the cases matters: the opening wins over any saved wave, and limbo over the
        // delay. Only the last two cases spawn a wave through SpawnNextWave right here.
        if (!TutorialManager.Instance.HasStartedGame) StartOpening();
        else if (player.SavedWaveType == WaveType.Limbo) ReturnToLimbo();
        else if (delaySpawn > 0) nextWave = Tweens.After(delaySpawn, SpawnNextWave).Id(this);
        else SpawnNextWave();
    }

    /// The game was closed while the winnings burst. The balances have them already.
    static void EndInterruptedPrestige(PlayerManager player)
    {
        // Adding the negative of the balance brings it to zero: 40 and -40 leave 0. It stands
        // before the check, so it happens without waiting souls too.
        EventsManager.Instance.AddInventoryEventCurrency(-EventsManager.Instance.InventoryEventCurrency);
        if (player.TranscendingSouls <= 0) return;
        player.ClearPrestigeSlotDatas();
        player.PrestigeComplete();
    }

    /// The player left the boss before closing the game.
    void ReturnToLimbo()
    {
        // Replaces the normal wave type that StartBattle has just set, before the buttons and the
        // monsters are told.
        CurrentWaveType = WaveType.Limbo;
        HUDUIManager.Instance.UpdateWaveButtons();
        MonstersManager.Instance.LeaveBossWave();
        PlayEnterLimboEffects();
    }

    /// The story before it charges no ultimate.
    public static bool HasBattleBegun => TutorialManager.Living is { HasStartComic: true };

    /// First launch: the comic, then a boss at stage 0.
    void StartOpening()
    {
        PlayerManager.Instance.IncreaseStages(-1, 0, 0, true);
        PlayerManager.Instance.IsOfflineGoldChecked = true;
        CurrentWaveType = WaveType.Boss;
        UIManager.Instance.EnableMenuDrag(false);
        // Undoes what StartGame has just switched on.
        SaveSystem.Instance.IsSaveEnabled = false;
        OrbsRailUIView.Instance.ToggleOrbSpawn(false);
        // Subscribed before the comic is spawned, so its end can't be missed.
        TutorialManager.Instance.OnComicFinish += Tutorial_OnComicFinish;
        TutorialManager.Instance.HasStartComic = false;
        TutorialManager.Instance.SpawnComic(0);
    }

    /// <summary>
    /// Removes itself first, so it runs once for each opening. HasStartComic is true again before
    /// the wave spawns, and with it HasBattleBegun. The wave is a boss because StartOpening left
    /// that type in place.
    /// </summary>
    void Tutorial_OnComicFinish()
    {
        TutorialManager.Instance.OnComicFinish -= Tutorial_OnComicFinish;
        TutorialManager.Instance.StartTutorial();
        TutorialManager.Instance.HasStartComic = true;
        SpawnNextWave();
        OrbsRailUIView.Instance.ToggleOrbSpawn(false);
    }

    void ReturnToSlotResults()
    {
        BeginTranscending();
        var player = PlayerManager.Instance;
        // The same test as in AreSlotResultsPending, without the purchases: the flag is false when
        // they alone are left to show.
        player.HidePrestigeSlotDatas(player.PrestigeSlotIndex <= player.PrestigeSlotDatas.Count || !player.AdsSlotDataCompleted);
        player.HideIapSlotDatas();
        foreach (var hero in HeroesManager.Instance.Heroes) hero.PlayAnimation(hero.HeroSettings.IdleAnimationAsset, true);
        ShowPrestigeScene();
        StartRoutine(PrestigeReturnCoroutine(false));
    }

    /// <summary>
    /// The heroes are reset before the scene is shown and the choice begins, so a half-made
    /// selection starts over.
    /// </summary>
    void ReturnToHeroSelection()
    {
        BeginTranscending();
        HeroesManager.Instance.PrestigeReset();
        PlayerManager.Instance.HidePrestigeSlotDatas(true);
        ShowPrestigeScene();
        HUDUIManager.Instance.ToggleHeroBirthdayButton(true);
        BeginHeroSelection();
    }

    /// The souls of the prestige wait outside the balance until it is complete.
    void BeginTranscending()
    {
        CurrentGameScene = GameScene.Transcend;
        EndRun();
        startGameTranscending = true;
        UIManager.Instance.Hide(0);
        TogglePause(true);
        OrbsRailUIView.Instance.ToggleOrbSpawn(false);
        // Example: a balance of 100 with 30 souls waiting becomes 70.
        PlayerManager.Instance.AddSouls(-PlayerManager.Instance.TranscendingSouls);
        // The new run's area follows on it.
        AreaManager.Instance.LoadNextArea(PlayerManager.Instance.SavedAreaSettingIndex);
    }

    /// <summary>
    /// The common look of both returns. BeginTranscending has to come first, as it loads the area
    /// whose background is replaced here.
    /// </summary>
    static void ShowPrestigeScene()
    {
        var view = GameViewManager.Instance;
        view.HideHeroSelectCircles();
        view.InitPrestigeMoveGlow();
        view.SetBackgroundSprite(true);
        view.ChangePerksPetsLayering(true, BehindScene);
        HUDUIManager.Instance.ToggleShowInventoryArcana(true);
    }

    /// <summary>
    /// Reads stage and wave type when it runs, not when it is scheduled: a delayed wave follows
    /// whatever they are by then.
    /// </summary>
    void SpawnNextWave() => MonstersManager.Instance.SpawnNewWave(PlayerManager.Instance.Stage, CurrentWaveType, true);
}
