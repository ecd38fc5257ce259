/*
 * Plays battles in a TestGame and checks how waves, bosses, stages, areas and pauses follow one
 * another. Each test starts its own game, moves it on by seconds or by single steps, clears waves
 * or plays up to a boss, and reads the managers afterwards. Those are reached through static
 * properties of TestGame, so a game must have been started before they are used. Dispose ends
 * whichever game the test made.
 */
namespace Trovanites.Game.Tests;

public sealed class WaveTests : IDisposable
{
    TestGame? game;

    static MonstersManager Enemies => TestGame.Enemies;
    static PlayerManager Player => TestGame.Player;
    static GameManager Flow => TestGame.Flow;
    static string Wave => string.Join(' ', Enemies.Monsters.Select(m => $"{m.Type}{m.Level}"));

    public void Dispose() => game?.Dispose();

    [Fact]
    public void The_first_battle_is_won_before_the_first_stage()
    {
        game = new();
        game.Load();
        // DoLesson is called within the condition, so the lessons are done as the run goes on, and
        // monsters are looked for only once it returns true.
        game.RunUntil(() => game.DoLesson() && Enemies.MonsterCount > 0);
        var boss = Enemies.Monsters.Single();
        Assert.Equal((0, MonsterType.Boss, 0, 400, 15), (Player.Stage, boss.Type, boss.Level, boss.MaxHealth.ToDouble(), boss.AttackDamage.ToDouble()));
        Assert.False(SaveSystem.Instance.IsSaveEnabled);
        game.RunUntil(() => game.DoLesson() && Player.Stage == 1);
        // What the boss has paid is the hero's first level.
        game.RunUntil(() => game.DoLesson() && TestGame.Heroes.Heroes[0].Level == 2);
        Assert.InRange(Player.Gold.ToDouble(), 0, 1);
    }

    [Theory]
    [InlineData(1, 0, "Normal5")]
    [InlineData(2, 0, "Normal5 Normal5")]
    [InlineData(4, 0, "Normal6 Normal6")]
    [InlineData(5, 0, "Normal7 Normal7 Normal7")]
    [InlineData(7, 0, "Golden8")]
    [InlineData(3, 1, "3")]
    [InlineData(8, 0, "8")]
    public void Waves_fit_the_stage(int stage, int prestige, string wave)
    {
        game = TestGame.Started(stage, prestige);
        Enemies.SpawnNewWave(stage, GameManager.WaveType.Normal, true);
        // A single character leaves the mix of monsters open and has only their level checked;
        // longer texts must match type and level of the whole wave, as in "Normal5 Normal5".
        if (wave.Length > 1) Assert.Equal(wave, Wave);
        else Assert.All(Enemies.Monsters, m => Assert.Equal(stage, m.Level));
        Assert.Equal(Enemies.Monsters.Count, Enemies.Monsters.Select(m => m.Transform.Position).Distinct().Count());
    }

    [Fact]
    public void Grounds_come_in_their_order_whoever_lives_there()
    {
        game = TestGame.Started(21);
        Player.SavedBGIndex = 1;
        GameViewManager.Instance.SetBackgroundSprite(false, loadBg: true);
        // The first enum value is passed over. Six changes from ground 1 lead through 2 to 6 and
        // back to 1, so each species starts where the one before it did.
        foreach (var species in Enum.GetValues<MonsterSpecies>()[1..])
        {
            AreaManager.Instance.LoadArea(CurrentGame.Content.AllAreaSettings.First(a => a.MonsterSpecies == species));
            game.Run(1);
            string grounds = "";
            for (int i = 0; i < 6; i++)
            {
                GameViewManager.Instance.SetBackgroundSprite(isPrestige: false);
                grounds += Player.SavedBGIndex;
            }
            Assert.Equal("234561", grounds);
        }
    }

    [Fact]
    public void Each_monster_of_the_wave_has_its_card()
    {
        game = TestGame.Started(9);
        AreaManager.Instance.LoadNextArea(AreaManager.RandomArea);
        game.Run(1);
        // Gives the horizontal scale of each active card, so "1 1 1 1" means four cards shown at
        // full size.
        string Cards() => string.Join(' ', UIManager.Instance.EnemyUIViews.Where(static v => v.GameObject.ActiveSelf).Select(static v => v.Transform.LocalScale.X));
        // The size of a wave varies, so waves are spawned until one has four monsters; the limit
        // of 200 tries makes the test fail instead of running on for ever.
        for (int i = 0; Enemies.MonsterCount < 4; i++)
        {
            Assert.True(i < 200, "Never four");
            Enemies.SpawnNewWave(9, GameManager.WaveType.Normal, true);
        }
        UIManager.Instance.ShowMenu();
        game.Run(1);
        Assert.Equal("1 1 1 1", Cards());
        UIManager.Instance.HideMenu();
        game.Run(1);
        Enemies.RestartBossWave(9, GameManager.WaveType.MiniBoss);
        UIManager.Instance.ShowMenu();
        game.Run(1);
        Assert.Equal("1", Cards());
    }

