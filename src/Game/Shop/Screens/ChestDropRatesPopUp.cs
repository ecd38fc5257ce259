/*
 * Lists the chances of a chest as rows with bars, masks above and runes below. Build only makes
 * two empty groups; SetData fills them, moves the runes below the masks and fits the pop-up's
 * height to the result.
 */
namespace Trovanites.Game;

/// What a chest may hold: masks by rarity, runes by stars.
public sealed class ChestDropRatesPopUp : PopUp<ChestDropRatesPopUp.Data>
{
    /// In percent, one for each rarity, and one for each star from the lowest on. Without runes their part stays away.
    public sealed record Data(float[]? maskChances, int runeLowStar, int runeHighStar, float[]? runeChances, Color? titleColor = null, float contentSize = -1);

    const float MaskStep = 62, RuneStep = 40, Gap = 34, RowWidth = 590, RowX = 84, PictureX = -314, PictureSize = 150;

    RectTransform maskPanel = null!, runePanel = null!;

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        if (popUpData.titleColor is { } color) this.AddBand().Color = color;
        // Emptying both panels first lets SetData run again without doubling the rows.
        maskPanel.ClearChildren();
        runePanel.ClearChildren();
        float[] masks = popUpData.maskChances ?? [], runes = popUpData.runeChances ?? [];
        // The shorter of chances and star range decides: stars 3 to 5 give three rows even with
        // six chances, and two chances give two. The first chance belongs to runeLowStar.
        int stars = Math.Min(runes.Length, popUpData.runeHighStar - popUpData.runeLowStar + 1);
        if (masks.Length > 0) AddPicture(maskPanel, "icons/new-mask", masks.Length * MaskStep);
        if (stars > 0) AddPicture(runePanel, "icons/rune-red-round", stars * RuneStep);
        for (int i = 0; i < masks.Length; i++)
        {
            // The place in the array is taken as the rarity, so the chances must come in the order
            // of RarityType.
            var setting = UIManager.GetMaskRaritySetting((RarityType)i)!;
            AddRow(maskPanel, i, MaskStep, setting.fullTextEntry.GetString(), setting.color, masks[i]);
        }
        for (int i = 0; i < stars; i++) AddRow(runePanel, i, RuneStep, $"{Util.InsertSprite(Util.SpriteType.Star)}{popUpData.runeLowStar + i}", Palette.Edge, runes[i]);
        // Four masks take 4 * 62 + 34 = 282, and the runes start that far below. Without masks it
        // is 0 and the runes move up into their place.
        float masksEnd = masks.Length * MaskStep + (masks.Length > 0 ? Gap : 0);
        runePanel.SetAnchoredPositionY(maskPanel.AnchoredPosition.Y - masksEnd);
        // A contentSize of 0 or more replaces the measuring. Otherwise the rune part is at least
        // as high as its picture: three stars need 120 but get 150, so with four masks the content
        // is 282 + 150 + 34 = 466.
        float content = popUpData.contentSize >= 0 ? popUpData.contentSize : masksEnd + MathF.Max(stars * RuneStep, stars > 0 ? PictureSize : 0) + Gap;
        popMain.SetHeight(content - PopUpFrame.ContentY + PopUpFrame.Margin);
    }

    /// <summary>
    /// Centred on the taller of rows and picture, so that a short list doesn't push the picture
    /// over the panel's top.
    /// </summary>
    static void AddPicture(RectTransform panel, string picture, float height) => panel.Picture(picture, PictureX, -MathF.Max(height, PictureSize) / 2, PictureSize, PictureSize);

    /// The field is filled as far as the chance reaches.
    static void AddRow(RectTransform panel, int index, float step, string name, Color color, float chance)
    {
        float height = step - 6;
        // The half step puts the row's middle in its slot: with a step of 62 the first is at -31,
        // the second at -93, with 6 left between them.
        var row = panel.Plate(Palette.Screen, RowX, -(index + 0.5f) * step, RowWidth, height).Transform;
        var filling = row.Plate(color, 0, 0, RowWidth - 8, height - 8);
        (filling.Kind, filling.FillAmount) = (ImageKind.Filled, chance / 100);
        // Mask rows, with a step of 62, get the larger text kind, and rune rows, with 40, the
        // smaller one.
        var kind = step > RuneStep ? TextKind.Words : TextKind.Note;
        row.Label(name, 24 - RowWidth / 2, 0, kind, Color.White, TextAlign.Left);
        row.Label($"{chance:0.#}%", RowWidth / 2 - 24, 0, kind, Color.White, TextAlign.Right);
    }

    public static ChestDropRatesPopUp Build() => PopUpFrame.Small<ChestDropRatesPopUp>(Language.Get("UI_POPUP_DROP_RATES_TITLE", "game"), static pop =>
    {
        pop.maskPanel = pop.Panel.Group("Masks", 0, PopUpFrame.ContentY - 14);
        pop.runePanel = pop.Panel.Group("Runes");
    });
}
