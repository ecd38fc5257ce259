namespace Trovanites.Game;

/// Shows something, and again whenever what it depends on has become different. Whoever changes that needn't know where it is shown.
public sealed class Follower : Component
{
    Action look = static () => { };

    /// As long as the screen stands. What has changed while it was hidden is shown when it comes back.
    /// `read` is asked in every frame, and makes nothing new.
    public static void Attach<T>(Component screen, Func<T> read, Action show)
    {
        var shown = read();
        show();
        screen.GameObject.Add<Follower>().look = () =>
        {
            var now = read();
            if (EqualityComparer<T>.Default.Equals(now, shown)) return;
            shown = now;
            show();
        };
    }

    protected override void OnEnabled() => look();

    protected override void OnUpdate() => look();
}
