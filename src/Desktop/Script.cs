/*
 * Turns a text file, one command a line, into SDL events. Update counts down the frames that the
 * last step asked for; at zero it resumes Play, an iterator that sends events and yields how many
 * frames pass before it goes on. The events go through SDL's own queue, so WindowEvents.Poll meets
 * them like a player's. Pictures and films are asked of the host instead. An unknown command
 * throws only when Play reaches it.
 */
using System.Runtime.InteropServices;
using SDL;
using Trovanites.Game;
using static SDL.SDL3;

namespace Trovanites.Desktop;

/// Plays a player's hands from a file: real events, sent through the window. Points are canvas units from the upper left corner.
sealed unsafe class Script(string file, Window window, DesktopHost host)
{
    public const double Step = 1 / 60.0;
    const int ClickFrames = 4;

    /// <summary>
    /// The file is read at once, in the constructor; the commands wait for the first Update.
    /// </summary>
    readonly IEnumerator<int> steps = Play(Read(file), window, host);
    int frames;

    static string[] Read(string file)
    {
        // The list is filled inside the try, so an error halfway through the file is caught too.
        // With blank lines gone, Play can rely on a first word.
        try { return [.. File.ReadLines(file).Select(l => l.Trim()).Where(l => l.Length > 0 && l[0] != '#')]; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw new StartException($"The script can't be read: {e.Message}"); }
    }

    /// Before every frame; false at the end.
    public bool Update()
    {
        // A loop, since a step may yield 0: the next one then runs before the same frame.
        while (frames == 0)
        {
            if (!steps.MoveNext()) return false;
            frames = steps.Current;
        }
        frames--;
        return true;
    }

    static IEnumerator<int> Play(string[] lines, Window window, DesktopHost host)
    {
        foreach (string line in lines)
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            float Number(int i) =>
                i < words.Length && float.TryParse(words[i], out float n) ? n : throw new StartException($"Script: '{line}' lacks a number");
            // Scripts count y downwards and the canvas upwards, hence the subtraction.
            Vector2 Place(int i) => new(Number(i), Screen.DefaultSize.Y - Number(i + 1));
            // Worked out at each call, so a release fits the window's size at that moment.
            Vector2 Point(int i) => window.FromScreen(Place(i));
            string Rest() => words.Length > 1 ? line[(line.IndexOf(' ') + 1)..].Trim() : throw new StartException($"Script: '{line}' lacks a word");
            switch (words[0])
            {
                // "wait 0.5" lets 30 frames pass; less than half a frame rounds to none.
                case "wait": yield return (int)Math.Round(Number(1) / Step); break;
                // Input is asked in canvas units, while the events carry the window's own
                // coordinates.
                case "click":
                    // Somebody who looks first.
                    while (!Input.Hears(Place(1))) yield return 1;
                    Button(Point(1), true);
                    yield return ClickFrames;
                    Button(Point(1), false);
                    yield return 1;
                    break;
                case "clicks":
                    for (int i = 0; i < Number(3); i++)
                    {
                        Button(Point(1), true);
                        yield return ClickFrames;
                        Button(Point(1), false);
                        // The interval runs from press to press: 0.5 seconds are 30 frames, 4 held
                        // and 26 released. At least one frame stays released, so 0.05 seconds
                        // become 5 frames, not 3.
                        yield return Math.Max(1, (int)Math.Round(Number(4) / Step) - ClickFrames);
                    }
                    break;
                case "press" or "release":
                    Button(Point(1), words[0] == "press");
                    yield return 1;
                    break;
                case "drag":
                    var (from, to) = (Point(1), Point(3));
                    Button(from, true);
                    // One move a frame; the last, at 15/15, lands exactly on the target. The whole
                    // drag takes 17 frames.
                    for (int i = 1; i <= 15; i++)
                    {
                        yield return 1;
                        Move(Vector2.Lerp(from, to, i / 15f));
                    }
                    yield return 1;
                    Button(to, false);
                    yield return 1;
                    break;
                case "wheel":
                    Wheel(Point(1), Number(3));
                    yield return 1;
                    break;
                case "key":
                    var key = SDL_GetKeyFromName(Rest());
                    if (key == SDL_Keycode.SDLK_UNKNOWN) throw new StartException($"Script: '{line}' names no key");
                    Press(key, true);
                    yield return 1;
                    // No frame passes after this, so the next command's events join the release.
                    Press(key, false);
                    break;
                case "type":
                    Type(Rest());
                    yield return 1;
                    break;
                case "shot":
                    host.Shot = Rest();
                    yield return 1;
                    break;
                case "film":
                    using (var film = new FilmStrip())
                    {
                        for (int i = 0; i < FilmStrip.Pictures; i++)
                        {
                            host.Film = film;
                            // The seconds are shared evenly among the pictures, each share rounded
                            // to whole frames.
                            yield return (int)Math.Round(Number(1) / Step / FilmStrip.Pictures);
                        }
                        film.Save(words[2]);
                    }
                    break;
                // Lines after it are never reached.
                case "quit": yield break;
                default: throw new StartException($"Script: '{line}' is unknown");
            }
        }
    }

    /// <summary>
    /// SDL copies the event into its queue, so the address of a parameter will do.
    /// </summary>
    static void Send(SDL_Event e) => SDL_PushEvent(&e);

    static void Move(Vector2 at) => Send(new() { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = at.X, y = at.Y } });

    static void Button(Vector2 at, bool down)
    {
        // The pointer is there before the button changes.
        Move(at);
        var type = down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP;
        Send(new() { button = new() { type = type, button = (byte)SDLButton.SDL_BUTTON_LEFT, down = down, clicks = 1, x = at.X, y = at.Y } });
    }

    static void Wheel(Vector2 at, float notches) =>
        Send(new() { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = notches, mouse_x = at.X, mouse_y = at.Y } });

    /// <summary>
    /// WindowEvents tells the digits 1 to 6 by scancode and other keys by keycode, so both are
    /// filled in. Without modifiers, no key counts as a command.
    /// </summary>
    static void Press(SDL_Keycode key, bool down) =>
        Send(new() { key = new() { type = down ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP, key = key, scancode = SDL_GetScancodeFromKey(key, null), down = down } });

    /// The text must outlive the event; a script types little.
    static void Type(string text) => Send(new() { text = new() { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = (byte*)Marshal.StringToCoTaskMemUTF8(text) } });
}
