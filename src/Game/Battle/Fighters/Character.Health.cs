namespace Trovanites.Game;

partial class Character
{
    /// Saved health and shield still wait for the fighter's next activation.
    protected bool isLoadSaveData;
    protected BigFloat saveHealth, saveShield;
    BigFloat currentHealth, maxHealth, currentShield, healedBeforeDeath;

    /// Reaching 0 kills a living fighter.
    public virtual BigFloat CurrentHealth
    {
        get => currentHealth;
        set
        {
            currentHealth = Within(value, MaxHealth);
            UpdateHealthBar(currentHealth < maxHealth);
            OnHealthUpdated.Raise(this);
            if (currentHealth <= 0) Die();
        }
    }

    /// What a living fighter gains here it gains in health too.
    public virtual BigFloat MaxHealth
    {
        get => maxHealth;
        set
        {
            if (value < 1) value = 1;
            if (CurrentState == State.Alive)
            {
                float shield = CurrentShieldPercentage;
                FollowMaxHealth(value);
                if (HasShield)
                {
                    CurrentShield = MaxShield * shield;
                    UpdateShieldBar(true);
                }
                UpdateHealthBar(true);
            }
            else maxHealth = value;
            OnHealthUpdated.Raise(this);
        }
    }

    /// In this frame: the highest maximum, and health that a lower one has cut off.
    BigFloat highestMax, cutOff;
    long changedInFrame = -1;

    /// A bonus that is exchanged goes and comes within a frame. Only what is more than before heals, and what was cut off comes back only as far as the maximum rises.
    void FollowMaxHealth(BigFloat value)
    {
        if (changedInFrame != Clock.Frame) (changedInFrame, highestMax, cutOff) = (Clock.Frame, maxHealth, 0);
        var gain = isLoadSaveData ? 0 : BigFloat.Max(value - highestMax, 0);
        var back = BigFloat.Min(cutOff, BigFloat.Max(value - maxHealth, 0));
        var health = CurrentHealth + back + gain;
        var kept = BigFloat.Min(health, value);
        (maxHealth, highestMax, cutOff) = (value, BigFloat.Max(highestMax, value), cutOff - back + health - kept);
        if (kept != CurrentHealth) CurrentHealth = kept;
    }

    public virtual BigFloat CurrentShield
    {
        get => currentShield;
        set
        {
            bool gained = !HasShield && value > 0;
            currentShield = Within(value, MaxShield);
            UpdateShieldBar(true);
            OnShieldUpdated.Raise(this);
            if (gained)
            {
                OnShieldGained.Raise(this);
                RecalculateStats();
                RecalculateHealPerSecond();
                RecalculateDamageReduction();
            }
            if (HasShield) return;
            RecalculateHealPerSecond();
            RecalculateDamageReduction();
        }
    }

    public virtual BigFloat MaxShield => MaxHealth;
    public virtual float CurrentHealthPercentage => maxHealth > 0 ? (CurrentHealth / MaxHealth).ToFloat() : 1;
    public virtual float CurrentShieldPercentage => maxHealth > 0 ? (CurrentShield / MaxShield).ToFloat() : 0;
    public bool HasShield => currentShield > 0;

    static BigFloat Within(BigFloat value, BigFloat most) => BigFloat.Round(BigFloat.Max(BigFloat.Min(value, most), BigFloat.ZERO));

    public virtual bool Suicide()
    {
        if (CurrentState != State.Alive) return false;
        CurrentHealth = 0;
        return true;
    }

    public virtual bool ReduceHealth()
    {
        if (CurrentState != State.Alive) return false;
        CurrentHealth *= 0.5f;
        return true;
    }

    /// What rounding has left of small heals. It comes with the next one.
    BigFloat unhealed;

    /// `healPercentage` is a share of the maximum health.
    public virtual bool ReceiveHeal(Character? healer, float healPercentage, bool overhealToShield = false, bool playEffect = true, bool showText = true)
    {
        if (CurrentState != State.Alive) return false;
        var heal = MaxHealth * healPercentage;
        var overheal = overhealToShield ? CurrentHealth + heal - MaxHealth : BigFloat.ZERO;
        var whole = BigFloat.Round(heal + unhealed);
        unhealed += heal - whole;
        CurrentHealth += whole;
        healedBeforeDeath += heal;
        if (playEffect) healEffect?.PlayEffect();
        if (showText) ShowSoftText(FloatingTextManager.FloatingTextType.Heal, heal);
        if (overheal >= 1) ReceiveShieldExact(healer, overheal);
        return true;
    }

    /// `shieldPercentage` is a share of the maximum shield.
    public virtual void ReceiveShield(Character? caster, float shieldPercentage, Color? shieldColor = null)
    {
        if (CurrentState != State.Alive) return;
        ReceiveShieldExact(caster, MaxShield * shieldPercentage);
        ActivateShield(shieldColor);
    }

    public virtual void ReceiveShieldExact(Character? caster, BigFloat exactShieldIncrease)
    {
        if (CurrentState != State.Alive) return;
        CurrentShield += exactShieldIncrease;
        ShowSoftText(FloatingTextManager.FloatingTextType.ReceiveShield, exactShieldIncrease);
    }

    /// The share of the maximum health that comes back every second.
    public virtual float HealPerSecond { get; set; }
    float healCountdown;

    void TickHeal()
    {
        if (HealPerSecond <= 0) return;
        healCountdown += Clock.Delta;
        if (healCountdown < 1) return;
        healCountdown = 0;
        ReceiveHeal(this, HealPerSecond);
        OnHealPerSecondHealed.Raise();
    }

    public virtual bool Die()
    {
        if (CurrentState != State.Alive) return false;
        UpdateState(State.Dead);
        statContainer.ClearBuffs(false);
        IsTauntActive = false;
        PlayDeathAnimation();
        foreach (var visual in debuffEffects)
            if (visual.debuffEffect is { } effect && effect.GameObject.ActiveSelf) effect.Stop();
        ToggleStaticChainHitEffect(false);
        OnDeath.Raise(this);
        AfterDeath.Raise(this);
        return true;
    }
}
