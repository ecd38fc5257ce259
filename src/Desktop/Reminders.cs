using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Trovanites.Desktop;

/// What the system tells a player whose game rests in the background. Where it tells nothing, nothing happens.
sealed partial class Reminders
{
    /// The clock may be set meanwhile, or the computer sleep.
    const double LongestWait = 60;

    readonly Dictionary<int, (string Title, string Message, DateTime Time)> set = [];

    /// The library has it, its binding not yet.
    [LibraryImport("SDL3")] private static partial uint SDL_ShowNotificationWithProperties(SDL_PropertiesID properties);

    public void Set(int id, string title, string message, DateTime time) => set[id] = (title, message, time);
    public void Forget(int id) => set.Remove(id);

    /// Answers after how many milliseconds to look again; -1 when nothing is left.
    public int ShowDue(DateTime now)
    {
        foreach (var (id, (title, message, time)) in set)
            if (time <= now)
            {
                set.Remove(id);
                Show(title, message);
            }
        return set.Count == 0 ? -1 : (int)(1000 * Math.Min(LongestWait, (set.Values.Min(static r => r.Time) - now).TotalSeconds + 0.01));
    }

    static void Show(string title, string message)
    {
        var properties = SDL_CreateProperties();
        SDL_SetStringProperty(properties, "SDL.notification.title", title);
        SDL_SetStringProperty(properties, "SDL.notification.message", message);
        if (SDL_ShowNotificationWithProperties(properties) == 0) Log.Info($"The system shows no reminders: {SDL_GetError()}");
        SDL_DestroyProperties(properties);
    }
}
