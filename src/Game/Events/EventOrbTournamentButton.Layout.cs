/*
 * Lays out the score panel in a viewport left of the icon's middle, before the icon is made, so
 * that it can slide out from under it.
 */
namespace Trovanites.Game;

partial class EventOrbTournamentButton
{
    const float PanelWidth = 250;

    protected override void AddBehind()
    {
        var window = Transform.Group("Score", -PanelWidth / 2, 0, PanelWidth, Size);
        window.GameObject.Add<Viewport>();
        var panel = window.Picture("kit/pill", 0, 0, PanelWidth, 70);
        (objectBehind, scoreText) = (panel.Rectangle, panel.Transform.Label("", -25, 1, TextKind.Amount, Palette.Gold, width: PanelWidth - 90));
        // Starts drawn in: its left edge is at 180 - 125 = 55 and the window ends at 125, so only
        // 70 of its 250 lie inside.
        objectBehind.SetLocalPositionX(PanelIn);
    }
}
