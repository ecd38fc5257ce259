/*
 * Checks the buttons of ready ultimates, which share the rail with the orbs. Charge fills the
 * heroes' charges and waits until the icons have landed; taps on the buttons then go through the
 * game as a player's would. Places in the strip are multiples of 148, handed out in the order in
 * which the ultimates became ready. The strip itself starts at 451.5 and moves left by 148 for
 * each ready one.
 */
namespace Trovanites.Game.Tests;

public sealed class UltimateTests : IDisposable
{
    /// <summary>
    /// A rail of 13 orbs, full enough that ready ultimates have to push some out.
    /// </summary>
    readonly TestGame game = TestGame.WithRail("dddcccmmmhhhd");

    static OrbsRailUIView Rail => TestGame.Rail;
    static HeroUltimateUI Panel => Rail.HeroUltimateUI;
    static Hero Hero(int place) => TestGame.Heroes.Heroes[place];
    static HeroUltimateButton Button(int place) => Panel.GetHeroUltiButton(Hero(place))!;
    static float StripX => Button(0).Transform.Parent!.Parent!.LocalPosition.X;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Fills the charges in the order given, which decides the order of the buttons. The 1.5
    /// seconds let icons, buttons and strip come to rest.
    /// </summary>
    void Charge(params ReadOnlySpan<int> places)
    {
        foreach (int place in places) Hero(place).UltimateCharge = Hero(place).UltimateCost;
        game.Run(1.5);
    }

    [Fact]
    public void Ready_ultimates_take_the_last_slots_of_the_rail()
    {
        Charge(2, 0, 3);
        // Three ready ultimates leave 13 - 3 = 10 orbs and move the strip to 7.5.
        Assert.Equal((10, 451.5f - 3 * 148), (Rail.Orbs.Count, StripX));
        // Hero 2 was charged first and has the place at 148, so hero 0 stands at 296 and hero 3 at
        // 444.
        Assert.Equal([296, 444], [Button(0).Transform.LocalPosition.X, Button(3).Transform.LocalPosition.X]);
        Assert.False(Button(1).GameObject.ActiveSelf);
        Assert.Equal(Vector3.One, Button(0).Transform.LocalScale);

        game.Tap(Button(2).GameObject);
        Assert.False(Hero(2).CanCastOrb);
        game.Run(0.5);
        // The others close the gap that hero 2 left, each by one place.
        Assert.Equal([148, 296], [Button(0).Transform.LocalPosition.X, Button(3).Transform.LocalPosition.X]);
        Assert.Equal(451.5f - 2 * 148, StripX);
        game.Run(2.5);
        Assert.True(Hero(2).CanCastOrb);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.3)]
    public void Icons_fly_to_their_buttons_however_many_are_ready_together(double apart)
    {
        Hero(0).UltimateCharge = Hero(0).UltimateCost;
        game.Run(apart);
        Hero(1).UltimateCharge = Hero(1).UltimateCost;
        var layer = Rail.UltiSpawnTransform;
        // Taken as an array now, since icons are switched off when they land and would drop out of
        // a later search.
        var icons = Enumerable.Range(0, layer.ChildCount).Select(layer.Child).Where(static i => i.GameObject.ActiveSelf).ToArray();
        var ends = new float[2];
        // Steps through 90 frames and keeps the last place at which each icon was still seen,
        // which is where it landed.
        for (int i = 0; i < 90; i++, game.Step())
            for (int k = 0; k < 2; k++) if (icons[k].GameObject.ActiveSelf) ends[k] = icons[k].Position.X;
        // Sorted, because the order of the icons in their layer says nothing about which hero they
        // belong to.
        Assert.Equal([Button(0).Transform.Position.X, Button(1).Transform.Position.X], ends.Order().Select(static x => MathF.Round(x, 1)));
    }

    [Fact]
    public void Tapped_just_before_an_orb_fever_it_leaves_the_rail_to_it()
    {
        Charge(0, 1);
        game.Tap(Button(0).GameObject);
        Rail.Expand();
        game.Run(0.5);
        // The tap makes the strip move to the place for one button. That movement must not bring
        // it back once the rail has expanded.
        Assert.Equal(HeroUltimateUI.BAR_HIDDEN_X, StripX);
        Rail.Shrink();
        game.Run(0.5);
        Assert.Equal(451.5f - 148, StripX);
    }

    [Fact]
    public void An_ultimate_strikes_after_its_show()
    {
        Charge(0);
        int fired = 0;
        Hero(0).OnUltimateActivated += _ => fired++;
        game.Tap(Button(0).GameObject);
        game.Run(0.8);
        Assert.Equal(0, fired);
        game.Run(0.3);
        Assert.Equal(1, fired);
    }

    [Fact]
    public void A_tapped_ultimate_stays_away_while_others_come_and_go()
    {
        Charge(0, 1);
        // Slow time stretches whatever follows the battle's clock, so the taps and the new charge
        // fall close together.
        Clock.Scale = 0.2f;
        game.Tap(Button(0).GameObject);
        game.Run(0.3);
        game.Tap(Button(1).GameObject);
        game.Run(0.3);
        Assert.Equal(1, Panel.UltimateReadyCount);
        Hero(2).UltimateCharge = Hero(2).UltimateCost;
        // A newly ready ultimate makes the panel lay out its buttons again, and that must not
        // bring back the two that were tapped.
        Assert.False(Button(0).GameObject.ActiveSelf || Button(1).GameObject.ActiveSelf);
    }

    [Fact]
    public void The_fallen_wait_with_their_ultimates()
    {
        Charge(0);
        Hero(0).Suicide();
        game.Tap(Button(0).GameObject);
        game.Run(0.5);
        // A tap on a fallen hero's button is not lost: button and count stay as they were.
        Assert.True(Button(0).GameObject.ActiveSelf);
        Assert.Equal(1, Panel.UltimateReadyCount);
    }

    [Fact]
    public void A_new_run_hands_the_buttons_out_again()
    {
        Charge(0, 1);
        UIManager.Instance.PrestigeReset();
        Assert.Equal((0, 451.5f), (Panel.UltimateReadyCount, StripX));
        foreach (var hero in TestGame.Heroes.Heroes) hero.ResetUltimateCharge();
        UIManager.Instance.PrestigeComplete();
        Charge(1);
        // Hero 1 had the second place, 296, before the reset. Now that he is the only one he gets
        // the first, 148, so nothing of the old order was kept.
        Assert.Equal((1, 148f, true), (Panel.UltimateReadyCount, Button(1).Transform.LocalPosition.X, Button(1).GameObject.ActiveSelf));
    }
}
