/*
 * Passes calls on to the real client and decides when the caller sees the answer. With a delay,
 * Call asks the server at once but hands out a call of its own, which Step completes when its time
 * has come. Step also sets the clock that Call and FailFor reckon with, so late answers and the
 * end of a breakdown depend on it being called.
 */
namespace Trovanites.Robot;

/// Between the game and its server: answers come late while it is slow, and none while it is down.
sealed class SlowNetwork(ICloudClient server) : ICloudClient
{
    readonly List<(double Due, CloudCall Asked, CloudCall Answered)> late = [];
    double now, downUntil;

    /// Seconds that an answer takes.
    public double Delay { get; set; }
    public bool IsDown => now < downUntil;
    public int Calls { get; private set; }
    public bool HasAnswered => late.TrueForAll(static a => a.Asked.IsDone);

    public bool IsConnectionReachable => !IsDown && server.IsConnectionReachable;
    public string? SessionToken { get => server.SessionToken; set => server.SessionToken = value; }

    public void FailFor(double seconds) => downUntil = now + seconds;
    /// <summary>
    /// Answers already under way keep the time they were given.
    /// </summary>
    public void Mend() => (Delay, downUntil) = (0, 0);

    public CloudCall Call(string function, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        Calls++;
        var asked = new CloudCall();
        if (IsDown)
        {
            asked.Complete(null, new(CloudError.ConnectionFailed, "No Internet"));
            return asked;
        }
        var answered = server.Call(function, parameters);
        if (Delay == 0) return answered;
        late.Add((now + Delay, asked, answered));
        return asked;
    }

    public void Step(double time)
    {
        now = time;
        // An entry stays until the caller has taken its answer, because only then may the server's
        // own call be marked as taken.
        foreach (var (due, asked, answered) in late)
        {
            if (due <= now && !asked.IsDone) asked.Complete(answered.Result, answered.Error);
            if (asked.IsTaken) answered.Taken();
        }
        late.RemoveAll(static a => a.Asked.IsTaken);
    }
}
