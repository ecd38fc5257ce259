/*
 * Puts chosen waves on the field and checks how their monsters attack, take damage, pay out and
 * come back. xUnit makes a new instance for each case, so each has its own started game, which
 * Dispose ends. Spawn brings the wanted wave and returns its first monster; the test then hangs
 * handlers on the monster or its rig, lets time pass with game.Run and compares what was recorded.
 * Managers, player and hero are reached through static properties, so they mean the game that is
 * running now.
 */
namespace Trovanites.Game.Tests;

public sealed class MonsterTests : IDisposable
{
    readonly TestGame game = TestGame.Started(21, 1);

    static MonstersManager Enemies => TestGame.Enemies;
    static PlayerManager Player => TestGame.Player;
    static Hero Hero => TestGame.Heroes.Heroes[0];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The kind is set before the wave is spawned, as the wave takes it from there: a Boss wave
    /// with Jester saved brings a jester. A Normal wave still chooses for itself and may bring a
    /// mask monster, so a caller who needs a plain one has to look at Type. The other monsters of
    /// the wave stand in Enemies.Monsters.
    /// </summary>
    static Monster Spawn(GameManager.WaveType wave, MonsterType saved = MonsterType.Normal)
    {
        Enemies.SetSaveMonster(saved);
        Enemies.SpawnNewWave(Player.Stage, wave, true);
        return Enemies.Monsters[0];
    }

    /// <summary>
    /// Lasts 60 seconds of play, longer than the tests that use it, so the condition can't run out
    /// before it is checked.
    /// </summary>
    static void Give(Monster monster, BuffType buff, StatModifier.Type stat) => monster.ApplyBuff(buff, new StatModifier(stat, 1), 60, attacker: Hero);

    /// <summary>
    /// In 28 seconds there must be two full rounds of four attacks and an ultimate. Tracks of other
    /// names are filtered out, since the rig starts them in between, and the hero is made
    /// invulnerable so that somebody stands the whole time.
    /// </summary>
    [Fact]
    public void The_fifth_attack_of_a_boss_is_his_ultimate_while_anybody_stands()
    {
        var boss = Spawn(GameManager.WaveType.Boss, MonsterType.Boss);
        Hero.ApplyTemporaryInvulnerability(60, false);
        var played = new List<string>();
        boss.GameObject.GetInChildren<Rig>()!.OnTrackStart += track => played.Add(track.Animation.Name);
        game.Run(28);
        Assert.StartsWith("attack attack attack attack ultimate attack attack attack attack ultimate", string.Join(' ', played.Where(p => p is "attack" or "ultimate")));
        // The list still holds the first part's tracks. Once the hero is gone, even a direct call
        // must start no track of whatever name.
        played.Clear();
        Hero.Suicide();
        boss.UltimateAttack();
        Assert.Empty(played);
    }

    /// A shot may be on its way when a lesson or the season's machine stops the battle.
    [Fact]
    public void Who_is_felled_in_a_pause_goes_down_and_moves_when_he_comes_again()
    {
        var boss = Spawn(GameManager.WaveType.Boss, MonsterType.Boss);
        var figure = boss.GameObject.GetInChildren<Rig>()!;
        TutorialManager.Instance.Pause(true);
        game.Run(1);
        boss.Suicide();
        game.Run(0.5);
        // The track has advanced by the full half second, so the fall is played at normal speed
        // although the battle is paused.
        Assert.Equal(0.5, figure.Current(0)!.Time, 0.05);
        game.Run(2);
        TutorialManager.Instance.Pause(false);
        // The next boss wave hands out the same object, so a time scale left on his rig by the
        // pause would go with him into the new fight.
        Assert.Same(boss, Spawn(GameManager.WaveType.Boss, MonsterType.Boss));
        Assert.Equal(1, figure.TimeScale);
    }

