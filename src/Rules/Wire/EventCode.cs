/*
 * Tells the kinds of event apart; a field left unset reads as `KoiBonus`, which is 0, not as
 * `Unknown`.
 */
namespace Trovanites.Rules;

/// Travels as its name.
public enum EventCode
{
    /// <summary>
    /// Since names travel, renaming a member breaks the exchange, while its number may move.
    /// </summary>
    Unknown = -1, KoiBonus, TranscendBonus, OrbTournament, PreRegister, MaskWraith, ChestPoint, MaskReroll, GemPot, PickUp, PickUpShop, HeroBirthday,
    CrystalDance,
}
