/*
 * Builds one hero's row of mask sets in two steps. Build makes the closed row with name, count,
 * buttons and the five cards of single looks; AddExtension adds the remaining five sets and the
 * craft button when Toggle first opens the row. AddSet enters each set in maskSetItems under the
 * index that TypeOf understands, so the index decides what a card shows.
 */
namespace Trovanites.Game;

/// Places count from the middle of the upper edge. What only the open row shows is built when it first opens.
partial class HeroMaskSetItem
{
    const float Width = 1000, AllSetY = -74;

    Text nameText = null!, countText = null!, craftInfoText = null!;
    Transform arrow = null!;
    internal GameObject notification = null!;
    /// <summary>
    /// Null until the row is first opened, and kept from then on; the other half asks this to learn
    /// whether the craft button and its texts exist.
    /// </summary>
    RectTransform? extension;
    internal ImageButton arrowButton = null!, infoButton = null!;
    internal PriceButton craftButton = null!;

    public static HeroMaskSetItem Build(Transform parent)
    {
        var ground = parent.Picture("kit/row", 0, 0, Width, ClosedHeight);
        ground.Rectangle.Pivot = new(0.5f, 1);
        var item = ground.GameObject.Add<HeroMaskSetItem>();
        var row = ground.Transform;
        item.nameText = row.Label("", -466, -54, TextKind.Name, align: TextAlign.Left, width: 420);
        item.countText = row.Label("", 300, -54, TextKind.Value, align: TextAlign.Right, width: 200);
        item.infoButton = row.InfoButton(364, -54);
        item.infoButton.OnClick += item.InfoButton_OnClick;
        item.arrowButton = row.SmallButton<ImageButton>("kit/arrow", 446, -54, 76);
        item.arrowButton.OnClick += item.ArrowButton_OnClick;
        item.arrow = item.arrowButton.Transform.Child(0);
        // Toggle turns the arrow between this angle, for closed, and 90, for open.
        item.arrow.LocalEuler = new(0, 0, -90);
        item.notification = row.Badge(468, -26, out _).GameObject;
        // Indices 1 to 5 land at -388, -194, 0, 194 and 388: cards 184 wide with gaps of 10.
        for (int i = 0; i < Sets; i++) if (IsAlwaysShown(i)) item.AddSet(i, MaskSetItem.BuildCard(row, (i - 3) * 194, -224, 184, 240, 4));
        return item;
    }

    /// The sets of one look.
    static bool IsAlwaysShown(int index) => index is >= 1 and <= 5;

    void AddSet(int index, MaskSetItem set)
    {
        maskSetItems[index] = set;
        set.OnTipsButtonClicked += tapped => OnTipsButtonClicked.Raise(this, tapped);
    }

    /// <summary>
    /// Must run before ShowSets fills the texts and the sets made here, as they are built empty.
    /// </summary>
    void AddExtension()
    {
        extension = Transform.Group("Sets", 0, -ClosedHeight, Width, OpenHeight - ClosedHeight);
        // Hung by its upper edge, it unfolds downwards from the closed row when its height is
        // scaled.
        extension.Pivot = new(0.5f, 1);
        AddSet(0, MaskSetItem.BuildRow(extension, 0, AllSetY, 964, 130, 5));
        // Indices 6 to 9 land at -364.5, -121.5, 121.5 and 364.5, centred around 7.5.
        for (int i = 6; i < Sets; i++) AddSet(i, MaskSetItem.BuildCard(extension, (i - 7.5f) * 243, -240, 234, 180, 5));
        craftInfoText = extension.Label("", 0, -376, TextKind.Label, width: 900);
        craftButton = extension.PriceButton(Language.Get("UI_MASK_CRAFT", "game"), Util.SpriteType.MaskDust, "", 0, -496, 600, 170);
        craftButton.OnClick += CraftButton_OnClick;
        craftButton.OnDisableClick += static _ => PopUpManager.Alert("UI_MASKDUST_NOTENOUGH");
    }
}
