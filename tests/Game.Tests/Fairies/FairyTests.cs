/*
 * Follows fairies through a running game: how they fly, wait, catch taps and leave, and what their
 * offers pay, also when the network fails. The constructor builds a game for each test, with a
 * `FaultyNetwork` before its server and `QuickVideos` as its source of videos, so that a test can
 * spoil either of them midway. Some tests spawn a fairy and look at `Guest`; others open the
 * offer's window directly through `Offer`, tap its button and compare the player's goods with the
 * settings in `Content`.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class FairyTests : IDisposable
{
    readonly QuickVideos videos = new();
    readonly TestGame game;
    /// <summary>
    /// Filled by the lambda that the constructor hands to `TestGame`, which is why it has no value
    /// here.
    /// </summary>
    FaultyNetwork network = null!;

    /// <summary>
    /// Loaded apart from any game, because `Gifts` is static and reads it without an instance of
    /// this class.
    /// </summary>
    static readonly GameContent Content = GameContent.Load(GameFiles.Content);

    static FairySettings Settings => Content.Fairy;
    static FairyManager Fairies => FairyManager.Instance;
    /// <summary>
    /// The one spawned last. It throws when no fairy is left, so a test that looks at her after she
    /// has gone must keep her in a local.
    /// </summary>
    static Fairy Guest => Fairies.Fairies[^1];
    static PopUp? Shown => PopUpManager.Instance.GetFirstPopUp();
    static double Of(Stat type) => GlobalStatManager.Instance.GetStatAmount(type);

    public FairyTests()
    {
        game = new(null, server => network = new(server));
        game.Load(isNew: true);
        // Gold is compared exactly further down, and heroes who attack could earn some in between.
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
        TestGame.Player.IncreaseStages(9, 0, 0, true);
        CurrentGame.Videos = videos;
        game.Run(3);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_fairy_flies_about_waits_in_the_middle_of_an_open_menu_and_leaves()
    {
        Fairies.SpawnFairy(false);
        var fairy = Guest;
        float X() => fairy.Rectangle.AnchoredPosition.X;
        game.Run(4);
        Assert.InRange(X(), -500, 500);
        // An open menu holds her at X 0. Once it is closed she has to move away from there.
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Hero);
        game.Run(3);
        Assert.Equal(0, X());
        UIManager.Instance.HideMenu();
        game.Run(1);
        Assert.NotEqual(0, X());
        TestGame.Flow.TogglePause(true);
        float stands = X();
        // The 40 seconds of the pause must not count: the 30 that follow are enough for her to
        // leave.
        game.Run(40);
        Assert.Equal(stands, X());
        TestGame.Flow.TogglePause(false);
        game.Run(30);
        // She has to be out of the list and her object switched off; `fairy` was kept for this
        // check.
        Assert.Equal((0, false), (Fairies.Fairies.Count, fairy.GameObject.ActiveSelf));
    }

    [Fact]
    public void She_lies_in_front_of_the_buttons_at_the_sides()
    {
        int opened = 0;
        var button = HUDUIManager.Instance.NewMaskButton.Transform.Parent!.Button<ImageButton>("kit/round", -480, -400, 100, 100);
        button.OnClick += () => opened++;
        Fairies.SpawnFairy(false);
        Guest.Transform.Position = button.Transform.Position;
        // Paused, so that she stays over the button until the tap. She takes it: the button's
        // handler isn't called, and she is gone.
        TestGame.Flow.TogglePause(true);
        game.Tap(button.GameObject);
        Assert.Equal((0, 0), (opened, Fairies.Fairies.Count));
    }

    [Fact]
    public void Fairies_come_by_themselves_from_their_stage_on()
    {
        // Most of the longest interval passes in one go, and `RunUntil` watches the rest.
        game.Run(Settings.MaxInterval - 55);
        game.RunUntil(static () => Fairies.Fairies.Count > 0);
    }

    [Fact]
    public void None_hovers_over_the_light_of_a_prestige()
    {
        Fairies.SpawnFairy(false);
        game.Run(1);
        // `ActiveInHierarchy` also turns false when a parent is switched off, which her own flag
        // wouldn't show.
        Assert.True(Guest.GameObject.ActiveInHierarchy);
        TestGame.Flow.Prestige(false, 1);
        game.Run(0.1);
        // She leaves with the rest of the screen.
        Assert.True(Guest.GameObject.ActiveInHierarchy);
        // The first hero's object going inactive marks the moment at which the screen is cleared.
        // She must not outlast it.
        game.RunUntil(static () => !TestGame.Heroes.Heroes[0].GameObject.ActiveSelf);
        Assert.False(Guest.GameObject.ActiveInHierarchy);
    }

    /// Beside her, with a finger that slips and lifts late.
    [Fact]
    public void A_clumsy_tap_catches_her_once()
    {
        int tapped = 0;
        Fairies.OnFairyTapped += () => tapped++;
        Fairies.SpawnFairy(false);
        game.Run(2);
        // Gold and the expected gift are read before the tap, as the payment changes the first.
        var gold = TestGame.Player.Gold;
        var expected = FairyManager.CalculateFinalGoldAmount(isSmallGold: true, ignoreEvent: false);
        var point = Camera.Canvas.WorldToScreen(Guest.Transform.Position + new Vector3(-125, 120, 0));
        // Pressed beside her, held for 0.2 seconds, moved by 30 and only then released. Press and
        // release together must count as one tap and pay once.
        game.Engine.InputSink.PointerPressed(point);
        game.Run(0.2);
        game.Engine.InputSink.PointerMoved(point + new System.Numerics.Vector2(30, 0));
        game.Engine.InputSink.PointerReleased(point);
        game.Run(2);
        Assert.Equal((1, 0, BigFloat.Round(gold + expected)), (tapped, Fairies.Fairies.Count, TestGame.Player.Gold));
    }

    /// <summary>
    /// Opens the window without a fairy having flown. The large gem gift comes from an `AdCrystal`
    /// fairy, the others from an `Ad` one, and the window gets 0.3 seconds before a test taps it.
    /// </summary>
    FairyPopUp Offer(FairyBonus bonus)
    {
        var kind = bonus == FairyBonus.Player_GemLarge ? Fairy.Type.AdCrystal : Fairy.Type.Ad;
        var offer = (FairyPopUp)PopUpManager.Show(PopUpManager.PopupWindowType.FAIRY, new FairyPopUp.Data(kind, bonus));
        game.Run(0.3);
        return offer;
    }

    /// <summary>
    /// Measured in what a monster of the present stage gives, so that the expected change is a
    /// plain number: a multiplier of 500 percent would be a change of 5.
    /// </summary>
    static double Gold => (TestGame.Player.Gold / TestGame.Player.GetCurrentStageMonsterGold()).ToDouble();

    /// <summary>
    /// Each row holds the gift, how to read its value, the expected change and the seconds it
    /// lasts, with 0 for what stays. The reading is a function, because no game exists yet when the
    /// rows are made.
    /// </summary>
    public static TheoryData<FairyBonus, Func<double>, double, double> Gifts => new()
    {
        { FairyBonus.Player_GoldLarge, static () => Gold, Settings.LargeGoldMultiplier / 100.0, 0 },
        { FairyBonus.Player_GemLarge, static () => TestGame.Player.Gem, Settings.LargeGemAmount, 0 },
        { FairyBonus.Skill_UltiCharge, static () => TestGame.Heroes.Heroes[0].UltimateCharge / 10, 3, 0 },
        { FairyBonus.Skill_OrbSpeed, static () => Of(Stat.OrbSpawnSpeedIncrease), -0.667, Content.PowerUps.OrbSpeed },
        { FairyBonus.Modifier_GoldenMonster, static () => Of(Stat.GoldenMonsterChanceIncrease), 1, Content.PowerUps.GoldMonster },
    };

    [Theory, MemberData(nameof(Gifts))]
    public void A_video_brings_what_she_promised(FairyBonus bonus, Func<double> value, double change, double seconds)
    {
        TestGame.Player.ResetAdsFairyLimit();
        TestGame.Player.DailyAdsFairyLimit = 1;
        var offer = Offer(bonus);
        double before = value();
        game.Tap(offer.watchAdButton.GameObject);
        game.Run(3);
        Assert.False(offer.Exists());
        Assert.Equal(change, value() - before, 3);
        // A second reset must not give back what was used: after the gem gift no crystal fairy is
        // available, after the others one still is.
        TestGame.Player.ResetAdsFairyLimit();
        Assert.Equal(bonus != FairyBonus.Player_GemLarge, FairyManager.IsCrystalsFairyAdAvailable);
        // Gifts with a duration have to run out, and the value has to return to what it was
        // before.
        if (seconds == 0) return;
        game.Run(seconds);
        Assert.Equal(before, value(), 3);
    }

    [Fact]
    public void What_was_watched_is_paid_after_a_failed_claim_without_another_video()
    {
        var offer = Offer(FairyBonus.Player_GemLarge);
        // The video counts as watched before the claim fails, so the player is owed the gems from
        // here on.
        network.IsConnectionReachable = false;
        game.Tap(offer.watchAdButton.GameObject);
        game.Run(0.5);
        Assert.IsType<InternetRequiredPopUp>(Shown);
        (network.IsConnectionReachable, videos.IsThere) = (true, false);
        // The connection is back but no video is to be had, so closing the notice can bring the
        // gems only through the earlier viewing.
        Shown!.CloseThePop();
        game.Run(3);
        Assert.Equal((Settings.LargeGemAmount, false), (TestGame.Player.Gem, offer.Exists()));
        // The second attempt must not be recorded as another viewing.
        Assert.Single(File.ReadLines(Path.Combine(game.Folder, "analytics.jsonl")), static l => l.Contains("Ads:Koi:Player_GemLarge:Watched"));
    }

    [Fact]
    public void What_she_promised_during_the_fairies_event_is_paid_after_its_end()
    {
        // The length is given in hours, so 5 / 3600.0 is five seconds, and the event ends while
        // the offer is still open.
        JoinedEvent.Join(game.Server, EventCode.KoiBonus, hours: 5 / 3600.0);
        var offer = Offer(FairyBonus.Player_GemLarge);
        game.Run(120);
        // The event's multiplier is back at 1, yet the window still names the doubled amount, and
        // that is what has to be paid.
        Assert.Equal(1, FairyManager.EventMultiplier);
        Assert.Contains($"x{2 * Settings.LargeGemAmount}", offer.Words());
        game.Tap(offer.watchAdButton.GameObject);
        game.Run(3);
        Assert.Equal(2 * Settings.LargeGemAmount, TestGame.Player.Gem);
    }

    /// The next start brings it.
    [Fact]
    public void A_gift_whose_answer_is_lost_isnt_taken_for_the_next()
    {
        var offer = Offer(FairyBonus.Player_GemLarge);
        network.LosesAnswers = true;
        game.Tap(offer.watchAdButton.GameObject);
        // Each try ends in another window before the offer. Closing it lets the next try run into
        // the same loss.
        for (int tries = 0; tries < 3; tries++)
        {
            game.RunUntil(() => Shown != offer);
            Shown!.CloseThePop();
            game.Run(0.5);
        }
        offer.CloseThePop();
        network.LosesAnswers = false;
        game.Tap(Offer(FairyBonus.Player_GemLarge).watchAdButton.GameObject);
        game.Run(3);
        long held = 0;
        // Nothing is given here; `more` is just a way to read the server's own record.
        game.Server.Give(more: turn => held = turn.Player.gems);
        // The server has booked two gifts and the game knows of one. The lost tries were booked
        // once and not three times, and the second gift's answer wasn't mistaken for the first's.
        Assert.Equal((Settings.LargeGemAmount, 2 * Settings.LargeGemAmount), (TestGame.Player.Gem, held));
    }

    [Fact]
    public void The_feedback_fairy_asks_once()
    {
        Fairies.SetFeedbackFairy();
        Fairies.SpawnFairy(false);
        Fairies.DeactivateFairy(Guest, true);
        game.Run(0.2);
        // The second tap of two.
        game.TapAt(new(0, 700, 0));
        Assert.IsType<FeedbackPopUp>(Shown);
        PopUpManager.Instance.TerminateAllPop();
        Fairies.SpawnFairy(false);
        // A second fairy, sent off in the same way, must open no window.
        Fairies.DeactivateFairy(Guest, true);
        Assert.Null(Shown);
        Assert.True(Pending.Settle());
    }
}
