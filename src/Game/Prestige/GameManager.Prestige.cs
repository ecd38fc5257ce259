/*
 * Leads a prestige from the wish to the choice of the new team. Prestige starts PrestigeCoroutine,
 * which takes the screen, stops the battle, hides the scene behind white and asks the server.
 * Success is worked out by BeginNewRun, which resets the managers, saves and opens the hero
 * selection. Any failure but an outdated version goes to GoOnWithOldRun, which takes back what the
 * coroutine did to the scene. EndRun and GoOn are a pair: whatever ends the run must reach GoOn
 * later, or the screen stays taken.
 */
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The run ends for souls: the heroes leave, the server says what it has brought, and a new team is chosen.
partial class GameManager
{
    const float HideTime = 0.3f, LoopFades = 4, DimTime = 1, DimAlpha = 0.5f, WhiteTime = 1.5f, SelectionAfter = 2;
    const float BehindScene = 1001, SelectionCameraY = -330, CameraTime = 0.5f;

    AudioSource? prestigeAudioSource;
    /// <summary>
    /// The first ends with the server's answer, the last only with GoOn, so neither can stand in
    /// for the other. The middle one tells whether the loop is meant to sound.
    /// </summary>
    bool isPrestigeStarting, isPrestigeHeard, isRunOver;

    /// From the wish for a prestige until the new run's battle. Lessons wait meanwhile.
    public bool IsInPrestige => isPrestigeStarting || CurrentGameScene == GameScene.Transcend;

    /// What still flies when a prestige begins strikes nobody any more.
    public static bool IsRunOver => Living is { isRunOver: true };

    public void Prestige(bool isSuperPrestige, int soulEventMultiplier)
    {
        if (IsInPrestige) return;
        // Set before the routine starts, because that may wait long for the screen, and a second
        // wish in the meantime must be dropped.
        isPrestigeStarting = true;
        StartRoutine(PrestigeCoroutine(isSuperPrestige, soulEventMultiplier));
    }

    IEnumerator<Wait> PrestigeCoroutine(bool isSuperPrestige, int soulEventMultiplier)
    {
        var view = GameViewManager.Instance;
        // EndRun follows without a further wait, so nobody else can take the screen in between.
        yield return Wait.Until(static () => !ScreenHold.Instance.IsTaken);
        EndRun();
        // What has opened since the wish.
        PopUpManager.Instance.TerminateAllPop();
        UIManager.Instance.HideMenu();
        UIManager.Instance.blockInputOverlay.SetActive(true);
        UIManager.Instance.Hide(HideTime);
        TogglePause(true);
        // Comes after the pause: the battle stands still, but the heroes must be able to move for
        // their float.
        ToggleAnimationPause(false);
        OrbsRailUIView.Instance.ToggleOrbSpawn(false);
        foreach (var hero in HeroesManager.Instance.Heroes)
        {
            hero.ApplyTemporaryInvulnerability(1, false);
            hero.CheckAliveBeforePrestige();
        }
        // Remembered before ReturnFromLimbo, which may change the wave; the wait further down
        // still needs to know it.
        bool isInLimbo = CurrentWaveType == WaveType.Limbo;
        // The boss comes only if there is no prestige after all.
        if (isInLimbo) ReturnFromLimbo();
        AudioManager.Instance.PlayAudio(AudioItem.SFX_PRESTIGE_START);
        AudioManager.Instance.TransitionToSnapshot(AudioSnapshot.PRESTIGE);
        PlayPrestigeLoopAudio(LoopFades);
        yield return Wait.Seconds(isInLimbo ? 1.5f : 1);
        yield return Wait.For(view.ShowBlackOverlayBackground(DimTime, DimAlpha));
        view.PrestigeStartGlow();
        foreach (var hero in HeroesManager.Instance.Heroes)
        {
            hero.PlayPrestigeFloatAnimation(true);
            // He rises into his bars, which would cover his face.
            hero.ToggleUI(false);
        }
        yield return Wait.Seconds(0.5f);
        yield return Wait.For(view.ShowWhiteOverlay(WhiteTime));
        // Only now that the white covers everything, so nobody sees the heroes vanish or the
        // layers change.
        ToggleHeroes(false);
        view.HideBlackOverlayBackground(0.1f);
        view.ChangePerksPetsLayering(true, BehindScene);
        AskForPrestige(isSuperPrestige, soulEventMultiplier);
    }

