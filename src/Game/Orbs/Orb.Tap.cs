namespace Trovanites.Game;

partial class Orb
{
    const float AutoClickDelay = 0.1f, RingFadeTime = 0.1f;

    /// Fires the chain, without sound. True when it did.
    public bool Activate()
    {
        if (!IsMovementEnabled || OwnerChain is not { CanActivate: true }) return false;
        AlreadyTapped = true;
        Flash();
        OwnerChain.Activate(this);
        OnOrbActivated.Raise(this);
        return true;
    }

    /// Answers the finger before anything moves.
    void Flash()
    {
        Tweens.Kill(glowOrbImage);
        glowOrbImage.SetAlpha(1);
        glowOrbImage.FadeTo(0, AutoClickDelay).Unscaled();
    }

    /// Tapped before it had arrived: it fires as soon as it can.
    public bool IsTapWaiting { get; private set; }

    public void FireWaitingTap() => OrbButton_OnClick();

    void OrbButton_OnClick()
    {
        if (isHold) OrbButton_OnHold(false);
        IsTapWaiting = !AlreadyTapped && (OwnerChain == null || isTweening);
        if (IsTapWaiting)
        {
            Flash();
            return;
        }
        var sound = Owner?.OrbClickAudio ?? AudioItem.SFX_ORB_CLICK;
        if (Activate()) AudioManager.Instance.PlayAudio(sound);
    }

    void OrbButton_OnHold(bool isHolding)
    {
        isHold = isHolding;
        UIManager.Instance.ToggleOrbInfo(isHolding);
        if (!isHolding) return;
        if (Owner is Pet pet) UIManager.Instance.UpdateOrbInfoText(pet);
        else if (Owner == null) UIManager.Instance.UpdateOrbInfoText(BoostName, BoostDescription);
        else UpdateOrbInfoText();
    }

    /// The panel of a held hero's orb follows what happens to it.
    public void UpdateOrbInfoText()
    {
        if (isHold && OwnerHero is { } hero) UIManager.Instance.UpdateOrbInfoText(hero.Data, OwnerChain?.ChainLength ?? 0, Special, hero.CurrentState);
    }

    /// A pet taps in the player's place, for more damage or else for gold.
    public void ClickOrb(float dmg, float gold, Color? ringColor = null)
    {
        if (OwnerHero is not { CanCastOrb: true } || !IsMovementEnabled || IsMoving) return;
        if (ringColor is { } color) SetAutoClickRingEffect(color, true);
        if (dmg != 1) OwnerChain?.SetExtraOrbDamageMultiplier(dmg, ringColor);
        else if (gold > 0) OwnerChain?.SetExtraOrbGold(gold, ringColor);
        AlreadyTapped = true;
        Tweens.After(AutoClickDelay, EndAutoClick).Id(this);
    }

    void EndAutoClick()
    {
        // The player was faster and fired the chain by another of its orbs.
        if (OwnerChain is { OrbSkillActivated: true }) return;
        AlreadyTapped = false;
        if (OwnerHero is { CanCastOrb: true }) { OrbButton_OnClick(); return; }
        ResetAutoClickRingEffect(RingFadeTime);
        OwnerChain?.ResetChainOrbsRingEffect();
    }

    public void SetAutoClickRingEffect(Color ringColor, bool showWhiteGlow)
    {
        if (HasGlow) return;
        Tweens.Kill(autoClickRingEffect);
        autoClickRingEffect.Color = ringColor;
        autoClickRingEffect.GameObject.SetActive(true);
        if (!showWhiteGlow) return;
        Tweens.Complete(glowOrbImage);
        glowOrbImage.SetAlpha(0);
        glowOrbImage.FadeTo(1, AutoClickDelay);
    }

    public void ResetAutoClickRingEffect(float fadeTime)
    {
        if (!HasGlow) return;
        autoClickRingEffect.FadeTo(0, fadeTime).OnComplete(HideRing);
        Tweens.Kill(glowOrbImage);
        glowOrbImage.SetAlpha(0);
    }

    void HideRing() => autoClickRingEffect.GameObject.SetActive(false);
}
