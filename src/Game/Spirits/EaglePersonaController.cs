/*
 * Appears just below his hero's position and leaves in a 0.1 s dive to the boss's miss position.
 * The dive carries him off, so PlayRiseAnimation must set him beside his hero again before the
 * base animation starts.
 */
namespace Trovanites.Game;

/// Dives from his hero at the monsters.
public sealed class EaglePersonaController : PersonaController
{
    const float BelowHero = 31, DiveTime = 0.1f;

    protected override bool LeavesByHimself => true;

    public override void PlayAppearAnimation()
    {
        Transform.SetPositionXY(Hero.Transform.Position - new Vector3(0, BelowHero, 0));
        base.PlayAppearAnimation();
    }

    /// Back from his last dive.
    public override void PlayRiseAnimation()
    {
        Transform.LocalPosition = BesideHero;
        base.PlayRiseAnimation();
    }

    public override void PlayDisappearAnimation()
    {
        base.PlayDisappearAnimation();
        // Starts after the base call, so he dives while the disappearing plays.
        Transform.DOMoveXY(GameViewManager.Instance.bossMonsterPosition.missPosition.Position.ToXY(), DiveTime).Id(this);
    }
}