    void EndRun()
    {
        isRunOver = true;
        ScreenHold.Instance.Take(ScreenHolder.Prestige);
    }

    /// With the new run or, if nothing came of the prestige, with the old one.
    void GoOn()
    {
        isRunOver = false;
        ScreenHold.Instance.GiveBack(ScreenHolder.Prestige);
    }

    static void ToggleHeroes(bool on)
    {
        foreach (var hero in HeroesManager.Instance.Heroes) hero.GameObject.SetActive(on);
    }

    void AskForPrestige(bool isSuperPrestige, int soulEventMultiplier)
    {
        var player = PlayerManager.Instance;
        // The first spin is free.
        if (player.FateToken < 1 && !TutorialManager.Instance.HasUnlockSlotMachine) player.AddFateToken(1);
        // What still flies belongs to the old run.
        Pending.Settle();
        // The tokens are counted here, after the free one was added, so a player who had none and
        // doesn't know the machine yet is reported with 1. The prestige sent is the number before
        // this one; BeginNewRun raises it.
        ServerManager.Instance.Prestige(player.Prestige, player.Stage, GlobalStatManager.Instance.GetStatAmount(PrestigeArcanaIncrease), player.CurrentPrestigeMasks, player.FateToken,
            isSuperPrestige, soulEventMultiplier, ShopManager.Instance.IsSubscriptionActive, EventsManager.Instance.CheckIsEventActive(EventCode.PickUp),
            ServerManager.Book<PrestigeReturnData>(BeginNewRun, PrestigeCallback));
    }

    /// <summary>
    /// Gives back the input and ends the starting phase whatever the answer was. On success the
    /// rest is up to BeginNewRun. An outdated version gets its message only, and the old run isn't
    /// taken up again.
    /// </summary>
    void PrestigeCallback(ServerManager.PlayerActionResult result)
    {
        isPrestigeStarting = false;
        UIManager.Instance.blockInputOverlay.SetActive(false);
        if (result.isSuccess) return;
        GameViewManager.Instance.CancelPrestigeSouls();
        if (result.status == PlayerActionStatus.VERSION_TOO_LOW) UIManager.ShowVersionOutdated();
        else GoOnWithOldRun(result);
    }

    /// <summary>
    /// Mirrors PrestigeCoroutine: each thing hidden, lifted, relayered or paused there has its
    /// counterpart here. A step added there that outlasts it needs one too.
    /// </summary>
    void GoOnWithOldRun(ServerManager.PlayerActionResult result)
    {
        var view = GameViewManager.Instance;
        view.HideWhiteOverlay(1);
        ToggleHeroes(true);
        foreach (var hero in HeroesManager.Instance.Heroes)
        {
            hero.PlayAnimationAndIdle(hero.HeroSettings.FloatDownAnimationAsset, true);
            hero.ToggleUI(true);
        }
        view.PrestigeStopGlow();
        view.ChangePerksPetsLayering(false, BehindScene);
        EndPrestigeAudio();
        UIManager.Instance.Show(HideTime);
        // He comes now whom the team had left before it.
        if (CurrentWaveType is WaveType.MiniBoss or WaveType.Boss && MonstersManager.Instance.MonsterCount == 0) HUDUIManager.Instance.PlayBossMessage();
        TogglePause(false);
        OrbsRailUIView.Instance.ToggleOrbSpawn(true);
        UIManager.ShowPlayerActionErrorResultPopUp(result);
        GoOn();
    }

