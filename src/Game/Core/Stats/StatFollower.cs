namespace Trovanites.Game;

/// Shows a price or an amount anew when a bonus has changed it. Whoever raises the bonus needn't know where it is shown.
public sealed class StatFollower : Component
{
    StatModifier.Type stat;
    Action show = null!;

    /// As long as the screen stands.
    public static void Attach(Component screen, StatModifier.Type stat, Action show)
    {
        var follower = screen.GameObject.Add<StatFollower>();
        (follower.stat, follower.show) = (stat, show);
        GlobalStatManager.Instance.OnStatsUpdated += follower.GlobalStatManager_OnStatsUpdated;
    }

    void GlobalStatManager_OnStatsUpdated(StatModifier.Type changed)
    {
        if (changed == stat) show();
    }

    protected override void OnDestroyed()
    {
        GlobalStatManager.Living?.OnStatsUpdated -= GlobalStatManager_OnStatsUpdated;
    }
}
