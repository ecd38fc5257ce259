namespace Trovanites.Game;

partial class Hero
{
    const float FaintLink = 0.5f;
    static readonly Color Faint = new(0.5f, 0.5f, 0.5f);

    /// Skills that wait for the end of another one's animation.
    abstract class QueuedAction
    {
        public abstract void Activate();
    }

    sealed class QueuedOrbSkill(HeroOrbSkill? skill, OrbChain.Data data) : QueuedAction
    {
        public override void Activate() => skill?.Activate(data);
    }

    sealed class QueuedUltimateSkill(HeroUltimateSkill? skill) : QueuedAction
    {
        public override void Activate() => skill?.Activate();
    }

    readonly Queue<QueuedAction> queuedActions = new();

    /// His orbs can't be used.
    public bool ForceDisableOrbCast { get; set; }

    public virtual bool CanCastOrb =>
        !ForceDisableOrbCast && CurrentActionState is ActionState.Idle or ActionState.AttackAnimation or ActionState.SkillAnimation or ActionState.Dead;

    public int MaxChainLength
    {
        get => DebugTools.UnlockMaxChainLength ? DebugTools.maxChain : field;
        set
        {
            if (field == value) return;
            field = value;
            OnMaxChainLengthUpdated.Raise(this);
        }
    } = 1;

    public Sprite? OrbSprite => CurrentState == State.Dead ? heroSettings.HeroDeathOrbSprite : heroSettings.OrbSprite;
    public Color OrbTint => CanCastOrb ? Color.White : Faint;
    public bool CanActivateOrb => CanCastOrb;
    public bool CanChain => true;
    public Color OrbChainColor => heroSettings.LinkColor.WithAlpha(CanCastOrb ? 1 : FaintLink);
    public bool CanConvertSpecial => true;
    public double PowerAdjacentOrbStat => GetLocalAndGlobalStatAmount(StatModifier.Type.PowerAdjacentOrb);
    public AudioItem OrbClickAudio => AudioItem.SFX_ORB_CLICK;
    public void ActivateOrbChain(OrbChain.Data data) => TriggerOrb(data);

    public void TriggerOrbStateChanged() => OnOrbStateChanged.Raise();

    /// Hits with an orb skill. Other chains may have been fired since this one.
    public void Strike(Character target, int chainLength, float damageMultiplier) =>
        Attack(target, new(this, AttackType.Skill, AttackDamage * damageMultiplier) { Chain = chainLength });

    /// A chain of his orbs was fired.
    public void TriggerOrb(OrbChain.Data data)
    {
        if (CurrentState == State.Alive)
        {
            ActivateOrbSkill(data);
            OnOrbTriggered.Raise(this, data);
            if (!IsUltiActive) ChargeUltimate(GetLocalAndGlobalStatAmount(StatModifier.Type.UltimateChargeIncrease) * data.UltimateChargeIncrease);
        }
        else if (CurrentState == State.Dead) ReviveCountdown -= data.ReviveTimerReduction;
        OnOrbTriggeredOnAllState.Raise(this, data);
        if (data.ExtraGoldPercent > 0) CoinBurst.Drop(data.ExtraGoldPercent, Transform.Position);
    }

    /// What rounding has left of the chains before. A few percent more would otherwise do nothing for short ones.
    double uncharged;

    void ChargeUltimate(double charge)
    {
        charge += uncharged;
        int whole = (int)Math.Round(charge);
        uncharged = charge - whole;
        UltimateCharge += whole;
    }

    public virtual void ActivateOrbSkill(OrbChain.Data data)
    {
        if (DebugTools.QueueOrbSkill && IsCasting) queuedActions.Enqueue(new QueuedOrbSkill(orbSkill, data));
        else orbSkill?.Activate(data);
    }

    /// As if a chain of this length had been fired, with nothing else to it.
    public void ActivateOrbSkillSpecial(int length) => ActivateOrbSkill(new() { Length = length, OrbAttackDamageMultiplier = 1 });

    public virtual void ActivateUltimateSkill()
    {
        if (DebugTools.QueueOrbSkill && IsCasting) queuedActions.Enqueue(new QueuedUltimateSkill(ultimateSkill));
        else ultimateSkill?.Activate();
    }

    /// A chain tapped meanwhile comes first; the end of its cast brings the next.
    void StartWaitingAction()
    {
        if (!IsCasting) StartQueuedAction();
    }

    /// One for each animation that ends. The dead don't cast.
    void StartQueuedAction()
    {
        if (CurrentState == State.Alive && queuedActions.TryDequeue(out var next)) next.Activate();
    }
}
