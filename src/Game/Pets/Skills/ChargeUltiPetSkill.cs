using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

public sealed class ChargeUltiPetSkill : PetSkill
{
    int ultiCharge => (int)Amount;

    public override void Activate()
    {
        foreach (var hero in AliveHeroes) hero.IncreaseUltimateCharge(ultiCharge);
    }

    protected override string Describe(float amount) => Whole(amount);
    protected override PetSkillEffects? Projectile => PetSkillEffects.Ulti;
}
