namespace Trovanites.Game;

/// Where rewarded videos come from.
public interface IVideoSource
{
    /// What becomes of the videos, for the log: a paid one with its placement, a failed one with the reason, the others without words.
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
    /// The game went on without it: one that comes so late isn't shown any more.
    public bool IsGivenUp;
    /// Known when it is over.
    public bool? IsRewarded;
}
