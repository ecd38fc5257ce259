/*
 * Passes the game's requests on to the promotion client and brings the client's answers back to
 * whoever asked. The client is used inside Outside.Ask, with a fallback value where a result is
 * wanted. The constructor subscribes to the client's events once; each event then empties the
 * matching callback field and raises what was in it. The settings supply the start values and
 * translate the game's names of places into the service's keys.
 */
namespace Trovanites.Game;

/// The game's only way to the makers' other games. Each kind of answer has one who waits for it: the last who asked.
public sealed class TolvoAgent
{
    /// <summary>
    /// One slot for each kind of answer. A second request before the answer replaces the first
    /// callback, which then isn't called.
    /// </summary>
    Action<bool>? m_initCallback, m_consentCallback;
    Action? m_moreGameCallback, m_interstitialCallback;
    TolvoSetting settings = TolvoSetting.Load();

    /// <summary>
    /// Looked up at each use, whereas the events stay subscribed on the client that was current
    /// when the agent was constructed.
    /// </summary>
    static ITolvoClient Client => CurrentGame.Promotion;
    public static TolvoAgent Instance => GameEngine.Current.Single<TolvoAgent>();

    public bool IsCovering => Outside.Ask(static () => Client.IsCovering, false);

    public TolvoAgent() => Outside.Ask(() =>
    {
        Client.OnInitDone += () => Answer(ref m_initCallback, true);
        // Success and failure share one slot, so the callback of connect gets a single bool and no
        // reason for the failure.
        Client.OnInitFailed += _ => Answer(ref m_initCallback, false);
        Client.OnConsentReturned += isGiven => Answer(ref m_consentCallback, isGiven);
        Client.OnMoreGameClosed += () => Answer(ref m_moreGameCallback);
        Client.OnInterstitialClosed += () => Answer(ref m_interstitialCallback);
    });

    /// <summary>
    /// The slot is emptied before the callback runs. A callback that calls connect again puts a new
    /// one into the slot, and clearing it afterwards would lose that one.
    /// </summary>
    static void Answer(ref Action<bool>? callback, bool value)
    {
        var waiting = callback;
        callback = null;
        waiting.Raise(value);
    }

    static void Answer(ref Action? callback)
    {
        var waiting = callback;
        callback = null;
        waiting.Raise();
    }

    /// <summary>
    /// The caching mode and the locations are handed over before initialize, the animation types
    /// after it. Without interstitials it logs an error and still carries on with an empty list.
    /// </summary>
    public void initClient() => Outside.Ask(() =>
    {
        Client.setMoreGameCacheOnStartOnly(settings.isCacheMoreGameOnStartOnly);
        if (settings.Interstitials.Length == 0) Log.Error("Please set at least 1 location for the interstitials");
        Client.setInterstitialLocationList(settings.InterstitialsLocationList);
        Client.initialize(settings.gameId, settings.isLoggingEnabled);
        Client.setMoreGameAnimationType(settings.moreGameAnimationType);
        Client.setInterstitialAnimationType(settings.interstitialAnimationType);
    });

    /// <summary>
    /// Kept in the settings too, so that a later initClient passes the same value to initialize
    /// instead of the one from the file.
    /// </summary>
    public void setDebugMode(bool on)
    {
        settings = settings with { isLoggingEnabled = on };
        Outside.Ask(() => Client.isDebugLog = on);
    }

    /// <summary>
    /// The callback is stored before the call, so it is found even if the client answers inside it.
    /// </summary>
    public void connect(Action<bool>? callback)
    {
        m_initCallback = callback;
        Outside.Ask(static () => Client.connect());
    }

    /// <summary>
    /// The player's answer goes to the callback alone; passing it on through setConsent is up to
    /// the caller.
    /// </summary>
    public void showConsent(string privacyPolicyUrl, Action<bool>? callback)
    {
        m_consentCallback = callback;
        Outside.Ask(() => Client.showConsentDialog(privacyPolicyUrl));
    }

    public bool isConsentGiven() => Outside.Ask(static () => Client.isConsentGiven(), false);
    public void setConsent(bool isGiven) => Outside.Ask(() => Client.setConsent(isGiven));
    public void setCustomUserId(string userId) => Outside.Ask(() => Client.setCustomUserId(userId));
    public void setCustomLanguage(string languageId) => Outside.Ask(() => Client.setCustomLanguage(languageId));

    public bool isMoreGameReady() => Outside.Ask(static () => Client.isMoreGameCached(), false);
    public void cacheMoreGame() => Outside.Ask(static () => Client.cacheMoreGames());
    public void setMoreGameAnimationType(AnimationType type) => Outside.Ask(() => Client.setMoreGameAnimationType(type));

    public void setAutoCacheMoreGame(bool on)
    {
        settings = settings with { isAutoCacheMoreGame = on };
        Outside.Ask(() => Client.setMoreGameAutoCache(on));
    }

    /// The callback runs when the page closes, and only if it opened.
    public bool showMoreGame(Action? callback)
    {
        // The slot is filled only after the client has opened the page, so a refusal leaves an
        // earlier callback waiting. This relies on the client reporting the close after
        // showMoreGames has returned.
        if (!Outside.Ask(static () => Client.showMoreGames(), false)) return false;
        m_moreGameCallback = callback;
        return true;
    }

    /// <summary>
    /// Takes the first entry whose Location equals the name exactly, case included. An unknown name
    /// logs a warning and gives an empty key, with which the callers still ask the client.
    /// </summary>
    string getLocationKeyFromName(string name)
    {
        if (Array.Find(settings.Interstitials, i => i.Location == name) is { } known) return known.LocationKey;
        Log.Warning("Location Name is not define: " + name);
        return "";
    }

    public bool isInterstitialReady(string location)
    {
        string key = getLocationKeyFromName(location);
        return Outside.Ask(() => Client.isInterstitialCached(key), false);
    }

    public void cacheInterstitial(string location) => Outside.Ask(() => Client.cacheInterstitial(getLocationKeyFromName(location)));
    public void cacheAllInterstitials() => Outside.Ask(static () => Client.cacheAllInterstitials());
    public void setInterstitialAnimationType(AnimationType type) => Outside.Ask(() => Client.setInterstitialAnimationType(type));

    public void setAutoCacheInterstitial(bool on)
    {
        settings = settings with { isAutoCacheInterstitial = on };
        Outside.Ask(() => Client.setInterstitialAutoCache(on));
    }

    /// The callback runs when the screen closes, and only if it opened.
    public bool showInterstitial(string location, Action? callback)
    {
        string key = getLocationKeyFromName(location);
        if (!Outside.Ask(() => Client.showInterstitial(key), false)) return false;
        m_interstitialCallback = callback;
        return true;
    }

    public string getDeepLinkData() => Outside.Ask(static () => Client.getDeepLinkData(), "");
    public void removeDeepLinkData() => Outside.Ask(static () => Client.removeDeepLinkData());
}
