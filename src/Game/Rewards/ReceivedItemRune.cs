/*
 * Tile for one rune among rewards: `Build` makes it for `Template`, `AssignRuneData` fills it
 * whenever it is used, and a tap goes out through `OnRuneItemClick` with the tile itself, from
 * which the listener reads `AssignedRune`.
 */
namespace Trovanites.Game;

public sealed class ReceivedItemRune : ReceivedItem
{
    public const float Width = 160, Height = 200;

    public static readonly Template<ReceivedItemRune> Template = new("rewards/rune", Build);

    RuneFace icon = null!;
    Text levelText = null!;

    public RuneData? AssignedRune { get; private set; }

    public event Action<ReceivedItemRune>? OnRuneItemClick;

    public void AssignRuneData(RuneData? rune)
    {
        AssignedRune = rune;
        // Null only clears `AssignedRune`; face and level keep what they last showed.
        if (rune == null) return;
        icon.Show(rune);
        Util.SetTextWithSprite(levelText, Util.SpriteType.Star, rune.Level.ToString());
    }

    protected override void Choose() => OnRuneItemClick.Raise(this);

    static ReceivedItemRune Build()
    {
        var tile = Build<ReceivedItemRune>(Width, Height);
        tile.icon = RuneFace.Build(tile.itemObject, 0, 22, 122);
        tile.levelText = tile.itemObject.Amount(Util.SpriteType.Star, "", 0, -68, TextKind.Words, TextAlign.Center, Width - 10);
        return tile;
    }
}
