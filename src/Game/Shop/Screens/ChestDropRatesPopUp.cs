namespace Trovanites.Game;

/// What a chest may hold: masks by rarity, runes by stars.
public sealed class ChestDropRatesPopUp : PopUp<ChestDropRatesPopUp.Data>
{
    /// In percent, one for each rarity, and one for each star from the lowest on. Without runes their part stays away.
    public sealed record Data(float[]? maskChances, int runeLowStar, int runeHighStar, float[]? runeChances, Color? titleColor = null, float contentSize = -1);

    const float RowHeight = 40, FirstRow = PopUpFrame.ContentY - 84, Column = 190;

    RectTransform maskPanel = null!, runePanel = null!;

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        if (popUpData.titleColor is { } color) TitleText!.Color = color;
        maskPanel.ClearChildren();
        runePanel.ClearChildren();
        float[] masks = popUpData.maskChances ?? [], runes = popUpData.runeChances ?? [];
        for (int i = 0; i < masks.Length; i++)
        {
            var setting = UIManager.GetMaskRaritySetting((RarityType)i)!;
            AddRow(maskPanel, i, setting.fullTextEntry.GetString(), setting.color, masks[i]);
        }
        int rows = Math.Min(runes.Length, popUpData.runeHighStar - popUpData.runeLowStar + 1);
        for (int i = 0; i < rows; i++) AddRow(runePanel, i, $"{Util.InsertSprite(Util.SpriteType.Star)}{popUpData.runeLowStar + i}", Color.White, runes[i]);
        runePanel.SetAnchoredPositionY(FirstRow - (masks.Length + 1) * RowHeight);
        float height = popUpData.contentSize >= 0 ? popUpData.contentSize - PopUpFrame.ContentY : (masks.Length + rows + 2) * RowHeight - FirstRow;
        popMain.SetHeight(height + PopUpFrame.Margin);
    }

    static void AddRow(RectTransform panel, int index, string name, Color color, float chance)
    {
        panel.Label(name, -Column, -index * RowHeight, TextKind.Words, color, TextAlign.Left);
        panel.Label(FormattableString.Invariant($"{chance}%"), Column, -index * RowHeight, TextKind.Words, align: TextAlign.Right);
    }

    public static ChestDropRatesPopUp Build() => PopUpFrame.Small<ChestDropRatesPopUp>(Language.Get("UI_POPUP_DROP_RATES_TITLE", "game"), static pop =>
    {
        pop.maskPanel = pop.Panel.Group("Masks", 0, FirstRow + RowHeight / 2);
        pop.runePanel = pop.Panel.Group("Runes");
    });
}
