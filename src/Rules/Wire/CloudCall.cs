using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Rules;

/// A call on its way. The game polls `IsDone`; then either `Error` is set or the call succeeded with `Result`, which may be null.
public sealed class CloudCall
{
    volatile bool isDone, isTaken;

    public bool IsDone => isDone;
    public JsonNode? Result { get; private set; }
    public CloudError? Error { get; private set; }
    /// The answer of functions that answer with a text, encrypted ones among them.
    public string? Text => Result?.GetValueKind() == JsonValueKind.String ? Result.GetValue<string>() : null;
    public bool IsTaken => isTaken;

    /// To be said once an answer has taken effect in the game. Until then the server answers a repeated request with this first answer.
    public void Taken() => isTaken = true;

    /// Called once, by whoever answers.
    public void Complete(JsonNode? result, CloudError? error = null)
    {
        (Result, Error) = (result, error);
        isDone = true;
    }
}