    /// <summary>
    /// Each monster begins its first attack two seconds after the spawn, yet the blows must not all
    /// land together. The wave is spawned anew until it has at least three monsters with a plain
    /// one in front, for a single one could show no spread.
    /// </summary>
    [Fact]
    public void Monsters_of_a_wave_count_from_zero_but_strike_apart()
    {
        game.RunUntil(static () => Spawn(GameManager.WaveType.Normal).Type == MonsterType.Normal && Enemies.MonsterCount > 2);
        Hero.ApplyTemporaryInvulnerability(60, false);
        double spawned = Clock.Game;
        List<double> begun = [], struck = [];
        foreach (var monster in Enemies.Monsters)
        {
            monster.OnAutoAttackTriggered += (_, _) => begun.Add(Clock.Game - spawned);
            // Strikes are kept as plain clock times, unlike the beginnings, because only the
            // distance between the first and the last is asked.
            monster.GameObject.GetInChildren<Rig>()!.OnEvent += (_, moment) => { if (moment.Name == "shoot") struck.Add(Clock.Game); };
        }
        // Long enough for one attack of each and too short for a second, which would lift both
        // counts above the number of monsters.
        game.Run(3.5);
        Assert.All(begun, static time => Assert.Equal(2, time, 0.05));
        Assert.Equal((Enemies.Monsters.Count, Enemies.Monsters.Count), (begun.Count, struck.Count));
        Assert.True(struck.Max() - struck.Min() > 0.05);
    }

    /// <summary>
    /// The hero gets 2 against normal monsters and 4 against bosses. A blow of 1% of full health
    /// then takes 1 + 2 = 3% from a normal one and 1 + 4 = 5% from a boss. Mini-boss and jester
    /// count as neither and lose the plain 1%, though the jester comes in a Boss wave.
    /// </summary>
    [Theory]
    [InlineData(GameManager.WaveType.Normal, MonsterType.Normal, 3)]
    [InlineData(GameManager.WaveType.Boss, MonsterType.Boss, 5)]
    [InlineData(GameManager.WaveType.MiniBoss, MonsterType.MiniBoss, 1)]
    [InlineData(GameManager.WaveType.Boss, MonsterType.Jester, 1)]
    public void Some_damage_counts_for_some_kinds_only(GameManager.WaveType wave, MonsterType type, double factor)
    {
        var monster = Spawn(wave, type);
        Assert.Equal(type, monster.Type);
        // A jester loses nothing at first.
        game.Run(0.5);
        Hero.ApplyStat(new(StatModifier.Type.AttackDamageVsNormalIncrease, 2));
        Hero.ApplyStat(new(StatModifier.Type.AttackDamageVsBossIncrease, 4));
        // Gives the loss in percent of full health, taken as a difference, so the second blow may
        // fall on a monster already hurt. Without an attacker no stat of the hero applies, which
        // gives the 1% to compare with.
        double Loss(Character? attacker)
        {
            var before = monster.CurrentHealth;
            monster.ReceiveDamage(attacker, Character.AttackType.Normal, monster.MaxHealth * 0.01);
            return ((before - monster.CurrentHealth) / monster.MaxHealth * 100).ToDouble();
        }
        Assert.Equal(1, Loss(null), 0.01);
        Assert.Equal(factor, Loss(Hero), 0.01);
    }

