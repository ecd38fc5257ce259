/*
 * Draws one gift as a tile with a picture, a count and an overlay for gifts already taken. `Build`
 * makes the parts, then `AssignGiftItem` fills them; the type and amount stay readable for the
 * claim checks and the counting effect.
 */
namespace Trovanites.Game;

/// One granted thing: its picture and how many.
public sealed class GiftItem : Component
{
    Image image = null!;
    Text amountText = null!;
    GameObject claimedOverlay = null!;

    public ItemType AssignedItemType { get; private set; }
    public int Amount { get; private set; }

    public void AssignGiftItem(ItemType type, int amount)
    {
        (AssignedItemType, Amount) = (type, amount);
        image.Sprite = ItemPictures.Of(type);
        amountText.Value = $"x{amount}";
    }

    public void UpdateClaimed(bool isClaimed) => claimedOverlay.SetActive(isClaimed);

    public static GiftItem Build(Transform parent, float x, float y, float width = 174, float height = 190)
    {
        var tile = parent.Picture("kit/tile", x, y, width, height);
        var gift = tile.GameObject.Add<GiftItem>();
        // Everything scales with the tile: at 174 by 190 the picture is a square of about 115, set
        // 19 from the middle.
        gift.image = tile.Transform.Place(0, height * 0.1f, width * 0.66f, width * 0.66f);
        gift.amountText = tile.Transform.Label("", 0, height * -0.34f, TextKind.Number, width: width - 24);
        var claimed = tile.Transform.Plate(Palette.Ink.WithAlpha(0.7f), 0, 0, width, height);
        claimed.Transform.Picture("kit/checkbox-on", 0, 0, width * 0.45f, width * 0.45f);
        // Hidden until `UpdateClaimed(true)`, so a new tile looks unclaimed.
        gift.claimedOverlay = claimed.Hidden().GameObject;
        return gift;
    }
}
