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
    public static Template<ItemDropInGame> Template(string picture, bool onCanvas) => new("drops/" + picture, () =>
    {
        var drop = (onCanvas ? GameObject.Rect(picture) : new GameObject(picture)).Add<ItemDropInGame>();
        drop.shadow = drop.Transform.WorldPicture("effects/shadow", new(0, -60, 0), new(150, 40)).GameObject;
        drop.item = drop.Transform.WorldPicture(picture).Transform;
        return drop;
    });
}
