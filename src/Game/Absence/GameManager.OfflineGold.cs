/*
 * Settles what happened while the player was away. CheckOfflineGold waits until the screen is free
 * and leaves early when nothing is due; otherwise SimulateStages estimates the progress,
 * AdvanceStages books it and IdleGold adds to UncollectedOfflineGold. IsOfflineGoldChecked marks
 * an absence as counted, so that a repeated call doesn't pay it twice. OpenOrRefreshIdleGoldPopUp
 * sums stages and masks on the player and shows them in one window, which idleGoldPopUp holds
 * until it closes.
 */
namespace Trovanites.Game;

/// The run goes on while the game is closed: stages for those who have prestiged, gold for all.
partial class GameManager
{
    internal const int FirstStageWithIdleGold = 15;
    /// <summary>
    /// In seconds: a wave or a boss takes at least 10, and a boss that would take more than 30
    /// stops the team.
    /// </summary>
    const double WaveAtLeast = 10, BossWithin = 30;

    IdleGoldPopUp? idleGoldPopUp;
    /// An absence may have to wait for the screen until it counts. What is played by then isn't part of it.
    DateTime absenceEnd;

    internal static bool FindsIdleGold => PlayerManager.Instance.MaxStage >= FirstStageWithIdleGold;

    bool SkipCheckOfflineGold =>
        !TutorialManager.Instance.HasStartedGame || !FindsIdleGold || PlayerManager.Instance.TranscendingSouls > 0 || IsReturnFromPrestige;

    public void CheckOfflineGoldQueue() => CheckOfflineGold(false);

    /// The window that shows what came in, if there is one.
    public IdleGoldPopUp? CheckOfflineGold(bool isStartGame)
    {
        var player = PlayerManager.Instance;
        // A return from prestige needn't wait, as it ends in the branch below without a window.
        // The call that was put off comes back with isStartGame false.
        if (ScreenHold.Instance.IsTaken && !IsReturnFromPrestige)
        {
            ScreenHold.Instance.Await(CheckOfflineGoldQueue);
            return null;
        }
        if (SkipCheckOfflineGold)
        {
            player.IsOfflineGoldChecked = true;
            if (!IsReturnFromPrestige) HeroesManager.Instance.CheckOfflineUltimateCharge();
            // Used up here, so that a prestige skips one check and not the later ones.
            IsReturnFromPrestige = false;
            return null;
        }
        if (player.IsOfflineGoldChecked) return null;
        double away = (absenceEnd - player.LastLoginTime).TotalSeconds;
        if (DebugTools.AlwaysGetIdleProgress) away = Math.Max(away, 3600);
        if (away <= IDLE_GOLD_THRESHOLD)
        {
            if (!isStartGame) HeroesManager.Instance.CheckOfflineUltimateCharge();
            player.IsOfflineGoldChecked = true;
            // Too short an absence brings nothing new, but gold left from an earlier one still
            // opens the window, unless it is open already.
            if (player.UncollectedOfflineGold >= 1 && !idleGoldPopUp.Exists()) OpenOrRefreshIdleGoldPopUp(0, 0);
            return idleGoldPopUp;
        }
        int stages = SimulateStages(Math.Min(away, OFFLINE_GOLD_TIME_LIMIT));
        if (stages >= 1 && player.Prestige >= 1)
        {
            OpenOrRefreshIdleGoldPopUp(stages, 0);
            CheckEventPopUps();
            isStageAdvancedOnStart = true;
            // The masks are known only after AdvanceStages has run, so the window is told twice.
            // The counts are added up, hence the 0 for what the other call reports.
            OpenOrRefreshIdleGoldPopUp(0, AdvanceStages(stages));
        }
        // Comes after AdvanceStages, so the gold is reckoned with the stage that was reached, and
        // before the refresh that shows the sum.
        player.UncollectedOfflineGold += IdleGold(away);
        HeroesManager.Instance.CheckOfflineUltimateCharge();
        player.IsOfflineGoldChecked = true;
        if (player.UncollectedOfflineGold >= 1) OpenOrRefreshIdleGoldPopUp(0, 0);
        return idleGoldPopUp;
    }

    /// How far the team would have come.
    int SimulateStages(double left)
    {
        var player = PlayerManager.Instance;
        BigFloat damage = 0;
        foreach (var hero in HeroesManager.Instance.Heroes) damage += hero.AverageDps;
        // The divisions below need damage above 0.
        if (damage <= 0) return 0;
        // With 10 waves in all and the 4th running, 10 - 4 + 1 = 7 are left, the current one
        // included.
        int stage = player.Stage, waves = player.TotalWaves - player.CurrentWave + 1, limit = player.MaxStage;
        // Until the jester is shown, the limit is the first jester stage that isn't below the
        // current stage. With JesterStage 5, a step of 10 and stage 12, that is 15.
        if (!player.IsJesterShown) for (limit = player.JesterStage; limit < stage;) limit += AreaManager.NEWAREA_STAGE_COUNT;
        while (stage < limit && left > 0)
        {
            if (waves > 0)
            {
                // All waves left in the stage are charged at once: if a monster takes 3 seconds, 7
                // waves still cost 7 * 10 = 70. Then the loop looks at the time again before the
                // boss.
                left -= Math.Max((FormulaCalculations.CalculateMonsterHealth(stage, MonsterType.Normal) / damage).ToDouble(), WaveAtLeast) * waves;
                waves = 0;
                continue;
            }
            double boss = (FormulaCalculations.CalculateMonsterHealth(stage, MonsterType.Boss) / damage).ToDouble();
            if (boss > BossWithin) break;
            // A boss begun with time left counts as beaten, even if this takes `left` below 0.
            left -= Math.Max(boss, WaveAtLeast);
            stage += GetStagesIncreased(stage);
            waves = player.TotalWaves;
        }
        // One step can be several stages long and pass the limit. From 48 to 53 with a limit of
        // 50, only 2 count.
        return Math.Min(stage, limit) - player.Stage;
    }

