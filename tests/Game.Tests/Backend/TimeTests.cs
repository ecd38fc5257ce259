/*
 * Drives TimeManager, TimeoutHelper and MainThreadDispatcher through a game that moves on only
 * when a test steps it. The time tests set what the network answers, hold an answer back or cut
 * the connection, and then compare IsServerTimeSync and ServerUtcTime with the host's clock. The
 * test framework builds a new instance of the class for each test, so each has its own game and
 * network, disposed at its end.
 */
namespace Trovanites.Game.Tests;

public sealed class TimeTests : IDisposable
{
    FaultyNetwork network = null!;
    readonly TestGame game;

    public TimeTests() => game = new(wrap: server => network = new(server));
    public void Dispose() => game.Dispose();

    static TimeManager Time => TimeManager.Instance;

    [Fact]
    public void The_servers_time_goes_on_by_itself()
    {
        network.Answer = _ => FaultyNetwork.Answered("2030-01-01T00:00:00Z");
        _ = Time.ServerUtcTime;
        game.RunUntil(() => Time.IsServerTimeSync);
        // With the connection cut after the first answer, the ten seconds have to be counted
        // locally: midnight plus 10, compared to one decimal.
        network.IsConnectionReachable = false;
        game.Run(10);
        Assert.Equal(10, (Time.ServerUtcTime - new DateTime(2030, 1, 1)).TotalSeconds, 1);
        Assert.True(Time.IsServerTimeSync);
    }

    [Fact]
    public void A_game_that_begins_anew_knows_the_time_before_the_server_tells_it()
    {
        // No answer can arrive, so the new instance has to take its time from the host's clock as
        // it stands after 500 seconds of play.
        network.IsConnectionReachable = false;
        game.Run(500);
        TimeManager.DestroyInstance();
        game.Step();
        TimeManager.createInstance();
        Assert.Equal(game.Host.UtcNow, Time.ServerUtcTime, TimeSpan.FromSeconds(1));
    }

    /// <summary>
    /// The two calls in a row make one request, so a count of 1 means that the absence added none.
    /// Exactly 60 seconds is still short; 60.5 asks again.
    /// </summary>
    [Theory]
    [InlineData(60, 1)]
    [InlineData(60.5, 2)]
    public void Only_a_long_absence_asks_again(double seconds, int calls)
    {
        Time.SyncServerTime();
        Time.SyncServerTime();
        game.RunUntil(() => Time.IsServerTimeSync);
        game.Away(seconds);
        Assert.Equal(calls, network.Calls.Count);
    }

    [Fact]
    public void An_answer_from_before_the_clock_was_put_right_doesnt_count()
    {
        network.HeldAnswer = "getServerTime";
        Time.SyncServerTime();
        // Only the request already made is held; the ones after it are answered as usual.
        network.HeldAnswer = "";
        game.Host.UtcNow += TimeSpan.FromDays(3);
        game.Step(2);
        // The held answer arrives after the clock has jumped three days, and the time must still
        // end within a second of the new clock.
        network.Deliver();
        game.RunUntil(() => Time.IsServerTimeSync);
        Assert.Equal(game.Host.UtcNow, Time.ServerUtcTime, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void However_quick_the_server_is_one_question_is_on_its_way()
    {
        network.Answer = static _ => FaultyNetwork.Answered("2030-01-01T00:00:00Z");
        Time.SyncServerTime();
        // The answer is ready at once but takes effect only in the next step. Until then the
        // request counts as under way, which keeps a second one from starting.
        Assert.True(Time.isGettingServerTime);
        game.Step();
        Assert.Equal((false, true), (Time.isGettingServerTime, Time.IsServerTimeSync));
    }

    [Fact]
    public void A_server_that_fails_is_asked_again_later()
    {
        network.Answer = _ => FaultyNetwork.Answered(null, new(CloudError.Internal, "Down"));
        game.Run(121);
        // One request in 121 seconds shows that a failure is not followed by a stream of repeats.
        Assert.Single(network.Calls);
        // A null answer lets the call through to the wrapped server, so the next attempt succeeds.
        network.Answer = static _ => null;
        game.Run(120);
        Assert.True(Time.IsServerTimeSync);
    }

    [Fact]
    public void Keyed_delays_run_once_and_follow_game_time()
    {
        var told = new List<string>();
        var delays = TimeoutHelper.Instance;
        // The callback sets its own key again, which works only if the key is free by the time it
        // runs.
        delays.SetTimeout("now", 0, () => { told.Add("now"); delays.SetTimeout("now", 2, () => told.Add("again")); });
        delays.SetTimeout("a", 1, () => told.Add("a"));
        // Key a is still waiting, so this call is dropped with a warning and the first delay stays
        // as it was.
        delays.SetTimeout("a", 0, () => told.Add("second a"));
        delays.SetTimeout("b", 1, () => told.Add("b"));
        delays.CancelTimeout("b");
        // At scale 0 five seconds bring no delay nearer, and only the one of zero length has run.
        // At scale 1 "a" follows after one second and "again" after two.
        Clock.Scale = 0;
        game.Run(5);
        Assert.Equal(["now"], told);
        Clock.Scale = 1;
        game.Run(3);
        Assert.Equal(["now", "a", "again"], told);
        Assert.Single(game.Warnings, "TimeoutHelper.SetTimeout : Key a already exists.");
    }

    [Fact]
    public void Work_from_other_threads_runs_in_the_next_frame_in_order()
    {
        var dispatcher = MainThreadDispatcher.Instance;
        var told = new List<int>();
        var worker = new Thread(() =>
        {
            dispatcher.enqueue(() => told.Add(1));
            dispatcher.enqueue(() => throw new InvalidOperationException("bad"));
            dispatcher.enqueue(() => { told.Add(2); dispatcher.enqueue(() => told.Add(3)); });
        });
        worker.Start();
        // Joining first means that all three actions are queued before a frame runs, so the order
        // is fixed.
        worker.Join();
        Assert.Empty(told);
        game.Step();
        // The action that throws ends the work of this frame. The one behind it is kept for the
        // next, where the action it adds still gets its turn.
        Assert.Equal([1], told);
        game.Step();
        Assert.Equal([1, 2, 3], told);
        Assert.Contains("bad", Assert.Single(game.Faults));
        game.Faults.Clear();
    }
}
