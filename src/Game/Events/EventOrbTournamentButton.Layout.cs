namespace Trovanites.Game;

partial class EventOrbTournamentButton
{
    const float Size = 110, PanelWidth = 250;

    /// Hidden until the tournament opens.
    public static EventOrbTournamentButton Build(Transform parent, float x)
    {
        var button = parent.Button<EventOrbTournamentButton>("kit/round", x, 0, Size, Size);
        var window = button.Transform.Group("Score", -PanelWidth / 2, 0, PanelWidth, Size);
        window.GameObject.Add<Viewport>();
        var panel = window.Picture("kit/pill", 0, 0, PanelWidth, 70);
        (button.objectBehind, button.scoreText) = (panel.Rectangle, panel.Transform.Label("", -25, 1, TextKind.Amount, Palette.Gold, width: PanelWidth - 90));
        button.objectBehind.SetLocalPositionX(PanelIn);
        button.Transform.Picture("events/orb-tournament", 0, 0, Size, Size);
        return button.Hidden();
    }
}
