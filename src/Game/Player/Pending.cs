namespace Trovanites.Game;

/// What the player has won but not received, because it still flies or waits on a show.
/// It is done once: when its time comes, or at once when the game ends before.
public static class Pending
{
    sealed class Promises : List<(Action Keep, Action<PlayerLocalSaveData>? Save)>;

    static Promises Open => GameEngine.Current.Single<Promises>();

    /// Call the answer when its time has come. `save` adds to a save made meanwhile what only the device knows of.
    public static Action Promise(Action keep, Action<PlayerLocalSaveData>? save = null)
    {
        var open = Open;
        open.Add((keep, save));
        return () =>
        {
            int index = open.FindIndex(promise => promise.Keep == keep);
            if (index < 0) return;
            open.RemoveAt(index);
            keep();
        };
    }

    public static void AddTo(PlayerLocalSaveData saved)
    {
        foreach (var promise in Open) promise.Save?.Invoke(saved);
    }

    /// False when nothing was open.
    public static bool Settle()
    {
        var open = Open;
        if (open.Count == 0) return false;
        while (open.Count > 0)
        {
            var (keep, _) = open[0];
            open.RemoveAt(0);
            // One that fails costs neither the others nor what comes after them: a save, a restart, a new run.
            try { keep(); } catch (Exception e) { Log.Fault(e, keep.Target); }
        }
        return true;
    }
}
