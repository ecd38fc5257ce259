/*
 * Plays the orb fever, a short timed round in which fired chains score for a tournament. The
 * constructor quiets the battle and joins a tournament whose fever lasts eight seconds. BeginFever
 * then presses the button and waits out the countdown, and Longest picks a chain to fire. The
 * tests follow the points from the rail's OrbFeverScore to the tournament's score, and check the
 * pause that comes after a fever.
 */
namespace Trovanites.Game.Tests;

public sealed class OrbFeverTests : IDisposable
{
    const float Seconds = 8;

    readonly TestGame game = TestGame.Started(31, 1);

    static OrbsRailUIView Rail => TestGame.Rail;
    static OrbTournamentEventData.ScoreData Points => Tournament.Data.Score;
    static int Score => EventTournamentManager.Instance.CurrentScore;

    /// <summary>
    /// Takes away what could disturb the count: enemies don't attack, heroes fire only by orbs, no
    /// timed orbs come and the rail is empty. All heroes get chains of up to five.
    /// </summary>
    public OrbFeverTests()
    {
        TestGame.Enemies.ToggleDisableAttack(true);
        Rail.ToggleOrbSpawn(false);
        Rail.DebugClearOrbs();
        foreach (int id in (int[])[TestGame.Mouse, TestGame.Cat, TestGame.Hen]) TestGame.Heroes.UnlockHero(TestGame.Heroes.GetHeroDataByHeroId(id)!);
        foreach (var hero in TestGame.Heroes.Heroes) (hero.MaxChainLength, hero.ForceDisableAttack) = (5, true);
        Tournament.Join(Seconds);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// OrbFeverStarted is already true during the countdown. The 3.4 seconds lead past it, so the
    /// caller starts with a fever that is really running.
    /// </summary>
    void BeginFever()
    {
        Rail.HeroUltimateUI.OrbFeverButton.TriggerClick();
        game.RunUntil(static () => Rail.OrbFeverStarted);
        game.Run(3.4);
    }

    /// <summary>
    /// An orb that is still on its way in would leave the chain unfinished, so only chains whose
    /// orbs have all arrived count. Null when there is none, which happens between two waves of
    /// orbs.
    /// </summary>
    static OrbChain? Longest => Rail.OrbChains.Where(static c => c.CanActivate && c.Orbs.All(static o => o.IsMovementEnabled)).MaxBy(static c => c.ChainLength);

    [Theory]
    [InlineData("d")]
    [InlineData("ddd")]
    [InlineData("ddDdD")]
    public void Each_chain_pays_its_points_also_without_a_fever(string orbs)
    {
        game.AddOrbs(orbs);
        // The table starts with a chain of one, hence the minus one. For ddDdD that is the fifth
        // entry plus twice the points of a power orb.
        int points = Points.OrbChain[orbs.Length - 1] + Points.PowerOrb * orbs.Count(char.IsUpper);
        Assert.Equal(points, Rail.CalculateOrbChainTournamentScore(Rail.OrbChains[0]));
        Rail.Orbs[0].Activate();
        game.Step();
        Assert.Equal(points, Score);
    }

    [Fact]
    public void A_fast_hand_scores_to_the_point_and_the_fever_ends_with_the_last_orb()
    {
        BeginFever();
        Assert.Equal(OrbsRailUIView.ORBFEVER_MAX_ORBS, Rail.Orbs.Count);
        // Taken after the countdown, so the limit below measures only the fever itself.
        double begun = Clock.Real;
        int expected = 0, used = 0;
        var fever = Tournament.Data.OrbFever;
        for (int frame = 0; Rail.OrbFeverStarted; frame++)
        {
            // A tap every fourth frame is quick enough to empty the rail before the time is up.
            if (frame % 4 == 0 && Longest is { } chain)
            {
                // A chain without an owner is a gift orb and pays a flat sum. Others pay by
                // length, with extra points for each power or soul orb.
                int points = chain.Owner == null ? Points.SpecialOrb : Points.OrbChain[chain.ChainLength - 1]
                    + chain.Orbs.Sum(static o => o.Special switch { OrbSpecialType.Power => Points.PowerOrb, OrbSpecialType.Soul => Points.SoulOrb, _ => 0 });
                // The bonus grows with the orbs used before this chain. `used` is raised only
                // afterwards, so a chain never adds to its own bonus. The bonus is rounded chain
                // by chain, because rounding the total would give other sums.
                expected += points + (int)MathF.Round(used / fever.ScoreMultiplierUpgrades * fever.ScoreMultiplier * points);
                used += chain.ChainLength;
                chain.Orbs[0].Activate();
            }
            game.Step();
            Assert.Equal(expected, Rail.OrbFeverScore);
            // Ending at least half a second early shows that the empty rail ended the fever and
            // not the clock.
            Assert.InRange(Clock.Real - begun, 0, Seconds - 0.5);
        }
        Assert.Empty(Rail.Orbs);
        // Gifts may bring further orbs, so more than the starting number can be used.
        Assert.True(used >= OrbsRailUIView.ORBFEVER_MAX_ORBS);
        Assert.Equal(expected, Score);
    }

    [Fact]
    public void It_is_heard_in_full_and_chains_that_form_together_sound_as_one()
    {
        // The leading zero gives the first sound something to be compared with. It also means that
        // a count above three needs at least three sounds.
        List<double> tones = [0];
        AudioManager.Instance.isLogging = true;
        Log.OnLine += (_, line, _) => { if (line.Contains("SFX_CHAIN")) tones.Add(Clock.Real); };
        BeginFever();
        // A fever counts as an open menu, yet the battle mustn't be turned down for it as it is
        // behind a window.
        Assert.Equal((true, 1f), (UIManager.Instance.IsMenuOpen, Mixer.Group("battle").Volume));
        for (int i = 0; i < 10; i++)
        {
            Longest?.Orbs[0].Activate();
            game.Run(0.2);
        }
        // Chains that form together would log sounds almost at once. A gap above 0.059 seconds
        // between any two shows that they were drawn into one.
        Assert.True(tones.Count > 3 && tones.Zip(tones.Skip(1)).All(static t => t.Second - t.First > 0.059), string.Join(" ", tones));
    }

    [Fact]
    public void Behind_a_window_its_end_stays_quiet()
    {
        BeginFever();
        var window = PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.CREDITS);
        game.RunUntil(static () => !Rail.IsExpanded);
        game.Run(1);
        // The end of the fever may not turn the sound up while a window is still open. Only
        // closing the window brings it back to full.
        Assert.Equal(0.5f, Mixer.Group("battle").Volume);
        window.CloseThePopImmediately();
        game.Run(1);
        Assert.Equal((false, true, 1f), (UIManager.Instance.IsMenuOpen, UIManager.Instance.IsBackButtonEnabled, Mixer.Group("battle").Volume));
    }

