/*
 * Draws the animations of one figure into a single picture by running the game loop on a one-line
 * script that takes a shot. Write keeps script and data in a temporary folder, deleted even if the
 * run fails.
 */
using Trovanites.Desktop;

namespace Trovanites.Gallery;

/// A picture of a figure: a row for each animation, its moments from left to right.
static class ContactSheet
{
    const int Moments = 8;

    public static int Write(string figure, string file)
    {
        string folder = Directory.CreateTempSubdirectory("trovanites-").FullName, script = Path.Combine(folder, "script");
        File.WriteAllText(script, $"shot {Path.GetFullPath(file)}");
        try { return GameLoop.Run("Contact sheet", ["--size", "1080x1920", "--data", folder, "--script", script], () => Build(figure)); }
        finally { Directory.Delete(folder, true); }
    }

    static void Build(string name)
    {
        var canvas = Canvas.Create("sheet", 0).Transform;
        Kit.Surface(canvas, default, new(1080, 1920), "#4A3C89");
        var data = RigData.Load(name);
        var animations = data.AnimationNames.Select(n => data.Animation(n)!).ToArray();
        // A row is at most 135 * 1.4 = 189 high; from 11 animations on, rows shrink to fit 1920.
        float row = MathF.Min(1080f / Moments * 1.4f, 1920f / animations.Length);
        for (int i = 0; i < animations.Length; i++)
            for (int k = 0; k < Moments; k++)
            {
                var figure = Figures.Figure(canvas, name, new(1080f / Moments * (k + 0.5f) - 540, 960 - row * (i + 0.95f)), row * 0.7f);
                // Dividing by 7 puts the first moment at the start and the eighth at the very end,
                // which a loop could turn into the start again.
                figure.Set(0, animations[i], loop: false).Time = animations[i].Duration * k / (Moments - 1);
                figure.Frozen = true;
                if (k == 0) Kit.Label(canvas, animations[i].Name, new(-430, 960 - row * (i + 0.1f)), 20, 200).Align = TextAlign.Left;
            }
    }
}
