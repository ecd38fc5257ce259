/*
 * Makes a picture that plays a looping clip. Build must set the animator and the clip before
 * OnStart runs, since that starts them.
 */
namespace Trovanites.Game;

/// Orbs that circle around the fever's button.
public sealed class OrbFeverSpriteAnimation : Component
{
    const int Pictures = 8, PicturesPerSecond = 12;

    public SpriteClip animationClip = null!;
    public SpriteAnimator iconAnim = null!;

    protected override void OnStart()
    {
        iconAnim.Speed = 1;
        iconAnim.Play(animationClip);
    }

    public static Image Build(Transform parent)
    {
        var orbs = parent.Picture("rail/fever-1");
        var animation = orbs.GameObject.Add<OrbFeverSpriteAnimation>();
        animation.iconAnim = orbs.GameObject.Add<SpriteAnimator>();
        // Joins fever-1 to fever-8; at 12 pictures a second one round takes about 0.67 seconds.
        animation.animationClip = new([.. Enumerable.Range(1, Pictures).Select(static i => Art.Sprite("rail/fever-" + i)!)], PicturesPerSecond, loop: true);
        return orbs;
    }
}
