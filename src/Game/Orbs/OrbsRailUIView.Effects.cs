/*
 * Shows what happens around the rail: glows for power-ups and pets, the fairies' portal, the bar's
 * overlay and the icon of a charged ultimate. The glows share one background picture and the
 * colour of the countdown bar, so ending one has to look at the others first. The toggles stop an
 * old fade before they start another on the same picture. UltiMaxChargeEffect borrows its icon
 * from a pool and returns it after the flight.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    const int PowerUpGlow = 0, SpeedGlow = 1, SpawnGlow = 2;
    const float FaintGlow = 0.4f, GlowBeat = 1, BarGrowTime = 0.2f, BarGrowth = 1.5f, PortalFadeTime = 0.3f, OverlayAlpha = 0.5f, OverlayFadeTime = 0.5f;
    const float IconSize = 0.5f, IconRise = 200, IconRiseTime = 0.5f, IconFlightTime = 0.3f;

    ParticleSystem[] glowEffects = [];
    ParticleSystem fairyPortalEffect = null!;
    Image glowBackgroundEffect = null!, fairyPortalBackground = null!, orbsBarOverlay = null!;
    Color glowBackgroundGreen = Color.White, countdownBarYellow = Color.White, countdownBarGreen = Color.White;
    Transform ultiViewContainerTransform = null!, fairyPortalParent = null!;

    public Transform UltiSpawnTransform => ultiViewContainerTransform;
    /// For what flies to the rail.
    public Transform EffectLayer => orbParticleTrailContainerTransform;
    /// Where fairies show up.
    public Transform FairyPortalParent => fairyPortalParent;

    /// 0: the orb-speed power-up, 1: a pet's, 2: a pet that brings orbs.
    public void ToggleGlowEffect(bool playEffect, int effectIndex)
    {
        if (playEffect)
        {
            glowBackgroundEffect.GameObject.SetActive(true);
            glowBackgroundEffect.Color = (effectIndex == PowerUpGlow ? Color.White : glowBackgroundGreen).WithAlpha(FaintGlow);
            spawnCountdownBarImage.Color = effectIndex == PowerUpGlow ? countdownBarYellow : countdownBarGreen;
            // The fade loops without end, so a second glow would otherwise add another beat to the
            // same picture.
            Tweens.Kill(glowBackgroundEffect);
            glowBackgroundEffect.FadeTo(1, GlowBeat).Loops(-1, LoopType.Yoyo);
            glowEffects[effectIndex].Play();
        }
        else
        {
            glowEffects[effectIndex].Stop();
            // Another glow may still need the shared background.
            if (!Array.Exists(glowEffects, static e => e.IsEmitting))
            {
                Tweens.Kill(glowBackgroundEffect);
                glowBackgroundEffect.GameObject.SetActive(false);
            }
            // Green belongs to the two pet glows, so yellow returns when neither of them emits.
            if (!glowEffects[SpeedGlow].IsEmitting && !glowEffects[SpawnGlow].IsEmitting) spawnCountdownBarImage.Color = countdownBarYellow;
        }
        // Of the glows, just the one for pets that bring orbs stretches the bar, to 1.5 times its
        // size.
        if (effectIndex == SpawnGlow) spawnCountdownBarImage.Transform.ScaleTo(playEffect ? BarGrowth : 1, BarGrowTime);
    }

    public void ToggleFairyPortalEffect(bool play)
    {
        // A fade-out still running would hide the background at its end, even if the portal had
        // been opened again meanwhile.
        Tweens.Finish(fairyPortalBackground);
        if (play)
        {
            fairyPortalBackground.GameObject.SetActive(true);
            fairyPortalBackground.SetAlpha(1);
            fairyPortalEffect.Play();
            return;
        }
        fairyPortalBackground.FadeTo(0, PortalFadeTime).OnComplete(() => fairyPortalBackground.GameObject.SetActive(false));
        fairyPortalEffect.Stop();
    }

    public void ToggleOrbsBarOverlay(bool on)
    {
        // Also drops the old fade's callback, which could switch off an overlay that has just been
        // asked for.
        Tweens.Kill(orbsBarOverlay);
        orbsBarOverlay.GameObject.SetActive(true);
        // Starts from the opposite end, so a toggle in mid-fade jumps there first and then takes
        // its full half second.
        orbsBarOverlay.SetAlpha(on ? 0 : OverlayAlpha);
        var fade = orbsBarOverlay.FadeTo(on ? OverlayAlpha : 0, OverlayFadeTime);
        if (!on) fade.OnComplete(() => orbsBarOverlay.GameObject.SetActive(false));
    }

    /// The hero's ultimate rises and flies to its button.
    public void UltiMaxChargeEffect(Hero hero, Func<Vector3> endPosition, Action? midCallback, Action? completeCallback)
    {
        var icon = ultiParticlePools.GetObject();
        // Taken once: the icon rises from where the hero stood at the call, even if the hero walks
        // on.
        var start = OnCanvas(hero.BodyPoint);
        icon.SetOrbImage(hero.HeroSettings.UltimateSprite);
        icon.Transform.Position = start;
        icon.SetRectTransformLocalScale(IconSize, true);
        icon.GameObject.SetActive(true);
        icon.Transform.MoveTo(start + new Vector3(0, IconRise, 0), IconRiseTime).Ease(Ease.OutCubic).Unscaled().OnComplete(() =>
        {
            // Checked at the top of the rise, not at the call, so a rail expanded during that half
            // second skips both steps.
            if (!IsExpanded)
            {
                midCallback?.Invoke();
                OnUltiReadyRemoveOrb();
            }
            // The target is asked for after the rise, so the icon also finds a button that has
            // moved since.
            icon.Transform.MoveTo(endPosition(), IconFlightTime).Unscaled().OnComplete(() =>
            {
                // Returned before the caller is told, so the callback may already use the pool
                // again.
                PutBack(icon, ultiParticlePools);
                completeCallback?.Invoke();
            });
        });
    }
}
