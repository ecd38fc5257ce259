/*
 * Counts from 1, so an unset field matches no member; 7, 8 and 12 are unused.
 */
namespace Trovanites.Rules;

public enum ItemType { Gems = 1, Masks, Runes, Pets, MaskDust, Perks, Costume = 9, FortuneRune, Token, MaskSkin = 13 }
