/*
 * Checks that an action sent to the server ends with exactly one answer, and which status and text
 * it carries when the network, the server or the answer's form fails. The constructor puts a
 * FaultyNetwork between game and server; tests use it to refuse calls, replace answers or lose
 * them, and to count what was sent. Answer sends one fixed action and waits for its result.
 */
using System.Text.Json.Nodes;
using static Trovanites.Rules.PlayerActionStatus;

namespace Trovanites.Game.Tests;

public sealed class PlayerActionTests : IDisposable
{
    /// <summary>
    /// Set by the wrap callback while TestGame is being built, so it is there before a test begins.
    /// </summary>
    FaultyNetwork network = null!;
    readonly TestGame game;
    readonly List<ServerManager.PlayerActionResult> answers = [];

    public PlayerActionTests() => game = new(wrap: server => network = new(server));

    public void Dispose() => game.Dispose();

    ServerManager Server => ServerManager.Instance;
    int Sent => network.Calls.Count(c => c == "submitPlayerAction");

    /// <summary>
    /// Runs on for a second after the first answer, so that a callback called twice fails the
    /// Single at the end.
    /// </summary>
    ServerManager.PlayerActionResult Answer(int retries = 0)
    {
        answers.Clear();
        Server.SubmitPlayerAction("player.claimRateUs", new { amount = 50 }, answers.Add, retries);
        game.RunUntil(() => answers.Count > 0);
        game.Run(1);
        return Assert.Single(answers);
    }

    [Fact]
    public void A_new_player_is_signed_up_once_for_all_early_actions()
    {
        // Both actions are sent before any frame has run, so the second can't profit from a
        // finished sign-up of the first.
        Server.ClaimRateUs(50, answers.Add);
        Server.ClaimFollowUs(25, FACEBOOK_URL, answers.Add);
        game.RunUntil(() => answers.Count == 2);
        Assert.All(answers, a => Assert.True(a.isSuccess, a.ToErrorString()));
        Assert.Single(network.Calls, "logInAsOwner");
    }

    [Fact]
    public void Without_a_network_the_answer_comes_at_once()
    {
        network.IsConnectionReachable = false;
        Server.ClaimAdReward(answers.Add);
        // No frame runs in between: the answer must have come within the call itself.
        Assert.Equal((NO_INTERNET, "No Internet [PA.-1.-1]"), (Assert.Single(answers).status, answers[0].ToErrorString()));
        Assert.Empty(network.Calls);
    }

    [Fact]
    public void The_servers_refusals_arrive()
    {
        Assert.True(Answer().isSuccess);
        // The same claim again. The refusal has a status of its own, and error stays null because
        // the call as such worked.
        var refused = Answer();
        Assert.Equal((ITEM_ALREADY_OWNED, "ITEM_ALREADY_OWNED", null), (refused.status, refused.ToErrorString(), refused.error));
    }

    [Theory]
    [InlineData("""{"status":0}""", SUCCESS, "SUCCESS", 1)]
    [InlineData("""{"status":0,"result":null}""", SUCCESS, "SUCCESS", 1)]
    [InlineData("""{"status":9}""", (PlayerActionStatus)9, "9", 3)]
    [InlineData("""{"status":11,"result":{}}""", COST_INSUFFICIENT, "COST_INSUFFICIENT", 3)]
    [InlineData("""{"result":{}}""", FAILED, "Return Format incorrect [PA.-3.-1]", 3)]
    [InlineData("[1]", FAILED, "Return Format incorrect [PA.-3.-1]", 3)]
    [InlineData("1", FAILED, "Return Format incorrect [PA.-3.-1]", 3)]
    [InlineData("{", FAILED, "Return Format incorrect [PA.-3.-1]", 3)]
    public void Every_answer_ends_the_action_once(string text, PlayerActionStatus status, string error, int sent)
    {
        network.AnswerSealed("submitPlayerAction", text);
        var result = Answer(retries: 2);
        // Two retries make three calls in all for anything but success, which ends after the
        // first.
        Assert.Equal((status, error, sent), (result.status, result.ToErrorString(), Sent));
    }

    [Fact]
    public void Failed_calls_tell_why()
    {
        network.Refuse("submitPlayerAction");
        // The left side is worked out first, so Sent is read after both calls were made.
        Assert.Equal(("Down [PA.-3.1]", 2), (Answer(retries: 1).ToErrorString(), Sent));
        network.Answer = function => function == "submitPlayerAction" ? FaultyNetwork.Answered("no cipher") : null;
        Assert.Equal("Return Format incorrect [PA.-3.-1]", Answer().ToErrorString());
        network.Answer = function => function == "submitPlayerAction" ? throw new IOException("Broken") : null;
        // Only a refused call is tried again. An exception ends the action at once, with its own
        // code and message.
        Assert.Equal("Broken [PA.-5.-1]", Answer(retries: 5).ToErrorString());
        network.Answer = _ => FaultyNetwork.Answered(null, new(CloudError.Internal, "No user"));
        // With the login forgotten the next action has to sign in first, and that is what gets
        // refused now.
        BackendClient.Current.Forget();
        Assert.Equal("No user [PA.-3.1]", Answer(retries: 5).ToErrorString());
    }

    [Fact]
    public void A_grant_whose_answer_got_lost_is_given_once()
    {
        var gifts = new List<ServerManager.PlayerActionResult>();
        // An earlier action gets the sign-up out of the way, so that only the grant's answer is
        // lost.
        Server.ClaimAdReward(null);
        game.Run(1);
        network.LosesAnswers = true;
        Server.ClaimRateUs(50, gifts.Add);
        // Still silent after 29 seconds, given up by 31.
        game.Run(29);
        Assert.Empty(gifts);
        game.Run(2);
        Assert.Equal("Timeout [PA.-4.-1]", Assert.Single(gifts).ToErrorString());

        network.LosesAnswers = false;
        // The same claim is sent again and brings the grant that was never heard of. Only the one
        // after it is refused as owned.
        Assert.True(Answer().isSuccess);
        Assert.Equal(ITEM_ALREADY_OWNED, Answer().status);
    }

    [Fact]
    public void A_paused_game_times_nothing_out()
    {
        // This call never completes, so only the timeout can end the action.
        network.Answer = function => function == "submitPlayerAction" ? new CloudCall() : null;
        Server.ClaimAdReward(answers.Add);
        // A minute at scale 0 must not count towards the timeout. From scale 1 on the full wait is
        // still to come.
        Clock.Scale = 0;
        game.Run(60);
        Assert.Empty(answers);
        Clock.Scale = 1;
        game.Run(31);
        Assert.Single(answers);
    }
}
