/*
 * Tests the orb rail from the arrival of orbs through joining, tapping and flying to the return
 * into the pool. Rails are written as text: d, m, c and h are the heroes at places 0 to 3, a
 * capital is a power orb, * a gift, a dot a pet's orb, and spaces part the chains. AddOrbs fills
 * the rail from such a text and TestGame.Shown reads it back. After every test Dispose lets
 * RailCheck look for a broken rail, so even a passing test can fail there.
 */
using Trovanites.Robot;

namespace Trovanites.Game.Tests;

public sealed class RailTests : IDisposable
{
    readonly TestGame game = TestGame.WithRail();

    static OrbsRailUIView Rail => TestGame.Rail;
    static Hero Hero(int place) => TestGame.Heroes.Heroes[place];

    /// <summary>
    /// The check needs the living rail, so it has to come before the game is disposed.
    /// </summary>
    public void Dispose()
    {
        Assert.Null(RailCheck.Find(Rail));
        game.Dispose();
    }

    /// <summary>
    /// The first orb comes between 1.9 and 2.1 seconds, and four are there by 9.1. Half the
    /// interval or a sure extra orb makes it eight, and after a minute the rail is full at 13.
    /// </summary>
    [Theory]
    [InlineData(1.9, 1, 0, 0)]
    [InlineData(2.1, 1, 0, 1)]
    [InlineData(9.1, 1, 0, 4)]
    [InlineData(9.5, 0.5, 0, 8)]
    [InlineData(9.1, 1, 1, 8)]
    [InlineData(60, 1, 0, 13)]
    public void Orbs_come_on_their_timer(double seconds, float speed, float extra, int orbs)
    {
        // `speed` is the share of the interval that is left, while the stat wants the share taken
        // off: 0.5 gives an increase of 0.5.
        if (speed < 1) GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.OrbSpawnSpeedIncrease, 1 - speed));
        if (extra > 0) GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.SpawnExtraOrbChance, extra));
        Rail.ToggleOrbSpawn(true);
        game.Run(seconds);
        Assert.Equal(orbs, Rail.Orbs.Count);
    }

    [Fact]
    public void A_full_rail_takes_the_next_orb_as_soon_as_there_is_room()
    {
        Rail.ToggleOrbSpawn(true);
        game.AddOrbs("ddddmmmmchchc");
        // The timer comes due while all 13 places are taken. The waiting orb then has to appear
        // within two frames of a place becoming free, not after another full interval.
        game.Run(5);
        Rail.ToggleOrbSpawn(false);
        Rail.Orbs[12].Activate();
        Rail.ToggleOrbSpawn(true);
        game.RunUntil(() => Rail.Orbs.Count == 12);
        game.Step(2);
        Assert.Equal(13, Rail.Orbs.Count);
    }

    [Fact]
    public void A_present_on_a_full_rail_has_each_free_place_before_the_timed_orbs()
    {
        game.AddOrbs("ddddmchmchmcm");
        Rail.Orbs[0].Activate();
        game.Run(1);
        game.AddOrbs("hch");
        Rail.ToggleOrbSpawn(true);
        game.Run(3);
        Assert.Equal(Rail.Capacity, Rail.Orbs.Count);
        // The rail is full when this gift is opened, so its power orbs must wait. Two places come
        // free, the gift's own and that of orb 5, and both have to go to the gift although timed
        // orbs are due as well.
        Rail.Orbs[0].Boost = Orb.BoostType.PowerOrb;
        game.TapAt(Rail.Orbs[0].Transform.Position);
        game.Run(0.15);
        Rail.Orbs[5].Activate();
        game.Run(1);
        Assert.Equal(2, Rail.Orbs.Count(static o => o.Special == OrbSpecialType.Power));
    }

    /// It shook its head at a tap that came too early.
    [Fact]
    public void An_orb_that_was_taken_away_askew_comes_back_upright()
    {
        game.AddOrbs("d");
        var orb = Rail.Orbs[0];
        ((IPointerClick)orb.GameObject.Get<OrbButton>()!).OnUnread();
        game.Step(4);
        // Makes sure that the orb is caught in the middle of its shake. Without this the test
        // would prove nothing.
        Assert.NotEqual(0, orb.Transform.LocalEuler.Z);
        Rail.DebugClearOrbs();
        game.AddOrbs("d");
        // The pool hands out the same orb again, so whatever an animation left on it has to be
        // reset.
        Assert.Equal((orb, 0), (Rail.Orbs[0], orb.Transform.LocalEuler.Z));
    }

    /// A pet that holds orbs for a moment may let them go when they have fired with another chain.
    [Fact]
    public void Fired_orbs_are_not_let_go()
    {
        game.AddOrbs("ddddd");
        Rail.Orbs[0].Activate();
        // Releases a chain that is already firing. The rail is then checked in each frame, since a
        // fault could show for a moment only and be gone at the end.
        Rail.OrbChains[0].SetAllAlreadyTapped(false);
        for (int i = 0; i < 60; i++)
        {
            game.Step();
            Assert.Null(RailCheck.Find(Rail));
        }
    }

    [Theory]
    [InlineData("ddddd", 5, "ddddd")]
    [InlineData("dddddd", 5, "ddddd d")]
    [InlineData("dddd", 1, "d d d d")]
    [InlineData("dcddDm", 5, "d c ddD m")]
    public void Orbs_of_one_hero_join(string orbs, int longest, string chains)
    {
        // The limit is set before the orbs come, because they join on arrival. With five, dddddd
        // becomes ddddd d, and with one nothing joins.
        foreach (var hero in TestGame.Heroes.Heroes) hero.MaxChainLength = longest;
        game.AddOrbs(orbs);
        Assert.Equal(chains, TestGame.Shown);
    }

    /// `tapped` counts orbs from the front.
    [Theory]
    [InlineData("ddcdd", 2, "dddd")]
    [InlineData("dddcdddm", 3, "ddddd d m")]
    [InlineData("cddm", 0, "dd m")]
    [InlineData("mddddc", 2, "m * c")]
    [InlineData("mdddddc", 5, "m * c")]
    public void What_is_behind_a_fired_chain_moves_up_and_joins(string orbs, int tapped, string left)
    {
        // In dddcdddm the c leaves, and the front chain takes two of the three behind it to reach
        // five, so one d stays alone. A fired chain of four or five leaves a gift in its place.
        game.AddOrbs(orbs);
        Assert.True(Rail.Orbs[tapped].Activate());
        // The second call has to be refused, or one chain could be fired twice.
        Assert.False(Rail.Orbs[tapped].Activate());
        game.Run(1.5);
        Assert.Equal(left, TestGame.Shown);
        Assert.All(Rail.Orbs, o => Assert.False(o.IsMoving));
        // Fired orbs must be back in the pool by now. Its 64 orbs are either waiting there or on
        // the rail.
        Assert.Equal(64, Rail.orbPool.InactivePool.Count + Rail.Orbs.Count);
    }

    [Theory]
    [InlineData("d", 0, 0.3)]
    [InlineData("dmmm", 2, 0.3)]
    [InlineData("ddddd", 0, 0.33)]
    public void The_skill_fires_when_the_orb_has_reached_its_hero(string orbs, int tapped, double after)
    {
        game.AddOrbs(orbs);
        Hero? fired = null;
        Rail.OnOrbChainActivated += (hero, _) => fired = hero;
        // Slow motion is on during the flight, and the given times have to hold all the same.
        Clock.Scale = 0.2f;
        Rail.Orbs[tapped].Activate();
        game.Run(after - 0.02);
        Assert.Null(fired);
        game.Run(0.1);
        // The place of the letter in "dmch" is the hero's place, so m means hero 1.
        Assert.Equal(Hero("dmch".IndexOf(orbs[tapped])), fired);
    }

    /// On a sliding orb, which is somewhere else by the release.
    [Theory]
    [InlineData(0, true)]
    [InlineData(60, true)]
    [InlineData(120, false)]
    public void A_hasty_tap_counts_and_shows_at_once(float slip, bool counts)
    {
        game.AddOrbs("mmmcd");
        var orb = Rail.Orbs[4];
        Rail.Orbs[0].Activate();
        game.RunUntil(() => orb.IsMoving);
        // The finger stays where the orb was at the press, while the orb slides on. A slip of 60
        // still counts as a tap and 120 doesn't.
        var place = Camera.Canvas.WorldToScreen(orb.Transform.Position);
        game.Engine.InputSink.PointerPressed(place);
        game.Step(3);
        game.Engine.InputSink.PointerMoved(place + new Vector2(slip, 0));
        game.Engine.InputSink.PointerReleased(place + new Vector2(slip, 0));
        game.Step(2);
        // Already before the orb fires, the tap must be noted and the orb drawn larger.
        Assert.Equal((counts, counts), (orb.AlreadyTapped, orb.Transform.LocalScale.X > 1));
        game.Run(1);
        Assert.Equal(counts ? "c" : "c d", TestGame.Shown);
    }

    [Fact]
    public void An_orb_tapped_on_its_way_in_fires_when_it_arrives()
    {
        game.AddOrbs("d");
        Rail.SetSpecificHeroOrb(Hero(2));
        var orb = Rail.SpawnOrb(true, OrbSpecialType.None, 0)!;
        // The orb is still travelling and belongs to no chain yet. The tap has to be remembered
        // until it arrives, and then the c fires and only d is left.
        game.RunUntil(() => orb.CurrentPositionIndex < 5);
        Assert.Null(orb.OwnerChain);
        game.TapAt(orb.Transform.Position);
        game.Run(1);
        Assert.Equal("d", TestGame.Shown);
    }

    /// <summary>
    /// The limit for a tap lies between 0.4 and 0.6 seconds of pressing.
    /// </summary>
    [Theory]
    [InlineData(0.4, "c")]
    [InlineData(0.6, "d c")]
    public void A_slow_press_fires_an_orb_and_a_held_one_doesnt(double seconds, string left)
    {
        game.AddOrbs("dc");
        var place = Camera.Canvas.WorldToScreen(Rail.Orbs[0].Transform.Position);
        game.Engine.InputSink.PointerPressed(place);
        game.Run(seconds);
        game.Engine.InputSink.PointerReleased(place);
        game.Run(1);
        Assert.Equal(left, TestGame.Shown);
    }

    [Fact]
    public void The_fallen_keep_their_orbs_and_return_sooner_by_them()
    {
        game.AddOrbs("dmmm");
        var (hero, orb) = (Hero(1), Rail.Orbs[1]);
        // The picture is kept to show that orbs of a fallen hero look different while they stay on
        // the rail.
        var alive = orb.GetOrbImage;
        hero.Suicide();
        game.Step();
        Assert.NotEqual(alive, orb.GetOrbImage);
        float left = hero.ReviveCountdown;
        orb.Activate();
        game.Run(0.5);
        // Half a second passes by itself and the chain of three takes off another three seconds,
        // which makes 3.5.
        Assert.Equal(left - 3.5, hero.ReviveCountdown, 0.1);
    }

    [Fact]
    public void A_hero_in_his_ultimate_ignores_taps()
    {
        game.AddOrbs("dm");
        Hero(0).ForceDisableOrbCast = true;
        // Announces the new state to the orbs. Both ways of firing, the direct call and the tap,
        // have to be refused afterwards.
        Hero(0).TriggerOrbStateChanged();
        Assert.False(Rail.Orbs[0].Activate());
        game.Tap(Rail.Orbs[0].GameObject);
        Assert.Equal("d m", TestGame.Shown);
        Hero(0).ForceDisableOrbCast = false;
        game.Run(0.2);
        game.Tap(Rail.Orbs[0].GameObject);
        game.Run(1);
        Assert.Equal("m", TestGame.Shown);
    }

    /// <summary>
    /// The sample has five plain orbs, so nine wanted gives five. Without `convert` the orbs are
    /// only chosen and stay plain. The event is no count of upgrades: three raise it once, and five
    /// with nine wanted don't raise it.
    /// </summary>
    [Theory]
    [InlineData(3, true, 3, 1)]
    [InlineData(9, true, 5, 0)]
    [InlineData(3, false, 3, 0)]
    public void Plain_orbs_are_upgraded(int wanted, bool convert, int chosen, int events)
    {
        game.AddOrbs("ddCdmm");
        int raised = 0;
        Rail.OnSpecialOrbSpawned += _ => raised++;
        var orbs = Rail.UpgradeRandomOrbs(OrbSpecialType.Soul, wanted, convert);
        Assert.Equal((chosen, events), (orbs.Count, raised));
        Assert.All(orbs, o => Assert.Equal(convert ? OrbSpecialType.Soul : OrbSpecialType.None, o.Special));
    }

    [Fact]
    public void What_has_been_fired_is_not_upgraded()
    {
        game.AddOrbs("dddmd");
        // The three fired orbs are still in flight, so only the m and the last d can be upgraded.
        Rail.Orbs[1].Activate();
        Assert.Equal(2, Rail.UpgradeRandomOrbs(OrbSpecialType.Soul, 5, true).Count);
    }

    [Fact]
    public void Orbs_promised_at_one_moment_all_come()
    {
        for (int i = 0; i < 4; i++)
        {
            // No frame passes between the four promises, so each has to keep its own hero and none
            // may replace another. Case is ignored because an orb may come as a power orb.
            Rail.SetSpecificHeroOrb(Hero(2));
            Rail.SpawnOrbsWithDelay(1, OrbSpecialType.None, 0);
        }
        game.Run(1);
        Assert.Equal("cccc", TestGame.Shown, ignoreCase: true);
    }

    [Fact]
    public void One_hero_takes_the_orbs_of_another()
    {
        game.AddOrbs("ccddmmc");
        Assert.Equal(Hero(2), Rail.GetMostOrbsHero(null));
        Rail.ChangeHeroOrb(Hero(0), 0.5f);
        // The last c is fired while the change is still under way and simply leaves. The first two
        // become d and join the dd behind them.
        Rail.Orbs[6].Activate();
        game.Run(1);
        Assert.Equal("dddd mm", TestGame.Shown);
    }

    [Fact]
    public void Neighbours_gain_power_where_there_are_any()
    {
        Hero(0).ApplyStat(new(StatModifier.Type.PowerAdjacentOrb, 1));
        game.AddOrbs("mdcd");
        Rail.Orbs[0].Activate();
        // The m at place 0 has fired already, so the c is the only neighbour of this d that can
        // gain power. The last d finds a c that has its power, and nothing further happens.
        Rail.Orbs[1].Activate();
        game.Run(1);
        Assert.Equal("C d", TestGame.Shown);
        Rail.Orbs[1].Activate();
        game.Run(1);
        Assert.Equal("C", TestGame.Shown);
    }

    [Fact]
    public void Who_goes_on_tapping_orbs_taps_no_window_away()
    {
        game.AddOrbs("dmch");
        game.TapAt(Rail.Orbs[0].Transform.Position);
        var window = PopUpManager.Show(PopUpManager.PopupWindowType.CREDITS);
        // Two seconds of steady tapping at the cross must not close the window, because the taps
        // began on the orbs. After one second of rest the same tap closes it.
        for (int i = 0; i < 8; i++)
        {
            game.Run(0.25);
            game.TapAt(window.closeButton!.Transform.Position);
        }
        Assert.True(window.Exists());
        game.Run(1);
        game.TapAt(window.closeButton!.Transform.Position);
        game.Run(1);
        Assert.False(window.Exists());
    }

    [Fact]
    public void Pets_fire_about_ten_orbs()
    {
        game.AddOrbs("dddmmcdhhhhmm");
        var data = new List<OrbChain.Data>();
        Rail.OnOrbChainActivated += (_, d) => data.Add(d);
        // Whole chains are fired from the front: 3, 2, 1, 1 and 4 orbs make 11, one more than ten.
        // The last pair stays, and the chain of four leaves a gift.
        Assert.Equal(11, Rail.ActivateOrbsWithDelay(1, 0.5f, Color.White));
        Assert.True(Rail.Orbs[2].HasGlow);
        game.Run(1);
        Assert.Equal("* mm", TestGame.Shown);
        // Each orb brings 0.5 of extra gold, so the chains of 1, 1, 2, 3 and 4 bring 0.5, 0.5, 1,
        // 1.5 and 2.
        Assert.Equal([0.5f, 0.5f, 1, 1.5f, 2], data.Select(d => d.ExtraGoldPercent).Order());
    }

    [Fact]
    public void A_pets_orb_stands_alone_and_frees_its_pet_however_it_leaves()
    {
        var pet = new Pet(CurrentGame.Content.Pets[0], 1);
        PetsManager.Instance.equippedPets[0] = pet;
        // Four ways for the orb to leave: removed, swept away by a prestige, swept away in flight,
        // and fired. Each must clear IsOrbSpawned.
        foreach (Action leave in (Action[])[() => Rail.RemovePetOrb(pet), Rail.PrestigeReset, ResetInFlight, () => Rail.Orbs[1].Activate()])
        {
            Rail.DebugClearOrbs();
            // At zero the first d comes as a hero's orb. At 100 the next orb is the pet's, which
            // keeps the two d beside it apart.
            Rail.SetPetSpawnOrbCounter(0);
            game.AddOrbs("d");
            Rail.SetPetSpawnOrbCounter(100);
            game.AddOrbs("dd");
            Assert.Equal(("d . d", true, 2), (TestGame.Shown, pet.IsOrbSpawned, Rail.SpawnPetOrbCounter));
            leave();
            game.Run(1);
            Assert.False(pet.IsOrbSpawned);
        }
        // Firing is the last of the four ways, and once the pet's orb is gone its neighbours join.
        Assert.Equal("dd", TestGame.Shown);

        void ResetInFlight()
        {
            Rail.Orbs[1].Activate();
            game.Run(0.3);
            Rail.PrestigeReset();
        }
    }

    [Fact]
    public void A_pets_orb_that_makes_room_for_an_ultimate_frees_its_pet()
    {
        var pet = new Pet(CurrentGame.Content.Pets[0], 1);
        PetsManager.Instance.equippedPets[0] = pet;
        // Alternating heroes keep the orbs from joining. The pet's orb then takes the last free
        // place, so the ultimate finds a full rail.
        for (int i = 0; Rail.Orbs.Count < Rail.Capacity - 1; i++) game.AddOrbs(i % 2 == 0 ? "d" : "m");
        Rail.SetPetSpawnOrbCounter(200);
        game.AddOrbs("d");
        Assert.Equal((true, pet), (pet.IsOrbSpawned, Rail.Orbs[^1].Owner));
        Hero(0).UltimateCharge = Hero(0).UltimateCost;
        game.Run(1);
        Assert.False(pet.IsOrbSpawned);
    }

    [Fact]
    public void A_prestige_empties_the_rail_and_its_flights()
    {
        game.AddOrbs("ddddmmc");
        Rail.Orbs[0].Activate();
        game.Run(0.2);
        // Two flights and five promised orbs are under way when the prestige comes. None of them
        // may reach the rail afterwards, nor may the two promised right after it.
        Rail.Orbs[4].Activate();
        Rail.SpawnOrbsWithDelay(5, OrbSpecialType.None, 0);
        game.Step();
        Rail.PrestigeReset();
        HeroesManager.Instance.PrestigeReset();
        Rail.SpawnOrbsWithDelay(2, OrbSpecialType.None, 0);
        game.Run(3);
        Assert.Empty(Rail.Orbs);
        var pool = Rail.orbPool;
        Rail.StartGame();
        Assert.Same(pool, Rail.orbPool);
        // Distinct shows that each orb came back once. One returned twice would later stand on the
        // rail in two places.
        Assert.Equal(64, pool.InactivePool.Distinct().Count());
    }

    /// Ten minutes of a player who taps without rest, with deaths, ultimates, slow motion and batches.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_rail_stays_sound_whatever_happens(ulong seed)
    {
        // The player and the trouble draw from the same source, so a seed replays the whole run,
        // provided the order of the steps in the loop stays as it is.
        var chance = new RandomSource(seed);
        var player = new OrbPlayer(chance, Hands.Hasty) { SlowestTap = 0.4f };
        var trouble = new WildPlay(chance);
        Rail.ToggleOrbSpawn(true);
        for (double now = 0; now < 600; now += TestGame.Frame)
        {
            player.Step(now);
            game.Step();
            trouble.Step(now);
        }
        // Guards the test itself: a robot that hardly tapped would leave the rail sound without
        // having tried it.
        Assert.InRange(player.Taps, 100, 1000);
        Rail.ToggleOrbSpawn(false);
        // Flights and moves need time to end before every orb can be expected to rest in a chain.
        game.Run(10);
        Assert.All(Rail.Orbs, o => Assert.True(o.IsMovementEnabled && !o.IsMoving && o.OwnerChain != null));
        // No orb may be lost or be in the pool and on the rail at once, so both together must give
        // 64 different ones.
        Assert.Equal(64, Rail.orbPool.InactivePool.Concat(Rail.Orbs).Distinct().Count());
    }
}
