/*
 * Answers the deaths of monsters and leads the player from wave to wave and stage to stage. Load
 * hooks the handlers to MonstersManager: each death gives its sound, statistic and reward, and the
 * death of the whole wave decides what comes next. CurrentWaveType steers this. The last normal
 * wave turns it to a boss kind, a won boss turns it back to Normal, and SpawnNextWave runs after a
 * wait that is longer when the area changes.
 */
namespace Trovanites.Game;

partial class GameManager
{
    /// <summary>
    /// AreaChangeWait is just longer than the 1.55 seconds after which StageTransitionEffect swaps
    /// the background, so the wave comes onto the new ground. It is added to the usual wait between
    /// waves.
    /// </summary>
    const float AreaChangeWait = 1.6f, VoidCountUp = 1.5f, VoidCountUpAfter = 2;

    /// A team burst knows its last wave before the first one comes, so whoever stands there decides.
    static void MonstersManager_OnWaveSpawned() =>
        AudioManager.Instance.PlayAudio(MonstersManager.Instance.Boss != null ? AudioItem.SFX_MONSTER_BOSS_ENTER : AudioItem.SFX_MONSTER_ENTER);

    void MonstersManager_OnMonsterDeath(Monster monster)
    {
        if (monster.Type == MonsterType.Mask) PlayerManager.Instance.AddMaskMonsterKilled(1);
        // He pays as he falls. Who leaves the game before the next wave doesn't meet him again.
        if (monster.Type == MonsterType.Jester) PlayerManager.Instance.DefeatedJester();
        // Each death counts in one career statistic only: a golden or mask monster doesn't also
        // count as a normal one. Jester and void monsters count as bosses.
        var (sound, career) = monster.Type switch
        {
            MonsterType.Boss or MonsterType.MiniBoss or MonsterType.Jester => (AudioItem.SFX_MONSTER_DEATH_NORMAL, StatisticsManager.CareerStats.BossesDefeatedL),
            MonsterType.Golden => (AudioItem.SFX_MONSTER_DEATH_GOLDEN, StatisticsManager.CareerStats.GoldenMonstersDefeatedL),
            MonsterType.Mask => (AudioItem.SFX_MONSTER_DEATH_MASK, StatisticsManager.CareerStats.MaskMonstersDefeatedL),
            MonsterType.Void => (AudioItem.SFX_MONSTER_DEATH_VOID, StatisticsManager.CareerStats.BossesDefeatedL),
            _ => (AudioItem.SFX_MONSTER_DEATH_NORMAL, StatisticsManager.CareerStats.MonstersDefeatedL),
        };
        AudioManager.Instance.PlayAudio(sound);
        // The void monster counts as a boss above but falls without this second sound.
        if (monster.Type is MonsterType.Boss or MonsterType.MiniBoss or MonsterType.Jester) AudioManager.Instance.PlaySound("SFX_BOSS_FALL", AudioChannel.BATTLE_CENTER);
        StatisticsManager.Instance.UpdateCareerStats(career, 1L);
    }

    /// `last` is null when a boss was left.
    void MonstersManager_OnAllMonstersDead(Monster? last)
    {
        // A team burst leaves at once: no stage or wave is won here and no next wave is scheduled.
        if (CurrentGameScene == GameScene.TeamBurst) return;
        float extraWait = 0;
        // Before the tutorial lets the game start, no branch applies: the wave counter stays, yet
        // the next wave is still scheduled below.
        if (CurrentWaveType is WaveType.MiniBoss or WaveType.Boss) extraWait = BossWaveWon(last);
        else if (CurrentWaveType == WaveType.Limbo) MonstersManager.Instance.LoadNextAreaAssets();
        else if (TutorialManager.Instance.HasStartedGame) NormalWaveCleared();
        HUDUIManager.Instance.UpdateWaveButtons();
        // After a void monster no wave is scheduled here. A null `last` differs from Void, so
        // leaving a boss does schedule one.
        if (last?.Type != MonsterType.Void) ScheduleNextWave(extraWait + Content.Game.WaveWaitDuration);
    }

    Tween? nextWave;

    /// At most one waits: a new one replaces it.
    void ScheduleNextWave(float wait)
    {
        // Without this, two calls within one wait would spawn two waves.
        nextWave?.Kill();
        nextWave = Tweens.AfterReal(wait, SpawnNextWave).Id(this);
    }

    /// <summary>
    /// The counter stops at TotalWaves. With 10 waves, clearing the ninth leads to wave 10, while
    /// clearing the tenth leaves the counter alone and makes the next wave a boss.
    /// </summary>
    void NormalWaveCleared()
    {
        MonstersManager.Instance.LoadNextAreaAssets();
        var player = PlayerManager.Instance;
        if (player.CurrentWave < player.TotalWaves) player.IncreaseWaves(1, 0, 0, false);
        else
        {
            CurrentWaveType = BossKind(player.Stage);
            HUDUIManager.Instance.PlayBossMessage();
        }
    }

