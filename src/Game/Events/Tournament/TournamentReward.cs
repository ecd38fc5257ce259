namespace Trovanites.Game;

/// One reward in a line of the tournament's window. A tap tells its name.
public sealed class TournamentReward : ImageButton
{
    const float Size = 136;

    Image ground = null!, picture = null!;
    Text amountText = null!;

    static string Name(string key, params object[] values) => Language.Format("ITEM_NAME_" + key, "tooltips", values);

    public string Info { get; private set; } = "";

    public void Show(ItemData? item)
    {
        GameObject.SetActive(item != null);
        if (item == null) return;
        var rarity = item.MaskData?.Rarity ?? RarityType.Normal;
        ground.Sprite = Art.Sprite(Kit.TileOf(rarity));
        picture.Sprite = ItemPictures.Of(item.Type);
        amountText.Value = $"x{item.Quantity}";
        Info = InfoOf(item.Type, rarity);
    }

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

    public static TournamentReward Build(Transform parent, float x)
    {
        var reward = parent.Button<TournamentReward>("kit/tile-normal", x, 0, Size, Size);
        reward.ground = reward.Get<Image>()!;
        reward.picture = reward.Transform.Place(0, 14, 88, 88);
        reward.amountText = reward.Transform.Label("", 0, -44, 30, width: Size - 16);
        return reward;
    }
}
