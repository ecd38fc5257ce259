/*
 * Carries the program from its first frame to the running game. OnStart asks for consent,
 * CheckUser settles who plays, and StartLoading then fetches the data, adds the main scene and
 * waits for events, pictures and sound. The routine only raises loadingTarget; OnUpdate moves the
 * bar after it and calls StartGame once the bar is full. After a fade, HandOver starts the
 * managers of the main scene and destroys this screen.
 */
namespace Trovanites.Game;

/// Brings the player's data in, adds the main scene and hands the game over. Its bar moves on towards what is done.
public sealed partial class LoadingManager : MonoSingleton<LoadingManager>
{
    const float FadeTime = 0.2f, MixerTime = 1.5f, EventPatience = 10, ConsentPatience = 3, TitleTime = 1.3f, PicturesFrom = 0.7f;

    Text versionText = null!, userIDText = null!, loadingText = null!;
    ProgressBar loadingBar = null!;
    Image blackOverlayImage = null!;
    /// <summary>
    /// The first is what has been done, the second what the bar shows. The shown value runs after
    /// the target and doesn't pass it.
    /// </summary>
    float loadingTarget, currentLoadingValue;
    /// For developers: whoever shows this button may begin without lessons.
    internal ImageButton skipTutButton = null!;
    bool skipTut;

    protected override void OnStart()
    {
        ParseAgent.createInstanceIfNeed();
        PluginAgent.createInstanceIfNeed();
        PluginAgent.registerNotification(false);
        SaveSystem.Instance.CurrentSaveDataVersion = Content.Game.VersionCode;
        versionText.Value = Content.Game.VersionNumber;
        UpdateLoadingInfo(0);
        StartRoutine(AskForConsent());
    }

    /// The first question, and only once. A service that stays silent holds nobody up.
    IEnumerator<Wait> AskForConsent()
    {
        // Somebody new sees the team arrive.
        if (!AccountManager.IsPlayerKnown) yield return Wait.RealSeconds(TitleTime);
        bool isPending = true;
        var promotion = TolvoAgent.Instance;
        promotion.initClient();
        promotion.showConsent(PRIVACYPOLICY_URL, _ => isPending = false);
        double patience = Clock.Real + ConsentPatience;
        // Ends with an answer, or after 3 seconds without one. While the question covers the
        // screen, time alone doesn't end it.
        yield return Wait.Until(() => !isPending || Clock.Real >= patience && !promotion.IsCovering);
        GameAgent.Instance.setupClient();
        // Only now can a button or the loading appear, so the question of consent is settled or
        // given up first.
        CheckUser();
    }

    IEnumerator<Wait> StartLoading()
    {
        TolvoAgent.Instance.connect(null);
        var audio = AudioManager.Instance;
        audio.LoadAdditionalSettings();
        loadingTarget = 0.3f;
        // A guest has no account yet and gets an anonymous one. The answer is awaited whatever it
        // says, since the user's id is read next.
        if (!AccountManager.IsUserAvailable)
        {
            bool answered = false;
            AccountManager.SignUpAnonymousUser(_ => answered = true);
            yield return Wait.Until(() => answered);
        }
        userIDText.Value = AccountManager.UserId;
        loadingTarget = 0.4f;
        yield return Wait.For(CoroutineHelper.Instance.StartRoutine(ServerManager.Instance.LoadAsync()));
        loadingTarget = 0.5f;
        // The server knows a newer version than this one. The window holds loading up until it is
        // closed, and then loading goes on.
        if (ServerManager.Instance.ServerCurrentVersion > Content.Game.VersionCode)
        {
            var news = Show(Templates.Build(NewUpdatePopUp.Build));
            yield return Wait.Until(() => !news.Exists());
        }
        // The local save is tried first. If that fails, or the server has a newer one, the player
        // is told and the lessons are skipped.
        if (!SaveSystem.Instance.Load() || ServerManager.Instance.HasNewerSave)
        {
            var notice = Show(Templates.Build(MessagePopUp.Of("NEWER_SAVE")));
            yield return Wait.Until(() => !notice.Exists());
            // His records are no beginner's, and their windows would stand in the first lesson's way.
            skipTut = true;
        }
        loadingTarget = 0.6f;
        var main = Scenes.Load("Main", additive: true);
        // The managers used below live in that scene, so nothing may touch them before it is
        // there.
        yield return Wait.Until(() => main.IsDone);
        loadingTarget = PicturesFrom;
        // Sound goes on through a restart, perhaps in limbo.
        audio.TransitionToSnapshot(AudioSnapshot.MAINGAME, MixerTime);
        audio.TransitionToSnapshot(AudioSnapshot.BATTLE, MixerTime);
        var game = GameManager.Instance;
        game.IsTimeOut = false;
        game.Load();
        double patience = Clock.Real + EventPatience;
        // Waits until the events are checked, but 10 seconds at most. IsTimeOut is set afterwards
        // in both cases.
        yield return Wait.Until(() => game.CheckedEventCount >= EventsManager.Instance.EventDictionary.Count || Clock.Real >= patience);
        game.IsTimeOut = true;
        while (Art.Ready < 1)
        {
            // The pictures fill the last 30 percent of the bar: half of them ready gives 0.7 + 0.3
            // * 0.5 = 0.85.
            loadingTarget = PicturesFrom + (1 - PicturesFrom) * Art.Ready;
            yield return Wait.Frame;
        }
        yield return Wait.Until(() => audio.IsDefaultSettingsLoaded || audio.IsAdditionalSettingsLoaded);
        // The one step that lets the bar fill up and the game begin; everything the game needs has
        // to be awaited above it.
        loadingTarget = 1;
    }

    protected override void OnUpdate()
    {
        // Keeps the bar from going back, and makes StartGame run once: at 1 the target is no
        // longer ahead.
        if (loadingTarget <= currentLoadingValue) return;
        UpdateLoadingInfo(MathF.Min(currentLoadingValue + Content.Game.LoadingTweenSpeed * Clock.UnscaledDelta, loadingTarget));
        if (currentLoadingValue >= 1) StartGame();
    }

    void UpdateLoadingInfo(float value)
    {
        currentLoadingValue = loadingBar.Value = value;
        loadingText.Value = value.ToString("0%");
    }

    void StartGame()
    {
        // Before the handover, as the battle looks at the lessons to decide whether the opening
        // comic is played.
        if (skipTut) TutorialManager.Instance.SkipTutorial();
        blackOverlayImage.FadeTo(1, FadeTime).Unscaled().OnComplete(HandOver);
    }

    void HandOver()
    {
        if (AccountManager.IsUserAvailable) AnalyticsManager.Instance.SetCustomId(AccountManager.UserId);
        AnalyticsManager.Instance.StartGame();
        PlayerManager.Instance.UpdatePlayerJoinSegment();
        UIManager.Instance.StartGame();
        // 0 marks the start of the program, not the return from a prestige.
        GameManager.Instance.StartGame(0);
        // Both take their time; here nobody sees it.
        GameManager.Instance.SaveGame(false);
        Application.FreeMemory();
        // Comes last: the screen hides the work above until it is done.
        GameObject.Destroy();
    }

    void SkipTutButton_OnClick() => ShowSkipTut(!skipTut);

    /// <summary>
    /// Keeps the flag and the label together. Build calls it too, to write the first text.
    /// </summary>
    void ShowSkipTut(bool on)
    {
        skipTut = on;
        skipTutButton.LabelOf().Value = $"Skip Tutorial? {on}";
    }
}
