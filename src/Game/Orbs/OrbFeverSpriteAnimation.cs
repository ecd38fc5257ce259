namespace Trovanites.Game;

/// The fever's icon, always in motion.
public sealed class OrbFeverSpriteAnimation : Component
{
    public SpriteClip animationClip = null!;
    public SpriteAnimator iconAnim = null!;

    protected override void OnStart()
    {
        iconAnim.Speed = 1;
        iconAnim.Play(animationClip);
    }
}
