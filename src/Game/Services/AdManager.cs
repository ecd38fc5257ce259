namespace Trovanites.Game;

/// Rewarded videos. Somebody who closes one early gets nothing.
public sealed partial class AdManager : MonoSingleton<AdManager>
{
    public enum VideoAdResult { NO_ADS, SUCCESS, FAILED, TIMEOUT, INTERNET_NOT_AVAILABLE }

    bool isDisabledForAds, isBackButtonEnabled;
    float previousTweenTimescale = 1, previousTimescale = 1;

    /// With the placement.
    public event Action<string>? OnVideoAdCompleted;

    public static bool CheckVideoAdsAvailable(string placement) => true;

    /// The game stands still until the callback, which comes exactly once.
    public void ShowVideoAds(string placement, Action<VideoAdResult>? callback)
    {
        if (isDisabledForAds)
        {
            callback.Raise(VideoAdResult.FAILED);
            return;
        }
        AnalyticsManager.Instance.TrackAdShown(placement);
        Freeze(true);
        RewardedVideo.Show(isRewarded =>
        {
            Freeze(false);
            callback.Raise(isRewarded ? VideoAdResult.SUCCESS : VideoAdResult.FAILED);
            if (!isRewarded) return;
            AnalyticsManager.Instance.TrackAdWatched(placement);
            OnVideoAdCompleted.Raise(placement);
        });
    }

    void Freeze(bool on)
    {
        isDisabledForAds = on;
        var screen = UIManager.Instance;
        if (on) (isBackButtonEnabled, previousTweenTimescale, previousTimescale) = (screen.IsBackButtonEnabled, Tweens.TimeScale, Clock.Scale);
        screen.IsBackButtonEnabled = !on && isBackButtonEnabled;
        Tweens.TimeScale = on ? 0 : previousTweenTimescale;
        Clock.Scale = on ? 0 : previousTimescale;
        Mixer.Paused = on;
    }
}
