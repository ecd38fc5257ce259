namespace Trovanites.Game;

/// Turns the pointer into clicks and holds, and hands drags to the list behind it.
public partial class BaseButton : Component, IPointerDown, IPointerUp, IPointerClick, IDragHandler
{
    public const float MOVE_LIMIT = 50, SIZE_PERCENTAGE = 0.97f, CLICK_COOLDOWN = 0.1f;
    public const int HOLD_COUNT = 3;
    const float QuickestHold = 0.1f, HoldQuickening = 0.7f;
    /// For what is tapped in a fight: a slow tap still counts there.
    public const float FightHoldTime = 0.5f;
    /// What a click tells can be read by then.
    const float TipStays = 2.5f;
    const string OpenTip = "open tip";

    public bool enablePressEffect, enableHoldInvoke, skipHoldInvokePopUpChecking, enableHoldAndClick, findScrollRect, enableScrollMainMenu, enableCloseHudDialogues;
    public Repeats repeats;
    /// It takes gems, dust, souls, talents, a mask or the run, or begins or ends the fight with a boss.
    public bool isDear;
    public ScrollRect? scrollRect;
    /// Seconds that it stays disabled after being shown.
    public float delayEnabling;
    public float holdTime = 0.3f;
    public AudioItem enabledAudio = AudioItem.UI_SELECT, disabledAudio = AudioItem.UI_UNSELECT;

    protected bool isHolding, triggerHold, isClickTriggered, isEnabled = true;
    protected float holdCountdown, holdThreshold;
    int holdCount;
    PointerEvent? drag;
    float dragStartPosition;
    double lastClickTime = -99;
    (Vector3 Free, Vector3 Pressed)? scales;
    Tween? shake;

    public event Action? OnClick, OnRefused;
    public event Action<BaseButton>? OnClickButton;
    public event Action<bool>? OnHold;
    public event Action<bool, BaseButton>? OnHoldButton;

    object? IPointerClick.Series => repeats switch { Repeats.Orbs or Repeats.WayOut => repeats, Repeats.Ignored when !enableHoldAndClick => null, _ => this };
    bool IPointerClick.IsResumed => repeats is Repeats.Orbs or Repeats.Counted || enableHoldAndClick;
    bool IPointerClick.IsDear => isDear;
    public virtual float HoldTime => holdTime;
    /// Clicks of the present hold since it can't become quicker.
    public int QuickClicks => isHolding && holdThreshold <= QuickestHold ? holdCount : 0;
    public virtual bool IsEnabled { get => isEnabled; set => isEnabled = value; }
    public RectTransform GetRect => Rectangle;

    protected override void OnEnabled()
    {
        if (delayEnabling <= 0) return;
        isEnabled = false;
        Tweens.AfterReal(delayEnabling, () => IsEnabled = true).Id(this);
    }

    protected override void OnStart()
    {
        if (findScrollRect) FindScrollRectInParent(Transform.Parent);
    }

    protected override void OnDisabled()
    {
        // What is hidden under a moving finger hears no more of it.
        if (drag != null) OnEndDrag(drag);
        (holdCountdown, isHolding) = (0, false);
        Restore();
    }

    /// Tells something while it is held. A click leaves it there for as long as reading takes, or until another one opens.
    public void AddTip(Action<bool> show)
    {
        OnHold += isHolding =>
        {
            Tweens.Complete(OpenTip);
            show(isHolding);
        };
        OnClick += () =>
        {
            Tweens.Complete(OpenTip);
            show(true);
            Tweens.AfterReal(TipStays, () => { if (this.Exists()) show(false); }).Id(OpenTip);
        };
    }

    public void FindScrollRectInParent(Transform? parent) => scrollRect = parent?.GameObject.GetInParents<ScrollRect>();
    /// Whoever builds a list should let its buttons hand drags on: false for one that would hold them up.
    public bool ValidateFindScrollRect(bool isToggled) => isToggled || Transform.Parent?.GameObject.GetInParents<ScrollRect>() == null;
    /// Before a click that comes without its press.
    public void ResetIsClickTriggered() => isClickTriggered = triggerHold = false;

