namespace Trovanites.Game;

public sealed class StagPersonaController : PersonaController
{
    const float EntranceDelay = 0.5f;

    protected override bool LeavesByHimself => true;

    /// While the battle is slow and the light is on him.
    public override void PlayAppearAnimation() => Tweens.AfterReal(EntranceDelay, Appear).Id(this);

    void Appear()
    {
        if (IsActive && !IsBursting) base.PlayAppearAnimation();
    }
}
