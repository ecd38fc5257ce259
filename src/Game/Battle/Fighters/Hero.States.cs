/*
 * Decides what the hero is doing and what follows from a change. UpdateActionState is the one way
 * to set CurrentActionState; it fades the bars, restarts the attack timer, and at the end of a
 * cast starts the next queued skill. ActionStateCheck ends casts that last too long.
 */
namespace Trovanites.Game;

partial class Hero
{
    public enum ActionState { Inactive, Idle, AttackAnimation, SkillAnimation, Stunned, UltimateAnimation, Dead }

    const float StuckAfter = 4;

    float castTime;

    public ActionState CurrentActionState { get; private set; }
    public bool IsCasting => CurrentActionState is ActionState.SkillAnimation or ActionState.UltimateAnimation;

    public override bool UpdateState(State state)
    {
        // Read before the base call changes it.
        bool lay = CurrentState == State.Dead;
        if (!base.UpdateState(state)) return false;
        if (lay || state == State.Dead) PlaceBars(isAtOnce: false);
        OnOrbStateChanged.Raise();
        return true;
    }

    public virtual bool UpdateActionState(ActionState state)
    {
        if (state == CurrentActionState) return false;
        bool wasCasting = IsCasting, wasUltimate = CurrentActionState == ActionState.UltimateAnimation;
        CurrentActionState = state;
        castTime = 0;
        if (wasCasting != IsCasting) FadeBars(IsCasting);
        if (state == ActionState.Idle) ResetAttackTimer();
        if (wasCasting)
        {
            // Death leaves the queue untouched for Rise to pick up, and only breaks off an
            // ultimate.
            if (state != ActionState.Dead) StartQueuedAction();
            else if (wasUltimate) AbortUltimate();
        }
        OnActionStateUpdated.Raise(this);
        OnOrbStateChanged.Raise();
        return true;
    }

    /// A cast whose animation never came to its end.
    void ActionStateCheck()
    {
        castTime += Clock.Delta;
        if (castTime < StuckAfter) return;
        ForceDisableOrbCast = false;
        Log.Warning($"Stuck in {CurrentActionState} for more than 4 seconds");
        // The ultimate is aborted and the idle animation set before the state changes, because the
        // change may start a queued skill with an animation of its own.
        if (CurrentActionState == ActionState.UltimateAnimation) AbortUltimate();
        PlayAnimation(heroSettings.IdleAnimationAsset, true);
        UpdateActionState(ActionState.Idle);
    }

    void AbortUltimate()
    {
        if (IsUltiActive) ultimateSkill?.Abort();
    }
}
