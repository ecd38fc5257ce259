/*
 * Drives the health bar, the shield bar and the bubble around a fighter. Two sets of bars take
 * turns: a plain health bar, and a pair of health and shield that stands in for it while a shield
 * is up. The setters of health and shield store their value first and then call in here, so the
 * bars read the fighter's state. The bubble effects share one sequence, and starting one ends the
 * one before it.
 */
namespace Trovanites.Game;

/// The fighter's bars and the bubble of its shield.
partial class Character
{
    const float BarTime = 0.1f, BubbleTime = 0.35f, BubbleStay = 0.8f, BubbleSize = 0.8f;

    Sequence? shieldSpriteSequence;

    /// How one condition looks.
    public sealed record DebuffVisualEffect(StatModifier.Type debuffType, ParticleSystem? debuffEffect, Color characterBodyColor);

    protected Color SHIELD_COLOR = new(0, 0.584f, 1);
    protected float hitAlpha = 0.6f;

    public virtual void UpdateHealthBar(bool isTweenBar)
    {
        healthText?.Value = NumberUtils.ToWholeDisplayString(CurrentHealth);
        if (healthBar == null) return;
        bool isPlain = healthBarObject == null || healthBarObject.ActiveSelf;
        Set(isPlain ? healthBar : healthBarWithShield, CurrentHealthPercentage, isTweenBar);
        // The hidden plain bar jumps to the value without a tween, so that it is already right
        // when the pair gives way to it.
        if (!isPlain) Set(healthBar, CurrentHealthPercentage, false);
    }

    public virtual void UpdateShieldBar(bool isTweenBar)
    {
        if (healthBarWithShieldObject == null || shieldBar == null) return;
        if (!isTweenBar)
        {
            shieldBar.Value = CurrentShieldPercentage;
            return;
        }
        if (!healthBarWithShieldObject.ActiveSelf)
        {
            // Without a shield there is nothing to bring up, and the pair stays hidden.
            if (!HasShield) return;
            // The pair's health bar may be out of date from its time in hiding, so it is set
            // before it is seen.
            healthBarWithShield?.Value = CurrentHealthPercentage;
            ShowShieldPair(true);
        }
        shieldBar.DOValue(CurrentShieldPercentage, BarTime).OnComplete(LeaveShieldPair);
    }

    void LeaveShieldPair()
    {
        // Looks at the shield again when the tween ends, so a shield gained in the meantime keeps
        // the pair up.
        if (CurrentShieldPercentage <= 0) ShowShieldPair(false);
    }

    void ShowShieldPair(bool on)
    {
        healthBarWithShieldObject?.SetActive(on);
        healthBarObject?.SetActive(!on);
    }

    static void Set(SpriteProgressBar? bar, float value, bool isTweened)
    {
        if (bar == null) return;
        if (isTweened)
        {
            bar.DOValue(value, BarTime);
            return;
        }
        // A tween still running on this bar would overwrite the value.
        Tweens.Kill(bar);
        bar.Value = value;
    }

    /// Whitens a bar for a moment.
    public virtual void PlayBarFlashEffect(SpriteShaderController? controller)
    {
        if (controller == null) return;
        // Drops the timer of an earlier flash, which carries the controller as its id. Otherwise
        // it would cut this flash short.
        Tweens.Kill(controller);
        controller.FillAlphaValue = hitAlpha;
        Tweens.AfterReal(BarTime, () => controller.FillAlphaValue = 0).Id(controller);
    }

    public virtual void ToggleUI(bool show) => uiContainer?.SetActive(show);
    public virtual void PlayDeathAnimation() { }

    public void ActivateShield(Color? color = null)
    {
        if (shieldSprite is not { } bubble) return;
        ShowBubble(bubble, color ?? SHIELD_COLOR);
        // Grows for 0.35 s, stays for 0.8 s and fades for 0.35 s, 1.5 s in all.
        shieldSpriteSequence = Tweens.Sequence().Append(bubble.Transform.ScaleTo(BubbleSize, BubbleTime).Ease(Ease.OutQuart)).Interval(BubbleStay)
            .Append(bubble.FadeTo(0, BubbleTime).Ease(Ease.OutQuart)).Call(HideBubble);
    }

    public void ShieldBrokenEffect()
    {
        if (shieldSprite is not { } bubble) return;
        ShowBubble(bubble, new(0, 1, 0));
        shieldSpriteSequence = Tweens.Sequence().Append(bubble.Transform.ScaleTo(1, BubbleTime).Ease(Ease.OutQuart))
            .Join(bubble.FadeTo(0, 2 * BubbleTime).Ease(Ease.OutQuart)).Call(HideBubble);
    }

    /// A hit that the shield takes.
    protected void FlashShield()
    {
        if (shieldSprite is not { } bubble) return;
        ShowBubble(bubble, SHIELD_COLOR);
        // Undoes the zero scale from ShowBubble, since this effect has no growing step.
        bubble.Transform.LocalScale = new(BubbleSize);
        bubble.Color = bubble.Color.WithAlpha(hitAlpha);
        shieldSpriteSequence = Tweens.Sequence().Append(bubble.FadeTo(0.3f, 0.5f)).Call(HideBubble);
    }

    void ShowBubble(SpriteRenderer bubble, Color color)
    {
        // The old sequence ends in HideBubble and would hide the new bubble halfway.
        shieldSpriteSequence?.Kill();
        bubble.Transform.LocalScale = Vector3.Zero;
        bubble.Color = color.WithAlpha(1);
        bubble.GameObject.SetActive(true);
    }

    void HideBubble() => shieldSprite!.GameObject.SetActive(false);
}
