/*
 * Shows the bubble for a given time and switches its stars on and off. `PlayEffect` grows the
 * bubble unless it stands already, then sets the timer that calls `StopEffect`. `isPlaying` is
 * true between the two, which also keeps a growth that ends late from lighting the stars again.
 */
namespace Trovanites.Game;

/// The bubble round a fighter that nothing can hurt. It fades a little before the protection ends.
public sealed partial class InvulnerableEffect : Component
{
    const float GrowTime = 0.2f, FadeTime = 0.2f, EndsEarly = 0.5f, Seed = 0.1f;

    InvulnerableGlowEffect[] invulnerableGlowEffects = [];
    ParticleSystem[] particleSystems = [];
    GameObject shieldObject = null!;
    SpriteRenderer shieldSprite = null!;
    bool isPlaying;

    protected override void OnCreated()
    {
        ToggleGlows(false);
        shieldObject.SetActive(false);
    }

    /// While it stands, only its end moves.
    public void PlayEffect(float duration)
    {
        // Removes the timer of an earlier call and nothing else, since growth and fade don't carry
        // this id.
        Tweens.Kill(this);
        if (!isPlaying) Grow();
        // A duration of 3 starts the fade at 2.5 seconds.
        Tweens.AfterReal(duration - EndsEarly, StopEffect).Id(this);
    }

    void Grow()
    {
        isPlaying = true;
        foreach (var system in particleSystems) system.Play();
        ToggleGlows(false);
        // Ends a fade that is still running. Left alone, its completion would hide the bubble that
        // is about to be shown, so this must precede `SetActive`.
        Tweens.Complete(shieldSprite);
        shieldObject.Transform.LocalScale = new(Seed);
        shieldObject.SetActive(true);
        shieldSprite.SetAlpha(1);
        shieldObject.Transform.ScaleTo(1, GrowTime).OnComplete(() => ToggleGlows(isPlaying));
    }

    public void StopEffect()
    {
        isPlaying = false;
        foreach (var system in particleSystems) system.Stop();
        ToggleGlows(false);
        shieldSprite.FadeTo(0, FadeTime).OnComplete(() => shieldObject.SetActive(false));
    }

    void ToggleGlows(bool on)
    {
        foreach (var glow in invulnerableGlowEffects)
        {
            glow.GameObject.SetActive(on);
            if (on) glow.PlayEffect();
        }
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
