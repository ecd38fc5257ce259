/*
 * Plays the particle effects in name order, 35 at a time in seven rows of five, each started again
 * every 1.5 seconds. Show puts a batch under one object, so the button can remove it whole before
 * it shows the next.
 */
namespace Trovanites.Gallery;

/// The particles of the game, each over and over.
static class Effects
{
    const int Columns = 5, PerPage = 35;

    public static void Build(Transform page) => Show(page, 0);

    static void Show(Transform page, int first)
    {
        string[] names = [.. ParticleSettings.Names.Order()];
        var shown = GameObject.Rect("effects", page);
        Kit.Button(shown.Transform, $"{first + 1} of {names.Length}", new(0, -890), 400, () =>
        {
            shown.Destroy();
            // With 80 names the batches start at 0, 35 and 70, then at 0 again.
            Show(page, first + PerPage < names.Length ? first + PerPage : 0);
        });
        for (int i = first; i < Math.Min(first + PerPage, names.Length); i++)
        {
            var at = new Vector2(i % Columns * 210 - 420, 720 - (i - first) / Columns * 220);
            var effect = GameObject.Rect(names[i], shown.Transform).Add<ParticleSystem>();
            effect.Rectangle.AnchoredPosition = at;
            effect.Settings = ParticleSettings.Load(names[i]);
            effect.Repeat(() => effect.Play(), 0, 1.5f);
            Kit.Label(shown.Transform, names[i], at - new Vector2(0, 90), 20, 205);
        }
    }
}
