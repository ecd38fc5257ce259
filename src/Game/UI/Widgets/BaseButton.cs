namespace Trovanites.Game;

/// Turns the pointer into clicks and holds.
public partial class BaseButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    public const float SIZE_PERCENTAGE = 0.97f, CLICK_COOLDOWN = 0.1f;

    public bool enablePressEffect, enableHoldInvoke;
    public float holdTime = 0.3f;
    public AudioItem enabledAudio = AudioItem.UI_SELECT, disabledAudio = AudioItem.UI_UNSELECT;
    protected bool isHolding, triggerHold, isClickTriggered;
    protected float holdCountdown;
    double lastClickTime = -99;

    public event Action? OnClick;
    public event Action<BaseButton>? OnClickButton;
    public event Action<bool>? OnHold;

    public virtual bool IsEnabled { get; set; } = true;

    public virtual void OnPointerDown(PointerEvent e)
    {
        isClickTriggered = triggerHold = false;
        if (enablePressEffect) Transform.LocalScale *= SIZE_PERCENTAGE;
        (isHolding, holdCountdown) = (enableHoldInvoke, 0);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (enablePressEffect) Transform.LocalScale /= SIZE_PERCENTAGE;
        isHolding = false;
        if (triggerHold) OnHold.Raise(false);
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        PlayClickAudio();
        if (IsEnabled && !triggerHold && !isClickTriggered) TriggerClick();
    }

    public virtual void TriggerClick()
    {
        isClickTriggered = true;
        if (Clock.Real < lastClickTime + CLICK_COOLDOWN) return;
        lastClickTime = Clock.Real;
        OnClick.Raise();
        OnClickButton.Raise(this);
    }

    protected virtual void PlayClickAudio() => AudioManager.Instance.PlayAudio(IsEnabled ? enabledAudio : disabledAudio);

    protected override void OnUpdate()
    {
        if (!isHolding || triggerHold || !IsEnabled) return;
        holdCountdown += Clock.Delta;
        if (holdCountdown < holdTime) return;
        triggerHold = true;
        OnHold.Raise(true);
    }

    protected override void OnDisabled() => isHolding = false;
}
