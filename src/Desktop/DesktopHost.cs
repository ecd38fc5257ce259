/*
 * Connects the engine to the window, the system and the player's desktop. Draw is the main path:
 * it prepares the pictures, draws the list and, if Shot or Film is set, reads the result back,
 * hands it to them and clears both, so that a request holds for one picture. UtcNow is the time
 * for the engine and for due reminders alike; it is the wall clock until Pass sets steppedNow.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Trovanites.Desktop;

/// What the engine needs of the desktop.
sealed class DesktopHost(Window window, DesktopOptions options, Pictures pictures, OpenedLinks links) : IHost
{
    readonly QuadDrawer drawer = new();
    readonly Reminders reminders = new(pictures.Art);
    DateTime? steppedNow;

    /// A file to which the next picture goes.
    public string? Shot;
    /// Takes the next picture.
    public FilmStrip? Film;
    public bool Draws { get; set; } = true;
    public float PixelScale => window.Box.Scale;
    public float PicturesReady => pictures.Progress;
    public string? DataFolder => options.DataFolder;
    public DateTime UtcNow => steppedNow ?? DateTime.UtcNow;
    public string Clipboard { get => SDL_GetClipboardText() ?? ""; set => SDL_SetClipboardText(value); }

    public unsafe string Language
    {
        get
        {
            int count;
            var wanted = SDL_GetPreferredLocales(&count);
            // Language and country as in "de-DE". Without a country the dash left at the end is
            // trimmed, and an empty list gives "" without being read.
            string language = count == 0 ? "" : $"{PtrToStringUTF8(wanted[0]->language)}-{PtrToStringUTF8(wanted[0]->country)}".TrimEnd('-');
            // The caller owns the list that SDL returns. It is freed only after its texts have
            // become a string.
            SDL_free(wanted);
            return language;
        }
    }

    public void Draw(DrawList list)
    {
        pictures.Prepare(list, all: Shot != null || Film != null);
        drawer.Draw(list, window.Box);
        if (Shot == null && Film == null) return;
        // Disposed when Draw ends, so Film has to take what it needs during Add.
        using var picture = Picture();
        Film?.Add(picture);
        if (Shot != null) Save(picture, Shot);
        (Shot, Film) = (null, null);
    }

    public void OpenUrl(string url)
    {
        if (!SDL_OpenURL(url)) Log.Warning($"{url} can't be opened: {SDL_GetError()}");
    }

    /// Loading leaves some 200 MB, and later too little is allocated for the collector to come by itself.
    public void FreeMemory() => GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    public string? TakeLink() => links.Take();
    public void Remind(int id, string title, string message, DateTime time, string icon) => reminders.Set(id, title, message, time, icon);
    public void ForgetReminder(int id) => reminders.Forget(id);
    public void ForgetReminders() => reminders.ForgetAll();

    /// Until something happens; reminders come meanwhile.
    public void Rest() => WindowEvents.Wait(reminders.ShowDue(UtcNow));

    /// In scripted runs the wall clock moves with the steps.
    public void Pass(double seconds)
    {
        // The first call starts from the wall clock; from then on time stands still between calls
        // and moves by `seconds` alone.
        if (options.Script != null) steppedNow = UtcNow.AddSeconds(seconds);
    }

    unsafe SKBitmap Picture()
    {
        // The box has a margin of X on both sides: a box 600 wide with X = 100 gives a picture 800
        // wide.
        var (width, height) = (window.Box.Width + 2 * window.Box.X, window.Box.WindowHeight);
        using var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        Gl.ReadPixels(0, 0, width, height, Gl.Rgba, Gl.UnsignedByte, (void*)pixels.GetPixels());
        var upright = new SKBitmap(pixels.Info);
        using var canvas = new SKCanvas(upright);
        // OpenGL hands over the bottom row first. Mirroring at half the height turns the picture
        // upright: with a height of 100, y = 10 becomes 90. The caller has to dispose the result.
        canvas.Scale(1, -1, 0, height / 2f);
        canvas.DrawBitmap(pixels, 0, 0, SKSamplingOptions.Default);
        return upright;
    }

    public static void Save(SKBitmap picture, string file)
    {
        try
        {
            // The full path lets a bare file name work too, which then goes to the current folder.
            if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
            using var stream = File.Create(file);
            picture.Encode(stream, SKEncodedImageFormat.Png, 90);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw new StartException($"The picture can't be written: {e.Message}"); }
    }
}