    /// Masks have broken in the battle since, and orbs were fired long ago.
    [Fact]
    public void The_cards_come_back_without_old_effects()
    {
        game = TestGame.Started(9);
        UIManager.Instance.ShowMenu();
        UIManager.Instance.HeroUIViews[0].SetOrbSkillActivatedEffect(true);
        game.Run(2);
        UIManager.Instance.HideMenu();
        for (int i = 0; i < 3; i++) game.Clear();
        game.RunUntil(static () => Enemies.MonsterCount > 0);
        UIManager.Instance.ShowMenu();
        // Two steps only: an old effect must be absent from the start, not merely have run out
        // after a while.
        game.Step(2);
        Assert.DoesNotContain(UIManager.Instance.HeroUIViews[0].Transform.Parent!.All<ParticleSystem>(), static p => p.IsAlive);
    }

    [Fact]
    public void A_stage_ends_with_its_boss_and_an_area_with_a_greater_one()
    {
        game = TestGame.Started(4);
        var species = AreaManager.Instance.GetMonsterSpecies();
        game.PlayTo(GameManager.WaveType.MiniBoss);
        Assert.Equal((4, 10, MonsterType.MiniBoss, MonsterType.MiniBoss), (Player.Stage, Player.CurrentWave, Enemies.Monsters.Single().Type, Player.SavedMonsterType));
        game.Clear();
        Assert.Equal((5, 1, MonsterType.Normal), (Player.Stage, Player.CurrentWave, Player.SavedMonsterType));
        game.PlayTo(GameManager.WaveType.Boss);
        int ground = Player.SavedBGIndex;
        game.Clear();
        game.Run(1);
        Assert.Equal(0, Enemies.MonsterCount);
        game.RunUntil(() => Enemies.MonsterCount > 0);
        Assert.Equal(6, Player.Stage);
        Assert.NotEqual(ground, Player.SavedBGIndex);
        Assert.NotEqual(species, AreaManager.Instance.GetMonsterSpecies());
        Assert.All(Enemies.Monsters, m => Assert.Equal(MonsterSpecies.Fish, m.Species));
        Assert.Equal(Art.Sprite("icons/species-fish"), HUDUIManager.Instance.StageIcon.GameObject.Get<Image>()!.Sprite);
    }

    /// Its file may be missing, or damaged.
    [Fact]
    public void Others_fight_for_a_monster_that_cant_be_built()
    {
        const string Odd = "monsters/odd";
        // Adding a Monster to a new object before throwing leaves a half-built "Odd" behind, which
        // the game has to clear away, and its text gives the fault a message to look for.
        Templates.Add(new Template<Monster>(Odd, static () => throw new InvalidDataException(new GameObject("Odd").Add<Monster>().ToString())));
        game = TestGame.Started(9);
        var group = CurrentGame.Content.AllAreaSettings[0].MonsterWaveGroups[0];
        // All three kinds of prefab path lead to the broken template, so neither a normal nor a
        // boss wave of this group can be built from its own monsters.
        game.Run(Enemies.LoadMonsterWaveGroupCoroutine(group with { SmallMonsterPrefabPaths = [Odd], NormalMonsterPrefabPaths = [Odd], BossPrefabPath = Odd }));
        foreach (var wave in (GameManager.WaveType[])[GameManager.WaveType.Normal, GameManager.WaveType.Boss])
        {
            Enemies.RestartBossWave(9, wave);
            game.Run(1);
            Assert.True(Enemies.MonsterCount > 0);
        }
        Assert.Null(Scenes.Find("Odd"));
        Assert.All(game.Faults, static f => Assert.Contains("Odd (Monster)", f));
        game.Faults.Clear();
    }

    /// One button lies where the other was. A double click neither leaves the boss nor calls him back again, but who insists gets his way.
    [Theory]
    [InlineData(0.15, "fights fights fights fights fights")]
    [InlineData(0.7, "fights fights fights waits waits")]
    [InlineData(0.9, "fights fights waits waits fights")]
    [InlineData(1.3, "fights waits fights waits fights")]
    public void A_hand_that_goes_on_calls_a_boss_and_leaves_him(double apart, string expected)
    {
        game = TestGame.Started(3);
        game.PlayTo(GameManager.WaveType.MiniBoss);
        Flow.LeaveBoss();
        game.Run(2);
        // The place is kept, not the button, so each tap hits whichever button lies there at the
        // moment.
        var place = HUDUIManager.Instance.FightButton.Position;
        List<string> seen = [];
        for (int i = 0; i < 5; i++)
        {
            game.TapAt(place);
            // Noted right after the tap, before time passes. At 0.7 seconds apart the fourth tap,
            // 2.1 seconds after the call, is the first to leave him; at 1.3 the second one does,
            // and each further tap turns things round again.
            seen.Add(Flow.CurrentWaveType == GameManager.WaveType.Limbo ? "waits" : "fights");
            game.Run(apart);
        }
        Assert.Equal(expected, string.Join(' ', seen));
    }

