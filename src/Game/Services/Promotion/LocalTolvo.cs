/*
 * Shows the game's own list of other games, either as a whole page or one at a time, and keeps the
 * player's consent. connect loads the list, after which the cache calls mark pages as ready; a
 * show uses up its mark, and closing the page asks for a new one if refilling is on. Answers from
 * Answer depend on the service's mood, and the show methods check that mood themselves. What is
 * saved passes through Keep, which consent governs.
 */
using System.Text.RegularExpressions;

namespace Trovanites.Game;

/// Has this game's own list of other games. Without the player's consent it writes down his answer and nothing else.
public sealed partial class LocalTolvo : LocalService, ITolvoClient
{
    const string FileName = "promotion";

    internal sealed class Saved
    {
        /// <summary>
        /// Null until the player has answered; only then is the question asked.
        /// </summary>
        public bool? consent;
        public string userId = "", language = "";
        /// How often each game was shown alone.
        public Dictionary<string, int> shown = [];
    }

    /// A slash at the end says nothing.
    [GeneratedRegex($@"^(?i:{DeeplinkManager.Scheme})://([^/]*)/(.*?)/?\z", RegexOptions.Singleline)] private static partial Regex Link();

    Saved? saved;
    /// <summary>
    /// Null until a connect has succeeded. Nothing is marked as ready before that, so the show
    /// methods can rely on it.
    /// </summary>
    OtherGame[]? games;
    string[] locations = [];
    readonly HashSet<string> cached = [];
    bool hasMoreGames, refillsMoreGames = true, refillsInterstitials = true;
    AnimationType moreGamesWay, interstitialWay;
    PromotionPage? page;
    ConsentPopUp? question;
    string linkData = "";

    public event Action<string>? OnInitFailed;
    public event Action? OnInitDone, OnMoreGameClosed, OnInterstitialClosed;
    public event Action<bool>? OnConsentReturned;

    public bool isDebugLog { get; set; }

    Saved Kept => saved ??= SavedText.OfFile<Saved>(FileName);
    bool Works => Mood == ServiceMood.Answers;
    public bool IsCovering => page.Exists() || question.Exists();

    void Tell(string line)
    {
        if (isDebugLog) Log.Info(line);
    }

    /// <summary>
    /// Changes always reach memory, but not always the file. Before an answer nothing is written;
    /// after a no, only the no; after a yes everything, including what was set earlier.
    /// </summary>
    void Keep(Action<Saved> change)
    {
        change(Kept);
        if (Kept.consent == null) return;
        QuorvantaUtils.SaveToFile(FileName, WireJson.ToText(Kept.consent == true ? Kept : new Saved { consent = false }));
    }

    public void initialize(string gameId, bool isDebug) => isDebugLog = isDebug;

    public void connect() => Answer(works =>
    {
        if (works)
        {
            // Loaded before the event, and once only if connect is called again. The caching
            // follows the event, so a handler can still set the list of locations.
            games ??= OtherGame.LoadAll();
            Tell("OnInitDone");
            OnInitDone.Raise();
            cacheMoreGames();
            cacheAllInterstitials();
            return;
        }
        const string Reason = "The service refuses";
        Tell("onInitFailed: " + Reason);
        OnInitFailed.Raise(Reason);
    });

    public void setCustomUserId(string userId) => Keep(s => s.userId = userId);
    public void setCustomLanguage(string languageId) => Keep(s => s.language = languageId);

    public void showConsentDialog(string privacyPolicyUrl)
    {
        if (question.Exists()) return;
        // An answer that is known, or a service that doesn't work, needs no question. The latter
        // reports false even if consent was given.
        if (!Works || Kept.consent != null) Answer(works => ReturnConsent(works && isConsentGiven()));
        else question = ConsentPopUp.Show(privacyPolicyUrl, isGiven =>
        {
            // Saved first, so that listeners who ask isConsentGiven get the new answer.
            setConsent(isGiven);
            ReturnConsent(isGiven);
        });
    }

