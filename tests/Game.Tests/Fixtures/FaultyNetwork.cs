using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

/// Stands between a game and its server and spoils what a test wants spoilt.
sealed class FaultyNetwork(ICloudClient server) : ICloudClient
{
    /// An answer for a function instead of the server's; null lets the call pass.
    public Func<string, CloudCall?> Answer = static _ => null;
    /// The server acts, but its answers get lost.
    public bool LosesAnswers;
    /// Those of this function wait for `Deliver`.
    public string HeldAnswer = "";
    readonly List<(CloudCall Asked, CloudCall Answered)> held = [];
    public bool IsConnectionReachable { get; set; } = true;
    public string? SessionToken { get => server.SessionToken; set => server.SessionToken = value; }
    public List<string> Calls { get; } = [];

    public CloudCall Call(string function, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        Calls.Add(function);
        if (Answer(function) is { } instead) return instead;
        var call = server.Call(function, parameters);
        if (function != HeldAnswer) return LosesAnswers ? new CloudCall() : call;
        held.Add((new(), call));
        return held[^1].Asked;
    }

    public void Deliver()
    {
        foreach (var (asked, answered) in held) asked.Complete(answered.Result, answered.Error);
        held.Clear();
    }

    /// The server answers this function with an error.
    public void Refuse(string function, string reason = "Down") => Answer = called => called == function ? Answered(null, new(CloudError.Internal, reason)) : null;

    /// Answers one function with a text, encrypted as the server does.
    public void AnswerSealed(string function, string answer) =>
        Answer = called => called == function ? Answered(SecureUtils.Encrypt(CurrentGame.Content.Game.ServerPassword(Application.DataFolder!), answer)) : null;

    public static CloudCall Answered(JsonNode? result, CloudError? error = null)
    {
        var call = new CloudCall();
        call.Complete(result, error);
        return call;
    }
}