    /// <summary>
    /// Were an area 5 stages long, stages 5 and 10 would end with a Boss and those between with a
    /// MiniBoss.
    /// </summary>
    internal static WaveType BossKind(int stage) => stage % AreaManager.NEWAREA_STAGE_COUNT == 0 ? WaveType.Boss : WaveType.MiniBoss;

    /// Answers the seconds until the new area stands.
    float BossWaveWon(Monster? last)
    {
        var player = PlayerManager.Instance;
        bool isBoss = CurrentWaveType == WaveType.Boss, isWarp = last?.Type == MonsterType.Void;
        // Reckoned before the stage rises, since the skipping rules look ahead from the stage just
        // won.
        int stages = StagesWonBy(last, player.Stage);
        // After a mini-boss the icon changes only if the stage arrived at has a jester. A null
        // `last` is shown as a Boss.
        if (isBoss ? player.Stage != 1 : player.IsJesterWave(player.Stage + stages)) HUDUIManager.Instance.ChangeBossIcon(stages, last?.Type ?? MonsterType.Boss, 0);
        // A warp counts up only after two seconds, but SaveGame below runs at once. LedOn
        // therefore states the same gain as a change to the saved data.
        if (isWarp) Tweens.AfterReal(VoidCountUpAfter, Pending.Promise(() => player.IncreaseStages(stages, VoidCountUp, 0, true), LedOn(stages)));
        else player.IncreaseStages(stages, 0, 0, true);
        float wait = 0;
        if (isBoss && player.Stage != 1)
        {
            GameViewManager.Instance.StageTransitionEffect();
            AreaManager.Instance.LoadNextArea(AreaManager.RandomArea);
            wait = AreaChangeWait;
        }
        UnlockEvents(player);
        // The next cleared wave must go through NormalWaveCleared again.
        CurrentWaveType = WaveType.Normal;
        SaveGame(true);
        return wait;
    }

    /// <summary>
    /// A jester gives one stage whatever the skipping ability says. A warp adds its distance less
    /// one to the ordinary gain: distance 5 with a gain of 3 makes 7. Null counts as an ordinary
    /// boss.
    /// </summary>
    int StagesWonBy(Monster? fallen, int stage) => fallen?.Type switch
    {
        MonsterType.Void => WarpFrom(stage),
        MonsterType.Jester => 1,
        _ => GetStagesIncreased(stage),
    };

    /// The stages that a void monster's warp leads on.
    int WarpFrom(int stage) => GetStagesIncreased(stage) + PlayerManager.Instance.VoidWarpDistance - 1;
    /// <summary>
    /// Adds to the stage in the save, not to the player's present one: saved stage 20 and 3 stages
    /// give stage 23, wave 1.
    /// </summary>
    static Action<PlayerLocalSaveData> LedOn(int stages) => saved => (saved.stage, saved.wave) = (saved.stage + stages, 1);

    static void UnlockEvents(PlayerManager player)
    {
        var events = EventsManager.Instance;
        // Nothing here remembers earlier unlocks, so an open event whose stage is reached is
        // unlocked again after each won boss wave.
        foreach (var kind in Content.Events.Kinds.Where(static k => k.UnlockStage > 0))
        {
            var code = kind.Code;
            int reached = kind.ByPresentStage ? player.Stage : player.MaxStage;
            // The shop has no opening time of its own here: it follows the PickUp event.
            if (reached < kind.UnlockStage || !events.CheckIsEventOpen(code == EventCode.PickUpShop ? EventCode.PickUp : code)) continue;
            if (code == EventCode.PickUpShop) SendTraderOn(events, FairyManager.Instance);
            events.UnlockEventInGame(code, false);
        }
    }

    /// The first trader comes with his shop, not before it.
    static void SendTraderOn(EventsManager events, FairyManager fairy)
    {
        // Acts only while the trader is due but his object isn't out. The flag set below makes
        // later calls stop here.
        if (events.TriggerFirstEventTrader || fairy.EventTraderObjIsActive || !fairy.IsEventTraderActive) return;
        events.TriggerFirstEventTrader = true;
        fairy.SetEventTraderActive(false);
    }

    /// A won boss leads one stage on; with the skipping ability up to three, but never past the jester.
    public int GetStagesIncreased(int currentStage)
    {
        double skipUntil = GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.SkipMonsterStage);
        var player = PlayerManager.Instance;
        // The ability works only below the stage `skipUntil`. With 100, stage 100 gives 1.
        if (skipUntil <= 0 || skipUntil <= currentStage || player.IsJesterWave(currentStage + 1)) return 1;
        // Three stages in the lower half, two in the upper: with 100, stage 49 gives 3 and stage
        // 50 gives 2. A jester two stages ahead also limits it to 2, so that he is met and not
        // jumped over.
        return skipUntil * 0.5 <= currentStage || player.IsJesterWave(currentStage + 2) ? 2 : 3;
    }
}
