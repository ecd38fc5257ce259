using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Trovanites.Desktop;

/// What the system tells a player whose game rests in the background. Where it tells nothing, nothing happens.
sealed unsafe partial class Reminders(Art art)
{
    const float IconWidth = 128;
    /// The clock may be set meanwhile, or the computer sleep.
    const double LongestWait = 60;

    readonly Dictionary<int, (string Title, string Message, DateTime Time, string Icon)> set = [];

    /// The library has it, its binding not yet.
    [LibraryImport("SDL3")] private static partial uint SDL_ShowNotificationWithProperties(SDL_PropertiesID properties);

    public void Set(int id, string title, string message, DateTime time, string icon) => set[id] = (title, message, time, icon);
    public void Forget(int id) => set.Remove(id);
    public void ForgetAll() => set.Clear();

    /// Answers after how many milliseconds to look again; -1 when nothing is left.
    public int ShowDue(DateTime now)
    {
        foreach (var (id, (title, message, time, icon)) in set)
            if (time <= now)
            {
                set.Remove(id);
                Show(title, message, icon);
            }
        return set.Count == 0 ? -1 : (int)(1000 * Math.Min(LongestWait, (set.Values.Min(static r => r.Time) - now).TotalSeconds + 0.01));
    }

    void Show(string title, string message, string icon)
    {
        var picture = Cutout.Alone(PictureFile.Of(art, icon), IconWidth);
        fixed (byte* pixels = picture.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, picture.Width * 4);
            Show(title, message, surface);
            SDL_DestroySurface(surface);
        }
    }

    static void Show(string title, string message, SDL_Surface* icon)
    {
        var properties = SDL_CreateProperties();
        SDL_SetStringProperty(properties, "SDL.notification.title", title);
        SDL_SetStringProperty(properties, "SDL.notification.message", message);
        SDL_SetPointerProperty(properties, "SDL.notification.image", (nint)icon);
        if (SDL_ShowNotificationWithProperties(properties) == 0) Log.Info($"The system shows no reminders: {SDL_GetError()}");
        SDL_DestroyProperties(properties);
    }
}
