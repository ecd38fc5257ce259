using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Rules;

/// A call on its way. The game polls `IsDone`; then it was cancelled, or `Error` is set, or it succeeded with `Result`, which may be null.
public sealed class CloudCall
{
    readonly Lock gate = new();
    volatile bool isDone, isTaken;

    public bool IsDone => isDone;
    public bool IsCancelled { get; private set; }
    public JsonNode? Result { get; private set; }
    public CloudError? Error { get; private set; }
    /// The answer of functions that answer with a text, encrypted ones among them.
    public string? Text => Result?.GetValueKind() == JsonValueKind.String ? Result.GetValue<string>() : null;
    public bool IsTaken => isTaken;

    /// To be said once an answer has taken effect in the game. Until then the server answers a repeated request with this first answer.
    public void Taken() => isTaken = true;

    /// Called once, by whoever answers.
    public void Complete(JsonNode? result, CloudError? error = null) => End(() => (Result, Error) = (result, error));

    /// With the token it ends at once, without an answer. What the server did stays done.
    public CloudCall CancelWith(CancellationToken token)
    {
        token.Register(() => End(() => IsCancelled = true));
        return this;
    }

    void End(Action how)
    {
        lock (gate)
        {
            if (isDone) return;
            how();
            isDone = true;
        }
    }
}
