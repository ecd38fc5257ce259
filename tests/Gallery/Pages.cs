/*
 * Shows the gallery one page at a time from a table of names and build methods. Open makes the
 * canvas and picks the first page; Show builds a page beneath a button that, when tapped, removes
 * it and shows the next, going from the last back to the first.
 */
namespace Trovanites.Gallery;

/// What the engine can do, a page for each part. A new page is a method here.
static class Pages
{
    static readonly (string Name, Action<Transform> Build)[] All =
    [
        ("figures", Figures.Build),
        ("grounds", Grounds.Build),
        ("texts", Texts.Build),
        ("lists", Lists.Build),
        ("widgets", Widgets.Build),
        ("overlays", Overlays.Build),
        ("tweens", Motions.Build),
        ("particles", Effects.Build),
        ("sounds", Sounds.Build),
        ("quads", Quads.Build),
        ("spare", SpareLooks.Build),
    ];

    public static void Open(string first)
    {
        var canvas = Canvas.Create("gallery", 0).Transform;
        Kit.Surface(canvas, new(0, 0), new(1080, 1920), "#1F1842");
        // FindIndex gives -1 for an unknown name, which becomes 0, the first page.
        Show(Math.Max(0, Array.FindIndex(All, p => p.Name == first)), canvas);
    }

    static void Show(int index, Transform canvas)
    {
        var page = GameObject.Rect(All[index].Name, canvas);
        page.Rectangle.SizeDelta = new(1080, 1920);
        Kit.Button(page.Transform, $"{index + 1} {All[index].Name}", new(0, 890), 600, () =>
        {
            page.Destroy();
            // Has to run before the next Show, or it would also stop the tweens which the new page
            // starts.
            Tweens.KillAll();
            Show((index + 1) % All.Length, canvas);
        });
        All[index].Build(page.Transform);
    }
}
