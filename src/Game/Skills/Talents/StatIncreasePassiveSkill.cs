/*
 * Gives the hero one configured stat, and optionally a second with the same amount, while he is
 * alive and the talent is learned. Death and revival run CheckEffectState, which takes the
 * modifiers off and puts them back. The base class handles the first modifier, and the overrides
 * here keep the second in step with it.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// One or two stats for the hero while he lives.
public class StatIncreasePassiveSkill : StatPassiveSkill
{
    internal Stat statModifierType, statModifierType2;
    internal float baseAmount, amountPerLevel;
    StatModifier? statModifier2;

    protected override Stat StatType => statModifierType;
    protected override float Amount => Increase.At(Level);
    protected override bool Condition => IsReady;
    protected override bool IsPassing => false;
    protected override TalentValue[] Values => [Increase];
    /// <summary>
    /// These two are plain seconds or counts, so their text is not multiplied by 100.
    /// </summary>
    protected override float ToPercentage() => statModifierType is Stat.SkillDurationIncrease or Stat.ExtraSkillCount ? 1 : base.ToPercentage();

    TalentValue Increase => TalentValue.Percent(baseAmount, amountPerLevel) with
    {
        Scale = ToPercentage(),
        Gain = statModifierType switch { Stat.DamageCap => "(-{0}%)", Stat.ExtraSkillCount => TalentValue.Plain, _ => TalentValue.WithPercent },
    };

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        // Must come before base init, which calls UpdateEffect and so sets the amount of this
        // modifier too.
        if (statModifierType2 != Stat.None) statModifier2 = new(statModifierType2, 0);
        base.InitPassiveSkill(data);
        Caster.AfterDeath += Caster_OnStateChanged;
        Caster.OnRevived += Caster_OnStateChanged;
    }

    void Caster_OnStateChanged(Character caster) => CheckEffectState();

    protected override void UpdateEffect()
    {
        base.UpdateEffect();
        statModifier2?.UpdateAmount(Amount);
    }

    public override bool ActivateEffect()
    {
        // False means the effect was on already; going on would apply the second modifier twice.
        if (!base.ActivateEffect()) return false;
        if (statModifier2 != null) Apply(statModifier2);
        return true;
    }

    public override bool DeactivateEffect()
    {
        if (!base.DeactivateEffect()) return false;
        if (statModifier2 != null) Remove(statModifier2);
        return true;
    }
}
