/*
 * Shows one credit as a title, an optional company line and its names, on a plate tall enough for
 * them. Build makes the plate with empty texts, then Assign fills it and sets the height, which
 * the owner reads from ItemHeight to place the next item. Assign adds the name labels itself, so
 * an item takes one call.
 */
namespace Trovanites.Game;

/// One task and who did it. Every second one is shaded.
public sealed class CreditsListItem : Component
{
    const float TEXT_SIZE = 40, DEFAULT_SIZE = 110;
    static readonly Color backgroundColor = Palette.Raised;

    Image background = null!;
    Text titleText = null!, companyNameText = null!;

    public float ItemHeight => background.Rectangle.Size.Y;

    public void Assign(CreditsPopUp.CreditData credit, int index)
    {
        int names = credit.names.Length;
        bool hasCompany = credit.companyName != "";
        titleText.Value = Language.Get(credit.titleLocalizedKey, "game");
        companyNameText.GameObject.SetActive(hasCompany);
        if (hasCompany) companyNameText.Value = Language.Format("UI_POPUP_CREDITS_BY_X", "game", credit.companyName);
        background.Color = index % 2 == 0 ? backgroundColor : Color.Clear;
        // One name without a company fits the default 110; two names with a company give 110 + 2 *
        // 40 = 190.
        background.Rectangle.SetHeight(DEFAULT_SIZE + TEXT_SIZE * (hasCompany ? names : Math.Max(0, names - 1)));

        int lines = names + (hasCompany ? 2 : 1);
        // Centres the lines as a block: at height 110 with two lines, (110 - 80) / 2 = 15 stays
        // free above, so the title's middle lies at -35 and the name's at -75.
        float first = -(ItemHeight - TEXT_SIZE * lines) / 2 - TEXT_SIZE / 2;
        titleText.Rectangle.SetAnchoredPositionY(first);
        companyNameText.Rectangle.SetAnchoredPositionY(first - TEXT_SIZE);
        for (int i = 0; i < names; i++) background.Transform.Label(credit.names[i], 0, first - TEXT_SIZE * (lines - names + i), TextKind.Words, width: 800);
    }

    public static CreditsListItem Build(Transform parent, float width)
    {
        var ground = parent.Picture("kit/plate", 0, 0, width, DEFAULT_SIZE);
        // With its pivot at the top, the plate keeps its upper edge in place when Assign changes
        // the height.
        ground.Rectangle.Pivot = new(0.5f, 1);
        var item = ground.GameObject.Add<CreditsListItem>();
        item.background = ground;
        item.titleText = ground.Transform.Label("", 0, 0, TextKind.Label, Palette.Gold, width: 800);
        item.companyNameText = ground.Transform.Label("", 0, 0, TextKind.Words, width: 800);
        return item;
    }
}
