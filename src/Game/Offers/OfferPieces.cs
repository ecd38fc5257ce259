namespace Trovanites.Game;

/// Pieces that several offers are laid out from.
static class OfferPieces
{
    /// One of the things that come: name, picture, amount.
    public static (Text Title, Text Amount) ContentTile(this Transform parent, ItemType type, string title, float x, float y)
    {
        var tile = parent.Picture("kit/tile", x, y, 220, 230).Transform;
        tile.Place(0, 4, 130, 130).Sprite = ItemPictures.Of(type);
        return (tile.Label(title, 0, 80, TextKind.Words, width: 200), tile.Label("", 0, -74, TextKind.Amount, Palette.Gold, width: 200));
    }

    /// In the legendary mask that he would get.
    public static void ShowWithMask(this Rig figure, HeroData hero)
    {
        figure.Show(hero);
        var look = new RigSkin("Offer");
        look.Add(hero.FindCostumeSkinByIndex(0));
        look.Add(figure.Data!.Skin(HeroSettings.HeroLegendMaskSkins[ProductSettings.OfferedMaskSkin]));
        figure.Skin = look;
        figure.ResetSlots();
    }

    /// In what of these he can wear.
    public static void ShowInClothes(this Rig figure, HeroData hero, IEnumerable<ItemData> items)
    {
        figure.Show(hero);
        var look = new RigSkin("Offer");
        foreach (var item in items)
        {
            if (item.SkinData is not { } skin) continue;
            if (hero.HeroSettings.CostumeOf(skin) is { } costume) look.Add(hero.FindCostumeSkinByIndex(costume));
            if (skin.MaskIndex is { } mask) look.Add(hero.FindMaskSkinByIndex(mask, true));
        }
        figure.Skin = look;
        figure.ResetSlots();
    }

    /// Until the player has once reached the stage, the button names it.
    public static void OpenFrom(this ImageButton button, int stage, string words)
    {
        bool isReached = button.IsEnabled = PlayerManager.Instance.MaxStage >= stage;
        var label = button.LabelOf();
        (label.Value, label.Size) = isReached ? (words, 60) : (Language.Format("UI_UNLOCK_AT_STAGE_X", "game", stage), 50);
    }
}
