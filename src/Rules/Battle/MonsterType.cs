/*
 * Lists the kinds of monster; settings files spell them by name.
 */
namespace Trovanites.Rules;

public enum MonsterType { Normal, Boss, MiniBoss, Golden, Mask, Void, Jester }
