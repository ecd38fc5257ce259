/*
 * Prepares the shooter, hit bursts and backdrop; Build must run before Init, which already uses
 * the shooter.
 */
namespace Trovanites.Game;

partial class DamageAndStunAllEnemySkill
{
    internal override void Build()
    {
        base.Build();
        projectileController = Caster.AddShooter("hand", SkillShot.Template("skills/quake", 2, 0, "skill-trail-dust", 3000));
        hitEffects = Caster.AddEffects("skill-burst", "skill-bits-bear");
        backdrop = Backdrop.Add(Caster, "skills/bear-backdrop");
    }
}
