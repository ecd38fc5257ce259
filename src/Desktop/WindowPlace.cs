using System.Text.Json;
using SDL;
using Trovanites.Files;

namespace Trovanites.Desktop;

/// Where a window stands, without its frame, and how large it is unless it fills the screen.
readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool IsMaximised = false)
{
    /// Of the room on a screen; the rest is for the title bar.
    const float Share = 0.92f;

    /// As much smaller as the room demands, in its own shape.
    public static (int Width, int Height) Shrink(int width, int height, SDL_Rect room)
    {
        float scale = Math.Min(1, Share * Math.Min((float)room.w / width, (float)room.h / height));
        return ((int)(width * scale), (int)(height * scale));
    }

    /// Where it can be played in this room. As long as it isn't too large, the player may have pushed it half over an edge.
    public WindowPlace In(SDL_Rect room)
    {
        bool isSmall = Width <= room.w && Height <= room.h;
        if (isSmall && IsWithin(X + Width / 2, room.x, room.w) && IsWithin(Y + Height / 2, room.y, room.h)) return this;
        var (width, height) = Shrink(Width, Height, room);
        int spare = (int)(room.h * (1 - Share) / 2);
        return this with
        {
            X = Math.Clamp(X, room.x, room.x + room.w - width),
            Y = Math.Clamp(Y, room.y + spare, room.y + room.h - spare - height),
            Width = width,
            Height = height,
        };
    }

    static bool IsWithin(int at, int start, int length) => at >= start && at < start + length;

    /// Null when there is none that makes sense.
    public static WindowPlace? Read(string file)
    {
        try
        {
            if (SafeFile.Read(file) is { } text && JsonSerializer.Deserialize<WindowPlace>(text) is { Width: > 0, Height: > 0 } place) return place;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException) { Log.Info($"The window opens where the system puts it: {e.Message}"); }
        return null;
    }

    /// Where it can't be written, the window opens where it did before.
    public void Write(string file) => SafeFile.Write(file, JsonSerializer.Serialize(this));
}
