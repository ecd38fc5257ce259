/*
 * Run starts a job on the thread pool, which queues its callback when it ends, and Deliver calls
 * what is queued. With `waits` set, Deliver first blocks until the started jobs are done, so their
 * results arrive in that very call.
 */
using System.Collections.Concurrent;

namespace Trovanites.Engine;

/// Work on other threads whose results arrive on the main thread at the start of a frame.
sealed class WorkQueue(bool waits)
{
    readonly ConcurrentQueue<Action> results = new();
    readonly List<Task> running = [];

    public void Run<T>(Func<T> job, Action<T> done, Action<Exception>? failed)
    {
        var task = Task.Run(() =>
        {
            try
            {
                var result = job();
                results.Enqueue(() => done(result));
            }
            catch (Exception e)
            {
                results.Enqueue(() => { if (failed != null) failed(e); else Log.Fault(e, job.Target); });
            }
        });
        if (waits) running.Add(task);
    }

    public void Deliver()
    {
        if (running.Count > 0) { Task.WaitAll(running); running.Clear(); }
        // Counted beforehand, so results queued by these callbacks wait for the next call.
        for (int count = results.Count; count > 0 && results.TryDequeue(out var result); count--)
            try { result(); } catch (Exception e) { Log.Fault(e, result.Target); }
    }
}
