/*
 * Builds the charms' tab as one scrolling list: the prestige scene on top, two rows of three
 * charms, and the Empress's row at the end. Build makes the list first, because the other parts
 * are placed in its content. What is visible, and how tall the content is, is decided later by
 * PerksUI's update methods.
 */
namespace Trovanites.Game;

partial class PerksUI
{
    /// What the open panel has below the screen's edge.
    const float Unseen = 60;
    /// <summary>
    /// Rows stand at -735 and -1251. With tiles of 350 by 510, the steps of 356 and 516 leave gaps
    /// of 6. The second row ends at -1506 and the Empress's row at -1834, so the content heights in
    /// PerksUI have to change along with these.
    /// </summary>
    const float PrestigeY = -236, FirstRowY = -735, RowStep = 516, ColumnStep = 356, EmpressY = -1684;
    const int PerRow = 3, Rows = 2;

    ImageButton prestigeButton = null!, disabledPrestigeButton = null!;
    internal MerchantItem[] merchantItems = [];
    internal CustomScrollRect scroll = null!;
    RectTransform content = null!, empressShopUIItem = null!;
    BounceEffect prestigeMultiplier = null!;
    Text prestigeMultiplierText = null!;

    public static PerksUI Build(RectTransform panel, InputDetector menuDrag) => Create<PerksUI>(panel, (tab, top) =>
    {
        Balance.Keep(top.Amount(Util.SpriteType.Gem, "", -502, WalletY, width: 300), Util.SpriteType.Gem);
        tab.scroll = tab.Rectangle.ScrollList<CustomScrollRect>(0, 0, 1080, 0, out tab.content);
        tab.scroll.Rectangle.Fill(0, Unseen, 0, 130);
        menuDrag.Follow(tab.scroll);
        tab.AddPrestige();
        // Filled row by row. The order counts: InitMerchantItems gives charms out by index, and
        // TutorialGoldPerk is the first tile.
        tab.merchantItems = [.. Enumerable.Range(0, Rows).SelectMany(row => tab.content.Line(PerRow, 0, FirstRowY - row * RowStep, ColumnStep, MerchantItem.Build))];
        tab.AddEmpress();
    });

    /// A scene of its own: the road back to the beginning.
    void AddPrestige()
    {
        var scene = content.Picture("kit/tile-violet", 0, PrestigeY, 1000, 400);
        scene.Transform.Glow("effects/glow", 0, 60, 800, 360).Color = Palette.Of(RarityType.Epic).WithAlpha(0.6f);
        scene.Transform.Picture("icons/soul", 0, 92, 180, 180);
        scene.Transform.Label(Language.Format("UI_PRESTIGE_HINT", "game", PrestigePopUp.OpensAt), 0, -30, TextKind.Words, width: 900);
        // Both buttons have the same place and size; UpdatePrestigeButton shows one of them.
        prestigeButton = scene.Transform.TextButton(Language.Get("UI_PRESTIGE", "game"), 0, -125, 620, 120);
        disabledPrestigeButton = scene.Transform.TextButton(Language.Format("UI_STAGEX", "game", PrestigePopUp.OpensAt), 0, -125, 620, 120, "secondary");
        prestigeMultiplier = scene.Transform.BonusBadge(330, -125, out prestigeMultiplierText);
    }

    void AddEmpress()
    {
        var row = content.Picture("kit/tile-gold", 0, EmpressY, 1062, 300);
        empressShopUIItem = row.Rectangle;
        row.Transform.Picture("charms/empress", -380, 0, 270, 270);
        row.Transform.Label(Language.Get("UI_EMPRESS_OF_CHARMS", "game"), -220, 66, TextKind.Heading, align: TextAlign.Left, width: 700);
        row.Transform.Label(Language.Get("UI_EMPRESS_OF_CHARMS_DESC", "game"), -220, -34, TextKind.Words, align: TextAlign.Left, width: 700, height: 130);
    }
}
