/*
 * Makes the shooter at bone `hand2` that the volleys leave from.
 */
namespace Trovanites.Game;

partial class AttackAoeAfterAttacksPassiveSkill
{
    internal override void Build() =>
        projectileController = Caster.AddShooter("hand2", Thrown(1, "skill-trail", 2200));
}
