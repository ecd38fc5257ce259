/*
 * Deals the damage of burn and static over time and switches the particles of conditions. A burn
 * is a routine that hits its own fighter again and again. Static waits until the charged fighter
 * is hit; Receive then calls PlayStaticChainEffect, which sends a bolt to each ally. Both come
 * back through ReceiveDamage with a flag that tells Receive what kind of hit it is.
 */
namespace Trovanites.Game;

/// Burn and static, and how conditions look.
partial class Character
{
    /// <summary>
    /// The three damage values are factors on a hit. FROST_SLOW is taken off the attack speed bonus
    /// instead.
    /// </summary>
    public const float BURN_DMG = 0.5f, FROST_DMG = 0.1f, STATIC_DMG = 0.1f, FROST_SLOW = 0.2f;
    /// Units a second.
    public const float STATIC_CHAIN_MOVE_SPEED = 2000;

    BigFloat staticDmg;

    public virtual void ApplyBurn(Character? attacker, float duration, BigFloat? dmg = null) => StartRoutine(Burn(attacker, duration, dmg));

    /// Hurts at once and then every second. Several burns go on side by side.
    protected virtual IEnumerator<Wait> Burn(Character? attacker, float duration, BigFloat? dmg)
    {
        // A duration of 3 gives three hits, and 2.5 does too, since 2 is still below it. The
        // attacker's damage is read anew for each hit; `dmg` counts when there is no attacker, and
        // without either the burn ends.
        for (int i = 0; i < duration && (attacker?.AttackDamage ?? dmg) is { } damage; i++)
        {
            ReceiveDamage(attacker, AttackType.Normal, damage * BURN_DMG, element: Element.Fire, isBurn: true);
            // Holds the burn while fighters wait, and the second starts after that.
            yield return Wait.Until(static () => !GameManager.FightersWait);
            yield return Wait.Seconds(1);
        }
    }

    /// What bolts to this fighter's allies carry while it is charged.
    public virtual void ApplyStatic(BigFloat dmg) => staticDmg = dmg;

    public void PlayStaticChainEffect(Character? attacker, AttackType attackType)
    {
        foreach (var ally in AllyTargetProvider.GetAllTargets(false)) if (ally != this) SendBolt(ally, attacker, attackType);
    }

    void SendBolt(Character ally, Character? attacker, AttackType attackType)
    {
        var bolt = EffectManager.Living?.CreateStaticChainEffect(BodyPoint);
        // 500 units take 0.25 s. The bolt flies to where the ally stood at the start.
        float duration = Vector3.Distance(BodyPoint, ally.BodyPoint) / STATIC_CHAIN_MOVE_SPEED;
        bolt?.Play();
        bolt?.Transform.MoveTo(ally.BodyPoint, duration).Ease(Ease.Linear);
        Tweens.After(duration, () =>
        {
            bolt?.Stop();
            // The ally may have died while the bolt was on its way.
            if (ally.CurrentState != State.Alive) return;
            ally.ToggleStaticChainHitEffect(true);
            // `staticDmg` is read on arrival. `isStatic` keeps a charged ally from sending bolts
            // of its own, which could otherwise go back and forth without end. The damage lands
            // even if no bolt could be made.
            ally.ReceiveDamage(attacker, attackType, staticDmg * STATIC_DMG, element: Element.Electric, isStatic: true);
        });
    }

    public void ToggleStaticChainHitEffect(bool on) => Toggle(staticChainHitEffect, on);

    public virtual void ToggleDebuffEffects(StatModifier.Type statType, bool toggle) => Toggle(GetDebuffVisualEffect(statType)?.debuffEffect, toggle);

    public DebuffVisualEffect? GetDebuffVisualEffect(StatModifier.Type statType)
    {
        foreach (var visual in debuffEffects) if (visual.debuffType == statType) return visual;
        // Conditions without particles, such as blindness, end here, and Toggle does nothing with
        // the null.
        return null;
    }

    static void Toggle(ParticleSystem? effect, bool on)
    {
        if (!on) { effect?.Stop(); return; }
        // The object has to be active before its particles can play. Switching off stops them and
        // leaves the object active.
        effect?.GameObject.SetActive(true);
        effect?.Play();
    }

    public virtual void ToggleInvulnerableEffect(bool toggle, float duration)
    {
        if (toggle) invulnerableEffect?.PlayEffect(duration);
        else invulnerableEffect?.StopEffect();
    }
}
