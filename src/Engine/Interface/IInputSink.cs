using System.Numerics;

namespace Trovanites.Engine;

public enum Key
{
    Other, Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, LeftShift,
    Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, A, C, V, X,
}

/// What the host tells of pointer and keys, before the frame in which it counts. Points are canvas units from the screen's lower left corner.
public interface IInputSink
{
    void PointerMoved(Vector2 at);
    void PointerPressed(Vector2 at);
    void PointerReleased(Vector2 at);
    /// The press ends without a click: the window lost the pointer.
    void PointerLost();
    /// Positive notches turn away from the player.
    void WheelTurned(Vector2 at, float notches);
    /// `command` is Ctrl, or the command key where that is usual. Held keys repeat.
    void KeyPressed(Key key, bool command = false, bool shift = false, bool repeats = false);
    void KeyReleased(Key key);
    void TextTyped(string text);
    /// The player closes the window. The game may ask him whether he means it.
    void CloseAsked();
    /// True while a text field has the focus.
    bool WantsText { get; }
}
