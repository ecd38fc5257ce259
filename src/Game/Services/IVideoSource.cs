namespace Trovanites.Game;

/// Where rewarded videos come from.
public interface IVideoSource
{
    bool HasVideo(string placement);
    AdVideo Show(string placement);
}

/// A video that was asked for. Its source sets what becomes of it.
public sealed class AdVideo
{
    public bool IsOpen;
    /// Known when it is over.
    public bool? IsRewarded;
}
