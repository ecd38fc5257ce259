namespace Trovanites.Game;

/// `Location` is what the game calls a place, `LocationKey` what the service does.
public sealed record InterstitialData(string Location, string LocationKey);

/// The service refills its pages by itself until it is told otherwise: what is auto-cached isn't sent at the start.
public sealed record TolvoSetting(
    bool isLoggingEnabled, string gameId, bool isCacheMoreGameOnStartOnly, AnimationType moreGameAnimationType, AnimationType interstitialAnimationType,
    InterstitialData[] Interstitials, bool isAutoCacheMoreGame = true, bool isAutoCacheInterstitial = true)
{
    public string[] InterstitialsLocationList => [.. Interstitials.Select(static i => i.LocationKey)];

    public static TolvoSetting Load() =>
        ServiceSettings.Of("tolvo.json", new TolvoSetting(false, "", true, AnimationType.FromBottom, AnimationType.FromBottom, []));
}
