/*
 * Raises attack damage and maximum health together through one growing stat.
 */
namespace Trovanites.Game;

public sealed class AttackHpBoostPowerUp() : GrowingPowerUp(StatModifier.Type.AttackDamageAndMaxHealthIncrease, "icons/attack-health", "BOOST_ATTACKHP_TEXT");
