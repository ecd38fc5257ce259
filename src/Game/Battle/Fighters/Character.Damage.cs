/*
 * Takes a hit from its arrival to the loss of shield and health. ReceiveDamage packs its arguments
 * into a Blow, and Receive decides in a fixed order whether the hit is redirected, dodged or
 * cancelled before it works out the numbers. Take then spends the shield and after it the health,
 * and TakeLethal gives listeners a chance to prevent a death. The events about the hit follow once
 * the loss is booked.
 */
using Stat = Trovanites.Rules.StatModifier.Type;
using TextType = Trovanites.Game.FloatingTextManager.FloatingTextType;

namespace Trovanites.Game;

partial class Character
{
    const float RedirectShare = 0.5f;

    /// `landed`: the hit was taken, also when it did no harm. `redirected`: an ally took it.
    public (bool landed, bool redirected) ReceiveDamage(Character? attacker, AttackType attackType, BigFloat damage, bool isCritical = false, bool isRedirect = false,
        Element element = Element.Neutral, double elementDamageMultiplier = 0, bool isStatic = false, bool isBurn = false) =>
        Receive(new(attacker, attackType, damage)
        {
            IsCritical = isCritical, IsRedirected = isRedirect, Element = element, ElementalDamage = elementDamageMultiplier, IsStatic = isStatic, IsBurn = isBurn,
        });

    protected virtual (bool landed, bool redirected) Receive(Blow blow)
    {
        if (CurrentState != State.Alive || GameManager.IsRunOver) return (false, blow.IsRedirected);
        // The redirect is rolled before the dodge, so a hit passed on can't be dodged here. The
        // ally runs its own checks on it: of 100 damage it is sent 50.
        if (RandomEx.Chance01(RedirectDamageChance) && AllyTargetProvider.GetSingleTargetExcluding(this, true) is { } ally)
        {
            ShowWord(TextType.Redirect);
            // Its element stays behind.
            return ally.Receive(blow with { Damage = blow.Damage * RedirectShare, IsRedirected = true, Element = Element.Neutral, IsStatic = false, IsBurn = false });
        }
        var attacker = blow.Attacker;
        if (RandomEx.Chance01(DodgeChance))
        {
            if (attacker != null) OnDodged.Raise(this, attacker);
            ShowWord(TextType.Dodged);
            return (false, blow.IsRedirected);
        }
        // A cancelled hit still counts as landed, but it does no damage and raises no damage
        // events.
        if (IsHitCancelled(attacker)) return (true, blow.IsRedirected);

        var text = blow.IsCritical ? TextType.Critical : TextType.TakeDamage;
        BigFloat hit = 0, elemental = 0, frost = 0;
        // An invulnerable fighter skips the numbers, not the rest: the hit goes on with 0 and
        // still counts as landed.
        if (!IsInvulnerable)
        {
            hit = Reduce(blow.Damage, attacker);
            if (IsStaticActive && !blow.IsStatic) PlayStaticChainEffect(attacker, blow.Type);
            if (blow.Element != Element.Neutral)
            {
                // The extra damage is at least 1: a hit of 40 at 0.25 adds 10, a hit of 2 adds 1
                // and not 0.5. Without a multiplier the element changes only the kind of text.
                if (blow.ElementalDamage != 0) elemental = BigFloat.Max(hit * blow.ElementalDamage, BigFloat.ONE);
                else text = TextOf(blow.Element);
            }
            // Has to come before the next two lines, which scale `hit` itself. A hit of 200 adds
            // 20 when the increase is 1.
            if (IsFrostActive) frost = hit * FROST_DMG * ElementalIncrease(attacker, Stat.IceDamageIncrease);
            if (blow.IsStatic) hit *= ElementalIncrease(attacker, Stat.ElectricDamageIncrease);
            if (blow.IsBurn) hit *= ElementalIncrease(attacker, Stat.FireDamageIncrease);
        }
        // All three parts shrink by the same share, so the numbers shown still add up to what is
        // taken.
        if (ShareTaken(hit + elemental + frost) is < 1 and var share) (hit, elemental, frost) = (hit * share, elemental * share, frost * share);
        // Set before Take, which names LastAttacker as the killer. A later hit without an attacker
        // therefore credits the last one known.
        if (attacker != null) LastAttacker = attacker;
        var total = hit + elemental + frost;
        Take(total, attacker);
        if (attacker != null) OnDamageReceived.Raise(this, attacker, total);
        if (!blow.IsBurn) OnStruck.Raise(this, blow);
        ShowDamage(text, hit, blow.Element, elemental, frost);
        return (true, blow.IsRedirected);
    }

