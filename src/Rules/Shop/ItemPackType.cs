/*
 * Names the pop-ups that can sell a product; ProductSettings uses None unless told otherwise.
 */
namespace Trovanites.Rules;

public enum ItemPackType { None, Beginner, FiveMasks, FiveRunes, Wisps, LegendMask, DamageWisps, HealthWisps, SparkWisps, Dust }
