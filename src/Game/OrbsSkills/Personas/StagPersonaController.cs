/*
 * Holds the stag's appear animation back for half a second, under this controller's tween id.
 */
namespace Trovanites.Game;

public sealed class StagPersonaController : PersonaController
{
    const float EntranceDelay = 0.5f;

    protected override bool LeavesByHimself => true;

    public override void PlayAppearAnimation() => Tweens.After(EntranceDelay, base.PlayAppearAnimation).Id(this);
}
