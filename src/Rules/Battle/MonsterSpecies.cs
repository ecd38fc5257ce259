/*
 * Lists the species, whose lower-cased names become folders in template paths.
 */
namespace Trovanites.Rules;

public enum MonsterSpecies { None, Reptile, Fish, Amphibian, Insect }
