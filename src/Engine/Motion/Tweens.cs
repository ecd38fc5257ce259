using System.Numerics;

namespace Trovanites.Engine;

/// Makes tweens and delayed calls, and ends them by key: any object, or a text by its value.
public static class Tweens
{
    static TweenList List => GameEngine.Current.TweenList;

    /// Scales all tweens and delayed calls, unscaled ones too.
    public static float TimeScale { get => List.Scale; set => List.Scale = value; }

    public static Sequence Sequence() => List.Add(new Sequence());

    /// After game time.
    public static Tween After(float delay, Action call) => List.Add(new DelayedCall(call, delay));
    /// After unscaled time.
    public static Tween AfterReal(float delay, Action call) => List.Add(new DelayedCall(call, delay)).Unscaled();

    public static Tween Value(Func<float> get, Action<float> set, float end, float duration) => Of(get, set, end, duration, FloatPlugin.Instance);
    public static Tween Value(Func<int> get, Action<int> set, int end, float duration) => Of(get, set, end, duration, IntPlugin.Instance);
    public static Tween Value<T>(ITweenPlugin<T> plugin, Func<T> get, Action<T> set, T end, float duration) => Of(get, set, end, duration, plugin);

    static Tween Of<T>(Func<T> get, Action<T> set, T end, float duration, ITweenPlugin<T> plugin) =>
        Make(new Access<T>(get, set), plugin, static a => a.Get(), static (a, v) => a.Set(v), end, duration);

    sealed record Access<T>(Func<T> Get, Action<T> Set);

    /// For new kinds of tweens: static lambdas on the animated object.
    public static ValueTween<TOwner, T> Make<TOwner, T>(TOwner owner, ITweenPlugin<T> plugin, Func<TOwner, T> get, Action<TOwner, T> set, T end, float duration) where TOwner : class =>
        List.Add(new ValueTween<TOwner, T>(owner, plugin, get, set, end, duration));

    public static ValueTween<TOwner, float> Make<TOwner>(TOwner owner, Func<TOwner, float> get, Action<TOwner, float> set, float end, float duration) where TOwner : class =>
        Make(owner, FloatPlugin.Instance, get, set, end, duration);

    internal static Tween Add(Tween tween) => List.Add(tween);

    public static int Kill(object key) => List.ForEach(key, static t => t.Kill());
    /// Values jump to their end and end steps run; calls placed inside sequences are skipped.
    public static int Complete(object key) => List.ForEach(key, static t => t.Complete());
    /// Values jump to their end, nothing is called.
    public static int Finish(object key) => List.ForEach(key, static t => t.Finish());
    public static int Restart(object key) => List.ForEach(key, static t => t.Restart());
    public static bool IsTweening(object key) => List.Any(key);
    public static void KillAll() => List.KillAll();
}
