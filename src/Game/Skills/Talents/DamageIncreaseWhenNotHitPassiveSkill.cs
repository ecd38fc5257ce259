/*
 * Runs a timer each update and grants more attack damage once it reaches `Seconds`. A hit that
 * hurts while the bonus is on sets the timer to 0, and the wait begins anew.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// More damage after a while, until the next hit hurts the hero.
public sealed class DamageIncreaseWhenNotHitPassiveSkill : StatPassiveSkill
{
    internal float baseDamageIncreasePercentage = 0.25f, damageIncreasePercentagePerLevel = 0.05f, noHitDuration = 8, noHitDurationPerLevel = 0.3f;
    float noHitTimer;

    TalentValue Damage => TalentValue.Percent(baseDamageIncreasePercentage + damageIncreasePercentagePerLevel, damageIncreasePercentagePerLevel, TalentValue.Plain);
    /// <summary>
    /// Begins at 8 - 0.3 = 7.7; the negative step shortens the wait at higher levels.
    /// </summary>
    TalentValue Seconds => TalentValue.Number(noHitDuration - noHitDurationPerLevel, -noHitDurationPerLevel);
    protected override TalentValue[] Values => [Seconds, Damage];
    protected override Stat StatType => Stat.AttackDamageIncrease;
    protected override float Amount => Damage.At(Level);
    protected override bool Condition => IsReady && noHitTimer >= Seconds.At(Level);

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnDamageReceived += Caster_OnDamageReceived;
    }

    protected override void OnUpdate()
    {
        // Time spent while the skill isn't ready doesn't count towards the wait.
        if (!IsDataInit || !IsReady) return;
        noHitTimer += Clock.Delta;
        CheckEffectState();
    }

    /// Hits before the bonus don't delay it.
    void Caster_OnDamageReceived(Character caster, Character attacker, BigFloat damage)
    {
        if (!IsActive || damage <= 0) return;
        noHitTimer = 0;
        // The timer is already 0, so the condition fails and the bonus ends at once.
        CheckEffectState();
    }
}