    /// Of an orb's present, or of a pet that throws some.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_waits_for_the_orbs_of_a_last_gift(bool isPets)
    {
        const int Juggler = 18;
        PetsManager.Instance.AddPetFromServerReturnData(new() { id = Juggler, level = 1 });
        var pet = PetsManager.Instance.AllPets[Juggler];
        PetsManager.Instance.EquipPet(pet, null);
        BeginFever();
        // An empty rail normally ends the fever. Here orbs are still promised, by the pet or by a
        // delayed spawn, and the fever has to last until they are there.
        Rail.DebugClearOrbs();
        if (isPets)
        {
            pet.IsOrbSpawned = true;
            pet.ActivateSkill();
        }
        else Rail.SpawnOrbsWithDelay(2, OrbSpecialType.None, 0);
        game.RunUntil(static () => Rail.Orbs.Count == 2);
        Assert.True(Rail.OrbFeverStarted);
    }

    [Fact]
    public void Ten_sparks_carry_its_score_away()
    {
        BeginFever();
        game.RunUntil(static () => !Rail.OrbFeverStarted);
        game.Run(0.5);
        Assert.Equal(10, UIManager.Instance.topLayerUIParent.All<ParticleSystem>().Count(static p => p.GameObject is { Name: "fever-score", ActiveSelf: true }));
    }

    [Fact]
    public void Its_clock_stands_still_while_the_window_is_minimised()
    {
        BeginFever();
        // Thirty seconds away is far more than the fever lasts, so it would be over at once if the
        // time counted. Afterwards nearly all of its eight seconds still have to be left.
        game.Away(30);
        game.Run(Seconds - 1);
        Assert.True(Rail.OrbFeverStarted);
        game.Run(1);
        Assert.False(Rail.OrbFeverStarted);
    }

    [Fact]
    public void A_player_starts_it_and_taps_with_his_own_hand()
    {
        // The robot finds and presses the fever button itself. The fixed seed makes its taps
        // repeatable, and the wide range for the score leaves room for changes in its play.
        var player = new Robot.OrbPlayer(new(5), Robot.Hands.Patient) { SlowestTap = 0.15f };
        for (int i = 0; i < 15 * 60; i++)
        {
            game.Step();
            player.Step(Clock.Real);
        }
        Assert.InRange(Score, 40, 1000);
        Assert.NotNull(EventsManager.Instance.OrbFeverNextAvailableTime);
    }

