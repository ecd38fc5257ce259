/*
 * Carries a team burst's damage from the wave on the screen to the one where it stops.
 * DealPierceDamage brings in a wave that is due, then picks a routine: PierceVoid when the damage
 * fells a void monster at once, otherwise Pierce, which lets TeamBurstPath work out the whole way
 * beforehand and then plays it. Progress and reward are wrapped in Pending promises, whose second
 * callback writes into a save what is still owed. Both routines give the screen back on each of
 * their routes.
 */
namespace Trovanites.Game;

/// The strike of a team burst goes on through wave after wave.
partial class GameManager
{
    const int SplitBlows = 5, Shakes = 5;
    const float BeforeImpact = 0.5f, ShakePause = 0.2f, ShowTime = 2.5f, BlowPause = 0.5f, CountAfter = 3, CountTime = 0.7f, BossIconAfter = 3.8f;
    const float UntilBattle = 2, UntilSaved = 1.7f, UntilNextWave = 0.5f;

    public void DealPierceDamage(BigFloat damage)
    {
        // DeactivateTeamBurstAttack reads this scene to decide whether OnAstralBurstEnded is
        // raised, so it must be called before the scene returns to Battle.
        CurrentGameScene = GameScene.TeamBurst;
        // A wave that is due comes now: no boss is passed unseen.
        nextWave?.Complete();
        var targets = MonstersManager.Instance.GetAllTargets(false);
        bool opensWarp = CurrentWaveType == WaveType.MiniBoss && targets is [Monster { Type: MonsterType.Void } first, ..] && damage >= first.CurrentHealth;
        StartRoutine(opensWarp ? PierceVoid((Monster)targets[0]) : Pierce(damage, targets));
    }

    static void Hit(Character target, BigFloat damage) => target.ReceiveDamage(null, Character.AttackType.Skill, damage);
    /// <summary>
    /// Shield is added to the health so that it can't soak up the blow: 80 health and 20 shield
    /// take a hit of 100.
    /// </summary>
    static void Kill(Character target) => Hit(target, target.CurrentHealth + target.CurrentShield);

    /// As if the heroes had beaten it, so that its warp opens.
    IEnumerator<Wait> PierceVoid(Monster monster)
    {
        // The scene is Battle again before the victory is handled, as after a wave won in the
        // ordinary way.
        var win = () =>
        {
            CurrentGameScene = GameScene.Battle;
            MonstersManager_OnAllMonstersDead(monster);
        };
        Action? winLater = null;
        // The win is promised before the monster falls, so no moment lies between them in which
        // its stage could be lost. Until then a save gets the full gauge back.
        var kill = Pending.Promise(() =>
        {
            winLater = Pending.Promise(win, LedOn(WarpFrom(PlayerManager.Instance.Stage)));
            Kill(monster);
            GameViewManager.ReleaseScreen();
        }, GameViewManager.RefillGauge);
        var laser = EffectManager.Instance.CreateTeamBurstLaserHitEffect(monster.BodyPoint);
        yield return Wait.Seconds(BeforeImpact);
        laser?.PlayEffect();
        yield return Wait.Seconds(1);
        GameViewManager.Instance.DeactivateTeamBurstAttack(0);
        kill();
        laser?.StopEffect();
        yield return Wait.Seconds(1);
        // Set by kill() above, which must therefore have run.
        winLater.Raise();
    }

