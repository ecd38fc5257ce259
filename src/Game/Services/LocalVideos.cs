namespace Trovanites.Game;

/// Plays tips about the game in place of videos.
public sealed class LocalVideos : LocalService, IVideoSource
{
    public event Action<VideoEvent, string>? OnVideo;

    public bool HasVideo(string placement) => Mood != ServiceMood.Refuses;

    public AdVideo Show(string placement)
    {
        var video = new AdVideo();
        void Tell(VideoEvent what) => OnVideo.Raise(what, placement);
        Answer(works =>
        {
            if (works)
            {
                RewardedVideo.Show(video, Tell);
                return;
            }
            video.IsRewarded = false;
            Tell(VideoEvent.ShowFail);
        });
        return video;
    }
}
