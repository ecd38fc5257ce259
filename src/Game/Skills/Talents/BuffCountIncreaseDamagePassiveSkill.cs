/*
 * Raises attack damage by `Each` times the number of buffs: at 0.1 apiece, three give 0.3.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// More damage with every buff.
public sealed class BuffCountIncreaseDamagePassiveSkill : BuffPassiveSkill
{
    internal float baseDmg = 0.1f, dmgPerLevel = 0.03f;

    protected override TalentValue Each => TalentValue.Percent(baseDmg, dmgPerLevel);
    protected override Stat StatType => Stat.AttackDamageIncrease;
}
