/*
 * Raises dodge chance while the hero has buffs; `Amount` leaves out `Count`, so three give no more
 * than one.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Harder to hit while he has any buff.
public sealed class BuffIncreaseDodgePassiveSkill : BuffPassiveSkill
{
    internal float baseDodge = 0.15f, dodgePerLevel = 0.075f;

    protected override TalentValue Each => TalentValue.Percent(baseDodge, dodgePerLevel);
    protected override Stat StatType => Stat.DodgeChanceIncrease;
    protected override float Amount => Each.At(Level);
}
