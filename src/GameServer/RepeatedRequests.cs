namespace Trovanites.GameServer;

/// Answers that the game may not have received: it repeats a request after a time-out, and mustn't be served twice.
sealed class RepeatedRequests
{
    readonly Dictionary<(string User, string Request), (string Answer, CloudCall Call)> kept = [];

    /// The first answer, if the game hasn't taken it in yet.
    public string? Find(string user, string request, CloudCall call)
    {
        foreach (var (key, (_, earlier)) in kept)
            if (earlier.IsTaken) kept.Remove(key);
        if (!kept.TryGetValue((user, request), out var first)) return null;
        kept[(user, request)] = (first.Answer, call);
        return first.Answer;
    }

    public void Keep(string user, string request, string answer, CloudCall call) => kept[(user, request)] = (answer, call);

    /// The game hasn't taken in the answer.
    public bool IsKept(string user, string request) => kept.TryGetValue((user, request), out var first) && !first.Call.IsTaken;

    public void Forget(string user)
    {
        foreach (var key in kept.Keys)
            if (key.User == user) kept.Remove(key);
    }
}
