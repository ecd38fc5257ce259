/*
 * Builds a grid of buttons, one for each sound whose name begins with a capital letter, in sorted
 * order. They share one audio source on the page, and a clip is looked up only when its button is
 * tapped.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// A tap on a name plays the sound. Below, the music as the game plays it.
static class Sounds
{
    public static void Build(Transform page)
    {
        var source = page.GameObject.Add<AudioSource>();
        new GameObject("Sounds", page).Add<AudioManager>().dontDestroyOnLoad = false;
        DebugBGM.Build(page, 0, -880);
        string[] names = [.. SoundLibrary.In(Application.ContentFolder).Names.Where(static n => char.IsUpper(n[0])).Order()];
        for (int i = 0; i < names.Length; i++)
        {
            // Each handler needs its own copy, since the loop's counter has moved on by the time
            // of a tap.
            string name = names[i];
            // Eight columns: sound 9 lands at (-335, 766).
            var button = Kit.Button(page, name, new(i % 8 * 134 - 469, 810 - i / 8 * 44), 130, () => source.PlayOnce(SoundLibrary.Clip(name)!));
            button.Rectangle.SetHeight(42);
            var text = button.GameObject.GetInChildren<Text>()!;
            (text.Size, text.MinSize) = (17, 8);
        }
    }
}
