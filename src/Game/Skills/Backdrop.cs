/*
 * Builds a hidden picture under a hero and shows it in two steps. Play schedules both on unscaled
 * time: Sweep places the picture, readies its alpha effect and slides the covering mask away, and
 * Fade then runs the alpha from 1 down to 0. Add is the way to get one, since it fills the two
 * fields that the other methods use.
 */
namespace Trovanites.Game;

/// A picture behind the fighters that a moving edge uncovers and that then fades.
sealed class Backdrop : Component
{
    static readonly Vector3 BG_POSITION = new(250, -100, 800);
    const float SweepWay = 2000, SweepTime = 0.3f;

    SpriteAlphaSubEffect bgAlphaEffect = null!;
    /// Covers the picture until it has gone by.
    SpriteMask bgMask = null!;

    public static Backdrop Add(Hero hero, string picture)
    {
        var backdrop = new GameObject("Backdrop", hero.Transform).Add<Backdrop>();
        var sprite = backdrop.Transform.WorldPicture(picture, layer: SortingLayer.Background);
        backdrop.bgMask = new GameObject("Edge", backdrop.Transform).Add<SpriteMask>();
        (backdrop.bgMask.Size, backdrop.bgMask.Soft) = (new(SweepWay, SweepWay), 0.15f);
        sprite.HiddenBy = backdrop.bgMask;
        backdrop.bgAlphaEffect = sprite.GameObject.Add<SpriteAlphaSubEffect>();
        (backdrop.bgAlphaEffect.spriteRenderer, backdrop.bgAlphaEffect.fromAlpha, backdrop.bgAlphaEffect.toAlpha, backdrop.bgAlphaEffect.duration) = (sprite, 1, 0, 0.7f);
        // Stays hidden until Sweep switches it on; Fade alone does not.
        sprite.GameObject.SetActive(false);
        return backdrop;
    }

    /// After unscaled seconds.
    public void Play(float sweepDelay, float fadeDelay)
    {
        Tweens.AfterReal(sweepDelay, Sweep).Id(this);
        Tweens.AfterReal(fadeDelay, Fade).Id(this);
    }

    public void Sweep()
    {
        // Sets the world position, so the picture appears at the same place wherever the hero
        // stands, though it hangs under him.
        Transform.Position = BG_POSITION;
        bgMask.Transform.LocalPosition = Vector3.Zero;
        bgAlphaEffect.Init();
        bgAlphaEffect.spriteRenderer.GameObject.SetActive(true);
        bgMask.GameObject.SetActive(true);
        // The mask is 2000 wide and moves 2000 along X, so it ends clear of where it began and can
        // be switched off.
        bgMask.Transform.LocalMoveXTo(SweepWay, SweepTime).Id(this).OnComplete(HideEdge);
    }

    void HideEdge() => bgMask.GameObject.SetActive(false);
    public void Fade() => bgAlphaEffect.Play();
}