    [Fact]
    public void A_lost_boss_waits_behind_limbo()
    {
        game = TestGame.Started(3);
        game.PlayTo(GameManager.WaveType.MiniBoss);
        var boss = Enemies.Monsters.Single();
        game.Run(29.5);
        Assert.Equal(GameManager.WaveType.MiniBoss, Flow.CurrentWaveType);
        game.Run(1);
        Flow.LeaveBoss();
        // The saved wave type is Limbo, yet the saved monster type still names the mini boss, so
        // it stays known who waits.
        Assert.Equal((GameManager.WaveType.Limbo, GameManager.WaveType.Limbo, MonsterType.MiniBoss), (Flow.CurrentWaveType, Player.SavedWaveType, Player.SavedMonsterType));
        // Waves cleared in limbo bring no progress: stage 3 and wave 10 stay.
        for (int i = 0; i < 3; i++) game.Clear();
        game.RunUntil(() => Enemies.MonsterCount > 0);
        Assert.Equal((3, 10, GameManager.WaveType.Limbo), (Player.Stage, Player.CurrentWave, Flow.CurrentWaveType));

        // Called between two waves, he has his banner too. It goes with him.
        game.Clear();
        Flow.FightBoss();
        game.Run(0.5);
        var banner = HUDUIManager.Instance.GameObject.GetInChildren<BossMessageEffect>()!.GameObject;
        Assert.True(banner.ActiveInHierarchy);
        Flow.LeaveBoss();
        game.Run(1.1);
        Assert.False(banner.ActiveInHierarchy);

        // At once back and forth: whoever comes back can be hit.
        for (int i = 0; i < 3; i++)
        {
            Flow.FightBoss();
            Flow.FightBoss();
            game.Step(3);
            Flow.LeaveBoss();
            game.Step(3);
        }
        Flow.FightBoss();
        game.Run(2);
        Flow.TogglePause(true);
        game.Run(5);
        Flow.TogglePause(false);
        boss = Enemies.Monsters.Single();
        Assert.Equal((MonsterType.MiniBoss, Character.State.Alive, true), (boss.Type, boss.CurrentState, boss.GameObject.ActiveInHierarchy));
        // Two of about thirty seconds are 0.067; had the five paused ones counted too, 7/30 = 0.23
        // would fall outside the range.
        Assert.InRange(boss.Timer!.TimerPercentage, 0.05f, 0.08f);
        game.Clear();
        Assert.Equal((4, GameManager.WaveType.Normal), (Player.Stage, Player.SavedWaveType));
    }

