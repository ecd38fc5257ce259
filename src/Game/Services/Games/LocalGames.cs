/*
 * Answers the games service's calls from one Saved object, read from the file at first use. Each
 * request goes through Answer of LocalService, which says whether the service works this time.
 * Writes then pass through Change, which alters the object, saves all of it and reports whether
 * the file was written. The two screens are dialog boxes with one line per entry.
 */
namespace Trovanites.Game;

/// Plays the games service for the one profile of this machine. It keeps everything in the player's folder.
public sealed class LocalGames : LocalService, IGamesService
{
    const string FileName = "games";

    internal sealed class Saved
    {
        public Dictionary<string, long> scores = [];
        public Dictionary<string, Achievement> achievements = [];
        public Dictionary<string, string> slots = [];
    }

    Saved? saved;

    Saved Kept => saved ??= SavedText.OfFile<Saved>(FileName);

    public bool IsSignedIn { get; private set; }
    public string GoogleId => LocalProfile.Of(ParseAccountType.GOOGLE).Id;
    public string PlayerId => LocalProfile.Of(ParseAccountType.GOOGLE_PLAY_GAMES).Id;
    public string PlayerName => EventTournamentManager.GetAnonymousName(PlayerId);

    public string getIdToken() => LocalProfile.Of(ParseAccountType.GOOGLE).Code;

    /// Neither codes nor saved texts are logged.
    void Answer(string call, Action<bool> answer) => Answer(works =>
    {
        GServiceSetting.Tell($"{call} : {works}");
        answer(works);
    });

    public void SignIn(bool silently, Action<bool> answer) => Answer("onSignInResult", works =>
    {
        // Set before the answer, since GameAgent reads IsSignedIn while it handles the result.
        IsSignedIn = works;
        answer(works);
    });

    public void SignOut()
    {
        IsSignedIn = false;
        GServiceSetting.Tell("onSignOutResult : True");
    }

    public void GetServerAuthCode(Action<bool, string> answer) =>
        Answer("onRequestAuthCodeResult", works => answer(works, works ? LocalProfile.Of(ParseAccountType.GOOGLE).Code : "The games service refuses"));

    /// <summary>
    /// A slot never written is no failure: it answers true with an empty text.
    /// </summary>
    public void ReadData(string slot, Action<bool, string> answer) =>
        Answer("onReadDataResult", works => answer(works, works ? Kept.slots.GetValueOrDefault(slot, "") : "The games service refuses"));

    public void WriteData(string slot, string data, Action<bool> answer) => Answer("onWriteDataResult", works => Change(works, answer, () => Kept.slots[slot] = data));

    /// <summary>
    /// Only the best score stays: after 900, a 700 leaves 900. A leaderboard without a score counts
    /// as 0.
    /// </summary>
    public void SubmitScore(string leaderboard, long score, Action<bool> answer) =>
        Answer(works => Change(works, answer, () => Kept.scores[leaderboard] = Math.Max(score, Kept.scores.GetValueOrDefault(leaderboard))));

    public void SubmitAchievement(string id, float percentage, Action<bool> answer) => Answer(works => Change(works, answer, () =>
    {
        // Progress never falls: with 50 stored, a report of 40 or 50 changes neither percentage
        // nor time. Change still saves, and the caller hears of success as usual.
        if (Kept.achievements.GetValueOrDefault(id)?.Percent >= percentage) return;
        Kept.achievements[id] = new(id, percentage, percentage >= 100, Clock.UtcNow);
    }));

    /// <summary>
    /// The answer carries no sign of failure, so a refusing service looks the same as a player
    /// without achievements.
    /// </summary>
    public void GetAchievements(Action<Achievement[]> answer) => Answer(works =>
    {
        Achievement[] known = works ? [.. Kept.achievements.Values] : [];
        GServiceSetting.Tell("onGetAchievementResult : " + string.Join(", ", known.AsEnumerable()));
        answer(known);
    });

    void Change(bool works, Action<bool> answer, Action change)
    {
        if (works)
        {
            // The change comes first, so that the text made from Kept contains it. If the write
            // fails, answer hears false, but the change stays in memory and goes out with the next
            // save.
            change();
            QuorvantaUtils.SaveToFile(FileName, WireJson.ToText(Kept), answer);
        }
        else answer(false);
    }

    /// <summary>
    /// A null id lets all leaderboards through, any other only its own.
    /// </summary>
    public void ShowLeaderboard(string? id) => Show("GAMES_SCORES", Kept.scores.Where(s => id == null || s.Key == id).Select(static s => $"{s.Key}: {s.Value}"));
    public void ShowAchievements() => Show("GAMES_ACHIEVEMENTS", Kept.achievements.Values.Select(static a => $"{a.Id}: {a.Percent:0}%"));

    /// <summary>
    /// With no entries the dialog shows a single "-" instead of an empty body.
    /// </summary>
    static void Show(string title, IEnumerable<string> lines) =>
        PluginAgent.Instance.callDialogBox(Language.Get(title, "dialog"), string.Join('\n', lines.DefaultIfEmpty("-")), Language.Get("OKAY", "dialog"), null, cancellable: true);
}
