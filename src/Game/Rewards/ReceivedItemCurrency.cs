/*
 * Shows a counted reward as a sprite with its amount; AssignAmount fills it in, and ReceivedItem
 * does the revealing.
 */
namespace Trovanites.Game;

/// Gems, dust or another counted thing.
public sealed class ReceivedItemCurrency : ReceivedItem
{
    public const float Width = 270, Height = 92;

    Text amountText = null!;

    public void AssignAmount(long amount, Util.SpriteType spriteType) => Util.SetTextWithSprite(amountText, spriteType, "x" + amount, true);

    public static ReceivedItemCurrency Build(Transform parent)
    {
        var tile = Build<ReceivedItemCurrency>(Width, Height);
        tile.Transform.SetParent(parent, keepWorld: false);
        // The gem sprite and empty text only shape the counter until AssignAmount puts in the real
        // ones. It sits in itemObject, so it grows with the reveal.
        tile.amountText = tile.itemObject.Counter(Util.SpriteType.Gem, "", 0, 0, Width, Height);
        return tile;
    }
}