    [Fact]
    public void A_boss_may_come_again_before_his_body_has_gone()
    {
        game = TestGame.Started(11);
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.SkipMonsterWave, 9));
        for (int i = 0; i < 3; i++)
        {
            game.PlayTo(GameManager.WaveType.MiniBoss);
            game.Clear();
        }
        game.PlayTo(GameManager.WaveType.MiniBoss);
        // Two seconds give a late removal of an earlier body time to happen; it must not take the
        // living boss along.
        game.Run(2);
        Assert.Equal((Character.State.Alive, true), (Enemies.Monsters.Single().CurrentState, Enemies.Monsters.Single().GameObject.ActiveInHierarchy));
    }

    [Fact]
    public void A_void_monster_carries_the_team_far_ahead()
    {
        game = TestGame.Started(100, 1);
        Player.IncreaseStages(-90, 0, 0, true);
        game.Clear();
        game.PlayTo(GameManager.WaveType.MiniBoss);
        // The saved type decides whom the restarted boss wave brings, so it has to be set first.
        Enemies.SetSaveMonster(MonsterType.Void);
        Enemies.RestartBossWave(Player.Stage, GameManager.WaveType.MiniBoss);
        // Read only here, because PlayTo may have passed stages on its way to the mini boss.
        int stage = Player.Stage;
        Player.AddGold(-Player.Gold);
        game.Clear();
        game.Run(0.1);
        // The save already holds the far stage while the player still stands at the old one, so a
        // game ended on the way there loses nothing.
        Assert.Equal((stage, stage + 20), (Player.Stage, (int)((ILocalSaveDataHandler)Player).GetSaveData()!["stage"]!));
        game.Run(2.4);
        Assert.Equal((stage + 20, 0), (Player.Stage, Enemies.MonsterCount));
        Pending.Settle();
        var there = FormulaCalculations.CalculateMonsterGold(stage + 20, MonsterType.Void, 1, GlobalStatManager.Instance);
        // The purse, emptied before the kill, holds ten times what a void monster pays at the
        // stage of arrival, not at the one he fell on.
        Assert.Equal(10, (Player.Gold / there).ToDouble(), 0.01);
        game.Run(3);
        Assert.True(Enemies.MonsterCount > 0);
        Assert.Equal((1, GameManager.WaveType.Normal, false), (Player.CurrentWave, Flow.CurrentWaveType, TutorialManager.Instance.IsTutorialRunning));
    }

    /// The jester's stage is as far as he goes.
    [Fact]
    public void A_void_monster_may_carry_the_team_to_the_jester()
    {
        game = TestGame.Started(100, 1);
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.VoidWarpDistanceIncrease, 1));
        Player.IsJesterShown = false;
        // Adding JesterStage - VoidWarpDistance - Stage to Stage leaves the team just one warp
        // short of the jester. The stat above has to come first, as it changes that distance.
        Player.IncreaseStages(Player.JesterStage - Player.VoidWarpDistance - Player.Stage, 0, 0, true);
        game.Clear();
        game.PlayTo(GameManager.WaveType.MiniBoss);
        Enemies.SetSaveMonster(MonsterType.Void);
        Enemies.RestartBossWave(Player.Stage, GameManager.WaveType.MiniBoss);
        game.Clear();
        game.RunUntil(static () => Enemies.MonsterCount > 0);
        Assert.Equal((Player.JesterStage, true), (Player.Stage, HUDUIManager.Instance.JesterStageIcon.GameObject.ActiveSelf));
    }

    [Fact]
    public void A_pause_holds_everything_and_its_end_brings_the_next_wave()
    {
        game = TestGame.Started(3);
        game.Clear();
        Flow.TogglePause(true);
        game.Run(3);
        Assert.Equal(0, Enemies.MonsterCount);
        // The wave that fell due during the pause comes with this very call, without a further
        // step.
        Flow.TogglePause(false);
        Assert.Equal(3, Flow.PauseTime, 0.02);
        Assert.True(Enemies.MonsterCount > 0);
        int spawned = 0;
        Enemies.OnWaveSpawned += () => spawned++;
        game.Clear();
        Flow.TogglePause(true);
        // The end of a pause can spawn the wave at once; the spawn already due after the last kill
        // must not then bring a second.
        Flow.TogglePause(false);
        game.Run(1);
        Assert.Equal(1, spawned);
    }

    [Fact]
    public void A_kill_counts_once_also_of_somebody_who_fell_by_nobodys_hand_before()
    {
        game = TestGame.Started(9);
        int kills = 0, debuffs = 0;
        Enemies.OnMonsterDeathByHero += (_, _) => kills++;
        Enemies.OnMonsterDebuffed += (_, _) => debuffs++;
        for (int i = 0; i < 10; i++)
        {
            game.RunUntil(static () => Enemies.MonsterCount > 0);
            // Deaths without an attacker come first; had they been counted as a hero's kills, the
            // sums below would not come out at zero.
            foreach (var monster in Enemies.GetAllTargets(false)) monster.Suicide();
        }
        for (int i = 0; i < 5; i++)
        {
            game.RunUntil(static () => Enemies.MonsterCount > 0);
            // Counting starts below zero: for a wave of three both sums go to -3, and three kills
            // and three debuffs must bring them back to 0, neither less nor more.
            kills -= Enemies.MonsterCount;
            debuffs -= Enemies.MonsterCount;
            foreach (var monster in Enemies.GetAllTargets(false)) monster.ApplyBuff(BuffType.Blind, new StatModifier(StatModifier.Type.Blind, 1), 1, attacker: TestGame.Heroes.Heroes[0]);
            game.Clear();
            Assert.Equal((0, 0), (kills, debuffs));
        }
    }

    [Fact]
    public void Golden_monsters_take_the_place_of_a_wave()
    {
        game = TestGame.Started(9);
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GoldenMonsterChanceIncrease, 1));
        Enemies.EnterSparkMonsterWaves();
        Assert.Equal((MonsterType.Golden, 1), (Enemies.Monsters[0].Type, Enemies.MonsterCount));
        var golden = Enemies.Monsters[0];
        // Entering again while the golden monster lives must leave him where he is, not spawn
        // another.
        Enemies.EnterSparkMonsterWaves();
        game.Run(1);
        Assert.Same(golden, Enemies.Monsters.Single());
    }
}
