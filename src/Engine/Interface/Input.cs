using System.Numerics;

namespace Trovanites.Engine;

/// Pointer and keys, as the game reads them. What happens to them is told to `GameEngine.InputSink`.
public static class Input
{
    static InputState Now => GameEngine.Current.Single<InputState>();

    /// Escape, once for each press of the key. A text field that has the focus takes it instead.
    public static event Action OnBack
    {
        add => Now.OnBack += value;
        remove { if (GameEngine.IsRunning) Now.OnBack -= value; }
    }

    /// The window's button. Whoever listens ends the game or lets it go on; otherwise it ends.
    public static event Action OnClose
    {
        add => Now.OnClose += value;
        remove { if (GameEngine.IsRunning) Now.OnClose -= value; }
    }

    public static bool IsDown(Key key) => Now.Held.Contains(key);
    /// Real seconds since anybody touched pointer or keys.
    public static double IdleSeconds => Clock.Real - Now.LastUsed;

    /// By the last press that counted. Null when nothing there took it.
    public static GameObject? LastPressed => Now.Pointer.LastPressed;
    /// What happens now comes of a click.
    public static bool IsClicking => Now.Pointer.IsClicking;
    /// For whom is clicked and doesn't listen yet: the hand's next click counts like a first one.
    public static void IgnoreClick() => Now.Pointer.IgnoreClick();
    public static Vector2 Position => Now.Pointer.Position;

    /// After so many seconds a hand has read what is new.
    public const double Reading = 1.2;
    /// What has come by itself takes no click before the hand has rested, wherever it clicks; so many seconds at most. Quick clicks that go on with it may, unless it has to be read.
    public static void AwaitRest(double longest, bool isToBeRead = false) => Now.Pointer.AwaitRest(longest, isToBeRead);
    /// Whether a click there counts now. Whoever clicks by program waits for it, as he would look first.
    public static bool Hears(Vector2 at) => Now.Pointer.Hears(at);

    /// Everything that takes taps at this point of the screen, front to back.
    public static void HitAll(Vector2 position, List<GameObject> into) => Now.Hits.All(position, into);
}
