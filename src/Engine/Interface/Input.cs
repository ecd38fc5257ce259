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

    /// Null when nothing there took the press.
    public static GameObject? LastPressed => Now.Pointer.LastPressed;
    /// What happens now comes of a click.
    public static bool IsClicking => Now.Pointer.IsClicking;
    public static Vector2 Position => Now.Pointer.Position;
    /// Real seconds since the last press ended.
    public static double RestSeconds => Now.Pointer.RestSeconds;

    /// Everything that takes taps at this point of the screen, front to back.
    public static void HitAll(Vector2 position, List<GameObject> into) => Now.Hits.All(position, into);
}
