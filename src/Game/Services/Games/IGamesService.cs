namespace Trovanites.Game;

/// Players' profiles, scores, achievements and small saved texts, kept outside the game.
public interface IGamesService
{
    bool IsSignedIn { get; }
    /// Of the whole account, and of the player within the games service.
    string GoogleId { get; }
    string PlayerId { get; }
    string PlayerName { get; }
    /// Who the player is, signed for whoever asks.
    string getIdToken();

    /// `silently`: only where no question is needed.
    void SignIn(bool silently, Action<bool> answer);
    void SignOut();
    /// Proves to the game's server who the player is.
    void GetServerAuthCode(Action<bool, string> answer);

    void ReadData(string slot, Action<bool, string> answer);
    void WriteData(string slot, string data, Action<bool> answer);

    void SubmitScore(string leaderboard, long score, Action<bool> answer);
    void SubmitAchievement(string id, float percentage, Action<bool> answer);
    void GetAchievements(Action<Achievement[]> answer);

    /// Without an id all of them.
    void ShowLeaderboard(string? id);
    void ShowAchievements();
}

/// `Percent` from 0 to 100.
public sealed record Achievement(string Id, double Percent, bool IsCompleted, DateTime LastReported);