    public virtual void OnPointerDown(PointerEvent e)
    {
        isClickTriggered = false;
        if (enablePressEffect)
        {
            Restore();
            var free = Transform.LocalScale;
            scales = (free, free * SIZE_PERCENTAGE);
            Transform.LocalScale = scales.Value.Pressed;
        }
        if (enableHoldInvoke) (holdCountdown, holdThreshold, holdCount, isHolding, triggerHold) = (0, HoldTime, 0, true, false);
    }

    /// A button that grew or shrank meanwhile has its size from elsewhere.
    void Restore()
    {
        if (scales is { } s && Transform.LocalScale == s.Pressed) Transform.LocalScale = s.Free;
        scales = null;
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        Restore();
        if (enableHoldInvoke && drag == null) EndHold();
    }

    void EndHold()
    {
        isHolding = false;
        if (!triggerHold) return;
        OnHold.Raise(false);
        OnHoldButton.Raise(false, this);
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        PlayClickAudio();
        CloseHudDialogues();
        if (!IsEnabled) Refuse();
        else if (triggerHold) e.ClickEligible = false;
        else if (!isClickTriggered) TriggerClick();
    }

    /// A closed button answers too. One that can't say why may only be on its way.
    protected void Refuse()
    {
        Shake();
        if (!Explain()) Input.IgnoreClick();
    }

    protected virtual bool Explain()
    {
        OnRefused.Raise();
        return OnRefused != null;
    }

    void Shake()
    {
        if (enablePressEffect && shake is not { IsAlive: true }) shake = Transform.ShakeHead();
    }

    void IPointerClick.OnUnread()
    {
        AudioManager.Instance.PlayAudio(disabledAudio);
        Shake();
    }

    protected void CloseHudDialogues()
    {
        if (enableCloseHudDialogues) HUDUIManager.Living?.CloseDialogues();
    }

    public virtual void TriggerClick()
    {
        isClickTriggered = true;
        if (!enableHoldAndClick && Clock.Real < lastClickTime + CLICK_COOLDOWN) return;
        lastClickTime = Clock.Real;
        OnClick.Raise();
        OnClickButton.Raise(this);
    }

    public virtual void PlayClickAudio() => AudioManager.Instance.PlayAudio(IsEnabled ? enabledAudio : disabledAudio);

    protected override void OnUpdate()
    {
        if (!enableHoldInvoke || !isHolding) return;
        if (!skipHoldInvokePopUpChecking && PopUpManager.Living is { popUpRunning: true }) { EndHold(); return; }
        if (holdCountdown >= holdThreshold && IsEnabled) HoldStep();
        if (holdCount >= HOLD_COUNT && holdThreshold > QuickestHold) (holdCount, holdThreshold) = (0, holdThreshold * HoldQuickening);
        holdCountdown += Clock.Delta;
    }

    void HoldStep()
    {
        (holdCountdown, holdCount) = (0, holdCount + 1);
        if (enableHoldAndClick)
        {
            PlayClickAudio();
            TriggerClick();
        }
        else if (!triggerHold)
        {
            PlayClickAudio();
            triggerHold = true;
            OnHold.Raise(true);
            OnHoldButton.Raise(true, this);
        }
    }

    /// The list that it stands in, else the menu's panel.
    IDragHandler? DragTarget =>
        scrollRect != null ? scrollRect : enableScrollMainMenu && UIManager.Living is { } ui ? ui.MenuDrag : GameObject.GetInParents<InputDetector>();

    public virtual void OnBeginDrag(PointerEvent e)
    {
        (drag, dragStartPosition) = (e, e.Position.Y);
        e.PressTarget = null;
        e.ClickEligible = false;
        Restore();
        DragTarget?.OnBeginDrag(e);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (enableHoldInvoke && isHolding && MathF.Abs(e.Position.Y - dragStartPosition) > MOVE_LIMIT) EndHold();
        DragTarget?.OnDrag(e);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (enableHoldInvoke && isHolding) EndHold();
        drag = null;
        DragTarget?.OnEndDrag(e);
    }
}
