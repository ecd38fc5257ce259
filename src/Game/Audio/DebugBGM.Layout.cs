/*
 * Builds the panel's buttons and labels and hands them to DebugBGM's fields, whose OnStart fills
 * in the empty texts and attaches the clicks.
 */
namespace Trovanites.Game;

partial class DebugBGM
{
    public static DebugBGM Build(Transform parent, float x, float y) => Templates.Build(() =>
    {
        var root = parent.Group("Music test", x, y);
        var panel = root.GameObject.Add<DebugBGM>();
        panel.toggleButton = root.TextButton("Music", -430, 0, 160, 80, "secondary");
        // The toggle button hangs on root and not on this row, so it stays in reach when a click
        // hides the row.
        var row = root.Group("Panel");
        panel.bgmDebugObject = row.GameObject;
        panel.bgmText = row.Label("", 0, 74, TextKind.Note, width: 900);
        panel.prevButton = row.TextButton("<", -270, 0, 110, 80, "secondary");
        panel.nextButton = row.TextButton(">", -150, 0, 110, 80, "secondary");
        panel.muteButton = row.TextButton("", 40, 0, 220, 80, "secondary");
        panel.snapshotButton = row.TextButton("", 300, 0, 260, 80, "secondary");
        panel.muteText = panel.muteButton.GameObject.GetInChildren<Text>()!;
        panel.snapshotText = panel.snapshotButton.GameObject.GetInChildren<Text>()!;
        return panel;
    });
}
