/*
 * Lays out the pop-up for one kind of chest: the chest, the gem balance, four lines of contents
 * and the buttons. `Of` returns a factory bound to the chest's index, and AddLine makes each line
 * and hands back its two texts. Amounts and price start empty here; the fields keep the texts for
 * the rest of the class to fill.
 */
namespace Trovanites.Game;

partial class ChestPopUp
{
    /// <summary>
    /// LineLeft is 40 - 480 = -440, counted from the middle, and its negative marks the right end.
    /// The four lines stand at -700, -822, -944 and -1066.
    /// </summary>
    const float Width = 1044, Height = 1254, EventHeight = 1364, LineHeight = 110, FirstLineY = -700, LineStep = 122, LineLeft = 40 - LineWidth / 2, LineWidth = 960;

    internal ImageButton buyButton = null!, dropRateButton = null!;
    Text maskItemCountText = null!, maskItemExtraText = null!, runeItemCountText = null!, runeItemExtraText = null!, chestPointText = null!, eventCurrencyText = null!;
    GameObject eventText = null!, eventCurrencyParent = null!;

    public static Func<PopUp> Of(int chestIndex) => () => PopUpFrame.Create<ChestPopUp>("", Width, Height, pop =>
    {
        pop.Panel.Glow("effects/glow", 0, -420, 760, 420).Color = Palette.Edge.WithAlpha(0.6f);
        pop.Panel.Chest(chestIndex, 0, -440, 360);
        pop.Panel.Balance(Util.SpriteType.Gem, -310, -270, 280);
        pop.dropRateButton = pop.Panel.InfoButton(410, -270);
        (pop.maskItemCountText, pop.maskItemExtraText) = pop.AddLine(0, "icons/new-mask");
        (pop.runeItemCountText, pop.runeItemExtraText) = pop.AddLine(1, "icons/rune-red-diamond");
        (pop.chestPointText, var doubled) = pop.AddLine(2, "icons/chest-point");
        doubled.Value = Language.Get("UI_CHEST_POINTS_EVENT", "shop");
        doubled.Color = Palette.Gold;
        // Kept apart from the count beside it, so the note on doubled points can be switched
        // alone.
        pop.eventText = doubled.GameObject;
        (pop.eventCurrencyText, _) = pop.AddLine(3, "events/pick-up");
        // The label's parent is the line itself, so switching it takes the icon and the ground
        // along.
        pop.eventCurrencyParent = pop.eventCurrencyText.Transform.Parent!.GameObject;
        // It keeps its place at the lower edge, however high the panel is.
        var foot = pop.popMain.Group("Foot").Anchor(0.5f, 0);
        // The free chest gets the "primary" look, the others "price". The place counts from the
        // lower edge, to which the foot is anchored.
        pop.buyButton = foot.TextButton("", 0, 116, 520, 136, chestIndex == ChestsSettings.Free ? "primary" : "price");
    });

    (Text Count, Text Extra) AddLine(int index, string icon)
    {
        var line = Panel.Picture("kit/row", 0, FirstLineY - index * LineStep, LineWidth, LineHeight).Transform;
        line.Picture(icon, LineLeft + 34, 0, 76, 76);
        // The count starts 90 in from the left, clear of the icon, and the extra text ends at the
        // right at 440.
        return (line.Label("", LineLeft + 90, 0, TextKind.Value, align: TextAlign.Left, width: 330), line.Label("", -LineLeft, 0, TextKind.Words, Palette.Soft, TextAlign.Right, 420));
    }
}
