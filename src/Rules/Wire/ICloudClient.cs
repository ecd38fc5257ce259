namespace Trovanites.Rules;

/// The one way from the game to its server. Calls are answered in order of arrival, never before `Call` returns.
public interface ICloudClient
{
    bool IsConnectionReachable { get; }
    /// Proves whose calls these are. The game sets it after a login and keeps it between starts.
    string? SessionToken { get; set; }
    CloudCall Call(string function, IReadOnlyDictionary<string, object?>? parameters = null);
}