    /// <summary>
    /// Books the stages on the player, clears the old wave, and returns how many masks came in.
    /// </summary>
    int AdvanceStages(int stages)
    {
        var player = PlayerManager.Instance;
        if (CurrentWaveType == WaveType.Limbo) PlayExitLimboEffects();
        // Who stands there belongs to the old stage. A mask monster is among those that are counted below.
        CurrentWaveType = WaveType.Limbo;
        MonstersManager.Instance.LeaveBossWave();
        // Asked before IncreaseStages, while player.Stage is still the old one; afterwards
        // `stages` would be added twice.
        if (player.IsJesterWave(player.Stage + stages)) HUDUIManager.Instance.ChangeBossIcon(stages, MonsterType.Boss, 0);
        player.IncreaseStages(stages, 0, 0, true);
        MonstersManager.Instance.SaveMonsterType = MonsterType.Normal;
        CurrentWaveType = player.SavedWaveType = WaveType.Normal;
        HUDUIManager.Instance.UpdateWaveButtons();
        int before = player.UnidentifiedMasks;
        // Masks already held count towards the limit: with 2 held and a limit of 5, at most 3 come
        // in.
        while (player.HasPassedMaskDropStage && player.UnidentifiedMasks < UNIDENTIFIED_MASK_CLAIM_LIMIT)
        {
            player.AddMaskMonsterKilled(1);
            player.IncreaseUnidentifiedMask(1, false);
        }
        int masks = player.UnidentifiedMasks - before;
        if (masks > 0) HUDUIManager.Instance.ToggleNewMaskClaimButton(player.UnidentifiedMasks > 0, true);
        return masks;
    }

    static BigFloat IdleGold(double away)
    {
        var player = PlayerManager.Instance;
        // Monsters pay without a boost that is over.
        var (boosted, factor) = MidasManager.Instance.BoostThatEndedAfter(player.LastLoginTime);
        var gold = player.GetCurrentStageMonsterGold();
        // The absence is split in two. Of 3600 seconds with 600 boosted by a factor of 3, the 600
        // are reckoned and multiplied by 3, the other 3000 plainly; the idle gold stat then raises
        // both.
        var total = boosted > 0 ? BigFloat.Round(FormulaCalculations.CalculateIdleGold(gold, boosted) * factor) : 0;
        return (total + FormulaCalculations.CalculateIdleGold(gold, away - boosted)) * GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.IdleGoldIncrease);
    }

    /// For a watched video.
    public void DoubleOfflineGold(Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.ClaimAdReward(ServerManager.Book<ShopReturnData>(given =>
        {
            var player = PlayerManager.Instance;
            // Only gold that wasn't doubled before is added again. 100 becomes 200, and both
            // values are then 200; if a later absence brings 50, the next video makes 250 + (250 -
            // 200) = 300.
            player.UncollectedOfflineGold += player.UncollectedOfflineGold - player.DoubledOfflineGold;
            player.DoubledOfflineGold = player.UncollectedOfflineGold;
            ShopManager.Instance.AddVipPointsReward(given);
            SaveGame(false);
        }, callback));

    /// Tells of all absences since the gold was last collected. The counts are what has just come in.
    void OpenOrRefreshIdleGoldPopUp(int stages, int masks)
    {
        var player = PlayerManager.Instance;
        (player.OfflineStages, player.OfflineMasks) = (player.OfflineStages + stages, player.OfflineMasks + masks);
        if (idleGoldPopUp.Exists()) { idleGoldPopUp.RefreshPopUp(player.OfflineStages, player.OfflineMasks); return; }
        var kind = player.Prestige <= 0 ? PopupWindowType.IDLE_GOLD : PopupWindowType.IDLE_PROGRESS;
        idleGoldPopUp = PopUpManager.Instance.OpenPop(kind, new IdleGoldPopUp.Data(player.OfflineStages, player.OfflineMasks), PopInsertType.QUEUE) as IdleGoldPopUp;
        // The counts are on the player by now, so a later window can still tell of them.
        if (idleGoldPopUp == null) return;
        idleGoldPopUp.onCloseCallback += IdleGoldPopUp_CloseCallback;
        Greet(idleGoldPopUp, kind);
    }

    void IdleGoldPopUp_CloseCallback()
    {
        // Forgotten, so that the next absence opens a new window instead of refreshing the closed
        // one.
        idleGoldPopUp = null;
        if (!TutorialManager.Instance.HasUnlockDailyQuest && MissionManager.IsOpen) TutorialManager.Instance.StartDailyQuestTutorial();
    }
}