    /// What of a hit gets through to the fighter.
    protected virtual double ShareTaken(BigFloat total) => 1;

    BigFloat Reduce(BigFloat damage, Character? attacker)
    {
        // With a DamageReduction of 0.8 a hit of 100 becomes 80.
        var hit = damage * DamageReduction;
        if (attacker != null && attacker.statContainer.HasDebuffs)
        {
            hit *= GetLocalAndGlobalStatAmount(Stat.DamageReceivedReduceFromDebuffEnemy);
            if (attacker.IsBurnActive || attacker.IsFrostActive || attacker.IsStaticActive) hit *= GetLocalAndGlobalStatAmount(Stat.DamageReceivedReductionFromElementalEffectEnemies);
        }
        // At 1000 maximum health and a cap of 0.3 a hit of 500 becomes 300. Elemental and frost
        // damage are added later, on top of the cap.
        return DamageCap > 0 ? BigFloat.Min(hit, MaxHealth * DamageCap) : hit;
    }

    /// Without an attacker the whole team's bonuses count.
    static double ElementalIncrease(Character? attacker, Stat ofElement)
    {
        if (attacker != null) return attacker.ElementalDamageIncrease;
        // Without the global stats the factor is 1 and leaves the damage as it is.
        if (!GlobalStatManager.isInstanceReady) return 1;
        var global = GlobalStatManager.Instance;
        return global.GetStatAmount(Stat.ElementalDamageIncrease) * global.GetStatAmount(Stat.GlobalElementalDamageIncrease) * global.GetStatAmount(ofElement);
    }

    /// The shield first.
    protected void Take(BigFloat total, Character? attacker)
    {
        if (HasShield && CurrentShield >= total)
        {
            CurrentShield -= total;
            PlayBarFlashEffect(shieldBarShaderController);
            return;
        }
        // Remembered now, because HasShield turns false as soon as the shield is set to 0.
        bool breaksShield = HasShield;
        // A shield of 30 against 100 leaves 70 for the health. Without a shield the whole hit is
        // left.
        var rest = total - CurrentShield;
        if (breaksShield) CurrentShield = 0;
        if (CurrentHealth > rest) CurrentHealth -= rest;
        else
        {
            TakeLethal(rest);
            // Asks again, since a listener may have prevented the death or healed the fighter
            // enough to survive.
            if (CurrentHealth <= 0 && LastAttacker != null) OnDeathByAttacker.Raise(this, LastAttacker);
        }
        if (breaksShield) PlayBarFlashEffect(shieldBarShaderController);
        PlayBarFlashEffect(healthBarShaderController);
        if (!breaksShield) return;
        if (attacker != null) OnShieldBroken.Raise(this, attacker);
        // The setter of the shield, on reaching 0, renews healing and damage reduction but not
        // attack damage, which has a bonus that needs a shield.
        RecalculateStats();
    }

    void TakeLethal(BigFloat amount)
    {
        var args = new PreDeathEventArgs();
        // ReceiveHeal adds to this, so after the event it holds just what the listeners have
        // healed.
        healedBeforeDeath = 0;
        OnPreDeath.Raise(this, args);
        if (args.IsPreventDeath)
        {
            // Counts as if the hit had taken everything and the heals came after it: 40 healed
            // leaves 41. The setter still holds it to the maximum.
            CurrentHealth = healedBeforeDeath + 1;
            ApplyTemporaryInvulnerability(args.invulDuration, args.playInvulEffect);
        }
        else CurrentHealth -= amount;
    }
}
