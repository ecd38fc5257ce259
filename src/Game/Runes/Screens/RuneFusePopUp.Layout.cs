/*
 * Builds the fuse window and fills the fields that OnStart and ReadyThePop rely on. The title
 * stays empty here, because it depends on the shape the window is opened for.
 */
namespace Trovanites.Game;

partial class RuneFusePopUp
{
    /// <summary>
    /// The list hangs from its upper edge and ends at -424 - 920 = -1344, which is 96 above
    /// ButtonsY; change these together.
    /// </summary>
    const float Height = 1560, ListY = -424, ListHeight = 920, ButtonsY = -1440;

    RuneMasteryView masteryView = null!;
    internal RuneGrid grid = null!;
    internal ToggleSwitch selectButton = null!;
    ImageButton masteryButton = null!;
    internal AlertImageButton fuseButton = null!;

    public static RuneFusePopUp Build() => PopUpFrame.Large<RuneFusePopUp>("", static pop =>
    {
        pop.masteryView = RuneMasteryView.Build(pop.Panel, 0, -316);
        pop.masteryButton = pop.Panel.InfoButton(424, -270);
        pop.grid = RuneGrid.Build(pop.Panel, 0, ListY, 928, ListHeight);
        pop.Panel.Label(Language.Get("UI_RUNE_SELECT_ALL", "game"), -330, ButtonsY + 48, TextKind.Note, width: 240);
        pop.selectButton = ToggleSwitch.Build(pop.Panel, -330, ButtonsY - 18);
        pop.fuseButton = pop.Panel.TextButton<AlertImageButton>(Language.Get("UI_RUNE_FUSE", "game"), 130, ButtonsY, 600).Dear();
    }, Height);
}
