using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Strengthens the team for a while. The fallen have their share when they return in time.
public sealed class StatsBuffPetSkill : PetSkill
{
    internal StatModifier.Type statType;
    internal BuffType buffType;

    public override void Activate()
    {
        var stat = new StatModifier(statType, Amount);
        foreach (var hero in HeroesManager.Instance.Heroes) hero.ApplyBuff(buffType, stat, duration);
    }

    protected override PetSkillEffects? Projectile => buffType switch
    {
        BuffType.DamagePet => PetSkillEffects.Damage,
        BuffType.DodgePet => PetSkillEffects.Dodge,
        BuffType.SpeedPet => PetSkillEffects.Speed,
        BuffType.CriticalPet => PetSkillEffects.Critical,
        _ => null,
    };
}
