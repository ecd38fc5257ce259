namespace Trovanites.Game;

partial class Character
{
    /// Whoever listens to `OnPreDeath` can keep the fighter alive.
    public sealed class PreDeathEventArgs : EventArgs
    {
        public bool IsPreventDeath;
        /// Seconds.
        public float invulDuration;
        public bool playInvulEffect;
    }

    public event Action<Character, PreDeathEventArgs>? OnPreDeath;
    /// After everybody has heard of the death. What a fighter has only while he lives goes now, so that answers to his death still count it.
    public event Action<Character>? AfterDeath;
    public event Action<Character>? OnDeath, OnHealthUpdated, OnShieldUpdated, OnShieldGained;
    /// With the attacker.
    public event Action<Character, Character>? OnShieldBroken;
    /// With the target.
    public event Action<Character, Character>? OnAutoAttackTriggered;
    public event Action<Character>? OnCriticalAttack;
    /// With the attacker and all that was dealt.
    public event Action<Character, Character, BigFloat>? OnDamageReceived;
    /// Not by burns.
    public event Action<Character, Blow>? OnStruck;
    /// With the attacker.
    public event Action<Character, Character>? OnDodged;
    public event Action<Character, Character, AttackType>? OnAttackHit;
    /// With the target, if there was one.
    public event Action<Character, Character?, AttackType>? OnAttackMissed;
    public event Action<Character>? OnStunned, OnTauntActivated, OnTauntDeactivated;
    /// With the old state and the new one.
    public event Action<Character, State, State>? OnStateChanged;
    public event Action<Character, BuffType>? OnBuffGained, OnBuffRemoved;
    /// With the one killed.
    public event Action<Character, Character>? OnKilledByOrbSkill;
    /// After every attack that didn't land as a critical one.
    public event Action<Character>? OnCriticalMissed;
    /// Asked with the attacker before a hit counts; true cancels it. The last answer holds.
    public event Func<Character?, bool>? BeforeDamageReceive;
    public event Action? OnHealPerSecondHealed;
    /// With whoever did it.
    public event Action<Character, Character>? OnDeathByAttacker, OnDebuffed;

    bool IsHitCancelled(Character? attacker)
    {
        if (BeforeDamageReceive == null) return false;
        bool cancelled = false;
        foreach (var handler in Delegate.EnumerateInvocationList(BeforeDamageReceive))
            if (Events.Lives(handler)) try { cancelled = handler(attacker); } catch (Exception e) { Log.Fault(e, handler.Target); }
        return cancelled;
    }
}
