/*
 * Shows one item of a rank's reward as a tile with picture, amount and, for masks, rarity. Build
 * creates the empty tile once, and Show fills it again whenever its row gets another rank. Show
 * also prepares Info, the text that the window puts in its bubble after a tap.
 */
namespace Trovanites.Game;

/// One reward in a line of the tournament's window. A tap tells its name.
public sealed class TournamentReward : ImageButton
{
    const float Size = 136;
    /// <summary>
    /// Distance from one tile to the next at full scale: 136 + 12 = 148.
    /// </summary>
    public const float Step = Size + 12;

    Image ground = null!, picture = null!;
    Text amountText = null!, rarityText = null!;

    static string Name(string key, params object[] values) => Language.Format("ITEM_NAME_" + key, "tooltips", values);

    public string Info { get; private set; } = "";

    public void Show(ItemData? item)
    {
        // Without an item the tile is hidden and keeps its old content, which the next item
        // replaces.
        GameObject.SetActive(item != null);
        if (item == null) return;
        // Items without mask data count as Normal.
        var rarity = item.MaskData?.Rarity ?? RarityType.Normal;
        ground.Sprite = Art.Sprite(item.Type == ItemType.Masks ? Kit.TileOf(rarity) : "kit/tile");
        picture.Sprite = ItemPictures.Of(item.Type);
        amountText.Value = $"x{item.Quantity}";
        rarityText.GameObject.SetActive(item.Type == ItemType.Masks);
        // Any rarity but Epic gets the rare text, and InfoOf makes the same choice.
        rarityText.Value = Language.Get(rarity == RarityType.Epic ? "UI_MASK_EPIC_CAP" : "UI_MASK_RARE_CAP", "game");
        Info = InfoOf(item.Type, rarity);
    }

    /// <summary>
    /// Types without a case of their own are named as a rune, with its current and its highest
    /// mastery.
    /// </summary>
    static string InfoOf(ItemType type, RarityType rarity)
    {
        var (star, runes) = (Util.InsertSprite(Util.SpriteType.Star), RunesManager.Instance);
        return type switch
        {
            ItemType.Masks => Name(rarity == RarityType.Epic ? "EPICMASK" : "RAREMASK"),
            ItemType.MaskDust => Name("DUST"),
            ItemType.Gems => Name("GEM"),
            ItemType.Pets => Name("PET"),
            ItemType.FortuneRune => Name("MAXRUNE", star, runes.RuneMasteryMaxStar),
            _ => Name("RUNE", star, runes.RuneMastery, runes.RuneMasteryMaxStar),
        };
    }

    public static TournamentReward Build(Transform parent)
    {
        var reward = parent.Button<TournamentReward>("kit/tile", 0, 0, Size, Size);
        // The button's own image is the ground, so Show can change the tile by rarity.
        reward.ground = reward.Get<Image>()!;
        reward.picture = reward.Transform.Place(0, -2, 74, 74);
        reward.amountText = reward.Transform.Label("", 0, -44, 30, width: Size - 16);
        reward.rarityText = reward.Transform.Label("", 0, 45, 25, width: Size - 30);
        return reward;
    }
}
