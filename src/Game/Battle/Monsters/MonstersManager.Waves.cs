/*
 * Turns a stage and a wave type into monsters on the ground. SpawnNewWave clears the old wave,
 * ChooseWave picks the line-up, LevelOf sets the level, and Spawn fetches, prepares and shows each
 * monster with its card. While an area is still loading, the request waits in a routine, and a
 * newer request replaces it. The saved monster type decides whether an unfinished boss fight
 * brings back the same kind.
 */
namespace Trovanites.Game;

partial class MonstersManager
{
    Routine? waitingSpawn;

    public void SpawnNewWave(int stage, GameManager.WaveType waveType, bool considerVoid)
    {
        // A request made during a pause is dropped, not kept for later.
        if (GameManager.Instance.IsPause) return;
        if (!doneLoading || currentMonsterWaveGroup == null)
        {
            waitingSpawn?.Stop();
            waitingSpawn = StartRoutine(WaitSpawnNewWave(stage, waveType));
            return;
        }
        RemoveAll();
        monsters.Clear();
        stunnedOnce.Clear();
        CurrentWaveTotalGold = 0;
        BossTimer = null;
        var places = GameViewManager.Instance.monsterPositions;
        if (waveType is GameManager.WaveType.Normal or GameManager.WaveType.Limbo) places = RandomEx.Shuffle(places);
        var datas = ChooseWave(stage, waveType, considerVoid).MonsterDatas;
        int level = LevelOf(stage);
        for (int i = 0; i < datas.Length; i++) Spawn(datas[i], i, level, places);
        OnWaveSpawned.Raise();
    }

    IEnumerator<Wait> WaitSpawnNewWave(int stage, GameManager.WaveType waveType)
    {
        yield return Wait.Until(() => doneLoading && currentMonsterWaveGroup != null);
        // Cleared before the spawn: SpawnNewWave calls RemoveAll, which stops the routine held in
        // waitingSpawn, and that would be this very one.
        waitingSpawn = null;
        SpawnNewWave(stage, waveType, true);
    }

    static bool IsFirstRun => PlayerManager.Instance.Prestige <= 0;

    MonsterWaveSettings ChooseWave(int stage, GameManager.WaveType waveType, bool considerVoid)
    {
        var waves = currentMonsterWaveGroup!.Waves;
        var player = PlayerManager.Instance;
        if (IsFirstRun && player.Stage == GOLDEN_MONSTER_UNLOCK_STAGE && player.CurrentWave == 1) return RandomEx.Choice(waves.GoldenMonsterWaves);
        switch (waveType)
        {
            case GameManager.WaveType.MiniBoss:
                // Where considerVoid allows it, a saved kind outranks the player's state: with
                // Void saved the void monster returns, with MiniBoss saved it stays away even if
                // IsVoidMonsterWave says yes. Other saved values leave the decision to that call.
                bool isVoid = considerVoid && (saveMonsterType == MonsterType.Void || saveMonsterType != MonsterType.MiniBoss && player.IsVoidMonsterWave());
                return isVoid ? waves.VoidMonsterWave : RandomEx.Choice(waves.MiniBossWaves);
            case GameManager.WaveType.Boss:
                bool isJester = saveMonsterType == MonsterType.Jester || saveMonsterType != MonsterType.Boss && player.IsJesterWave(stage);
                return isJester ? waves.JesterMonsterWave : waves.BossWave;
            default:
                if (player.IsMaskMonsterWave) return waves.MaskMonsterWave;
                if (CheckIsGoldenMonsterWave()) return RandomEx.Choice(waves.GoldenMonsterWaves);
                if (!IsFirstRun || player.Stage > BEGINNER_WAVE3) return RandomEx.Choice(waves.NormalMonsterWaves);
                // Stage 1 takes wave 0, stages 2 to 4 take wave 1 and stage 5 takes wave 2, so the
                // list needs at least three entries.
                return waves.NormalMonsterWaves[player.Stage switch { BEGINNER_WAVE => 0, BEGINNER_WAVE3 => BEGINNER_WAVE2, _ => 1 }];
        }
    }

    /// The first stages are a little harder than their number.
    static int LevelOf(int stage)
    {
        var player = PlayerManager.Instance;
        // The division drops the remainder: when `stage` is the player's own, stages 1 to 7 give
        // levels 5, 5, 6, 6, 7, 7, 8. Stage 8 gives 8 again, so the level doesn't fall where the
        // bonus ends.
        return TutorialManager.Instance.HasStartedGame && IsFirstRun && player.Stage <= GOLDEN_MONSTER_UNLOCK_STAGE ? stage + 4 - player.Stage / 2 : stage;
    }

    public double CalculateGoldenMonsterChance() => PlayerManager.Instance.Stage < GOLDEN_MONSTER_UNLOCK_STAGE ? 0
        : FormulaSettings.Instance.MonsterVars.GoldenMonsterBaseChance + GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.GoldenMonsterChanceIncrease);

    /// <summary>
    /// Rolls anew on each call, so two calls for the same wave can differ.
    /// </summary>
    public bool CheckIsGoldenMonsterWave() => RandomEx.Chance01(CalculateGoldenMonsterChance());

    void Spawn(MonsterWaveSettings.MonsterData data, int index, int level, List<PositionCharacter> places)
    {
        var view = GameViewManager.Instance;
        bool isNormal = data.MonsterType == MonsterType.Normal;
        // `places` needs an entry for the index of each normal monster; the other kinds ignore the
        // index and take the boss position.
        var place = !isNormal ? view.bossMonsterPosition : IsFirstRun && PlayerManager.Instance.Stage == 1 ? view.monsterPositions[0] : places[index];
        var monster = Get(data.MonsterType);
        if (FormulaCalculations.IsBossLike(data.MonsterType))
        {
            SaveMonsterType = data.MonsterType;
            BossTimer = monster.Timer;
        }
        monster.InitMonster(data.MonsterType, level, data.HealthMultiplier, data.DamageMultiplier, data.GoldMultiplier, place);
        // Handlers are attached before Activate, so that nothing it raises is missed.
        Take(monster);
        monster.Activate();
        CurrentWaveTotalGold += monster.Gold;
        // With fewer cards than monsters, or none set yet, the monster simply fights without one.
        var card = isNormal ? enemyUIViews.ElementAtOrDefault(index) : bossUIView;
        card?.AssignEnemy(monster);
        card?.SetActive(true);
        if (data.MonsterType is MonsterType.Golden or MonsterType.Mask or MonsterType.Void or MonsterType.Jester) OnSpecialMonsterSpawned.Raise(monster);
    }
}
