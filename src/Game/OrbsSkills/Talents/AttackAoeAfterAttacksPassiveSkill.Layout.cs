/*
 * Gives the talent a shooter at the caster's "hand2", with the projectile picture taken from the
 * folder of the hero's own rig.
 */
namespace Trovanites.Game;

partial class AttackAoeAfterAttacksPassiveSkill
{
    internal override void Build() =>
        projectileController = Caster.AddShooter("hand2", SkillShot.Template($"rigs/{Caster.HeroSettings.Rig}/projectile", 1, 0, "skill-trail", 2200));
}