    /// <summary>
    /// Bonuses of several conditions are added, not multiplied: 1 + 0.5 + 0.25 = 1.75, where a
    /// product would give 1.875. Frost has the greatest bonus, but the monster has no frost on him,
    /// so none of the 8 may show.
    /// </summary>
    [Fact]
    public void Conditions_make_a_kill_worth_more()
    {
        var monster = Spawn(GameManager.WaveType.MiniBoss, MonsterType.MiniBoss);
        var gold = monster.Gold;
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.StunGoldIncrease, 0.5f));
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.BurnGoldIncrease, 0.25f));
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.FrostGoldIncrease, 8));
        Give(monster, BuffType.Stun, StatModifier.Type.Stun);
        Give(monster, BuffType.Burn, StatModifier.Type.Burn);
        game.Clear();
        Assert.Equal(1.75, (monster.Gold / gold).ToDouble(), 0.01);
    }

    /// <summary>
    /// The colour is noted under frost alone, before the stun is laid over it. After 1.5 seconds
    /// the stun of one second is over and the frost of sixty still holds, so the noted colour must
    /// be back.
    /// </summary>
    [Fact]
    public void A_condition_that_ends_leaves_the_colour_to_the_other()
    {
        var monster = Spawn(GameManager.WaveType.MiniBoss, MonsterType.MiniBoss);
        monster.ApplyBuff(BuffType.Frost, new StatModifier(StatModifier.Type.Frost, 1), 60, attacker: Hero);
        var cold = monster.BlackPointColorValue;
        monster.ApplyBuff(BuffType.Stun, new StatModifier(StatModifier.Type.Stun, 1), 1, attacker: Hero);
        game.Run(1.5);
        Assert.Equal((false, true, cold), (monster.IsStunned, monster.IsFrostActive, monster.BlackPointColorValue));
    }

    [Fact]
    public void Who_comes_again_brings_nothing_along_from_his_last_fight()
    {
        var boss = Spawn(GameManager.WaveType.Boss, MonsterType.Boss);
        // With a stun chance of 1 the deadly blow stuns as well, so the boss leaves the field with
        // a condition and an attacker on him.
        Hero.ApplyStat(new(StatModifier.Type.AutoAttackStunChance, 1));
        Hero.Attack(boss, Character.AttackType.Normal, 1e20f, Element.Neutral);
        Assert.Equal((Character.State.Dead, true), (boss.CurrentState, boss.IsStunned));
        game.Run(0.4);
        // He had only just come.
        Assert.Null(boss.HeadArea);

        // It is the same object again: what isn't cleared would reach the new fight, as a boss who
        // comes stunned.
        Assert.Same(boss, Spawn(GameManager.WaveType.Boss, MonsterType.Boss));
        Assert.Equal((false, null), (boss.IsStunned, boss.LastAttacker));
    }

    /// In a hero's ultimate he is slow, and no recipe knows by how much.
    [Theory]
    [InlineData(GameManager.WaveType.Boss, MonsterType.Boss, 1)]
    [InlineData(GameManager.WaveType.Boss, MonsterType.Jester, 1)]
    [InlineData(GameManager.WaveType.MiniBoss, MonsterType.MiniBoss, 0)]
    public void A_great_attack_booms_when_it_strikes(GameManager.WaveType wave, MonsterType type, int count)
    {
        // Times are taken from Clock.Real because the overlay slows the game's time while the
        // attack is under way.
        var boss = Spawn(wave, type);
        Hero.ApplyTemporaryInvulnerability(60, false);
        game.Run(1);
        List<double> strikes = [], booms = [];
        boss.GameObject.GetInChildren<Rig>()!.OnEvent += (track, moment) => { if (track.Animation.Name == "ultimate" && moment.Name == "shoot") strikes.Add(Clock.Real); };
        // The sound is noticed through its line in the log, so logging has to be on before the
        // attack begins.
        AudioManager.Instance.isLogging = true;
        Log.OnLine += (_, line, _) => { if (line.Contains("SFX_GREAT_BLOW")) booms.Add(Clock.Real); };
        GameViewManager.Instance.PlayUltimateOverlayAndSlowTime(2, 0, 0);
        boss.UltimateAttack();
        game.Run(3);
        // Single demands exactly one strike. Repeated once, it asks for a boom at the very same
        // time; repeated zero times, it asks for silence, as for the mini-boss.
        Assert.Equal(Enumerable.Repeat(Assert.Single(strikes), count), booms);
    }

    /// Three blows a second, as four heroes land them.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_jester_shows_his_great_attack_to_the_strongest_team(bool stuns)
    {
        // Each blow is 1e20, and still the jester must last 6 to 15 seconds of game time and land
        // one to three great attacks.
        var jester = Spawn(GameManager.WaveType.Boss, MonsterType.Jester);
        Hero.ApplyTemporaryInvulnerability(60, false);
        int slams = 0;
        jester.GameObject.GetInChildren<Rig>()!.OnEvent += (track, moment) => { if (track.Animation.Name == "ultimate" && moment.Name == "shoot") slams++; };
        double met = Clock.Game;
        while (jester.CurrentState == Character.State.Alive)
        {
            Hero.Attack(jester, Character.AttackType.Normal, 1e20f, Element.Neutral);
            game.Run(1 / 3.0);
            // Once four seconds have passed he is stunned again after each blow, and the same
            // bounds must hold.
            if (stuns && Clock.Game - met > 4) Give(jester, BuffType.Stun, StatModifier.Type.Stun);
        }
        Assert.InRange(Clock.Game - met, 6, 15);
        Assert.InRange(slams, 1, 3);
    }

    /// <summary>
    /// The second round shows whether the first fight left something on the jester or the field.
    /// One second after he comes, a blow of 1e20 must take at least 1% of his health but no more
    /// than half.
    /// </summary>
    [Fact]
    public void The_jester_can_be_hurt_at_once_whenever_he_comes()
    {
        for (int time = 0; time < 2; time++)
        {
            var jester = Spawn(GameManager.WaveType.Boss, MonsterType.Jester);
            Hero.ApplyTemporaryInvulnerability(60, false);
            game.Run(1);
            Hero.Attack(jester, Character.AttackType.Normal, 1e20f, Element.Neutral);
            Assert.InRange(jester.CurrentHealthPercentage, 0.5f, 0.99f);
            while (jester.CurrentState == Character.State.Alive)
            {
                game.Run(1 / 3.0);
                Hero.Attack(jester, Character.AttackType.Normal, 1e20f, Element.Neutral);
            }
            game.Run(2);
        }
    }

    [Fact]
    public void A_jester_pays_tokens_and_a_mask_monster_masks()
    {
        Player.IncreaseStages(4, 0, 0, true);
        game.PlayTo(GameManager.WaveType.Boss);
        Spawn(GameManager.WaveType.Boss, MonsterType.Jester);
        game.Clear();
        game.Run(1);
        Assert.Equal((3, true), (Player.FateToken, Player.IsJesterShown));

        game.RunUntil(() => Enemies.MonsterCount > 0);
        // The current stage becomes a drop stage, so a mask monster must come although Spawn asks
        // for a normal one.
        Player.maskDropStages = [Player.Stage];
        Assert.Equal(MonsterType.Mask, Spawn(GameManager.WaveType.Normal).Type);
        game.Clear();
        // The kill counts at once, so the same stage brings no second mask monster; the
        // unidentified mask arrives only later, and the next line waits for it.
        Assert.Equal((1, false), (Player.CurrentPrestigeMasks, Player.IsMaskMonsterWave));
        game.RunUntil(static () => Player.UnidentifiedMasks == 1);
        // Claimed while it still flies: no lesson waits for a tap on a button that isn't there.
        Player.ReduceUnidentifiedMask(1);
        TestGame.Forget("maskDrop");
        game.Run(1);
        Assert.Equal((false, false), (HUDUIManager.Instance.NewMaskButton.GameObject.ActiveSelf, TutorialManager.Instance.IsTutorialRunning));
    }

    /// <summary>
    /// A monster marked with TargetDeath is passed over only while there is another to choose.
    /// Alone, he is still returned by GetSingleTarget, whereas excluding him outright leaves null.
    /// </summary>
    [Fact]
    public void The_heroes_leave_alone_who_will_die_anyway()
    {
        Spawn(GameManager.WaveType.MiniBoss, MonsterType.MiniBoss);
        var only = Enemies.Monsters[0];
        Assert.Null(Enemies.GetSingleTargetExcluding(only, false));
        only.TargetDeath = true;
        Assert.Same(only, Enemies.GetSingleTarget(false));
        for (int i = 0; Enemies.MonsterCount < 2 || Enemies.Monsters[0].Type != MonsterType.Normal; i++) Spawn(GameManager.WaveType.Normal);
        Enemies.Monsters[0].TargetDeath = true;
        // Asked twenty times, since one pick might miss the marked monster by luck.
        Assert.All(Enumerable.Range(0, 20), _ => Assert.NotSame(Enemies.Monsters[0], Enemies.GetSingleTarget(false)));
    }
}
