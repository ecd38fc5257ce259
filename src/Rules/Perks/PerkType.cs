/*
 * Names the kinds of perk that a PerkSettings can carry.
 */
namespace Trovanites.Rules;

public enum PerkType { None, Gold, Kill, Damage, Ultimate, Revive, Orb, Empress }
