namespace Trovanites.Game;

/// Who can have the screen to himself.
public enum ScreenHolder { Lesson, Reward, Warp, Burst, Fever, Prestige }

/// Who has the screen, and what waits until nobody has it.
public sealed class ScreenHold : MonoSingleton<ScreenHold>
{
    readonly HashSet<ScreenHolder> holders = [];
    readonly List<Action> waiting = [];

    public bool IsTaken => holders.Count > 0;
    public bool IsAwaited => waiting.Count > 0;

    public bool IsHeldBy(ScreenHolder holder) => holders.Contains(holder);
    public bool IsHeldByOthersThan(ScreenHolder holder) => holders.Count > (IsHeldBy(holder) ? 1 : 0);

    public void Take(ScreenHolder holder) => holders.Add(holder);

    /// Each gives back only his own hold. What waits begins with the last one.
    public void GiveBack(ScreenHolder holder)
    {
        if (holders.Remove(holder)) BeginNext();
    }

    /// Does it as soon as nobody holds the screen. The same action waits only once.
    public void Await(Action action)
    {
        if (!waiting.Contains(action)) waiting.Add(action);
    }

    /// What finds nothing to do lets the next one run; what must wait longer queues again.
    public void BeginNext()
    {
        for (int left = waiting.Count; left > 0 && !IsTaken && IsAwaited; left--)
        {
            var next = waiting[0];
            waiting.RemoveAt(0);
            next();
        }
    }

    /// For a window that comes later than the tap that leads to it: now, or when it covers nobody's show any more.
    /// What the player has asked for waits only for a prestige, since a lesson may wait for it.
    public void ShowWhenFree(Action show, bool isAsked = false)
    {
        if (GameManager.Instance.IsInPrestige || IsTaken && !isAsked) Await(() => ShowWhenFree(show, isAsked));
        else show();
    }
}
