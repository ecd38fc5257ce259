/*
 * Lays out the artifact tab, with souls, bonus totals and the sets button at the top and a
 * scrolling list below. Build fills the fields that the rest of the class reads and leaves the
 * changing texts empty. The list begins with the discovery panel, and the set items join the same
 * stack later. RowWidth and Gap are shared with those items so that everything lines up.
 */
namespace Trovanites.Game;

partial class ArtifactsMenuUI
{
    /// What the open panel has below the screen's edge.
    const float Unseen = 60, EndSpace = 30;
    public const float RowWidth = 1062, Gap = 6;

    internal Text soulsIconText = null!;
    Text discoverTitleCountText = null!, discoverDescText = null!;
    internal PriceButton discoverButton = null!;
    internal BaseButton artifactSetButton = null!;
    FloatEffect discoverNotification = null!, allArtifactSetsNotification = null!;
    (StatModifier.Type Type, Text Text)[] totalBonusTexts = [];
    internal CustomScrollRect artifactListScrollView = null!;
    Stack rows = null!;

    public static ArtifactsMenuUI Build(RectTransform panel, InputDetector menuDrag) => Create<ArtifactsMenuUI>(panel, (tab, top) =>
    {
        tab.soulsIconText = top.Amount(Util.SpriteType.Souls, "", -502, WalletY, width: 230);
        Balance.Keep(tab.soulsIconText, Util.SpriteType.Souls);
        StatModifier.Type[] types = [StatModifier.Type.AttackDamageIncrease, StatModifier.Type.MaxHealthIncrease, StatModifier.Type.MonsterGoldIncrease];
        // Pairs each stat type with its own label, so UpdateTotalStatText just walks the pairs. A
        // type added to the array gets a label too.
        tab.totalBonusTexts = [.. types.Zip(top.Line(types.Length, 96, WalletY, 222, static (parent, x, y) => parent.Label("", x, y, TextKind.Words, width: 210)))];
        tab.artifactSetButton = top.IconButton("icons/trophy", -452, SecondLineY);
        tab.allArtifactSetsNotification = tab.artifactSetButton.Transform.BobbingBadge(48, 50, out _);
        tab.AddMaxSwitch(top);
        tab.artifactListScrollView = tab.Rectangle.StackList<CustomScrollRect>(0, 0, 1080, 0, Gap, out tab.rows);
        // The bottom inset lifts the list above the part of the panel that lies off the screen.
        tab.artifactListScrollView.Rectangle.Fill(0, Unseen, 0, -ContentY - 10);
        // Leaves 30 free below the last row when the list is scrolled to its end.
        tab.rows.Padding = new() { Bottom = EndSpace };
        menuDrag.Follow(tab.artifactListScrollView);
        // Must come before any set item: the panel takes child 0, and UpdateList numbers the sets
        // from 1.
        tab.AddDiscovery(tab.rows.Transform);
    });

    void AddDiscovery(Transform list)
    {
        var panel = list.Picture("kit/row", 0, 0, RowWidth, 216).Transform;
        panel.Picture("tabs/relics", -430, 0, 150, 150);
        discoverTitleCountText = panel.Label("", -336, 46, TextKind.Heading, align: TextAlign.Left, width: 470);
        discoverDescText = panel.Label("", -336, -34, TextKind.Words, Palette.Soft, TextAlign.Left, 480, 100);
        // The price is empty here; UpdateDiscoverButton writes it and decides whether the button
        // is shown.
        discoverButton = panel.PriceButton(Language.Get("UI_ARTIFACT_DISCOVER", "game"), Util.SpriteType.Souls, "", 334, 0, 340, 180);
        discoverNotification = discoverButton.Transform.BobbingBadge(156, 76, out _);
    }
}
