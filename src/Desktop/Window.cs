using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Trovanites.Desktop;

/// The window with its OpenGL context, and the pace of its frames.
sealed unsafe partial class Window : IDisposable
{
    const double SlowestDisplay = 20;

    readonly SDL_Window* handle;
    readonly SDL_GLContextState* context;
    Pace pace = new(Pace.Rate);
    double least, last;
    /// Windows has no offscreen display: a hidden window stays unseen there, and pictures of this size are drawn beside it.
    readonly (int Width, int Height)? aside;

    public Letterbox Box { get; private set; }

    /// `placeFile`: where it keeps its place and size. Without one it has this size, as far as the screen has room.
    public Window(string title, int width, int height, bool hidden, string? placeFile = null)
    {
        this.placeFile = placeFile;
        if (hidden && OperatingSystem.IsWindows()) aside = (width, height);
        else if (hidden) SDL_SetHint("SDL_VIDEO_DRIVER"u8, "offscreen"u8);
        // The game lies beside other work: a tap that brings the player back to it counts too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // Windows lets no program come to the front by itself, not even one that was started once more.
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1"u8);
        SDL_SetAppMetadata(title, null, null);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new StartException($"No window can be opened here: {SDL_GetError()}");
        Set(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        Set(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        Set(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GL_CONTEXT_PROFILE_CORE);
        Set(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        if (placeFile != null && SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()) is var scale and > 1) (width, height) = ((int)(width * scale), (int)(height * scale));
        if (aside == null && IsSeen && RoomOf(SDL_GetPrimaryDisplay()) is { } room) (width, height) = WindowPlace.Shrink(width, height, room);
        const SDL_WindowFlags Kind = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        handle = SDL_CreateWindow(title, width, height, Kind | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (handle == null) throw new StartException($"No window can be opened here: {SDL_GetError()}");
        context = SDL_GL_CreateContext(handle);
        if (context == null) throw new StartException($"The game needs OpenGL 3.3: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(handle, 180, 320);
        ReturnToPlace();
        if (aside == null) SDL_ShowWindow(handle);
        KeepsScreenOn = true;
        Gl.Load();
        if (aside != null) Gl.DrawAside(width, height);
        FollowDisplay();
        Measure();
    }

    static bool IsSeen => SDL_GetHint("SDL_VIDEO_DRIVER"u8) != "offscreen";

    static void Set(SDL_GLAttr attribute, int value) => SDL_GL_SetAttribute(attribute, value);

    /// On faster displays each picture stays for several refreshes; where nothing waits for the display, we do.
    void FollowRate()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(handle));
        // Some drivers say 1 for a rate that they don't know.
        pace = new(mode != null && mode->refresh_rate >= SlowestDisplay ? mode->refresh_rate : Pace.Rate);
        KeepPace();
    }

    void KeepPace() => least = SDL_GL_SetSwapInterval(pace.Refreshes) ? pace.Least : 1 / Pace.Rate;

    public void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(handle, &width, &height);
        if (aside != null) (width, height) = aside.Value;
        if (width > 0 && height > 0) Box = Letterbox.Fit(width, height);
    }

    /// From the window's own coordinates to canvas units from the lower left corner.
    public Vector2 ToScreen(float x, float y)
    {
        float density = SDL_GetWindowPixelDensity(handle);
        return Box.ToScreen(x * density, y * density);
    }

    public Vector2 FromScreen(Vector2 point) => Box.ToWindow(point) / SDL_GetWindowPixelDensity(handle);

    /// Shows what was drawn and waits until the next frame is due.
    public void Present()
    {
        SDL_GL_SwapWindow(handle);
        if (pace.Follow(Now - last)) KeepPace();
        Wait();
    }

    /// In place of a picture.
    public void Wait()
    {
        double wait = last + least - Now;
        if (wait > 0) SDL_DelayNS((ulong)(wait * 1e9));
        last = Now;
    }

    public void SetIcon(TexturePage picture)
    {
        fixed (byte* pixels = picture.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, picture.Width * 4);
            SDL_SetWindowIcon(handle, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// For players who started the game from the desktop and see no other output. Works without a window of ours.
    public static void ShowError(string title, string text)
    {
        try { if (IsSeen) SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null); }
        // The library for windows may be what is missing.
        catch (Exception e) when (e is DllNotFoundException or BadImageFormatException) { ShowErrorAlone(title, text); }
    }

    /// By the system's own means.
    static void ShowErrorAlone(string title, string text)
    {
        if (OperatingSystem.IsWindows()) MessageBox(0, text, title, ErrorIcon);
        if (!OperatingSystem.IsLinux()) return;
        try { Process.Start("notify-send", [title, text]).Dispose(); }
        catch (Win32Exception) { }   // then only the terminal tells it
    }

    const uint ErrorIcon = 0x10;
    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);

    public void Hide() => SDL_HideWindow(handle);

    public void Raise()
    {
        if ((SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL_RestoreWindow(handle);
        SDL_RaiseWindow(handle);
    }

    public static double Now => SDL_GetTicksNS() * 1e-9;

    /// It neither goes dark nor locks.
    public bool KeepsScreenOn
    {
        set
        {
            if (SDL_ScreenSaverEnabled() != value) return;
            if (value) SDL_DisableScreenSaver();
            else
            {
                SDL_EnableScreenSaver();
                FreeScreenSaver();
            }
        }
    }

    /// On Linux without a desktop's own service, the window library forgets to.
    void FreeScreenSaver()
    {
        nint display = SDL_GetPointerProperty(SDL_GetWindowProperties(handle), SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0) return;
        try { XScreenSaverSuspend(display, 0); }
        catch (DllNotFoundException) { }   // then it wasn't held either
    }

    [LibraryImport("libXss.so.1")] private static partial void XScreenSaverSuspend(nint display, int suspends);

    public bool TakesText
    {
        get => SDL_TextInputActive(handle);
        set { if (value) SDL_StartTextInput(handle); else SDL_StopTextInput(handle); }
    }

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(handle);
        SDL_Quit();
    }
}
