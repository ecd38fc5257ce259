/*
 * Builds a drop from two sprites that are siblings under one root, so the item can move while its
 * shadow stays. Callers go through Template, whose factory makes the root, adds the component and
 * fills both fields with the help of Picture.
 */
namespace Trovanites.Game;

/// A thing that lies on the battle ground: only its picture hops, the shadow stays below.
public sealed class ItemDropInGame : Component
{
    Transform item = null!;
    GameObject? shadow;

    public Transform ItemObject => item;
    public GameObject? ShadowObject => shadow;
    public void ShadowSetActive(bool active) => shadow?.SetActive(active);

    /// `onCanvas` things fly above the interface.
    public static Template<ItemDropInGame> Template(string name, string picture, bool onCanvas) => new("drops/" + name, () =>
    {
        var drop = (onCanvas ? GameObject.Rect(name) : new GameObject(name)).Add<ItemDropInGame>();
        // The shadow lies 60 below the root's middle and the item starts right on it; moving the
        // root takes both along.
        drop.shadow = Picture("Shadow", drop.Transform, "effects/shadow", new(150, 40), new(0, -60, 0)).GameObject;
        drop.item = Picture("Item", drop.Transform, picture, null, Vector3.Zero).Transform;
        return drop;
    });

    static SpriteRenderer Picture(string name, Transform parent, string picture, Vector2? size, Vector3 at)
    {
        var sprite = new GameObject(name, parent).Add<SpriteRenderer>();
        (sprite.Sprite, sprite.Layer) = (Art.Sprite(picture), SortingLayer.Characters);
        // Without a size the sprite keeps the one it has: the shadow passes 150 by 40, the item
        // passes null.
        if (size is { } s) sprite.Size = s;
        sprite.Transform.LocalPosition = at;
        return sprite;
    }
}
