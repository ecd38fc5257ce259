/*
 * Lets a tester choose how each local service behaves and then has the game's own agents call on
 * it. Build creates the agents, adds a choice of mood for each service that is a LocalService,
 * then one choice of delay for them all, the buttons and the message line. A button that waits for
 * an answer goes through Ask, and its callback replaces the dots through Show.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// Every outside service can be told how to behave; below, the game asks them. The answers stand at the foot.
sealed class ServicesDemo : Component
{
    const string Slot = "gallery";
    const float First = 840, Row = 94;
    /// <summary>
    /// In seconds. The choice built from this array gives back an index into it, so the order here
    /// is the order on the page.
    /// </summary>
    static readonly float[] Delays = [0, 5, 40];

    internal readonly List<(LocalService Service, Kit.Choice Mood)> Layers = [];
    /// <summary>
    /// Filled in at the end of Build, so Show must not run before that.
    /// </summary>
    internal Text Message = null!;

    static GameAgent Games => GameAgent.Instance;
    static TolvoAgent Promotion => TolvoAgent.Instance;

    void Show(object? answer) => Message.Value = Text.Escape($"{answer}");

    /// <summary>
    /// The dots go up before the call, since a service that answers at once would otherwise have
    /// its answer overwritten by them.
    /// </summary>
    void Ask(Action call)
    {
        Show("...");
        call();
    }

    internal void Connect(ParseAccountType provider) => Ask(() => AccountManager.Connect(provider, r =>
    {
        Log.Info($"{r}");
        Show(r.isSuccess ? "Player " + AccountManager.UserId : r.ToErrorString());
    }));

    internal void Load() => Ask(() => Games.loadCloudData(Slot, (code, text) => Show($"{code}: {text}")));
    internal void Save() => Ask(() => Games.saveCloudData(Slot, $"Saved at {Clock.UtcNow:T}", code => Show(code)));

    internal void Watch() => Ask(() => AdManager.Instance.ShowVideoAds("DefaultRewardedVideo", result => Show(result)));

    void ShowAchievements(Achievement[] known) => Show(string.Join('\n', known.AsEnumerable()));

    /// <summary>
    /// Achievements arrive by this event and not by a callback. The agent outlives the page, so
    /// OnDestroyed has to take the handler off again, or later answers would go to a destroyed
    /// page.
    /// </summary>
    protected override void OnStart() => Games.OnAchievementLoaded += ShowAchievements;
    protected override void OnDestroyed() => Games.OnAchievementLoaded -= ShowAchievements;

    void AddLayer(string name, object service)
    {
        // Any other kind of service has no mood to set and is passed over. It leaves no gap,
        // because the row comes from Layers.Count and not from the order of the calls.
        if (service is not LocalService layer) return;
        var mood = Kit.Choose(Transform, new(0, First - Layers.Count * Row), 1000, Enum.GetNames<ServiceMood>().Select(m => $"{name}: {m}"));
        // The names come from the enum in the order of its values, so the cast holds only while
        // ServiceMood counts up from 0 without gaps.
        mood.OnChanged += i => layer.Mood = (ServiceMood)i;
        Layers.Add((layer, mood));
    }

    public static ServicesDemo Build() => Templates.Build(static () =>
    {
        ParseAgent.createInstanceIfNeed();
        AudioManager.createInstance();
        AdManager.createInstance();
        Promotion.initClient();
        var page = Kit.Page("Services");
        var demo = page.GameObject.Add<ServicesDemo>();
        demo.AddLayer("Games service", CurrentGame.Games);
        demo.AddLayer("Apple", CurrentGame.Siwa);
        demo.AddLayer("Facebook", CurrentGame.Facebook);
        demo.AddLayer("Videos", CurrentGame.Videos);
        demo.AddLayer("Other games", CurrentGame.Promotion);
        demo.AddLayer("Attribution", CurrentGame.Attribution);
        demo.AddLayer("Play notes", CurrentGame.Analytics);
        // The first row below the moods, so the layers must all be added by now. With seven of
        // them it is 840 - 7 * 94 = 182, and the buttons and the message are placed down from
        // there.
        float y = First - demo.Layers.Count * Row;
        Kit.Choose(page, new(0, y), 1000, Delays.Select(static d => $"Answers after {d} s")).OnChanged += i =>
        {
            foreach (var (service, _) in demo.Layers) service.AnswersAfter = Delays[i];
        };
        // "More games" and "Other game" show what their call returns right away, and "Closed"
        // takes its place when the callback comes.
        Kit.Buttons(page, y - 1.3f * Row,
            ("Google", () => demo.Connect(ParseAccountType.GOOGLE)),
            ("Apple", () => demo.Connect(ParseAccountType.SIGNIN_WITH_APPLE)),
            ("Facebook", () => demo.Connect(ParseAccountType.FACEBOOK)),
            ("Log out", () => demo.Ask(() => ParseAgent.Instance.logoutCurrentUser((code, _, _) => demo.Show(code)))),
            ("Games: in", () => demo.Ask(() => Games.connect(code => demo.Show(code)))),
            ("Games: out", () => demo.Ask(() => Games.logout(code => demo.Show(code)))),
            ("Save text", demo.Save),
            ("Load text", demo.Load),
            ("Score", () => demo.Ask(() => Games.submitScore("waves", EffectRandom.Range(1, 1000), (code, id, score) => demo.Show($"{code}: {id} {score}")))),
            ("Scores", Games.showDefaultLeaderBoardUI),
            ("Achieve", () => demo.Ask(() => Games.reportAchievement("first", 1, (code, id) => demo.Show($"{code}: {id}")))),
            ("Achieved", Games.showAchievementUI),
            ("Consent?", () => demo.Ask(() => Promotion.showConsent(PRIVACYPOLICY_URL, isGiven => demo.Show(isGiven)))),
            ("Connect", () => demo.Ask(() => Promotion.connect(works => demo.Show(works)))),
            ("More games", () => demo.Show(Promotion.showMoreGame(() => demo.Show("Closed")))),
            ("Video", demo.Watch),
            ("Other game", () => demo.Show(Promotion.showInterstitial("default", () => demo.Show("Closed")))));
        demo.Message = Kit.Message(page, y - 6 * Row);
        return demo;
    });
}
