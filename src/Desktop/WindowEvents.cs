using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Trovanites.Desktop;

/// Passes on what the system tells: pointer and keys to the engine, the window's own state to the loop.
sealed unsafe class WindowEvents : IDisposable
{
    static readonly Dictionary<SDL_Keycode, Key> Keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape, [SDL_Keycode.SDLK_RETURN] = Key.Enter, [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace, [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left, [SDL_Keycode.SDLK_RIGHT] = Key.Right, [SDL_Keycode.SDLK_UP] = Key.Up, [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home, [SDL_Keycode.SDLK_END] = Key.End, [SDL_Keycode.SDLK_LSHIFT] = Key.LeftShift,
        [SDL_Keycode.SDLK_A] = Key.A, [SDL_Keycode.SDLK_C] = Key.C, [SDL_Keycode.SDLK_V] = Key.V, [SDL_Keycode.SDLK_X] = Key.X,
    };

    static volatile int polls;

    readonly Window window;
    readonly PosixSignalRegistration[] signals;

    bool hasKeyboard, hasPointer;

    /// How often the game has listened.
    public static int Polls => polls;

    /// The player is in this window, and not in another one.
    public bool InUse => hasKeyboard || hasPointer;
    /// Wholly behind other windows. Not every system tells it.
    public bool Covered { get; private set; }
    public bool Minimised { get; private set; }
    public bool Closed { get; private set; }
    public event Action? SoundDeviceCame;

    public WindowEvents(Window window)
    {
        this.window = window;
        signals = [PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close),
            PosixSignalRegistration.Create(PosixSignal.SIGINT, Close), PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close)];
    }

    /// An event, so that it also wakes a minimised game.
    static void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Push(SDL_EventType.SDL_EVENT_TERMINATING);
    }

    /// From any thread: the player wants to see the game.
    public static void CallBack() => Push(SDL_EventType.SDL_EVENT_USER);

    /// From any thread: a minimised game listens, too.
    public static void Wake() => Push(SDL_EventType.SDL_EVENT_USER + 1);

    static void Push(SDL_EventType type)
    {
        var e = new SDL_Event { type = (uint)type };
        SDL_PushEvent(&e);
    }

    public void Poll(IInputSink? input)
    {
        polls++;
        if (input != null && input.WantsText != window.TakesText) window.TakesText = input.WantsText;
        SDL_Event e;
        while (SDL_PollEvent(&e))
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT when input != null: input.CloseAsked(); break;
                case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_TERMINATING: Closed = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Minimised = true; input?.PointerLost(); break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                    Minimised = Covered = false;
                    window.FollowDisplay();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED: Covered = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: Covered = false; break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: hasKeyboard = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    hasKeyboard = false;
                    // Other programs take it by themselves, too: where nothing is pressed, that is no sign of a player.
                    if (SDL_GetMouseState(null, null) != 0) input?.PointerLost();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_ENTER: hasPointer = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE: hasPointer = false; break;
                case SDL_EventType.SDL_EVENT_USER or SDL_EventType.SDL_EVENT_NOTIFICATION_ACTION_INVOKED: window.Raise(); break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: window.Measure(); break;
                case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED
                    or >= SDL_EventType.SDL_EVENT_DISPLAY_FIRST and <= SDL_EventType.SDL_EVENT_DISPLAY_LAST:
                    window.FollowDisplay();
                    break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED: SoundDeviceCame?.Invoke(); break;
                default: if (input != null) Pass(e, input); break;
            }
    }

    void Pass(in SDL_Event e, IInputSink input)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: input.PointerMoved(window.ToScreen(e.motion.x, e.motion.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT: input.PointerPressed(window.ToScreen(e.button.x, e.button.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT: input.PointerReleased(window.ToScreen(e.button.x, e.button.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: input.WheelTurned(window.ToScreen(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y); break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                bool isCommand = (e.key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
                input.KeyPressed(KeyOf(e.key), isCommand, (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP: input.KeyReleased(KeyOf(e.key)); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: input.TextTyped(e.text.GetText() ?? ""); break;
        }
    }

    /// Digits by their place on the keyboard, as some layouts have them on the shifted level.
    static Key KeyOf(in SDL_KeyboardEvent e) => e.scancode is >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_6
        ? Key.Digit1 + (e.scancode - SDL_Scancode.SDL_SCANCODE_1)
        : Keys.GetValueOrDefault(e.key);

    /// Rests until something happens, or so many milliseconds; -1 is for ever.
    public static void Wait(int longest) => SDL_WaitEventTimeout(null, longest);

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
    }
}
