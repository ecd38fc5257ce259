/*
 * Adds the earnings panel behind the tournament button, and in front the rank and an offline sign
 * that starts hidden.
 */
namespace Trovanites.Game;

partial class EventOrbTournamentButton
{
    protected override void AddBehind() => panel = EarningsPanel.Build(Transform, Size);

    protected override void AddInFront()
    {
        rankText = Transform.Label("", 0, -22, new(42, Font.Black, Palette.Gold), width: Size - 10);
        noInternetObject = Transform.Picture("icons/offline", 40, -34, 44, 44).Hidden().GameObject;
    }
}
