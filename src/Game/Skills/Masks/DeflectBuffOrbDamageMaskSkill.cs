/*
 * Each hit of a thrown-back attack gives all heroes that the manager returns more orb skill
 * damage, by default 0.3 for 8 seconds. Whom the attack hit makes no difference.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Throwing attacks back strengthens everybody's orb skills.
public sealed class DeflectBuffOrbDamageMaskSkill : DeflectMaskSkill
{
    internal float amount = 0.3f, duration = 8;

    protected override string Picture => "icons/orb-damage";

    protected override void Skill_OnDeflect(Character target)
    {
        foreach (var hero in HeroesManager.Instance.GetAllTargets(false))
        {
            hero.ApplyBuff(BuffType.OrbDamageMonkey, new StatModifier(Stat.OrbSkillDamageIncrease, amount), duration);
            ShowOn(hero);
        }
    }
}
