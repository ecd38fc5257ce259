/*
 * Adds to the base skill a thrown projectile that leaves the caster's hand, and sets which effects
 * its hits show.
 */
namespace Trovanites.Game;

partial class WaveAoeAttackSkill
{
    internal override void Build()
    {
        base.Build();
        projectileController = Caster.AddShooter("hand", Thrown(2.1f, "ultimate-streaks", 4200));
        projectileController.staticEffectOnSpawnPoint = null;
        projectileController.otherProjectileHitEffects = new VisualEffect[SkillParts.VolleyShot];
        // Only the last slot is filled and the ones before it stay null. VolleyShot must be at
        // least 1, or the index from the end throws.
        projectileController.otherProjectileHitEffects[^1] = Caster.AddEffect("skill-hit", "skill-bits-eagle", "ultimate-ring");
    }
}
