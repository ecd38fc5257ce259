/*
 * Builds the pop-up in which a hero's runes are changed: at the top the edited rune, the hero's
 * three slots and the colours his mask asks for, below them the grid of runes with its details,
 * and the fuse button at the foot. `Build` gives `PopUpFrame.Large` a function that creates these
 * in order. The details lie in a panel that the grid owns, so the grid comes before them.
 */
namespace Trovanites.Game;

partial class RuneEquipPopUp
{
    /// <summary>
    /// `ListY` and `ListHeight` belong together: the list ends at -522 - 1030 = -1552, which leaves
    /// room for the fuse button at -1640. Moving or growing one means checking the others, and
    /// `Height` too.
    /// </summary>
    const float Height = 1760, TopY = -364, ListY = -522, ListHeight = 1030, EquippedScale = 1.5f, SlotStep = 104;

    RuneItem equippedRuneItem = null!;
    /// <summary>
    /// Grows together with `slotMarks` in `AddSlot`, so the same index in both means the same slot.
    /// </summary>
    RuneFace[] slots = [];
    GameObject[] slotMarks = [];
    internal RuneGrid grid = null!;
    Text equippedNameText = null!, equippedDescText = null!, equipNameText = null!, equipDescText = null!, insteadText = null!;
    internal ImageButton equipButton = null!, removeButton = null!;
    internal AlertImageButton fuseButton = null!;
    GameObject equippedMark = null!;
    RuneBonusIndicator maskWishes = null!;
    Image maskIcon = null!;
    ParticleSystem landingEffect = null!;
    internal RuneRankUpPanel rankUpPanel = null!;

    public static RuneEquipPopUp Build() => PopUpFrame.Large<RuneEquipPopUp>("", static pop =>
    {
        pop.AddSlots(pop.Panel.Picture("kit/row", 0, TopY, 928, 290).Transform);
        pop.grid = RuneGrid.Build(pop.Panel, 0, ListY, 928, ListHeight, 210);
        pop.AddDetails(pop.grid.Details);
        pop.grid.CloseDetailsOn(pop.popMain);
        pop.fuseButton = pop.Panel.TextButton<AlertImageButton>(Language.Get("UI_RUNE_FUSE", "game"), 0, -1640);
        pop.rankUpPanel = RuneRankUpPanel.Build(pop.popMain);
    }, Height);

    /// The edited one large, with what it brings; the hero's three beside it, and the colours that his mask asks for.
    void AddSlots(Transform ground)
    {
        equippedRuneItem = RuneItem.BuildPicture(ground, -326, 0);
        equippedRuneItem.Transform.LocalScale = new(EquippedScale);
        landingEffect = ground.Effect("rune-land", -326, 20);
        equippedNameText = ground.Label("", -180, 90, TextKind.Name, align: TextAlign.Left, width: 300);
        equippedDescText = ground.Label("", -180, 8, TextKind.Words, align: TextAlign.Left, width: 600, height: 90);
        // The slots stand at -132, -28 and 76. A fourth would come to 180 and run into the mask's
        // icon at 216, so more slots need a smaller step or another place for the icon.
        for (int i = 0; i < 3; i++) AddSlot(ground, -132 + i * SlotStep);
        maskIcon = ground.Place(216, -86, 84, 84);
        maskWishes = RuneBonusIndicator.Build(ground, 344, -86, 48, 56);
    }

    void AddSlot(Transform ground, float x)
    {
        var mark = ground.Plate(Palette.Edge, x, -86, 92, 92);
        slotMarks = [.. slotMarks, mark.GameObject];
        slots = [.. slots, RuneFace.Build(ground, x, -86, 62)];
    }

    void AddDetails(Transform panel)
    {
        equipNameText = panel.Label("", -420, 62, TextKind.Name, align: TextAlign.Left, width: 480);
        equipDescText = panel.Label("", -420, 4, TextKind.Words, Palette.Good, TextAlign.Left, 500, 70);
        insteadText = panel.Label("", -420, -62, TextKind.Note, align: TextAlign.Left, width: 500, height: 66);
        // This button, the remove button and the label for another slot share one place and would
        // cover each other, so just one of them may be visible for the chosen rune.
        equipButton = panel.TextButton(Language.Get("UI_RUNE_WEAR", "game"), 280, 0, 320);
        removeButton = panel.TextButton(Language.Get("UI_RUNE_REMOVE", "game"), 280, 0, 320, look: "secondary");
        equippedMark = panel.Label(Language.Get("UI_RUNE_OTHER_SLOT", "game"), 280, 0, TextKind.Words, Palette.Soft, width: 320, height: 100).GameObject;
    }
}
