namespace Trovanites.Rules;

/// The symbols of both slot machines.
public enum SlotType
{
    Gem = 1, Rune, Mask, Perk, Arcana, Buff1, Buff2, Buff3, Buff4, AllBuff, Empty, EventCurrency,
    EventCurrencyMedium = 101, EventCurrencyBig, Gold, GoldBuff, AttackHpBuff,
}
