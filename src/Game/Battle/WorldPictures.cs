/*
 * Hangs a new object with a sprite renderer under a parent and hands back the renderer, so that
 * the caller can go on to resize or turn it.
 */
namespace Trovanites.Game;

static class WorldPictures
{
    /// A picture in the battle. Without a size it has its own.
    public static SpriteRenderer WorldPicture(this Transform parent, string? picture, Vector3 place = default,
        Vector2? size = null, Color? color = null, SortingLayer layer = SortingLayer.Characters)
    {
        var sprite = new GameObject(picture ?? "Picture", parent).Add<SpriteRenderer>();
        // Without a picture the object is still made, named "Picture", and has no sprite set.
        if (picture != null) sprite.Sprite = Art.Sprite(picture);
        if (size is { } own) sprite.Size = own;
        (sprite.Color, sprite.Layer, sprite.Transform.LocalPosition) = (color ?? Color.White, layer, place);
        return sprite;
    }
}
