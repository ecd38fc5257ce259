/*
 * Collects copies of pictures and saves them as one image, six to a row in the order they were
 * added. `Save` takes the cell size from the first, so it needs at least one.
 */
using SkiaSharp;

namespace Trovanites.Desktop;

/// Moments of a run side by side, to judge motion by.
sealed class FilmStrip : IDisposable
{
    public const int Pictures = 12;
    const int Columns = 6;

    readonly List<SKBitmap> moments = [];

    public void Add(SKBitmap picture) => moments.Add(picture.Copy());

    public void Save(string file)
    {
        var (width, height) = (moments[0].Width, moments[0].Height);
        using var strip = new SKBitmap(width * Columns, height * (moments.Count / Columns));
        // Moment 7 lands in column 1 of row 1, both counted from 0.
        using (var canvas = new SKCanvas(strip))
            for (int i = 0; i < moments.Count; i++) canvas.DrawBitmap(moments[i], i % Columns * width, i / Columns * height, SKSamplingOptions.Default);
        DesktopHost.Save(strip, file);
    }

    public void Dispose()
    {
        foreach (var moment in moments) moment.Dispose();
    }
}
