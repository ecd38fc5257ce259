/*
 * Raises the gold of monsters through one growing stat.
 */
namespace Trovanites.Game;

public sealed class GoldBoostPowerUp() : GrowingPowerUp(StatModifier.Type.MonsterGoldIncrease, "icons/gold", "BOOST_GOLD_TEXT");
