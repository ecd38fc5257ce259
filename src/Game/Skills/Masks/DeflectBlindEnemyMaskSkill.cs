/*
 * When a thrown-back attack hits, blinds the target, for 10 seconds by default, with the hero
 * named as the source. A target that is gone or no longer alive gets neither buff nor sign.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Whom the hero's answer hits sees nothing for a while.
public sealed class DeflectBlindEnemyMaskSkill : DeflectMaskSkill
{
    internal float duration = 10;

    protected override string Picture => "icons/blind";

    protected override void Skill_OnDeflect(Character target)
    {
        if (!target.Exists() || target.CurrentState != Character.State.Alive) return;
        target.ApplyBuff(BuffType.Blind, new StatModifier(Stat.Blind, 1), duration, attacker: Caster);
        ShowOn(target);
    }
}