    IEnumerator<Wait> Pierce(BigFloat damage, Character[] targets)
    {
        var monsters = MonstersManager.Instance;
        BigFloat health = 0;
        foreach (var target in targets) health += target.CurrentHealth;
        // Works with the summed health of the wave: 100 damage against 60 health passes it and
        // takes 40 on to the next.
        var path = new TeamBurstPath(damage, health, CurrentWaveType);
        CurrentWaveType = path.Kind;
        int shown = path.Shown.Count;
        // The array is built once because the same lasers serve wave after wave; a lazy query
        // would create new ones at each loop.
        var lasers = GameViewManager.Instance.GetAllMonstersPosition().Select(static p => EffectManager.Instance.CreateTeamBurstLaserHitEffect(p.Transform.Position)).ToArray();
        // Fells the wave on the screen and replaces it by the next in the queue. It reassigns the
        // captured `targets`, so Burn and Spend afterwards meet the new monsters.
        void Advance()
        {
            foreach (var target in targets) Kill(target);
            foreach (var laser in lasers) laser?.StopEffect();
            var (stage, kind) = path.Shown.Dequeue();
            monsters.SpawnNewWave(stage, kind, false);
            targets = monsters.GetAllTargets(false);
        }
        bool hasStruck = false;
        // Who stands on the way pays as he falls, also when the game is closed before.
        var arrive = Pending.Promise(() =>
        {
            while (path.Shown.Count > 0) Advance();
            Arrive(path);
        }, saved =>
        {
            // Before the impact a save refunds the charge; afterwards it records where the path
            // ends. Only one of the two may be granted.
            if (hasStruck) Save(path, saved);
            else GameViewManager.RefillGauge(saved);
        });
        yield return Wait.Seconds(BeforeImpact);

        GameViewManager.Instance.ShakeGameCamera(Shakes, ShakePause);
        UIManager.Instance.PlayTeamBurstDamageText(damage, ShowTime);
        Burn(targets, lasers);
        hasStruck = true;
        if (shown == 0)
        {
            // No wave was passed, so the damage is shared out: 1000 on 4 targets makes 250 each,
            // in 5 blows of 50. The division uses at least 1, as there may be no target.
            var blow = damage / Math.Max(targets.Length, 1) / SplitBlows;
            for (int i = 0; i < SplitBlows && !GameViewManager.Instance.IsWarpOpen; i++)
            {
                // Capped at the health that is left, since other damage may come between the
                // blows.
                foreach (var target in targets) Hit(target, BigFloat.Min(blow, target.CurrentHealth));
                yield return Wait.Seconds(BlowPause);
            }
        }
        while (path.Shown.Count > 0)
        {
            Advance();
            Burn(targets, lasers);
            // The waits add up to ShowTime however many waves are shown: 5 waves get 0.5 seconds
            // each.
            yield return Wait.Seconds(ShowTime / shown);
        }

        foreach (var laser in lasers) laser?.StopEffect();
        if (shown == 0 && targets is [Monster { Type: MonsterType.Void, CurrentState: not Character.State.Alive } warped])
        {
            // Flames have done the rest.
            GameViewManager.Instance.DeactivateTeamBurstAttack(0);
            GameViewManager.ReleaseScreen();
            arrive();
            CurrentGameScene = GameScene.Battle;
            MonstersManager_OnAllMonstersDead(warped);
            yield break;
        }
        if (path.WavesPassed > 0) UIManager.Instance.PlayTeamBurstWaveText(path.WavesPassed);
        GameViewManager.Instance.DeactivateTeamBurstAttack(BeforeImpact);
        // Only after passing a wave: without that, the blows above have already dealt the damage.
        if (shown > 0) Spend(path.Rest, targets);
        ShowNextBoss(path);
        // Promised before arrive(), whose save must already count a last wave that Spend has
        // felled.
        var resume = PromiseBattle(path, targets);
        arrive();
        yield return Wait.Seconds(UntilBattle);

        resume();
        yield return Wait.Seconds(UntilSaved);
        GameViewManager.ReleaseScreen();
        // The heroes have felled a void monster since: its warp resumes the battle.
        if (GameViewManager.Instance.IsWarpOpen) yield break;

        HUDUIManager.Instance.UpdateWaveButtons();
        SaveGame(true);
        MilestoneManager.Instance.CheckMilestoneClaim();
        yield return Wait.Seconds(UntilNextWave);
        // Spawns only when nothing stands, no wave is due and the battle is on; otherwise two
        // waves could come at once or one could enter during a warp.
        if (monsters.MonsterCount == 0 && nextWave is not { IsAlive: true } && CurrentGameScene == GameScene.Battle && !GameViewManager.Instance.IsWarpOpen) SpawnNextWave();
    }

