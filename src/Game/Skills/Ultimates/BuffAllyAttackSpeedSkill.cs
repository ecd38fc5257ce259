/*
 * Raises the attack speed of allies picked before the cast, and their critical rate too when the
 * mask gives a Modifier. The base class calls Begin, plays the cast and calls GiveBuffs at its
 * end, so both work on the same allAllies array.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The stag quickens the whole team.
public sealed partial class BuffAllyAttackSpeedSkill : BuffUltimateSkill
{
    internal float attackSpeedIncrease, channelingDuration;
    Character[] allAllies = [];

    protected override float PersonaEntranceFrame => 10;
    protected override BuffType MainBuff => BuffType.SpeedStag;
    protected override float BaseDuration => channelingDuration;
    public float GetChannelingDuration() => Duration;
    /// <summary>
    /// An increase of 0.25 is handed over as 25.
    /// </summary>
    public override string[] GetValueString() => [SkillTexts.Number(attackSpeedIncrease * 100), SkillTexts.Number(GetChannelingDuration())];

    protected override void Begin() => allAllies = Caster.AllyTargetProvider.GetAllTargets(false);

    protected override void GiveBuffs(float duration)
    {
        wave.PlayAt(0, Caster.Transform.Position);
        for (int i = 0; i < allAllies.Length; i++) TurnLeaves(i, allAllies[i].Transform.Position);
        foreach (var ally in allAllies)
        {
            Give(ally, BuffType.SpeedStag, Stat.AttackSpeedIncrease, attackSpeedIncrease, duration);
            // Without a positive Modifier an ally gets speed alone, and no mask is shown.
            if (Modifier <= 0) continue;
            Give(ally, BuffType.CriticalStag, Stat.CriticalRateIncrease, Modifier, duration);
            ShowMask(ally);
        }
    }

    /// He has gone by himself.
    protected override void LosePersona() { }
}
