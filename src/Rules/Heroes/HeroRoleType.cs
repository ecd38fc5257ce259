/*
 * Sorts heroes into combat roles; HeroSettings carries one for each hero.
 */
namespace Trovanites.Rules;

public enum HeroRoleType { Attacker, Defender, Supporter }
