namespace Trovanites.Game.Tests;

/// Watched as soon as they are asked for.
sealed class QuickVideos : IVideoSource
{
    public bool IsThere = true;
    public bool HasVideo(string placement) => IsThere;
    public AdVideo Show(string placement) => new() { IsRewarded = true };
}
