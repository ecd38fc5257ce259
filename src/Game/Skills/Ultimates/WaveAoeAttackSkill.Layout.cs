/*
 * Builds the shooter that the waves fire from; it must exist before Init runs.
 */
namespace Trovanites.Game;

partial class WaveAoeAttackSkill
{
    internal override void Build()
    {
        base.Build();
        projectileController = Caster.AddShooter("hand", SkillShot.Thrown(Caster.HeroSettings, 2.1f, "ultimate-streaks", 4200, arrows: 3));
        projectileController.staticEffectOnSpawnPoint = null;
        projectileController.otherProjectileHitEffects = new VisualEffect[SkillParts.VolleyShot];
        // Only the last entry is filled, at index VolleyShot - 1.
        projectileController.otherProjectileHitEffects[^1] = Caster.AddEffect("skill-hit", "skill-bits-eagle", "ultimate-ring");
    }
}
