namespace Trovanites.Game.Tests;

/// Watched as soon as they are asked for.
sealed class QuickVideos : IVideoSource
{
    public bool IsThere = true;
    public Action? Watching;
    public bool HasVideo(string placement) => IsThere;
    public AdVideo Show(string placement)
    {
        Watching?.Invoke();
        return new() { IsRewarded = true };
    }
}
