using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// One call to the server, for routines to wait on. A game that ends gives it time to get there.
sealed class ServerCall : IDisposable
{
    readonly CloudCall? task;
    readonly Timeout? timeLimit;
    readonly long begun = Clock.Frame;
    readonly IDisposable busy = Application.Busy();

    public ServerCall(Func<CloudCall> start, Timeout? timeLimit = null)
    {
        this.timeLimit = timeLimit;
        try { task = start(); }
        catch (Exception e) { StartError = e.Message; }
    }

    /// The call couldn't even be made.
    public string? StartError { get; }
    /// However quick the server is, no answer comes while the caller still asks.
    public Wait Answered => Wait.ForAnswer(() => task == null || Clock.Frame > begun && (task.IsDone || IsOverdue));
    public (PFCode status, int code, string message) Outcome =>
        StartError == null ? ServerManager.checkTaskComplete(task!, IsOverdue) : (PFCode.TRY_CATCH_ERROR, -1, StartError);
    public JsonNode? Answer => task!.Result;

    public bool IsOverdue => timeLimit is { HasReached: true };

    /// From now on the server takes the same request as a new one.
    public void Taken() => task!.Taken();

    public void Dispose() => busy.Dispose();
}
