namespace Trovanites.Game;

/// `Location` is what the game calls a place, `LocationKey` what the service does.
public sealed record InterstitialData(string Location, string LocationKey);

public sealed record TolvoSetting(
    bool isLoggingEnabled, string gameId, bool isAutoCacheMoreGame, bool isCacheMoreGameOnStartOnly, bool isAutoCacheInterstitial,
    AnimationType moreGameAnimationType, AnimationType interstitialAnimationType, InterstitialData[] Interstitials)
{
    public string[] InterstitialsLocationList => [.. Interstitials.Select(static i => i.LocationKey)];

    public static TolvoSetting Load() =>
        ServiceSettings.Of("tolvo.json", new TolvoSetting(false, "", true, true, true, AnimationType.FromBottom, AnimationType.FromBottom, []));
}
