namespace Trovanites.Game;

/// Where rewarded videos come from.
public interface IVideoSource
{
    /// What becomes of the videos, for the log: with the placement, or the reason.
    event Action<VideoEvent, string> OnVideo { add { } remove { } }

    bool HasVideo(string placement);
    AdVideo Show(string placement);

    // Only sources outside this machine need the rest.
    void SetConsent(bool isGiven) { }
    void SetUserId(string userId) { }
    void SetServerParams(IReadOnlyDictionary<string, string> values) { }
    /// Looks for mistakes in how the game uses it.
    void ValidateIntegration() { }
    void SetPaused(bool isPaused) { }
}

public enum VideoEvent { AvailabilityChanged, AdOpened, AdStarted, AdEnded, AdRewarded, AdClosed, ShowFail }

/// A video that was asked for. Its source sets what becomes of it.
public sealed class AdVideo
{
    public bool IsOpen;
    /// Known when it is over.
    public bool? IsRewarded;
}
