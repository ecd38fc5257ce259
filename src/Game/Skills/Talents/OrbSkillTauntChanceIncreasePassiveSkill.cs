/*
 * Registers itself with the hero's taunt orb skill, which can then ask it for extra taunt chance
 * and armour. Both answers are 0 while the talent is off.
 */
namespace Trovanites.Game;

/// The hero's chains taunt more often and give him armour.
public sealed class OrbSkillTauntChanceIncreasePassiveSkill : HeroPassiveSkill, HeroOrbSkill.IOrbSkillEffectModifier
{
    internal float baseChance = 0.1f, chancePerLevel = 0.04f, baseArmor = 0.1f, armorPerLevel = 0.05f;

    TalentValue Chance => TalentValue.Percent(baseChance, chancePerLevel);
    TalentValue Armor => TalentValue.Percent(baseArmor, armorPerLevel);
    protected override TalentValue[] Values => [Chance, Armor];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        (Caster.OrbSkill as DamageAndTauntBuffOrbSkill)?.RegisterSkillModifier(this);
        // Switches the talent on at once if it is already learned, without waiting for a level-up.
        CheckEffectState();
    }

    public float GetModifier() => IsActive ? Chance.At(Level) : 0;
    public float GetExtraModifier() => IsActive ? Armor.At(Level) : 0;
}
