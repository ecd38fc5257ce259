using System.Numerics;

namespace Trovanites.Engine;

public enum Key { None, Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, LeftShift, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, A, C, V, X }

[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2 }

/// Pointer and keys. Hosts, tests and the player robot post events; they take effect at the start of the next frame.
/// Screen points count from the lower left corner, in canvas units.
public static class Input
{
    static InputState Now => GameEngine.Current.Single<InputState>();

    /// Escape, once for each press of the key. A text field that has the focus takes it instead.
    public static event Action OnBack
    {
        add => Now.OnBack += value;
        remove { if (GameEngine.IsRunning) Now.OnBack -= value; }
    }

    public static bool IsDown(Key key) => Now.Held.Contains(key);
    public static Vector2 PointerPosition => Now.Pointer.Position;
    /// A text field has the focus: the host sends typed text.
    public static bool WantsText => Now.Focus != null;

    /// Everything that takes taps at this point, front to back.
    public static void HitAll(Vector2 position, List<GameObject> into) => Now.Hits.All(position, into);

    public static void PostPointerDown(Vector2 screen) => Now.Post(new() { What = InputKind.Down, At = screen });
    public static void PostPointerMove(Vector2 screen) => Now.Post(new() { What = InputKind.Move, At = screen });
    public static void PostPointerUp(Vector2 screen) => Now.Post(new() { What = InputKind.Up, At = screen });
    /// The window lost the pointer or was minimised: the press ends without a click.
    public static void PostPointerLost() => Now.Post(new() { What = InputKind.Lost });
    /// Notches, up is positive.
    public static void PostWheel(Vector2 screen, float notches) => Now.Post(new() { What = InputKind.Wheel, At = screen, Amount = notches });
    /// Repeated presses of a held key are posted too. On a Mac, Command counts as Control.
    public static void PostKeyDown(Key key, KeyModifiers modifiers = KeyModifiers.None) => Now.Post(new() { What = InputKind.KeyDown, Key = key, Modifiers = modifiers });
    public static void PostKeyUp(Key key) => Now.Post(new() { What = InputKind.KeyUp, Key = key });
    public static void PostText(string typed) => Now.Post(new() { What = InputKind.Text, Text = typed });
}
