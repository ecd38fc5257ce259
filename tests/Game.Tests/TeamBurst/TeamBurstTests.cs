/*
 * Checks the team burst, an attack whose damage runs on through wave after wave. Begin brings a
 * game to the second wave of stage 41 and takes away what would blur the sums, such as mask
 * thieves, golden monsters, gold and orbs. Tests start a burst in one of three ways: by damage
 * through DealPierceDamage, by filling the gauge, or by the show alone through
 * ActivateTeamBurstAttack. The expected damage is built from WaveHealth and Cost. Many tests save
 * at some moment of the burst, read the saved player, then quit and check that nothing was lost or
 * paid twice.
 */
using System.Text.Json.Nodes;
using WaveType = Trovanites.Game.GameManager.WaveType;

namespace Trovanites.Game.Tests;

public sealed class TeamBurstTests : IDisposable
{
    /// <summary>
    /// Seen is the number of waves that pay what their monsters carry; later ones pay by formula.
    /// Start is the stage on which Begin leaves the player.
    /// </summary>
    const int Seen = 5, Start = 41;

    TestGame game = Begin();

    static PlayerManager Player => TestGame.Player;
    static MonstersManager Enemies => TestGame.Enemies;
    static GameManager Flow => TestGame.Flow;
    static OrbsRailUIView Rail => TestGame.Rail;
    static bool IsBossWave => Flow.CurrentWaveType is WaveType.Boss or WaveType.MiniBoss;