    [Fact]
    public void When_the_time_is_up_everything_goes_back_and_a_pause_begins()
    {
        // Nobody taps in this test, so the clock ends the fever and not an empty rail.
        BeginFever();
        Rail.UpgradeRandomOrbs(OrbSpecialType.Power, OrbsRailUIView.ORBFEVER_MAX_ORBS, true);
        game.Run(Seconds - 0.5);
        Assert.True(Rail.OrbFeverStarted);
        game.RunUntil(static () => !UIManager.Instance.IsMenuOpen);
        game.Run(2);
        Assert.Equal((false, 12, false), (Rail.IsExpanded, Rail.Orbs.Count, Rail.HeroUltimateUI.OrbFeverButton.IsEnabled));
        // The pause is compared in minutes with a tolerance of 0.1, because the game has run on
        // for two seconds since it began.
        Assert.Equal(Tournament.Data.OrbFever.CooldownMinutes, (EventsManager.Instance.OrbFeverNextAvailableTime!.Value - TimeManager.Instance.ServerUtcTime).TotalMinutes, 0.1);
        Assert.False(TutorialManager.Instance.IsTutorialRunning);

        // The clock was ahead and is put right.
        game.Host.UtcNow -= TimeSpan.FromMinutes(30);
        game.Run(1);
        Assert.Equal(game.Host.UtcNow, TimeManager.Instance.ServerUtcTime, TimeSpan.FromSeconds(1));
        // A pause kept as a fixed moment would now last thirty minutes longer. It has to move with
        // the corrected clock and keep its length.
        Assert.Equal(Tournament.Data.OrbFever.CooldownMinutes, (EventsManager.Instance.OrbFeverNextAvailableTime!.Value - TimeManager.Instance.ServerUtcTime).TotalMinutes, 0.1);
    }

    /// Whoever was away in between may have had the reward already.
    [Theory]
    [InlineData(EventState.Joined, true)]
    [InlineData(EventState.Claimed, false)]
    public void The_first_one_leads_to_its_tournament_unless_that_is_over(EventState state, bool opens)
    {
        BeginFever();
        EventsManager.Instance.OrbTournamentNewJoined = true;
        game.RunUntil(static () => !Rail.OrbFeverStarted);
        game.Run(1);
        // The state changes after the fever but before the game has dealt with the new joining.
        // Both cases clear that flag, and only a joined tournament opens a window.
        EventsManager.Instance.GetEvent(EventCode.OrbTournament)!.UpdateState(state);
        game.RunUntil(static () => !EventsManager.Instance.OrbTournamentNewJoined);
        game.Run(1);
        Assert.Equal(opens, PopUpManager.Instance.HasPopStack());
    }

    [Fact]
    public void Gems_end_the_pause()
    {
        // The server's state gets an entry for the running tournament, joined now and open for
        // another hour, and 50 gems to pay from.
        game.Server.Give(gems: 50, more: static turn => turn.State.Events.Put(new()
        {
            id = Occurrence.At(turn.Content.Events.Of(EventCode.OrbTournament), turn.Now).Id, joinDate = turn.Now, endDate = turn.Now.AddHours(1), roomId = "0123456789abcdef",
        }));
        // Begins the pause without playing a fever. Buying has to clear it and make the button
        // usable again.
        EventsManager.Instance.SetOrbFeverNextAvailableTime(false);
        bool isPaid = false;
        int price = Tournament.Data.OrbFever.ActivateCost;
        EventsManager.Instance.BuyOrbFever(price, result => isPaid = result.isSuccess);
        game.RunUntil(() => isPaid);
        Assert.Equal((50 - price, null), (TestGame.Player.Gem, EventsManager.Instance.OrbFeverNextAvailableTime));
        game.RunUntil(static () => Rail.HeroUltimateUI.OrbFeverButton.IsEnabled);
    }

    /// The gems for it aren't lost.
    [Fact]
    public void Closing_the_game_before_it_begins_costs_no_fever()
    {
        Rail.HeroUltimateUI.OrbFeverButton.TriggerClick();
        game.RunUntil(static () => Rail.OrbFeverStarted);
        // One second in, the countdown is still running, so quitting here must not begin the
        // pause.
        game.Run(1);
        game.Engine.Quit();
        Assert.Null(EventsManager.Instance.OrbFeverNextAvailableTime);
    }

    [Fact]
    public void Its_points_are_never_saved_without_its_pause()
    {
        BeginFever();
        Longest!.Orbs[0].Activate();
        int seen = 0;
        // Each save is checked as it happens: points above zero and the pause must be in it
        // together or both be missing. Otherwise a restart could keep the points and allow another
        // fever at once. `seen` makes sure that a save with points really came.
        SaveSystem.Instance.OnDataSaved += () =>
        {
            var saved = SavedText.Read(SaveSystem.Instance.LastSaveData)!;
            bool hasPoints = (int)saved[EventTournamentManager.SAVE_KEY]!["score"]! > 0;
            Assert.Equal(hasPoints, saved[EventsManager.SAVE_KEY]!["orbFeverNextAvailableTime"] != null);
            if (hasPoints) seen++;
        };
        game.RunUntil(() => seen > 0);
    }

    [Fact]
    public void Closing_the_game_keeps_the_points_of_a_fever()
    {
        BeginFever();
        Longest!.Orbs[0].Activate();
        // Read before quitting. The points are still on the rail then, and quitting has to hand
        // them to the tournament and begin the pause.
        int points = Rail.OrbFeverScore;
        game.Engine.Quit();
        Assert.Equal(points, Score);
        Assert.NotNull(EventsManager.Instance.OrbFeverNextAvailableTime);
    }
}
