namespace Trovanites.Game;

/// What stands for each kind of goods, wherever it isn't a certain one.
static class ItemPictures
{
    public static Sprite? Of(ItemType type) => Art.Sprite(type switch
    {
        ItemType.Gems => "icons/gem",
        ItemType.MaskDust => "icons/dust",
        ItemType.Token => "icons/token",
        ItemType.Masks => "shop/container-mask",
        ItemType.Runes => "icons/rune-red-diamond",
        ItemType.FortuneRune => "icons/rune-green-hexagon",
        ItemType.Pets => "pets/egg",
        ItemType.Perks => "tabs/charms",
        _ => "icons/costume",
    });

    /// By their index in the shop.
    public static readonly string[] Chests = ["wooden", "imperial", "sacred", "refined"];

    /// Shut.
    public static Image Chest(this Transform parent, int chestIndex, float x, float y, float size)
    {
        var lid = parent.Picture($"shop/chest-{Chests[chestIndex]}-shut", x, y, size, size);
        lid.Transform.Picture($"shop/chest-{Chests[chestIndex]}-body", 0, 0, size, size);
        return lid;
    }
}