    /// On the second wave of a stage that only plain monsters live on.
    static TestGame Begin()
    {
        var game = TestGame.Started(Start, 1);
        Player.maskDropStages = [];
        Player.DefeatedJester();
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GoldenMonsterChanceIncrease, -1));
        // All waves of a later area are worth the same.
        AreaManager.Instance.LoadNextArea(1);
        game.Run(1);
        // Clears the first wave and gives the second time to arrive. Gold is set to 0 only after
        // that, since the cleared wave has paid.
        game.Clear();
        game.Run(3);
        Player.Gold = 0;
        Rail.ToggleOrbSpawn(false);
        Rail.DebugClearOrbs();
        return game;
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// What the monsters on the screen have left, so it shrinks as they are hit and is 0 when
    /// nobody stands there.
    /// </summary>
    static BigFloat WaveHealth => Enemies.GetAllTargets(false).Aggregate((BigFloat)0, static (sum, m) => sum + m.CurrentHealth);
    /// <summary>
    /// Health of a single monster of that stage, used as the price of a whole wave that isn't on
    /// the screen yet.
    /// </summary>
    static BigFloat Cost(int stage, bool isBoss) => FormulaCalculations.CalculateMonsterHealth(stage, isBoss ? MonsterType.Boss : MonsterType.Normal);

    /// <summary>
    /// Deals the damage without touching the gauge, waits until battle and lessons have settled,
    /// then allows two seconds for the next wave to arrive.
    /// </summary>
    void Burst(BigFloat damage)
    {
        Flow.DealPierceDamage(damage);
        game.RunUntil(static () => !TutorialManager.Instance.IsTutorialRunning && Flow.CurrentGameScene == GameManager.GameScene.Battle);
        game.Run(2);
    }

    /// Closed before the battle goes on, or after.
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void Behind_a_window_its_end_stays_quiet(double seconds)
    {
        GameViewManager.Instance.ActivateTeamBurstAttack();
        game.RunUntil(static () => Flow.CurrentGameScene == GameManager.GameScene.TeamBurst);
        var window = PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.SLOT_MACHINE);
        // Waits for the end of the burst behind the window, which is when taps are let through
        // again.
        game.RunUntil(static () => !UIManager.Instance.blockInputOverlay.ActiveSelf);
        game.Run(seconds);
        Assert.Equal(0.2f, Mixer.Group("battle").Volume, 0.001f);
        window.CloseThePopImmediately();
        game.Run(1);
        Assert.Equal(1, Mixer.Group("battle").Volume);
    }

    /// Neither a menu that closes nor the end of an ultimate fired just before brings it back.
    [Theory]
    [InlineData(false, 0.8)]
    [InlineData(true, 4)]
    public void In_large_moments_the_music_stays_low(bool isBurst, double seconds)
    {
        UIManager.Instance.ShowMenu();
        GameViewManager.Instance.PlayUltimateOverlayAndSlowTime(2, 0, 0);
        game.Run(1);
        if (isBurst) GameViewManager.Instance.ActivateTeamBurstAttack();
        else UIManager.Instance.HideMenu();
        // Looks at each step instead of once at the end, so even a short rise of the volume fails.
        // The end is taken from the real clock, which slowed game time doesn't stretch.
        for (double end = Clock.Real + seconds; Clock.Real < end; game.Step()) Assert.Equal(0.3f, Mixer.Group("music").Volume, 0.001f);
        game.RunUntil(static () => Mixer.Group("music").Volume == 1);
    }

    /// Made before they strike, at each place of a monster, also where nobody stands.
    [Fact]
    public void The_light_of_its_hits_waits_for_the_beams()
    {
        var light = EffectManager.Instance.CreateTeamBurstLaserHitEffect(Vector3.Zero)!;
        game.Run(0.3);
        Assert.DoesNotContain(light.effectsParticleSystems, static p => p.IsAlive);
        light.PlayEffect();
        game.Run(0.1);
        Assert.Contains(light.effectsParticleSystems, static p => p.IsAlive);
    }

    /// They would hide the spirits, and lie where the rail was.
    [Fact]
    public void Fairies_and_notices_leave_with_the_rest_of_the_screen()
    {
        // Judges by the position alone: a part counts as seen when that point lies on the screen,
        // whatever its size.
        static bool IsSeen(Component part) => new Rect(0, 0, Screen.Size.X, Screen.Size.Y).Contains(Camera.Canvas.WorldToScreen(part.Transform.Position));
        FairyManager.Instance.SpawnFairy(false);
        game.Run(3);
        UIManager.Instance.ShowDisplayText("More orbs");
        game.Run(0.5);
        Component fairy = FairyManager.Instance.Fairies[0], notice = Scenes.Find<DisplayText>()!;
        Assert.Equal((true, true), (IsSeen(fairy), IsSeen(notice)));
        GameViewManager.Instance.ActivateTeamBurstAttack();
        game.RunUntil(static () => Flow.CurrentGameScene == GameManager.GameScene.TeamBurst);
        Assert.Equal((false, false), (IsSeen(fairy), IsSeen(notice)));
        game.RunUntil(static () => !GameViewManager.Instance.IsTeamBurstRunning);
        game.Run(1);
        // Just the fairy is asked for here; a notice may have run out by now.
        Assert.True(IsSeen(fairy));
    }

    [Fact]
    public void Of_its_waves_only_a_boss_sounds_like_one()
    {
        List<string> entries = [];
        // Has to be switched on before the burst, because the sounds are read from the lines of
        // the log.
        AudioManager.Instance.isLogging = true;
        Log.OnLine += (_, line, _) => { if (line.Contains("_ENTER")) entries.Add(line.Contains("BOSS") ? "boss" : "wave"); };
        var damage = WaveHealth;
        // One plain monster for each step from the current wave to the last. With ten waves and a
        // start on the second, that is eight.
        for (int wave = Player.CurrentWave; wave < Player.TotalWaves; wave++) damage += Cost(Start, isBoss: false);
        // The small surplus keeps rounding from leaving a wave standing with a trace of health.
        Burst(damage * 1.00001);
        Assert.True(IsBossWave);
        // After the plain entries comes exactly one boss and nothing else; the next line makes
        // sure that a plain one came before him.
        Assert.Equal(["boss"], entries.SkipWhile(static e => e == "wave"));
        Assert.NotEqual("boss", entries[0]);
    }

    /// <summary>
    /// Plays the waves by hand first and adds up their health and gold, then deals that health as
    /// one burst in a fresh game. Both ways have to end on the same wave with the same gold.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(8)]
    [InlineData(30)]
    public void It_comes_as_far_as_the_heroes_wave_by_wave_and_earns_the_same(int waves)
    {
        BigFloat damage = WaveHealth, unseen = 0;
        for (int i = 1; i <= waves; i++)
        {
            // Has to be added before the wave is cleared, while stage and wave type still describe
            // it. The first wave is already in WaveHealth.
            if (i > 1) damage += Cost(Player.Stage, IsBossWave);
            if (i > Seen) unseen += FormulaCalculations.CalculateMonsterGold(Player.Stage, IsBossWave ? MonsterType.Boss : MonsterType.Normal, 1, GlobalStatManager.Instance);
            // Once the sixth wave is reached, the gold really earned by the first five is added.
            // For 8 waves the sum is thus that gold plus the formula for waves 6, 7 and 8.
            if (i == Seen + 1) unseen += Player.Gold;
            game.Clear();
            game.Run(3);
        }
        var reached = (Player.Stage, Player.CurrentWave, Flow.CurrentWaveType);
        // With five waves or fewer nothing is unseen, and the player's own gold is the measure.
        double gold = (waves > Seen ? unseen : Player.Gold).ToDouble();
        game.Dispose();

        game = Begin();
        Burst(damage * 1.00001);
        Assert.Equal(reached, (Player.Stage, Player.CurrentWave, Flow.CurrentWaveType));
        Assert.Equal(1, Player.Gold.ToDouble() / gold, 1e-4);
        Assert.True(Enemies.MonsterCount > 0);
    }

    [Fact]
    public void Too_weak_for_the_wave_it_strikes_everybody_five_times()
    {
        var before = Enemies.GetAllTargets(false);
        // Half of the health cannot clear the wave, so the burst spends all of it here.
        var damage = WaveHealth / 2;
        int hits = 0;
        before[0].OnHealthUpdated += _ => hits++;
        Burst(damage);
        Assert.Equal((Start, 2, 5), (Player.Stage, Player.CurrentWave, hits));
        // The damage was half the old health, so twice the damage is the whole of it and half must
        // be left.
        Assert.Equal(0.5, (WaveHealth / (damage * 2)).ToDouble(), 0.01);
    }

    /// <summary>
    /// The orb lifts the gauge from 349 to 350, which starts a burst. The 402 added before the
    /// strike have to stay: 350 + 402 - 350 = 402, which alone would be enough for another burst.
    /// </summary>
    [Fact]
    public void A_full_gauge_bursts_and_keeps_the_rest()
    {
        int ended = 0;
        GameViewManager.Instance.OnAstralBurstEnded += () => ended++;
        var blocker = UIManager.Instance.blockInputOverlay;
        Rail.TeamBurstCharge = 349;
        game.AddOrbs("d");
        Rail.Orbs[0].Activate();
        // Taps are blocked from the moment the orb is activated, before its charge has arrived.
        Assert.Equal((true, false), (blocker.ActiveSelf, UIManager.IsScreenQuiet));
        game.RunUntil(static () => Rail.TeamBurstCharge == 350);
        game.Run(0.2);
        Rail.AddTeamBurstCharge(402);
        game.Run(0.35);
        Assert.Equal((402, true), (Rail.TeamBurstCharge, GameViewManager.Instance.IsTeamBurstRunning));
        // It must neither start another one nor let taps through.
        Rail.AddTeamBurstCharge(1);
        game.Run(0.5);
        Assert.Equal((403, true, true), (Rail.TeamBurstCharge, blocker.ActiveSelf, Enemies.ForceDisableAttack));
        // A second burst from the 403 left would raise the count above 1 or keep the blocker up.
        game.RunUntil(() => ended == 1 && !TutorialManager.Instance.IsTutorialRunning);
        Assert.Equal((false, false), (blocker.ActiveSelf, Enemies.ForceDisableAttack));
    }

    /// <summary>
    /// In the first run the gauge takes no charge at all. In the two other cases it fills to 400
    /// and keeps it, but no burst begins.
    /// </summary>
    [Theory]
    [InlineData("in the first run", 0)]
    [InlineData("during a lesson", 400)]
    [InlineData("on the way to a prestige", 400)]
    public void Nobody_bursts(string moment, int charge)
    {
        if (moment == "in the first run") Player.Prestige = 0;
        else if (moment == "during a lesson") TutorialManager.Instance.ToggleTutorialRunning(true);
        else Flow.Prestige(false, 1);
        game.Run(0.5);
        Rail.AddTeamBurstCharge(400);
        game.Run(1);
        Assert.Equal((charge, false), (Rail.TeamBurstCharge, GameViewManager.Instance.IsTeamBurstRunning));
        // A prestige takes no taps until the server has answered.
        Assert.Equal(Flow.IsInPrestige, UIManager.Instance.blockInputOverlay.ActiveSelf);
    }

    /// <summary>
    /// The wave already counts as a boss wave while no monster stands there yet. A burst at that
    /// moment must leave the stage as it is, and the boss still has to appear.
    /// </summary>
    [Fact]
    public void It_does_not_pass_a_boss_who_is_still_on_his_way()
    {
        while (!IsBossWave) game.Clear();
        Assert.Equal(0, Enemies.MonsterCount);
        Burst(1);
        Assert.Equal((Start, true, 1), (Player.Stage, IsBossWave, Enemies.MonsterCount));
    }

    [Fact]
    public void It_stops_before_the_jester_unless_it_beats_him_on_the_screen()
    {
        Player.IsJesterShown = false;
        // The highest stage decides where the jester waits: 52 puts him on stage 45, four beyond
        // the start.
        Player.MaxStage = 52;
        Assert.Equal(45, Player.JesterStage);
        // A boss of stage 60 has far more health than the way to stage 45 costs, so it is the
        // jester and not a lack of damage that ends the burst.
        Burst(Cost(60, true));
        // The rest of the damage was enough for the last wave before him.
        Assert.Equal((45, 10, WaveType.Boss, false), (Player.Stage, Player.CurrentWave, Flow.CurrentWaveType, Player.IsJesterShown));
        int tokens = Player.FateToken;
        // Now he stands on the screen and his health is in WaveHealth, so this burst may beat him.
        Burst(WaveHealth * 1.0001);
        Assert.Equal((46, 1, true), (Player.Stage, Player.CurrentWave, Player.IsJesterShown));
        // The burst has stayed in his area, whose own boss comes next.
        var species = AreaManager.Instance.GetMonsterSpecies().Item1.ToString().ToLowerInvariant();
        Assert.Equal(Art.Sprite("icons/species-" + species), HUDUIManager.Instance.StageIcon.GameObject.Get<Image>()!.Sprite);
        Assert.True(Player.FateToken > tokens);
    }

    /// Saved or closed at any moment of the burst.
    [Theory]
    [InlineData(0.3)]
    [InlineData(1.3)]
    [InlineData(2)]
    [InlineData(5)]
    public void The_jester_is_beaten_once_he_has_paid(double after)
    {
        Player.IsJesterShown = false;
        Player.MaxStage = 52;
        Player.IncreaseStages(Player.JesterStage - Start, 0, 0, true);
        Player.IncreaseWaves(Player.TotalWaves - 1, 0, 0, false);
        int tokens = Player.FateToken;
        // Enough for the wave on the screen and one and a half bosses more, so that damage is left
        // to carry the player past the jester's stage.
        Flow.DealPierceDamage(WaveHealth + Cost(Player.Stage, true) * 1.5);
        game.Run(after);
        Flow.SaveGame(false);
        var saved = TestGame.SavedPlayer;
        // The saved player has either both the tokens and the mark that the jester is beaten, or
        // neither. One without the other would pay twice or not at all.
        Assert.Equal((int)saved["token"]! > tokens, (bool)saved["jesterShown"]!);
        // Quitting settles what the burst still had to do, so from here on the result no longer
        // depends on the moment.
        game.Engine.Quit();
        Assert.Equal((true, true), (Player.IsJesterShown, Player.FateToken > tokens));
        Assert.True(Player.Stage > Player.JesterStage);
    }

    /// By flames, or by what the burst had left. The game may be closed at once.
    [Fact]
    public void A_jester_who_falls_in_its_midst_never_comes_again()
    {
        Player.IsJesterShown = false;
        Player.MaxStage = 52;
        Player.IncreaseStages(Player.JesterStage - Start, 0, 0, true);
        game.PlayTo(WaveType.Boss);
        // A single point of damage starts the burst without felling him, so that Clear can do it
        // while the burst runs.
        Flow.DealPierceDamage(1);
        game.Run(1);
        game.Clear();
        // Checked without another step of the game, since the mark must be set at his fall.
        Assert.True(Player.IsJesterShown);
    }

    void MeetVoidMonster()
    {
        game.PlayTo(WaveType.MiniBoss);
        Player.MaxStage = 200;
        // The type has to be set before the wave is spawned, which then brings the void monster in
        // place of the small boss.
        Enemies.SaveMonsterType = MonsterType.Void;
        Enemies.SpawnNewWave(Player.Stage, WaveType.MiniBoss, true);
    }

    [Fact]
    public void A_void_monster_opens_its_warp()
    {
        MeetVoidMonster();
        // Exactly his health and nothing more, so the way beyond Start comes from the warp alone.
        Flow.DealPierceDamage(WaveHealth);
        game.Run(8);
        Assert.Equal((Start + Player.VoidWarpDistance, 1, WaveType.Normal), (Player.Stage, Player.CurrentWave, Flow.CurrentWaveType));
        Assert.False(Enemies.ForceDisableAttack);
    }

    void FillGauge()
    {
        Rail.AddTeamBurstCharge(OrbsRailUIView.MAX_TEAM_BURST_CHARGE);
        game.Run(0.35);
    }

    [Fact]
    public void A_bosss_time_stands_still_from_the_tap_that_brings_it()
    {
        game.PlayTo(WaveType.MiniBoss);
        // One short of full, so the tap on the orb below completes the gauge.
        Rail.TeamBurstCharge = OrbsRailUIView.MAX_TEAM_BURST_CHARGE - 1;
        game.AddOrbs("d");
        game.RunUntil(static () => Enemies.BossTimer!.TimerPercentage > 0.99f);
        Rail.Orbs[0].Activate();
        // Read right after the tap. Five seconds later it must be exactly the same, although less
        // than a hundredth of the time was left.
        float gone = Enemies.BossTimer!.TimerPercentage;
        game.Run(5);
        Assert.Equal((gone, WaveType.MiniBoss), (Enemies.BossTimer.TimerPercentage, Flow.CurrentWaveType));
    }

    /// Its time runs on while the warp opens, and its button can be tapped.
    [Fact]
    public void A_void_monster_is_beaten_also_in_its_last_moment()
    {
        // Makes the heroes so strong that the burst is sure to fell him.
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GlobalAttackDamageIncrease, 1e10f));
        MeetVoidMonster();
        game.RunUntil(static () => Enemies.BossTimer!.TimerPercentage > 0.97f);
        FillGauge();
        game.Run(12);
        Assert.Equal((Start + Player.VoidWarpDistance, WaveType.Normal), (Player.Stage, Flow.CurrentWaveType));
    }

    /// Before the strike, between the blows of a burst that is too weak, and when the heroes attack again.
    [Theory]
    [InlineData(1, OrbsRailUIView.MAX_TEAM_BURST_CHARGE)]
    [InlineData(3, 0)]
    [InlineData(4.8, 0)]
    [InlineData(7, 0)]
    public void The_warp_of_a_void_monster_that_falls_meanwhile_comes_first(double after, int charge)
    {
        MeetVoidMonster();
        int bursts = 0;
        GameViewManager.Instance.OnAstralBurstEnded += () => bursts++;
        FillGauge();
        // Comes on top of the 0.35 seconds in FillGauge. After 1 the burst hasn't struck yet; in
        // the later cases it has.
        game.Run(after);
        game.Clear();
        game.Run(4);
        // Four seconds after his fall nobody has followed him: the warp opens before another wave
        // comes.
        Assert.Equal(0, Enemies.MonsterCount);
        game.Run(6);
        Assert.Equal((Start + Player.VoidWarpDistance, 1, WaveType.Normal), (Player.Stage, Player.CurrentWave, Flow.CurrentWaveType));
        // A burst that hadn't struck returns to the gauge in full and doesn't count as ended. One
        // that had struck has used up its charge and ends once.
        Assert.Equal((charge, charge > 0 ? 0 : 1), (Rail.TeamBurstCharge, bursts));
        Assert.All(Enemies.Monsters, static m => Assert.Equal(Player.Stage, m.Level));
        Assert.Equal((true, false, false), (Enemies.MonsterCount > 0, Enemies.ForceDisableAttack, TutorialManager.Instance.IsTutorialRunning));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(1.5)]
    [InlineData(3)]
    [InlineData(5)]
    [InlineData(7)]
    public void It_is_never_lost(double after)
    {
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GlobalAttackDamageIncrease, 1e10f));
        Rail.TeamBurstCharge = OrbsRailUIView.MAX_TEAM_BURST_CHARGE;
        // Setting the gauge starts nothing by itself; adding 0 makes it notice that it is full.
        Rail.AddTeamBurstCharge(0);
        game.Run(0.35 + after);
        Flow.SaveGame(false);
        var saved = TestGame.SavedPlayer;
        // A save from the middle must hold the full gauge, so the burst can come again, or else a
        // stage that it has already won.
        Assert.True((int)saved["teamBurst"]! == OrbsRailUIView.MAX_TEAM_BURST_CHARGE || (int)saved["stage"]! > Start, "A crash would have cost the burst");
        game.Engine.Quit();
        Assert.Equal((0, true), (Rail.TeamBurstCharge, Player.Stage > Start));
    }

    /// Closed or killed at any moment. What hasn't come yet when the game is saved pays like waves that nobody sees.
    [Theory]
    [InlineData(0.3)]
    [InlineData(0.7)]
    [InlineData(1.8)]
    [InlineData(2.8)]
    [InlineData(3.5)]
    public void All_its_waves_pay(double after)
    {
        var (gold, unseen) = (Enemies.CurrentWaveTotalGold, FormulaCalculations.CalculateMonsterGold(Start, MonsterType.Normal, 1, GlobalStatManager.Instance));
        // Pays for the wave on the screen and four and a half more. Five waves fall and the sixth
        // keeps half its health, so five wages are due.
        Flow.DealPierceDamage(WaveHealth + Cost(Start, isBoss: false) * (Seen - 0.5));
        game.Run(after);
        Flow.SaveGame(false);
        var saved = TestGame.SavedPlayer;
        // A save that still holds the burst has nothing to prove. Otherwise the saved gold lies
        // between five waves at the formula's price and five at what the monsters really carry.
        if (!HasBurst(saved)) Assert.InRange((saved["gold"]!.To<BigFloat>() / unseen).ToDouble(), Seen, Seen * (gold / unseen).ToDouble() + 0.01);
        game.Engine.Quit();
        // After a proper end all five have paid in full, whatever the moment was.
        Assert.Equal(Seen, (Player.Gold / gold).ToDouble(), 0.01);
    }

    /// The offers that begin on its way are saved as soon as they hear of the stage.
    [Fact]
    public void A_save_in_its_last_moment_knows_its_wave()
    {
        Flow.DealPierceDamage(Cost(50, isBoss: false) * 10);
        game.RunUntil(static () => Player.Stage > Start);
        Assert.Equal((true, true), (ShopManager.Instance.FirstPackIsOffered, Player.CurrentWave > 1));
        // The test doesn't save by itself: the file read here was written by the game on the way,
        // and already has to name the wave that the burst has reached.
        Assert.Equal((Player.Stage, Player.CurrentWave), ((int)TestGame.SavedPlayer["stage"]!, (int)TestGame.SavedPlayer["wave"]!));
    }

    /// What is left of it fells a small boss, whose next wave comes seconds later.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_last_wave_that_has_paid_does_not_come_again(bool isClosed)
    {
        Flow.DealPierceDamage(WaveHealth + Cost(Start, isBoss: false) * (Player.TotalWaves - Player.CurrentWave) + Cost(Start, isBoss: true) * 0.99);
        game.RunUntil(static () => Player.CurrentWave == Player.TotalWaves);
        // The last wave is beaten but the player still stands on it, with nobody on the screen.
        // The save must already name the first wave of the next stage, or the beaten one would
        // come and pay again.
        Assert.Equal((Start, 0), (Player.Stage, Enemies.MonsterCount));
        if (isClosed) game.Engine.Quit();
        Assert.Equal((Start + 1, 1), ((int)TestGame.SavedPlayer["stage"]!, (int)TestGame.SavedPlayer["wave"]!));
    }

    /// <summary>
    /// A save from before the impact keeps the burst as a full gauge, even when the damage was
    /// dealt without one. The tests use this to tell whether the strike has counted yet.
    /// </summary>
    static bool HasBurst(JsonNode saved) => (int)saved["teamBurst"]! == OrbsRailUIView.MAX_TEAM_BURST_CHARGE;

    /// Saved or closed at any moment, from before the impact on.
    [Theory]
    [InlineData(0.3)]
    [InlineData(0.7)]
    [InlineData(2)]
    public void A_mask_thief_pays_or_stands_there_again(double after)
    {
        Player.maskDropStages = [Start];
        // Begin has emptied the list of mask stages, so the wave has to be spawned anew for the
        // thief to appear in it.
        Enemies.SpawnNewWave(Start, WaveType.Normal, true);
        Assert.Equal(MonsterType.Mask, Enemies.Monsters[0].Type);
        Flow.DealPierceDamage(WaveHealth * 1.0001);
        game.Run(after);
        Flow.SaveGame(false);
        var saved = TestGame.SavedPlayer;
        Assert.Equal(HasBurst(saved) ? (0, 0) : (1, 1), ((int)saved["unidentifiedMasks"]!, (int)saved["prestigeMasks"]!));
        game.Engine.Quit();
        // One mask and the third wave in each case: the thief has paid once, neither lost by the
        // quitting nor met again.
        Assert.Equal((1, 3), (Player.UnidentifiedMasks, Player.CurrentWave));
    }

    /// <summary>
    /// The save shows him alive on the old stage or the player already beyond the warp, with
    /// nothing in between. Quitting completes the way in each case.
    /// </summary>
    [Theory]
    [InlineData(0.3)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_void_monster_leads_on_or_stands_there_again(double after)
    {
        MeetVoidMonster();
        Flow.DealPierceDamage(WaveHealth);
        game.Run(after);
        Flow.SaveGame(false);
        var saved = TestGame.SavedPlayer;
        int beyond = Start + Player.VoidWarpDistance;
        Assert.Equal(HasBurst(saved) ? (Start, MonsterType.Void) : (beyond, MonsterType.Normal), ((int)saved["stage"]!, (MonsterType)(int)saved["monsterType"]!));
        game.Engine.Quit();
        Assert.Equal(beyond, Player.Stage);
    }

    [Theory]
    [InlineData(0.2)]
    [InlineData(1.5)]
    public void An_ultimate_that_has_begun_neither_stops_it_nor_stays(double before)
    {
        foreach (int id in (int[])[TestGame.Monkey, TestGame.Cat, TestGame.Eagle]) TestGame.Heroes.UnlockHero(TestGame.Heroes.GetHeroDataByHeroId(id)!);
        // With this much health no hero falls during the long wait, which could also end his
        // ultimate.
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GlobalMaxHealthIncrease, 1e10f));
        foreach (var hero in TestGame.Heroes.Heroes) hero.IncreaseUltimateCharge(1000);
        game.Run(1);
        // Calls the handler of the tap for each hero directly, so all the ultimates begin in the
        // same moment.
        foreach (var hero in TestGame.Heroes.Heroes) Rail.HeroUltimateUI.Hero_OnUltimateActivated(hero, default);
        game.Run(before);
        Rail.AddTeamBurstCharge(OrbsRailUIView.MAX_TEAM_BURST_CHARGE);
        game.Run(1);
        game.RunUntil(static () => !GameViewManager.Instance.IsTeamBurstRunning && !TutorialManager.Instance.IsTutorialRunning);
        game.Run(25);
        // Time runs at its normal speed again, and below no hero is left held back, in his
        // ultimate or with his large figure on the screen.
        Assert.Equal(1, Clock.Scale);
        foreach (var hero in TestGame.Heroes.Heroes)
            Assert.Equal((false, false, false), (hero.ForceDisableAttack, hero.IsUltiActive, hero.PersonaController!.GameObject.ActiveSelf));
    }
}
