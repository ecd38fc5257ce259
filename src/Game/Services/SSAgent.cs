/*
 * Forwards requests for rewarded videos to the video service through Outside.Ask and listens to
 * what the service reports. OnCreated subscribes Note, which logs each event and, after a video,
 * may clear the parameters meant for the reward server.
 */
namespace Trovanites.Game;

/// <summary>
/// Without a videos.json both are off: nothing is logged through Tell, and Note leaves the server
/// parameters alone.
/// </summary>
public sealed record SSSettings(bool isLoggingEnabled = false, bool enableServer2Server = false);

/// The game's only way to rewarded videos.
public sealed class SSAgent : Plugin<SSAgent>
{
    readonly SSSettings settings = ServiceSettings.Of("videos.json", new SSSettings());

    protected override void OnCreated()
    {
        Tell("SSAgent::init");
        Outside.Ask(() => Videos.OnVideo += Note);
    }

    protected override void OnAppPaused(bool paused) => Outside.Ask(() => Videos.SetPaused(paused));

    void Tell(string line)
    {
        if (settings.isLoggingEnabled) Log.Info(line);
    }

    /// <summary>
    /// AdClosed with the detail "home" is logged as SE_onRewardedVideoAdClosedEvent=&gt;home. The
    /// `or` belongs to the pattern, so the setting governs both events.
    /// </summary>
    void Note(VideoEvent what, string detail)
    {
        Tell($"SE_onRewardedVideo{what}Event" + (detail == "" ? "" : "=>" + detail));
        // They were meant for this video's reward.
        if (settings.enableServer2Server && what is VideoEvent.AdClosed or VideoEvent.ShowFail) setServerParams(new Dictionary<string, string>());
    }

    public bool isVideoAdsAvailable(string placement) => Outside.Ask(() => Videos.HasVideo(placement), false);

    /// Null: there is none now.
    public AdVideo? showVideoAds(string placement)
    {
        if (isVideoAdsAvailable(placement)) return Outside.Ask<AdVideo?>(() => Videos.Show(placement), null);
        Tell("Video Ads Not Available");
        return null;
    }

    public void setConsent(bool isGiven) => Outside.Ask(() => Videos.SetConsent(isGiven));
    public void setUserId(string userId) => Outside.Ask(() => Videos.SetUserId(userId));
    /// <summary>
    /// With enableServer2Server on, set them again before each video, since Note empties them when
    /// one closes or fails to show.
    /// </summary>
    public void setServerParams(IReadOnlyDictionary<string, string> values) => Outside.Ask(() => Videos.SetServerParams(values));
    public void validateIntegration() => Outside.Ask(static () => Videos.ValidateIntegration());
}
