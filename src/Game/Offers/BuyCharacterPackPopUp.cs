/*
 * Offers one hero's pack, with the hero taken from the product id. ReadyThePop finds the hero and
 * shows his texts and figure, and ShowRunes takes the rune colours that ShopManager keeps for him.
 * Selection sends those same colours along with the purchase, so ReadyThePop has to run before
 * anything is bought. Reveal opens the urn that fits the hero.
 */
namespace Trovanites.Game;

/// A hero's legendary mask with three runes, whose colours were drawn beforehand: the buyer sees what he gets.
public sealed partial class BuyCharacterPackPopUp : PromotionPopUp<string>
{
    /// Null for one whom nobody knows. His pack has the dog's runes.
    HeroData? hero;
    ColorType[] runeColors = [];

    protected override string ProductId => PopUpData;
    protected override bool BringsMasks => true;

    /// <summary>
    /// What follows the common prefix. If that were "pack_", the id "pack_fox" would give "fox".
    /// </summary>
    string HeroKey => ProductId[ProductSettings.CharacterPack.Length..];

    protected override Dictionary<string, object?> Selection
    {
        get
        {
            int[] colors = [.. runeColors.Select(static c => (int)c)];
            // Colours 2, 0, 1 go out as runeColor [2, 0, 1] and runeBonuses [[2, 0, 1]], one array
            // deeper.
            return new() { ["runeColor"] = colors, ["runeBonuses"] = new[] { colors } };
        }
    }

    public BuyCharacterPackPopUp() => CartType = "CharacterPackPopUp";

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        hero = HeroesManager.Instance.AllHeroDatas.Find(h => h.HeroSettings.Key == HeroKey);
        // Without a hero the title, description, light and figure stay as they were built; the
        // mask's title and the runes still need someone and take the dog.
        if (hero != null)
        {
            TitleText!.Value = Words("TITLE_" + hero.HeroSettings.StringTableKey);
            descText.Value = Words("DESC_" + hero.HeroSettings.StringTableKey);
            light.Color = hero.HeroSettings.LinkColor.WithAlpha(0.6f);
            banner.ShowWithMask(hero);
        }
        var shown = hero ?? HeroesManager.Instance.GetHeroDataByHeroId(HeroSettings.Dog)!;
        maskDescText.Value = Words("MASK_TITLE", shown.Name);
        ShowRunes(shown.HeroSettings.RuneSlotShapes);
        Track("Shown");
    }

    void ShowRunes(IReadOnlyList<ShapeType> shapes)
    {
        var shop = ShopManager.Instance;
        // Drawn only when there are none yet, null and empty alike, so the player finds the same
        // colours each time he opens the window. The call must leave an entry for this key, as the
        // next line reads it.
        if (shop.CharacterPackRuneColors.GetValueOrDefault(HeroKey) is not { Length: > 0 }) shop.SetCharacterPackRuneColors(HeroKey);
        runeColors = shop.CharacterPackRuneColors[HeroKey];
        for (int i = 0; i < runeItems.Length; i++)
        {
            // Colour i belongs to slot i of the hero, so both lists need at least as many entries
            // as there are rune items.
            runeItems[i].AssignRuneData(RunesManager.GetNewRuneData(-1, runeColors[i], shapes[i], RunesManager.Instance.RuneMasteryMaxStar));
            runeBonusImages[i].Sprite = BonusPicture(runeColors[i], shapes[i]);
        }
    }

    /// <summary>
    /// A colour Red and a shape Round give "icons/rune-red-round".
    /// </summary>
    internal static Sprite? BonusPicture(ColorType color, ShapeType shape) => Art.Sprite($"icons/rune-{color}-{shape}".ToLowerInvariant());

    protected override PopUp Reveal(ShopReturnData given)
    {
        var urn = hero == null ? OpenChestPopUp.ChestType.LegendaryMaskContainer : OpenChestPopUp.UrnOf(hero.HeroSettings);
        var contents = new ShopChestReturnData { newMasksWithId = given.newMasksWithId, newRunesWithId = given.newRunesWithId };
        return PopUpManager.Show(PopupWindowType.OPEN_CHEST, new OpenChestPopUp.Data(urn, contents));
    }

    protected override void OnBuyItemPackSuccessful(ShopReturnData? given)
    {
        Track("Bought");
        base.OnBuyItemPackSuccessful(given);
    }

    void Track(string what) => AnalyticsManager.TrackDesignEvent($"Promo:CharacterPack:{what}:{HeroKey}");
    static string Words(string key, params object[] values) => Language.Format("UI_POPUP_BUY_CHARACTER_" + key, "shop", values);
}
