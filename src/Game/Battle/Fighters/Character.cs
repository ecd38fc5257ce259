/*
 * Runs the life of a fighter. Init hooks it to its stat container once and leaves it Inactive,
 * Activate makes it Alive with fresh stats, and Deactivate takes it off its position again. These
 * changes of state go through UpdateState, which tells the listeners of OnStateChanged. OnUpdate
 * drives the attack and heal timers, and OnDestroyed undoes the subscriptions made by Init.
 */
namespace Trovanites.Game;

/// A fighter on the battle ground: hero or monster.
public partial class Character : Component
{
    public enum State { Uninitialized, Inactive, Alive, Dead }
    public enum AttackType { Normal, Skill, Ulti }

    protected bool isInit;
    protected PositionCharacter? assignedPosition;

    public State CurrentState { get; private set; }
    public ITargetProvider EnemyTargetProvider { get; private set; } = null!;
    public ITargetProvider AllyTargetProvider { get; private set; } = null!;
    /// The last one whose hit reached this fighter.
    public Character? LastAttacker { get; private set; }
    public StatModifierContainer StatContainer => statContainer;

    /// Where shots aim.
    public Vector3 BodyPoint => bodyPointTransform.Exists() ? bodyPointTransform.Position : Transform.Position;
    public Transform? HeadPoint => headPointTransform;

    /// False when the fighter is set up already; overrides stop then.
    public virtual bool Init(ITargetProvider enemyTargetProvider, ITargetProvider allyTargetProvider)
    {
        // A second call must not go on, or the handlers below would be subscribed twice and run
        // twice for each event.
        if (isInit) return false;
        (EnemyTargetProvider, AllyTargetProvider) = (enemyTargetProvider, allyTargetProvider);
        statContainer.OnStatsUpdated += StatContainer_OnStatsUpdated;
        statContainer.OnBuffsRemoved += StatContainer_OnBuffsRemoved;
        UpdateState(State.Inactive);
        foreach (var visual in debuffEffects) visual.debuffEffect?.GameObject.SetActive(false);
        ToggleStaticChainHitEffect(false);
        ResetBuffIcons();
        isInit = true;
        return true;
    }

    public virtual void Activate()
    {
        // Stats come first, since the refill below reads MaxHealth. Listeners of the state change
        // are called before that refill and still see the old health.
        RecalculateStats();
        UpdateState(State.Alive);
        // A fighter restored from a save keeps the health it was given.
        if (!isLoadSaveData) CurrentHealth = MaxHealth;
        ResetAttackTimer();
        (TargetDeath, LastAttacker) = (false, null);
        UpdateHealthBar(false);
    }

    public virtual void Deactivate()
    {
        UpdateState(State.Inactive);
        LeavePosition();
    }

    /// Somebody else may stand there by now.
    protected void LeavePosition()
    {
        // The position is freed only while it still names this fighter; otherwise the newcomer
        // would be thrown out.
        if (assignedPosition?.AssignedCharacter == this) assignedPosition.AssignedCharacter = null;
    }

    /// <summary>
    /// Returns false and raises nothing when the state stays the same, so listeners hear of real
    /// changes only. The new state is stored before the event, and the old one is passed along.
    /// </summary>
    public virtual bool UpdateState(State state)
    {
        if (state == CurrentState) return false;
        var old = CurrentState;
        CurrentState = state;
        OnStateChanged.Raise(this, old, state);
        return true;
    }

    protected override void OnUpdate()
    {
        TickAttack();
        TickHeal();
    }

    protected override void OnDestroyed()
    {
        if (!statContainer.Exists()) return;
        statContainer.OnStatsUpdated -= StatContainer_OnStatsUpdated;
        statContainer.OnBuffsRemoved -= StatContainer_OnBuffsRemoved;
    }
}
