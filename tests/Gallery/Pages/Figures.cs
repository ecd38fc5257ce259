/*
 * Finds the figures by their rig files and lays them out eight to a row, each in a cell that can
 * be tapped. Build walks the names, Show sets up one cell, and Figure loads the rig and scales it.
 * Each cell's Play keeps its own count of the animations shown.
 */
namespace Trovanites.Gallery;

/// All figures; a tap on one plays its next animation.
static class Figures
{
    const int Columns = 8;
    static readonly Vector2 Cell = new(1080f / Columns, 240);

    static IEnumerable<string> Names
    {
        get
        {
            string root = Path.Combine(Application.ContentFolder, "rigs");
            // The name is the folder's path below the root with forward slashes, so
            // rigs/a/b/rig.json becomes "a/b".
            return Directory.EnumerateFiles(root, "rig.json", SearchOption.AllDirectories).Select(f => Path.GetRelativePath(root, Path.GetDirectoryName(f)!).Replace('\\', '/')).Order();
        }
    }

    public static void Build(Transform page)
    {
        int i = 0;
        // The column reads i before the row's i++ raises it, so both use the same number. The
        // ninth figure, i = 8, lands in column 0 of row 1, at (-472.5, 460).
        foreach (string name in Names) Show(page, name, new Vector2(i % Columns + 0.5f, -(i++ / Columns) - 0.5f) * Cell + new Vector2(-540, 820));
    }

    static void Show(Transform page, string name, Vector2 center)
    {
        var figure = Figure(page, name, center - new Vector2(0, 70), 130);
        string[] animations = [.. figure.Data.AnimationNames];
        var label = Kit.Label(page, "", center - new Vector2(0, 100), 15, Cell.X);
        label.Wrap = true;
        int next = 0;
        void Play()
        {
            // The count runs on and the remainder wraps it, so a rig needs at least one animation.
            var animation = figure.Data.Animation(animations[next++ % animations.Length])!;
            figure.Set(0, animation, loop: true);
            label.Value = $"{name[(name.IndexOf('/') + 1)..]}\n{animation.Name}";
        }
        Kit.Area(page, center, Cell, Play);
        Play();
    }

    public static Rig Figure(Transform parent, string name, Vector2 feet, float height)
    {
        var figure = new GameObject(name, parent).Add<Rig>();
        figure.Data = RigData.Load(name);
        figure.Skin = figure.Data.Skin("mask1");
        // Divides by the rig's own height, so figures of different sizes stand equally tall.
        figure.Scale = new(height / figure.Data.Height);
        figure.Transform.LocalPosition = new(feet.X, feet.Y, 0);
        return figure;
    }
}
