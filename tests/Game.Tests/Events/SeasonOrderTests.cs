/*
 * Checks that game and server agree on a season when answers come late, get lost or meet a wrong
 * clock or a restart. Each case is a line of steps: Play splits it and sets the network for one
 * step, Take carries the step out, and Play lets time pass before the next. The constructor joins
 * with 50 lanterns and 500 gems, and the expected counts build on these. Start can be called again
 * midway and replaces both the game and the network.
 */
namespace Trovanites.Game.Tests;

public sealed class SeasonOrderTests : RestartTest
{
    /// The second day of a season.
    readonly DateTime today = EventsSettings.FirstDay.AddDays(2213).AddHours(12);
    FaultyNetwork network = null!;

    static EventsManager Events => EventsManager.Instance;

    public SeasonOrderTests()
    {
        Start();
        TestGame.Player.IncreaseStages(59, 0, 0, true);
        Season.Join(game.Server, eventCurrency: 50, more: static turn => turn.Player.gems = 500);
    }

    void Start(bool isServerSilent = false)
    {
        // Must be read before the old game is disposed of and replaced. Only the first start is
        // new; later ones load from the same folder.
        bool isNew = game == null;
        game?.Dispose();
        game = new(folder, server => network = new(server));
        // Only the request for the player's data fails, so the game has to start from what it has
        // saved itself.
        if (isServerSilent) network.Answer = static function => function == "getPlayerGameData" ? FaultyNetwork.Answered(null, new(CloudError.Internal, "Busy")) : null;
        // Set before loading, and again at a restart, so a step that moved the clock has no effect
        // beyond it.
        game.Host.UtcNow = today;
        game.Load(isNew);
        game.Run(1);
    }

    /// Answers overtake each other, the clock errs, and the machine stands open through all of it.
    [Theory]
    [InlineData("late fairy, reward, arrival")]
    [InlineData("late join, fairy, reward, arrival")]
    [InlineData("late spins, reward, arrival, merchant")]
    [InlineData("spins, join, merchant")]
    [InlineData("spins, start, merchant")]
    [InlineData("spins, another day, today, merchant")]
    [InlineData("another day, today, late spins, join, fairy, arrival, merchant")]
    [InlineData("reward, prestige")]
    public void Game_and_server_count_the_same_of_a_season(string steps)
    {
        Play(steps);
        int known = 0;
        // Reads the count from within a turn on the server, so it is the server's own and not the
        // game's copy.
        game.Server.Give(more: turn => known = turn.EventCurrency);
        // Guards against steps that never reached the server: both sides would then agree on the
        // untouched 50.
        Assert.NotEqual(50, known);
        Assert.Equal((known, 0), (Events.EventCurrency, Events.EventIapSlotDatas.Count));
    }

    /// Other answers tell that it was paid.
    [Fact]
    public void A_reward_whose_answer_was_lost_can_still_be_asked_for()
    {
        Play("lost reward, fairy");
        // 50 + 6 from the fairy. The reward isn't shown as paid, so it can still be asked for.
        Assert.Equal((56, 0, 500), (Events.EventCurrency, Events.PickUpReward.Count, TestGame.Player.Gem));
        Play("reward");
        // 56 - 10 = 46 and 500 + 20 gems: charged once, although it was asked for twice.
        Assert.Equal((46, 1, 520), (Events.EventCurrency, Events.PickUpReward.Count, TestGame.Player.Gem));
    }

    [Fact]
    public void The_days_free_spin_stays_taken_when_the_shops_answer_comes_late()
    {
        Play("late join, free spin, arrival");
        Assert.Equal(today.Date.AddDays(1), Events.SlotResetTime);
    }

    /// The next start takes it back. Spent before, it would have been free.
    [Theory]
    [InlineData("late spins, fairy", 56)]
    [InlineData("lost spins, fairy", 56)]
    [InlineData("lost prestige, fairy", 56)]
    [InlineData("lost spins, fairy, start without the server, fairy", 62)]
    [InlineData("lost spins, another day", 0)]
    public void What_spins_won_cant_be_spent_before_their_answer_comes(string steps, int currency)
    {
        Play(steps);
        Assert.Equal(currency, Events.EventCurrency);
    }

    void Play(string steps)
    {
        foreach (string step in steps.Split(", "))
        {
            // Holds back answers to this one step only. They come with a later "arrival", which
            // may follow other steps and so be overtaken.
            network.HeldAnswer = step.StartsWith("late") ? "submitPlayerAction" : "";
            network.LosesAnswers = step.StartsWith("lost");
            Take(step.Replace("late ", "").Replace("lost ", ""));
            // A lost answer is waited for beyond the time limit, so the request has failed before
            // the next step begins.
            game.Run(network.LosesAnswers ? ServerManager.TimeLimit + 1 : 1);
        }
    }

    void Take(string step)
    {
        switch (step)
        {
            case "fairy": FairyManager.Instance.GiveEventFairyCurrency(FairyManager.SeasonId, CurrentGame.Content.Events.PickUps.Currency, default, null); break;
            case "reward": Events.BuyPickUpReward(Events.GetPickUpShopData(1)!, 0, null); break;
            case "join": Events.JoinEvent(EventCode.PickUpShop, null); break;
            case "spins": Events.BuyPickUpSlots(SlotMachineEventPopUp.SPIN_COST, null); break;
            case "free spin": Events.ClaimPickUpSlot(EventsSettings.PickUp.FreeSpins, null); break;
            case "prestige": ServerManager.Instance.Prestige(0, 60, 1, 0, 10, false, 1, false, true, null); break;
            // 28 days on is another season, which starts from 0 lanterns.
            case "another day": game.Host.UtcNow = today.AddDays(28); game.Run(5); break;
            case "today": game.Host.UtcNow = today.AddMinutes(1); game.Run(5); break;
            case "start": Start(); break;
            case "start without the server": Start(isServerSilent: true); break;
            case "arrival": network.Deliver(); break;
            // "merchant" has no case of its own and ends up here: one spin is opened and the
            // machine played to its end.
            default:
                PopUpManager.Instance.TerminateAllPop();
                FairyManager.OpenEventSlots(1);
                game.PlayMachine();
                break;
        }
    }
}
