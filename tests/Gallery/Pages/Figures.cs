namespace Trovanites.Gallery;

/// All figures; a tap on a name plays its next animation.
static class Figures
{
    const int Columns = 4;
    const float Cell = 260;

    public static IEnumerable<string> Names =>
        Directory.EnumerateFiles(Path.Combine(Application.ContentFolder, "rigs"), "rig.json", SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(Path.Combine(Application.ContentFolder, "rigs"), Path.GetDirectoryName(f)!).Replace('\\', '/')).Order();

    public static void Build(Transform page)
    {
        string[] names = [.. Names];
        for (int i = 0; i < names.Length; i++) Show(page, names[i], new(i % Columns * Cell - 390, 560 - i / Columns * Cell));
    }

    static void Show(Transform page, string name, Vector2 at)
    {
        var figure = Figure(page, name, at, 190);
        RigAnimation[] animations = [.. figure.Data.AnimationNames.Select(n => figure.Data.Animation(n)!)];
        int next = 0;
        Image button = null!;
        button = Kit.Button(page, "", at - new Vector2(0, 30), Cell - 10, Play);
        button.Transform.LocalScale = new(1, 0.6f, 1);
        void Play()
        {
            var animation = animations[next++ % animations.Length];
            figure.Set(0, animation, loop: true);
            var label = button.GameObject.GetInChildren<Text>()!;
            (label.Value, label.Size) = ($"{name[(name.LastIndexOf('/') + 1)..]} {animation.Name}", 24);
        }
        Play();
    }

    public static Rig Figure(Transform parent, string name, Vector2 feet, float height)
    {
        var figure = new GameObject(name, parent).Add<Rig>();
        figure.Data = RigData.Load(name);
        figure.Skin = figure.Data.Skin("mask1");
        figure.Scale = new(height / figure.Data.Height);
        figure.Transform.LocalPosition = new(feet.X, feet.Y, 0);
        return figure;
    }
}
