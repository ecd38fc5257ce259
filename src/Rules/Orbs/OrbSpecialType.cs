/*
 * Tells power and soul orbs from others; None is the default value.
 */
namespace Trovanites.Rules;

public enum OrbSpecialType { None, Power, Soul }
