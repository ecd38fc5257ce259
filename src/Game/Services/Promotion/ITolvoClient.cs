namespace Trovanites.Game;

/// How a page slides in.
public enum AnimationType { FromBottom, FromTop, FromLeft, FromRight }

/// Shows the makers' other games, asks what may be noted about the player, and knows the link that opened the game.
public interface ITolvoClient
{
    /// With the reason.
    event Action<string>? OnInitFailed;
    event Action? OnInitDone, OnMoreGameClosed, OnInterstitialClosed;
    event Action<bool>? OnConsentReturned;

    /// Whether it logs its answers.
    bool isDebugLog { get; set; }

    /// A page or the question lies over the game.
    bool IsCovering { get; }

    void initialize(string gameId, bool isDebug);
    void connect();
    void setCustomUserId(string userId);
    void setCustomLanguage(string languageId);

    /// Asks once; later the kept answer comes.
    void showConsentDialog(string privacyPolicyUrl);
    void setConsent(bool isGiven);
    bool isConsentGiven();

    void setMoreGameCacheOnStartOnly(bool on);
    void setMoreGameAutoCache(bool on);
    void setMoreGameAnimationType(AnimationType type);
    void cacheMoreGames();
    bool isMoreGameCached();
    /// False: nothing is shown, and nothing will be closed.
    bool showMoreGames();

    void setInterstitialLocationList(string[] locationKeys);
    void setInterstitialAutoCache(bool on);
    void setInterstitialAnimationType(AnimationType type);
    void cacheInterstitial(string locationKey);
    void cacheAllInterstitials();
    bool isInterstitialCached(string locationKey);
    /// False: nothing is shown, and nothing will be closed.
    bool showInterstitial(string locationKey);

    /// Empty, or a JSON text with "host" and "path".
    string getDeepLinkData();
    void removeDeepLinkData();
}