    void ReturnConsent(bool isGiven)
    {
        Tell("onConsentDialogResult=> consentGiven: " + isGiven);
        OnConsentReturned.Raise(isGiven);
    }

    public void setConsent(bool isGiven)
    {
        // Null differs from false too, so a first no is written, while repeating an answer writes
        // nothing.
        if (Kept.consent != isGiven) Keep(s => s.consent = isGiven);
    }

    public bool isConsentGiven() => Kept.consent == true;

    /// The list is part of the game and never grows old.
    public void setMoreGameCacheOnStartOnly(bool on) { }
    public void setMoreGameAutoCache(bool on) => refillsMoreGames = on;
    public void setMoreGameAnimationType(AnimationType type) => moreGamesWay = type;
    public bool isMoreGameCached() => hasMoreGames;

    public void cacheMoreGames() => Answer(works =>
    {
        // A failed refill takes nothing away from a list that is already there.
        hasMoreGames |= works && games != null;
        Tell(hasMoreGames ? "onMoreGamesCachedReady" : "onMoreGamesCachedError: no games");
    });

    public bool showMoreGames()
    {
        if (!Works || !hasMoreGames || IsCovering) return false;
        // Used up by showing; the closing below asks for it anew.
        hasMoreGames = false;
        page = PromotionPage.OfAll(games!, moreGamesWay, () =>
        {
            Tell("onMoreGamesClosed");
            if (refillsMoreGames) cacheMoreGames();
            OnMoreGameClosed.Raise();
        });
        return true;
    }

    public void setInterstitialLocationList(string[] locationKeys) => locations = locationKeys;
    public void setInterstitialAutoCache(bool on) => refillsInterstitials = on;
    public void setInterstitialAnimationType(AnimationType type) => interstitialWay = type;
    public bool isInterstitialCached(string locationKey) => cached.Contains(locationKey);

    public void cacheInterstitial(string locationKey) => Answer(works =>
    {
        // A location that isn't in the list set before is never marked as ready.
        if (works && games != null && locations.Contains(locationKey))
        {
            cached.Add(locationKey);
            Tell("onInterstitialCachedReady: " + locationKey);
        }
        else Tell($"onInterstitialCachedError=> Location: {locationKey}, message: no games");
    });

    public void cacheAllInterstitials()
    {
        foreach (string key in locations) cacheInterstitial(key);
    }

    public bool showInterstitial(string locationKey)
    {
        // Remove stands last, so a show refused for another reason keeps its mark.
        if (!Works || IsCovering || !cached.Remove(locationKey)) return false;
        // The game shown least comes next, the first in the list among equals: with counts of 2
        // and 1 and a third never shown, the third has 0 and is taken.
        var game = games!.MinBy(g => Kept.shown.GetValueOrDefault(g.Id))!;
        Keep(s => s.shown[game.Id] = s.shown.GetValueOrDefault(game.Id) + 1);
        page = PromotionPage.Of(game, interstitialWay, () =>
        {
            Tell("onInterstitialClosed: " + locationKey);
            if (refillsInterstitials) cacheInterstitial(locationKey);
            OnInterstitialClosed.Raise();
        });
        return true;
    }

    /// The link that opened the game, until it is removed.
    public string getDeepLinkData()
    {
        // A new link is taken only while none is held, so repeated calls give the same text until
        // removeDeepLinkData.
        if (linkData != "" || !Works || ReceivedLinks.Take(isTracked: false) is not { } link) return linkData;
        // What follows "://" is split at its first slash: "shop/offers/" gives host "shop" and
        // path "offers". A link of another form is returned as it is.
        var parts = Link().Match(link);
        return linkData = parts.Success ? WireJson.ToText(new { host = parts.Groups[1].Value, path = parts.Groups[2].Value }) : link;
    }

    public void removeDeepLinkData() => linkData = "";
}
