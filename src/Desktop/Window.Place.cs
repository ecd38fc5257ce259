using SDL;
using static SDL.SDL3;

namespace Trovanites.Desktop;

/// The window comes back where the player left it, and never leaves the screen.
unsafe partial class Window
{
    /// Seconds after which a window that was dragged has come to rest.
    const double Rest = 0.5;
    /// Seconds in which the system, too, moves windows when a screen comes or goes.
    const double Rearranging = 5;

    /// Null: its size was asked for, and it isn't kept.
    readonly string? placeFile;
    WindowPlace seen, kept;
    double seenSince, fitsUntil;

    void ReturnToPlace()
    {
        if (placeFile == null || !IsSeen) return;
        kept = Place;
        if (WindowPlace.Read(placeFile) is not { } left) return;
        var at = new SDL_Rect { x = left.X, y = left.Y, w = left.Width, h = left.Height };
        if (RoomOf(SDL_GetDisplayForRect(&at)) is { } room) left = left.In(room);
        MoveTo(left);
        if (left.IsMaximised) SDL_MaximizeWindow(handle);
        kept = left;
    }

    WindowPlace Place
    {
        get
        {
            int x, y, width, height;
            SDL_GetWindowPosition(handle, &x, &y);
            SDL_GetWindowSize(handle, &width, &height);
            return new(x, y, width, height, (SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0);
        }
    }

    void MoveTo(WindowPlace place)
    {
        SDL_SetWindowSize(handle, place.Width, place.Height);
        SDL_SetWindowPosition(handle, place.X, place.Y);
    }

    /// Its display is another one, or has changed: what fitted there may reach out of sight here.
    public void FollowDisplay()
    {
        FollowRate();
        fitsUntil = Now + Rearranging;
    }

    /// Once a frame.
    public void FollowPlace()
    {
        if (!IsSeen || (SDL_GetWindowFlags(handle) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)) != 0) return;
        var now = Place;
        if (now != seen)
        {
            (seen, seenSince) = (now, Now);
            // However long it is dragged.
            if (Now < fitsUntil) fitsUntil = Now + Rearranging;
        }
        if (Now < seenSince + Rest) return;
        if (Now < fitsUntil && !now.IsMaximised && Fit(now) is var fitting && fitting != now)
        {
            MoveTo(fitting);
            seenSince = Now;
            return;
        }
        // One that fills another screen than it stood on comes back there.
        Keep(now.IsMaximised ? Fit(kept) with { IsMaximised = true } : now);
    }

    /// What a screen has beside the system's own bars. Null where there is none, or it was switched off.
    static SDL_Rect? RoomOf(SDL_DisplayID display)
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(display, &room) && room.w > 0 && room.h > 0 ? room : null;
    }

    WindowPlace Fit(WindowPlace place)
    {
        int top = 0, bottom = 0;
        SDL_GetWindowBordersSize(handle, &top, null, &bottom, null);
        return (RoomOf(SDL_GetDisplayForWindow(handle)) ?? RoomOf(SDL_GetPrimaryDisplay())) is { } room
            ? place.In(room with { y = room.y + top, h = room.h - top - bottom })
            : place;
    }

    /// At once, since not every game ends properly.
    void Keep(WindowPlace place)
    {
        if (placeFile == null || place == kept) return;
        kept = place;
        place.Write(placeFile);
    }
}