    /// The rest of the damage may be enough for the last wave too. Once that has paid it is won, also when the game ends before the battle goes on.
    Action PromiseBattle(TeamBurstPath path, Character[] lastWave)
    {
        // The last wave counts as won only when no monster is left and its last target is no
        // longer alive. That monster is what the victory handler needs.
        Monster? Fallen() => MonstersManager.Instance.MonsterCount == 0 && lastWave is [.., Monster { CurrentState: not Character.State.Alive } last] ? last : null;
        return Pending.Promise(() =>
        {
            CurrentGameScene = GameScene.Battle;
            if (Fallen() is { } last) MonstersManager_OnAllMonstersDead(last);
        }, saved =>
        {
            if (Fallen() is not { } last) return;
            // Felling a boss moves the save to the stages won; a normal wave only adds one, held
            // at TotalWaves.
            if (path.Kind is WaveType.Boss or WaveType.MiniBoss) LedOn(StagesWonBy(last, path.Stage))(saved);
            else saved.wave = Math.Min(saved.wave + 1, PlayerManager.Instance.TotalWaves);
        });
    }

    static void Burn(Character[] targets, ParticleSystemEffect?[] lasers)
    {
        // Lasers were made for the positions on the field, and a wave may have fewer or more
        // targets, so the shorter count ends the loop.
        for (int i = 0; i < targets.Length && i < lasers.Length; i++)
        {
            lasers[i]?.Transform.Position = targets[i].BodyPoint;
            lasers[i]?.PlayEffect();
        }
        GameViewManager.AimBeams(targets);
    }

    /// One monster after the other, until one is stronger.
    static void Spend(BigFloat rest, Character[] targets)
    {
        foreach (var target in targets)
        {
            var health = target.CurrentHealth;
            // With 100 left against healths of 60 and 50, the first falls and the second takes the
            // remaining 40.
            if (rest < health || health <= 0)
            {
                Hit(target, rest);
                return;
            }
            Kill(target);
            rest -= health;
        }
    }

    void ShowNextBoss(TeamBurstPath path)
    {
        int stages = GetStagesIncreased(path.Stage);
        if (path.IsJesterDefeated || PlayerManager.Instance.IsJesterWave(path.Stage + stages))
            HUDUIManager.Instance.ChangeBossIcon(stages, path.IsJesterDefeated ? MonsterType.Jester : MonsterType.Boss, BossIconAfter);
    }

    /// <summary>
    /// Pays out the finished path. Shown waves gave their gold as they fell, so path.Gold holds
    /// just the unseen ones.
    /// </summary>
    static void Arrive(TeamBurstPath path)
    {
        var player = PlayerManager.Instance;
        player.AddGold(path.Gold);
        if (path.StagesPassed > 0)
        {
            player.IncreaseStages(path.StagesPassed, CountTime, CountAfter, true);
            // Waves count from 1 on a new stage, hence one less: a path that ends at wave 4 adds
            // 3.
            player.IncreaseWaves(path.Wave - 1, CountTime, CountAfter, true);
        }
        else if (player.CurrentWave < path.Wave) player.IncreaseWaves(path.Wave - player.CurrentWave, CountTime, CountAfter, false);
        // Who heard of the new stage may have saved it before its wave was set.
        Instance.SaveGame(false);
    }

    static void Save(TeamBurstPath path, PlayerLocalSaveData saved)
    {
        (saved.stage, saved.wave) = (path.Stage, Math.Min(path.Wave, PlayerManager.Instance.TotalWaves));
        // Three sums make up the gold: waves nobody sees, monsters still on the screen, and queued
        // waves except the last, where the burst stops. With three queued, the first two are paid.
        saved.gold += path.Gold;
        if (path.Shown.Count == 0) return;
        foreach (Monster falling in MonstersManager.Instance.GetAllTargets(false)) saved.gold += CurrencyManager.WithBonus(falling.Gold);
        // Nobody knows yet who comes: they count like those that nobody sees.
        foreach (var (stage, kind) in path.Shown.SkipLast(1)) saved.gold += TeamBurstPath.GoldOf(stage, kind is WaveType.Boss or WaveType.MiniBoss ? MonsterType.Boss : MonsterType.Normal);
    }
}
