/*
 * Tests the gold boosts that end with time: the cat woken by watching films, and the power-ups won
 * in play. Wake goes through the real button and window, Wait moves the clock of a running game,
 * and Restart closes the game and opens it again from the same folder at a later hour. Results are
 * read from GlobalStatManager, where 1 means no gold boost. After each change the game has to run
 * for a moment before the stats are compared.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class MidasTests : RestartTest
{
    static MidasManager Cat => MidasManager.Instance;
    static (double, double) Boost => (Of(Stat.GoldBoostMultiplier), Math.Round(Of(Stat.GoldenMonsterChanceIncrease), 3));
    static double Of(Stat type) => GlobalStatManager.Instance.GetStatAmount(type);

    public MidasTests()
    {
        game = TestGame.Started(40, folder: folder);
        HUDUIManager.Instance.UpdateGoldBoostButton(false);
        CurrentGame.Videos = new QuickVideos();
    }

    /// <summary>
    /// Leftover windows go first, so that the tap reaches the button and the cat's window is the
    /// one in front.
    /// </summary>
    void Wake(int films)
    {
        PopUpManager.Instance.TerminateAllPop();
        game.Tap(HUDUIManager.Instance.MidasButton.GameObject);
        game.Run(0.3);
        var window = Assert.IsType<ClawOfMidasPopUp>(PopUpManager.Instance.GetFirstPopUp());
        for (int i = 0; i < films; i++)
        {
            game.Tap(window.GetFirstAdButton.GameObject);
            game.Run(0.5);
        }
        window.CloseThePop();
        game.Run(0.3);
    }

    void Wait(double hours)
    {
        game.Host.UtcNow = game.Host.UtcNow.AddHours(hours);
        game.Run(0.5);
    }

    /// <summary>
    /// This replaces game, so whatever was set on the running one, such as the quick videos, must
    /// be set again before more films are watched.
    /// </summary>
    void Restart(double hours)
    {
        game = TestGame.Returned(folder, game.Close().AddHours(hours));
        game.Run(0.5);
    }

    [Fact]
    public void Each_film_wakes_her_further_and_for_the_whole_time_anew()
    {
        Wake(1);
        Assert.Equal((1.5, 0), Boost);
        Wait(3);
        Wake(1);
        Assert.Equal((2, 0), Boost);
        // Six hours after the first film and three after the second the boost still holds, so the
        // second film started the time anew.
        Restart(3);
        Assert.Equal((2, 0), Boost);
        CurrentGame.Videos = new QuickVideos();
        Wake(4);
        // Two films were seen before and four more follow, but the level stops at 3.
        Assert.Equal((3, 0.05, 3), (Boost.Item1, Boost.Item2, Cat.ClawOfMidasAdsCount));
        Wait(4.1);
        Assert.Equal((1, 0, 0), (Boost.Item1, Boost.Item2, Cat.Level));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Gold_of_an_absence_is_more_for_as_long_as_she_was_awake(bool isClosed)
    {
        Wake(3);
        Wait(1);
        // Clears what the hour of waiting may have earned, so that only the ten hours of absence
        // are measured.
        TestGame.Player.UncollectedOfflineGold = 0;
        if (isClosed) Restart(10);
        else Wait(10);
        double hour = FormulaCalculations.CalculateIdleGold(TestGame.Player.GetCurrentStageMonsterGold(), 3600).ToDouble();
        // She stays awake for four hours and one is gone, so three of the ten pay threefold and
        // seven pay plainly: 3 * 3 + 7 = 16 hours' worth.
        Assert.Equal(3 * 3 + 7, TestGame.Player.UncollectedOfflineGold.ToDouble() / hour, 0.1);
    }

    [Fact]
    public void For_high_VIPs_she_never_sleeps()
    {
        var vip = new StatModifier(Stat.MidasNoAds, 1);
        GlobalStatManager.Instance.ApplyStat(vip);
        game.Run(0.1);
        Assert.Equal((3, 0.05), Boost);
        Wait(30);
        Assert.Equal((3, 0.05), Boost);
        // No film was watched, so nothing is left once the stat goes, and the boost ends at once.
        GlobalStatManager.Instance.RemoveStat(vip);
        game.Run(0.1);
        Assert.Equal((1, 0), Boost);
    }

    /// The store tells of the new month only some time after the start.
    [Fact]
    public void With_a_pass_she_stays_awake_once_woken()
    {
        game.RunUntil(static () => IAPManager.Instance.IsProductLoaded);
        ShopManager.Instance.RequestItemPurchase(ShopManager.Instance.SubscriptionItem, null);
        game.AnswerStore();
        game.RunUntil(static () => ShopManager.Instance.IsSubscriptionActive);
        // The pass alone doesn't wake her. It makes the first film count as three and takes away
        // the time limit.
        Assert.Equal((1, 0), Boost);
        Wake(1);
        Assert.Equal((3, 0.05), Boost);
        Wait(31 * 24);
        Assert.Equal((3, 0.05), Boost);
        Restart(31 * 24);
        game.RunUntil(static () => ShopManager.Instance.IsSubscriptionActive);
        game.Run(0.5);
        Assert.Equal((3, 0.05), Boost);
    }

    [Fact]
    public void Won_boosts_add_up_and_outlive_the_games_closing()
    {
        var boosts = PowerUpManager.Instance;
        boosts.SetAmount(PowerUpManager.PowerUpType.GoldBoost, 0.5f);
        game.Run(10);
        boosts.SetAmount(PowerUpManager.PowerUpType.GoldBoost, 0.25f);
        boosts.SetAmount(PowerUpManager.PowerUpType.AttackHpBoost, 0.5f);
        // Amounts of one type add up on top of 1: 1 + 0.5 + 0.25 = 1.75. The other type keeps its
        // own sum.
        Assert.Equal((1.75, 1.5), (Of(Stat.MonsterGoldIncrease), Of(Stat.AttackDamageAndMaxHealthIncrease)));
        Assert.Equal("+75% gold", ((GrowingPowerUp)boosts.GetPowerUp(PowerUpManager.PowerUpType.GoldBoost)).GetData().displayText);
        // In a pause they wait.
        TestGame.Flow.TogglePause(true);
        game.Run(60);
        TestGame.Flow.TogglePause(false);
        GameManager.Instance.SaveGame(false);
        Restart(0.25);
        Assert.Equal((1.75, 1.5), (Of(Stat.MonsterGoldIncrease), Of(Stat.AttackDamageAndMaxHealthIncrease)));
        // Half an hour less the 900 seconds away leaves 900. The tolerance of 5 is narrow enough
        // to show that the second win renewed the time, as 10 seconds had passed before it, and
        // that the 60 seconds of pause weren't counted.
        Assert.Equal(900, PowerUpManager.Instance.GetPowerUp(PowerUpManager.PowerUpType.GoldBoost).DurationRemaining, 5.0);
        Restart(0.25);
        Assert.Equal((1, 1), (Of(Stat.MonsterGoldIncrease), Of(Stat.AttackDamageAndMaxHealthIncrease)));
    }
}
