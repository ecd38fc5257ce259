namespace Trovanites.Game;

partial class BuffIconItem
{
    public static readonly Template<BuffIconItem> Template = new("battle/buff-icon", Build);

    static string PictureOf(IconType type) => type switch
    {
        IconType.DamageDebuff => "damage",
        IconType.SpeedDebuff => "speed",
        IconType.DefenseDebuff => "armor",
        _ => type.ToString().ToLowerInvariant(),
    };

    static BuffIconItem Build()
    {
        var item = new GameObject("Buff").Add<BuffIconItem>();
        item.icon = Picture(item.Transform, null, 44, Vector3.Zero);
        item.debuffArrow = Picture(item.Transform, "buffs/arrow", 24, new(-14, -10, -0.1f)).GameObject;
        item.numTxt = new GameObject("Number", item.Transform).Add<Text>();
        (item.numTxt.Size, item.numTxt.Layer) = (26, SortingLayer.Characters);
        item.numTxt.Transform.LocalPosition = new(15, -12, -0.2f);
        return item;
    }

    static SpriteRenderer Picture(Transform parent, string? picture, float size, Vector3 place)
    {
        var sprite = new GameObject("Picture", parent).Add<SpriteRenderer>();
        if (picture != null) sprite.Sprite = Art.Sprite(picture);
        (sprite.Size, sprite.Layer, sprite.Transform.LocalPosition) = (new(size), SortingLayer.Characters, place);
        return sprite;
    }
}
