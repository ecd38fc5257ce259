namespace Trovanites.Gallery;

/// A tap on a name plays the sound.
static class Sounds
{
    public static void Build(Transform page)
    {
        var source = page.GameObject.Add<AudioSource>();
        string[] names = [.. SoundLibrary.In(Application.ContentFolder).Names.Order()];
        for (int i = 0; i < names.Length; i++)
        {
            string name = names[i];
            var button = Kit.Button(page, name, new(i % 5 * 212 - 424, 800 - i / 5 * 56), 208, () => source.PlayOnce(SoundLibrary.Clip(name)!));
            button.Rectangle.SetHeight(52);
            button.GameObject.GetInChildren<Text>()!.Size = 20;
        }
    }
}