    /// All in one step, so that every save shows either the old run or the new one.
    void BeginNewRun(PrestigeReturnData brought)
    {
        var (player, heroes, view) = (PlayerManager.Instance, HeroesManager.Instance, GameViewManager.Instance);
        // Settled once before the request already; this takes in what has come up while the answer
        // was on its way.
        Pending.Settle();
        player.IncreasePrestige(1);
        // Has to come before `player.PrestigeReset`, while Stage still tells how far the ended run
        // got.
        TrackStageShare(player.Stage, player.MaxStage);
        Tweens.Kill(this);
        // An ultimate may have slowed it.
        Clock.Scale = 1;
        // The server names the price, and it is taken off here: 50 becomes AddGem(-50). At 0
        // nothing is booked as spent.
        if (brought.gemCost > 0)
        {
            player.AddGem(-brought.gemCost);
            AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Transcend, "Super", brought.gemCost);
        }
        (CurrentGameScene, CurrentWaveType) = (GameScene.Transcend, WaveType.Normal);
        HUDUIManager.Instance.UpdateWaveButtons();
        GodsManager.Instance.PrestigeReset();
        OrbsRailUIView.Instance.PrestigeReset();
        player.PrestigeReset(brought);
        MonstersManager.Instance.PrestigeReset();
        UIManager.Instance.PrestigeReset();
        heroes.ResetAllHeroesUltimateCharge();
        MissionManager.Instance.PrestigeReset();
        view.SetBackgroundSprite(true);
        HUDUIManager.Instance.ToggleShowInventoryArcana(true);
        HUDUIManager.Instance.ToggleHeroBirthdayButton(true);
        view.HideWhiteOverlay(WhiteTime);
        view.PrestigeMoveGlow();
        heroes.PrestigeReset();
        Tweens.AfterReal(SelectionAfter, () =>
        {
            BeginHeroSelection();
            SaveGame(true);
        });
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.SoulsEarnedBF, new BigFloat(brought.souls));
        // The count was raised above, so 1 means that this was the first prestige.
        if (player.Prestige == 1) UnlockEventsOfPrestige();
        // Runs before the delayed step above. Whoever closes the game in the two seconds until the
        // hero selection therefore finds the new run saved.
        SaveGame(false);
    }

    static void TrackStageShare(int stage, int maxStage)
    {
        // The cast keeps the division from being cut to whole numbers. Rounding up lifts a share
        // into the next band: 189 of 200 is 94.5, counts as 95 and lands in "95-99", and 199 of
        // 200 counts as 100 and lands in "Above100". The bands are tried from the top, so a lower
        // bound is enough for each.
        float percent = MathF.Ceiling((float)stage / maxStage * 100);
        string band = percent switch { >= 100 => "Above100", >= 95 => "95-99", >= 90 => "90-94", >= 85 => "85-89", _ => "0-84" };
        AnalyticsManager.TrackDesignEvent("Transcend:StagePercent:" + band, percent);
    }

    void UnlockEventsOfPrestige()
    {
        // The events open without a window of their own; clearing the mark leaves the check for
        // pop-ups to be made again.
        EventPopUpIsChecked = false;
        EventsManager.Instance.UnlockEventInGame(EventCode.TranscendBonus, showPopUp: false, isPreset: true);
        EventsManager.Instance.UnlockEventInGame(EventCode.OrbTournament, showPopUp: false, isPreset: true);
    }

    void BeginHeroSelection()
    {
        UIManager.Instance.ShowBottomPrestigePanel();
        UIManager.Instance.StartHeroSelection();
        GameViewManager.Instance.ShowHeroSelectCircles();
        // Listeners hear of the selection only when the camera has arrived, half a second later.
        Camera.Battle.Transform.LocalMoveYTo(SelectionCameraY, CameraTime).OnComplete(OnPrestigeHeroSelection.Raise);
    }

    void PlayPrestigeLoopAudio(float fadeTime)
    {
        // Set before the source is looked for, so it holds even if none can be made.
        isPrestigeHeard = true;
        // Made once and used again for later prestiges. If it couldn't be made, the next prestige
        // tries again.
        if (prestigeAudioSource == null)
        {
            prestigeAudioSource = AudioManager.Instance.CreateNewAudioSource(AudioItem.SFX_PRESTIGE_LOOP, true);
            prestigeAudioSource?.Transform.SetParent(Transform);
        }
        if (prestigeAudioSource == null) return;
        // A fade-out of the last prestige may still be running, and the Stop at its end would
        // silence the new loop.
        Tweens.Kill(prestigeAudioSource);
        prestigeAudioSource.Volume = 0;
        prestigeAudioSource.VolumeTo(1, fadeTime);
        prestigeAudioSource.Play();
    }

    /// <summary>
    /// Serves both ways out: the return to the old run and the start of the new one.
    /// </summary>
    void EndPrestigeAudio()
    {
        isPrestigeHeard = false;
        AudioManager.Instance.TransitionToSnapshot(AudioSnapshot.BATTLE);
        if (prestigeAudioSource == null) return;
        // The fade-in takes four seconds and may not be over; left alone, it would pull the volume
        // up against the fade-out.
        Tweens.Kill(prestigeAudioSource);
        prestigeAudioSource.VolumeTo(0, 0.5f).OnComplete(prestigeAudioSource.Stop);
    }
}
