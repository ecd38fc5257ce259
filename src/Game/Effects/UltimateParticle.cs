/*
 * Plays the medal of a hero's ultimate: it swells, flies to the middle, flares up and shrinks, and
 * the attack is set off on the way. PlayActivateEffect resets what the last run changed and then
 * builds one unscaled sequence of 1.1 s, which hides the object at its end.
 */
namespace Trovanites.Game;

/// A tapped ultimate comes to the middle of the screen and breaks loose.
public sealed partial class UltimateParticle : Component
{
    const float Safe = 3, FirstRing = 2.2f, SecondRing = 3.1f;

    Image ground = null!, ultimateImage = null!, glowImage1 = null!, glowImage2 = null!;
    RectTransform imageRectTransform = null!;
    ParticleSystem particleTrail = null!, starEffect = null!, glowEffect = null!;
    Vector3 originalLocalScale, originalImageScale;

    /// <summary>
    /// Taken once, so that repeated runs start from these scales and don't add up.
    /// </summary>
    protected override void OnCreated() => (originalLocalScale, originalImageScale) = (Transform.LocalScale, imageRectTransform.LocalScale);

    public void SetUltimateImage(Sprite? sprite) => ultimateImage.Sprite = sprite;

    public void PlayActivateEffect(Hero hero, Action? onCompleteCallback)
    {
        // Ends a run still under way before its scales and colours are set anew.
        Tweens.Complete(this);
        SetUltimateImage(hero.HeroSettings.UltimateSprite);
        hero.ApplyBuff(BuffType.Invulnerable, new StatModifier(StatModifier.Type.Invulnerable, 1), Safe);
        glowImage1.Color = glowImage2.Color = hero.HeroSettings.LinkColor.WithAlpha(0);
        // The first ring starts unseen at 2.2 and grows to 3.1 as it fades in; from there the
        // second, already at 3.1, fades in at 0.6 s.
        glowImage1.Transform.LocalScale = new(FirstRing);
        glowImage2.Transform.LocalScale = new(SecondRing);
        ground.Color = particleTrail.StartColor = hero.HeroSettings.LinkColor;
        Transform.LocalScale = originalLocalScale;
        // The last run left the medal at scale 0.
        imageRectTransform.LocalScale = originalImageScale;
        Tweens.Sequence().Unscaled().Id(this)
            .Append(Transform.ScaleTo(originalLocalScale * 1.5f, 0.1f))
            .CallAt(0.1f, () => particleTrail.Play())
            .Insert(0.1f, Transform.DOMoveXY(Vector2.Zero, 0.1f))
            .Insert(0.1f, Transform.ScaleTo(originalLocalScale * 1.2f, 0.1f))
            .CallAt(0.2f, () => { particleTrail.Stop(); starEffect.Play(); })
            .Insert(0.2f, imageRectTransform.PunchScale(new(0.2f), 0.2f, 1, 0))
            .Insert(0.5f, glowImage1.FadeTo(1, 0.1f))
            .Insert(0.5f, glowImage1.Transform.ScaleTo(SecondRing, 0.1f))
            .Insert(0.6f, glowImage2.FadeTo(1, 0.1f))
            .CallAt(0.7f, () => { glowEffect.Play(); starEffect.Stop(); })
            .Insert(0.7f, imageRectTransform.ScaleTo(0, 0.4f))
            .CallAt(0.9f, () =>
            {
                // Cleared right before the attack, at 0.9 s, while the medal is still shrinking.
                hero.ForceDisableOrbCast = false;
                hero.UltimateAttack();
            })
            .Insert(0.9f, glowImage1.FadeTo(0, 0.2f))
            .Insert(0.9f, glowImage2.FadeTo(0, 0.2f))
            .OnComplete(() =>
            {
                // The object is already hidden when the callback runs.
                GameObject.SetActive(false);
                onCompleteCallback?.Invoke();
            });
    }
}
