namespace Trovanites.Game;

public sealed partial class AdManager : MonoSingleton<AdManager>
{
    public enum VideoAdResult { NO_ADS, SUCCESS, FAILED, TIMEOUT, INTERNET_NOT_AVAILABLE }

    /// Only a success is rewarded.
    public void ShowVideoAds(string placement, Action<VideoAdResult>? callback) => callback.Raise(VideoAdResult.NO_ADS);
}
