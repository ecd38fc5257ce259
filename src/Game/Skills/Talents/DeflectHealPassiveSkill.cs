/*
 * Listens to the hero's deflect talent and answers each deflect by healing the target that
 * HeroesManager picks as lowest in health, for 0.04 at level 1 and 0.06 at level 3.
 */
namespace Trovanites.Game;

/// Counter-strikes heal whoever is hurt most.
public sealed class DeflectHealPassiveSkill : HeroPassiveSkill
{
    internal float baseHeal = 0.04f, healPerLevel = 0.01f;

    TalentValue Heal => TalentValue.Percent(baseHeal, healPerLevel);
    protected override TalentValue[] Values => [Heal];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Get<DeflectDamagePassiveSkill>()?.OnDeflect += Skill_OnDeflect;
    }

    void Skill_OnDeflect(Character target)
    {
        if (Level > 0) HeroesManager.Instance.GetLowestHealthTarget(true)?.ReceiveHeal(Caster, Heal.At(Level));
    }
}
