namespace Trovanites.Game;

partial class WaveAoeAttackSkill
{
    internal override void Build()
    {
        base.Build();
        projectileController = Caster.AddShooter("hand", SkillShot.Template("rigs/heroes/eagle/projectile", 1.4f, 0, "skill-trail", 4200));
        projectileController.staticEffectOnSpawnPoint = null;
        projectileController.otherProjectileHitEffects = new VisualEffect[SkillParts.VolleyShot];
        projectileController.otherProjectileHitEffects[^1] = Caster.AddEffect("skill-hit", "skill-bits-eagle");
    }
}
