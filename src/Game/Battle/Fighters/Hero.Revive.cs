/*
 * Carries a hero from death back to life. Die starts the countdown, TickRevive runs it down, and
 * ReviveCountdownTick fills his health and calls Rise, which restores both states and tells the
 * listeners. DecreaseReviveCountdown shortens the wait, while SpecialRevive and
 * CheckAliveBeforePrestige skip it.
 */
namespace Trovanites.Game;

partial class Hero
{
    const float SafeAfterRevival = 3;

    /// Seconds until a dead hero returns.
    public float ReviveCountdown { get; set; }
    /// How much of the wait is over.
    public virtual float ReviveCountdownPercentage => ReviveDuration > 0 ? 1 - ReviveCountdown / ReviveDuration : 1;

    public override bool Die()
    {
        if (!base.Die()) return false;
        UpdateActionState(ActionState.Dead);
        StartReviveTimer();
        ShowUltimateFrame();
        return true;
    }

    protected virtual void StartReviveTimer() => ReviveCountdown = ReviveDuration;

    void TickRevive()
    {
        // At a speed of 1.5 a wait of 30 seconds takes 20. The hero returns only below zero, not
        // at exactly zero.
        ReviveCountdown -= Clock.Delta * ReviveSpeed;
        if (ReviveCountdown < 0) ReviveCountdownTick(true);
        UpdateReviveBar();
    }

    public virtual void ReviveCountdownTick(bool showVisualEffect)
    {
        ApplyTemporaryInvulnerability(SafeAfterRevival, showVisualEffect);
        CurrentHealth = MaxHealth;
        Rise();
    }

    void Rise()
    {
        // Comes first, since the revive bar reads this state and queued skills start only for the
        // living.
        UpdateState(State.Alive);
        UpdateActionState(ActionState.Idle);
        UpdateReviveBar();
        ShowUltimateFrame();
        PlayReviveAnimation();
        TargetDeath = false;
        // Skills still queued from before his death wait until the revive animation is over.
        if (queuedActions.Count > 0) Call(StartWaitingAction, heroSettings.ReviveAnimationAsset?.Duration ?? 0);
        OnRevived.Raise(this);
    }

    /// True when that revived him.
    public bool DecreaseReviveCountdown(float seconds)
    {
        ReviveCountdown -= seconds;
        bool revives = ReviveCountdown < 0;
        if (revives) ReviveCountdownTick(true);
        UpdateReviveBar();
        return revives;
    }

    /// Raises a dead hero; heals and shields any.
    public void SpecialRevive(Character? caster, float invulTime, Color? shieldColor)
    {
        if (CurrentState == State.Dead) Rise();
        ApplyTemporaryInvulnerability(invulTime, true);
        ReceiveHeal(caster, 1);
        ReceiveShield(caster, 1, shieldColor);
    }

    public void CheckAliveBeforePrestige()
    {
        if (CurrentState != State.Dead) return;
        ReviveCountdownTick(false);
        ReviveCountdown = -1;
        UpdateReviveBar();
    }

    /// <summary>
    /// With 12 of 30 seconds left the bar stands at 1 - 12 / 30 = 0.6; for a hero who isn't dead it
    /// is empty.
    /// </summary>
    protected virtual void UpdateReviveBar() => reviveBar?.Value = CurrentState == State.Dead ? ReviveCountdownPercentage : 0;
}
