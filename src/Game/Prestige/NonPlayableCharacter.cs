/*
 * Lets a visiting figure appear, make a gesture and leave, with smoke and a ground effect timed to
 * its animations. Init must run once the rig and names are set; it finds the animations and hides
 * the figure. Delayed steps carry this component as their id, so that they can be cancelled
 * together.
 */
namespace Trovanites.Game;

/// Somebody who visits the battle ground without fighting.
public sealed class NonPlayableCharacter : Component
{
    const float LeavingTime = 1, SmokeAfter = 0.5f, GestureLands = 0.45f;

    internal Rig? characterSpine;
    internal string appearAnimationName = "", disappearAnimationName = "", idleAnimationName = "", otherAnimationName = "";
    internal bool resetAnimationPosOnStart;
    internal ParticleSystemEffect groundHitEffect = null!, smokeEffect = null!;
    RigAnimation? appearAnimation, disappearAnimation, idleAnimation, otherAnimation;

    public void Init()
    {
        if (characterSpine is { Data: var figure })
        {
            (appearAnimation, disappearAnimation, idleAnimation) = (figure.Animation(appearAnimationName), figure.Animation(disappearAnimationName), figure.Animation(idleAnimationName));
            if (otherAnimationName != "") otherAnimation = figure.Animation(otherAnimationName);
        }
        characterSpine?.GameObject.SetActive(false);
    }

    public void Activate()
    {
        // Cancels a departure still under way, whose delayed hiding would otherwise make the
        // returning figure vanish.
        Tweens.Kill(this);
        characterSpine?.GameObject.SetActive(true);
        characterSpine?.Clear(0);
        if (resetAnimationPosOnStart) characterSpine?.ResetPose();
        Play(appearAnimation);
        smokeEffect.PlayEffect();
    }

    public void Deactivate()
    {
        // Hidden a second after leaving begins, which gives the animation time to play; the smoke
        // at 0.5 covers the change.
        Tweens.AfterReal(LeavingTime, () => characterSpine?.GameObject.SetActive(false)).Id(this);
        if (disappearAnimation != null) characterSpine?.Set(0, disappearAnimation, false);
        Tweens.After(SmokeAfter, smokeEffect.PlayEffect).Id(this);
    }

    /// His gesture, once.
    public void PlayOtherAnimation()
    {
        // Without a gesture the ground effect is left out too.
        if (otherAnimation == null) return;
        Play(otherAnimation);
        // Waits 0.45 seconds, until the gesture reaches the ground.
        Tweens.After(GestureLands, groundHitEffect.PlayEffect).Id(this);
    }

    /// <summary>
    /// Plays the animation once and queues the idle one behind it as a loop, so the figure never
    /// freezes on a last frame if it has an idle animation.
    /// </summary>
    void Play(RigAnimation? animation)
    {
        if (animation != null) characterSpine?.Set(0, animation, false);
        if (idleAnimation != null) characterSpine?.Queue(0, idleAnimation, true);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
