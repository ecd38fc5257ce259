/*
 * Offers a tip whenever the service doesn't refuse, and reports its course through OnVideo and the
 * AdVideo that Show returns at once, before its outcome is known.
 */
namespace Trovanites.Game;

/// Plays tips about the game in place of videos.
public sealed class LocalVideos : LocalService, IVideoSource
{
    bool? wasAvailable;

    public event Action<VideoEvent, string>? OnVideo;

    public bool HasVideo(string placement)
    {
        bool isAvailable = Mood != ServiceMood.Refuses;
        // wasAvailable starts as null, so the first question always reports; later ones only when
        // the answer changes.
        if (isAvailable != wasAvailable) OnVideo.Raise(VideoEvent.AvailabilityChanged, isAvailable.ToString());
        wasAvailable = isAvailable;
        return isAvailable;
    }

    public AdVideo Show(string placement)
    {
        var video = new AdVideo();
        Answer(works =>
        {
            if (video.IsGivenUp) return;
            if (works)
            {
                RewardedVideo.Show(video, what => OnVideo.Raise(what, what == VideoEvent.AdRewarded ? placement : ""));
                return;
            }
            video.IsRewarded = false;
            OnVideo.Raise(VideoEvent.ShowFail, "The video service fails");
        });
        return video;
    }
}
