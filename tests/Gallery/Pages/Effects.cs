namespace Trovanites.Gallery;

/// The effects of the game, each over and over.
static class Effects
{
    public static void Build(Transform page)
    {
        string[] names = [.. ParticleSettings.Names];
        for (int i = 0; i < names.Length; i++)
        {
            var at = new Vector2(i % 5 * 210 - 420, 720 - i / 5 * 220);
            var effect = GameObject.Rect(names[i], page).Add<ParticleSystem>();
            effect.Rectangle.AnchoredPosition = at;
            effect.Settings = ParticleSettings.Load(names[i]);
            effect.Repeat(() => effect.Play(), 0, 1.5f);
            Kit.Label(page, names[i], at - new Vector2(0, 90), 20, 205);
        }
    }
}
