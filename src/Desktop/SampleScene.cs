/*
 * Fills the scene with three background layers and eight pictures that jump and pulse, each begun
 * a tenth of a second after the one before.
 */
namespace Trovanites.Desktop;

/// Something that moves, until there is a game.
static class SampleScene
{
    public static void Begin()
    {
        foreach (var (layer, z) in new[] { ("far", 1000), ("middle", 999), ("ground", 998) }) Show("backgrounds/forest-" + layer, new(0, 0, z), SortingLayer.Background);
        string[] heroes = ["bear", "cat", "dog", "eagle", "hen", "monkey", "mouse", "stag"];
        for (int i = 0; i < heroes.Length; i++)
        {
            // Four to a row, 240 apart, and the second row 320 lower: i = 5 stands at (-120,
            // -120).
            var hero = Show("portraits/" + heroes[i], new(-360 + 240 * (i % 4), 200 - 320 * (i / 4), 0), SortingLayer.Characters);
            hero.Jump(hero.Position, 120, 1, 0.8f).Delay(0.1f * i).Loops(-1);
            hero.ScaleTo(1.3f, 0.4f).Delay(0.1f * i).Loops(-1, LoopType.Yoyo);
        }
    }

    static Transform Show(string picture, Vector3 at, SortingLayer layer)
    {
        var sprite = new GameObject(picture).Add<SpriteRenderer>();
        sprite.Sprite = Art.Sprite(picture);
        sprite.Layer = layer;
        sprite.Transform.Position = at;
        return sprite.Transform;
    }
}
