/*
 * Plays a rewarded video while the game stands still, and turns its outcome into one result for
 * the caller. ShowVideoAds refuses a request while another video runs and otherwise starts Watch,
 * which freezes the game, asks for a video, follows it to its end, unfreezes and then answers. The
 * flag isDisabledForAds is both the lock against overlapping videos and the mark that Freeze holds
 * the time scales.
 */
namespace Trovanites.Game;

/// Rewarded videos, and other games of the makers. Somebody who closes a video early gets nothing.
public sealed partial class AdManager : MonoSingleton<AdManager>
{
    public enum VideoAdResult { NO_ADS, SUCCESS, FAILED, TIMEOUT, INTERNET_NOT_AVAILABLE }

    const int Attempts = 5;
    /// Real seconds.
    const float AttemptEvery = 2, OpensWithin = 30, RewardComesWithin = 0.3f;

    bool isDisabledForAds;
    float previousTweenTimescale = 1, previousTimescale = 1;

    /// With the placement.
    public event Action<string>? OnVideoAdCompleted;

    /// Their page has a button of its own.
    public void ShowMoreGames() { }
    public static bool IsConnectionReachable => ServerManager.IsConnectionReachable;
    public static bool CheckVideoAdsAvailable(string placement) => SSAgent.Instance.isVideoAdsAvailable(placement);

    /// The game stands still until the callback, which comes exactly once.
    public void ShowVideoAds(string placement, Action<VideoAdResult>? callback)
    {
        if (isDisabledForAds) callback.Raise(VideoAdResult.FAILED);
        else StartRoutine(Watch(placement, callback));
    }

    IEnumerator<Wait> Watch(string placement, Action<VideoAdResult>? callback)
    {
        Freeze(true);
        Mixer.Paused = true;
        AdVideo? video = null;
        // A failed try is followed by a wait of 2 real seconds, the fifth too, so this takes up to
        // about 10 seconds. Without a connection it stops at the first failed try.
        for (int i = 0; i < Attempts && (video = SSAgent.Instance.showVideoAds(placement)) == null && IsConnectionReachable; i++) yield return Wait.RealSeconds(AttemptEvery);
        double patience = Clock.Real + OpensWithin;
        // Passes at once without a video; otherwise it waits until the video opens, tells of a
        // reward or uses up its 30 seconds.
        yield return Wait.Until(() => video == null || video.IsOpen || video.IsRewarded != null || Clock.Real >= patience);
        // An open video may last as long as it likes; closing it or news of the reward ends the
        // wait.
        yield return Wait.Until(() => video is not { IsOpen: true, IsRewarded: null });
        // Some tell of the reward after the end.
        if (video is { IsRewarded: false }) yield return Wait.RealSeconds(RewardComesWithin);
        video?.IsGivenUp = true;
        // Comes before the callback, so that the caller finds the game running and may ask for
        // another video.
        Freeze(false);
        callback.Raise(video switch
        {
            { IsRewarded: true } => VideoAdResult.SUCCESS,
            { IsRewarded: false } => VideoAdResult.FAILED,
            { } => VideoAdResult.TIMEOUT,
            null => IsConnectionReachable ? VideoAdResult.NO_ADS : VideoAdResult.INTERNET_NOT_AVAILABLE,
        });
        if (video is { IsRewarded: true }) OnVideoAdCompleted.Raise(placement);
    }

    void Freeze(bool on)
    {
        // A second freeze would save the zeros set by the first, and time would stay still after
        // the thaw.
        if (on == isDisabledForAds) return;
        isDisabledForAds = on;
        if (on) (previousTweenTimescale, previousTimescale) = (Tweens.TimeScale, Clock.Scale);
        Tweens.TimeScale = on ? 0 : previousTweenTimescale;
        Clock.Scale = on ? 0 : previousTimescale;
        if (!on) Mixer.Paused = false;
        // The time scales are already restored here, so a missing UIManager costs just the
        // overlay.
        if (!UIManager.isInstanceReady) return;
        if (on) UIManager.Instance.ShowLoadingOverlay();
        else UIManager.Instance.HideLoadingOverlay();
    }

    /// The game may begin anew meanwhile.
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Freeze(false);
    }
}
