/*
 * Takes AccountManager through sign-ups, links and account switches over a FaultyNetwork that can
 * lose, replace or refuse the server's answers. Do runs one operation to its end and gives its
 * error text, or "" for success, so a test reads as a chain of expected outcomes. The network is
 * wrapped around the server while TestGame is being built and is then steered by each test.
 */
using static Trovanites.Game.ParseAccountType;

namespace Trovanites.Game.Tests;

public sealed class LoginTests : IDisposable
{
    FaultyNetwork network = null!;
    readonly TestGame game;

    public LoginTests() => game = new(null, server => network = new(server));

    public void Dispose() => game.Dispose();

    /// "" for success.
    string Do(Action<Action<AccountManager.Result>> operation)
    {
        AccountManager.Result? result = null;
        operation(r =>
        {
            // A second answer to the same operation fails the test. The extra second that Do runs
            // after the first answer gives such a repeat time to show up.
            Assert.Null(result);
            result = r;
        });
        game.RunUntil(() => result != null);
        game.Run(1);
        return result!.isSuccess ? "" : result.ToErrorString();
    }

    string Connect(ParseAccountType provider) => Do(c => AccountManager.Connect(provider, c));

    [Fact]
    public void Logins_lead_back_to_their_game()
    {
        // Nobody has logged in yet, so there is no earlier account to switch to.
        Assert.Equal("Last Login Is Null [USER.1.-9.-1]", Do(AccountManager.SwitchAccount));
        Assert.Equal("", Connect(GOOGLE));
        string first = AccountManager.UserId;
        Assert.Equal((true, false, false), (AccountManager.IsGoogleLinked, AccountManager.IsFacebookLinked, AccountManager.IsAnonymousUserAccount));
        ParseAgent.Instance.logoutCurrentUser(null);
        game.RunUntil(() => !AccountManager.IsUserAvailable);

        // Otherwise he would be known again.
        Preferences.Delete("GAMEDATA_USER");
        network.LosesAnswers = true;
        Assert.Equal("Timeout [USER.1.-9.-1]", Do(AccountManager.SignUpAnonymousUser));
        network.LosesAnswers = false;
        // The lost answer mustn't block a second try, which has to lead to a new user.
        Assert.Equal("", Do(AccountManager.SignUpAnonymousUser));
        string second = AccountManager.UserId;
        Assert.NotEqual(first, second);
        Assert.Equal("", Connect(FACEBOOK));
        // Google already belongs to the first user, so the second can't link it as well.
        Assert.Equal(" [USER.3.-15.-1]", Connect(GOOGLE));

        // The function is asked for each call by name: null lets the real answer through, while an
        // empty answer to "logIn" ends as a timeout.
        network.Answer = static function => function == "logIn" ? new() : null;
        Assert.Equal("Timeout [USER.1.-3.-1]", Do(AccountManager.SwitchAccount));
        network.Refuse("logIn", "Closed");
        Assert.Equal("Closed [USER.1.-3.1]", Do(AccountManager.SwitchAccount));
        // Neither failed switch may cost the player the account he is in.
        Assert.Equal(second, AccountManager.UserId);
        network.Answer = static _ => null;
        Assert.Equal("", Do(AccountManager.SwitchAccount));
        Assert.Equal(first, AccountManager.UserId);
    }

    [Fact]
    public void A_silent_server_is_given_up()
    {
        network.LosesAnswers = true;
        string late = "";
        AccountManager.Connect(GOOGLE, r => late = r.ToErrorString());
        Assert.Equal("Account Action In Progress [USER.5.-9.-1]", Connect(FACEBOOK));
        // Do has already used a little over one second, so this reaches about 29 seconds without
        // an answer, and the two after it pass the limit.
        game.Run(28);
        Assert.Equal("", late);
        game.Run(2);
        Assert.Equal("Timeout [USER.1.-3.-1]", late);
        network.LosesAnswers = false;
        Assert.Equal("", Connect(FACEBOOK));
    }
}
