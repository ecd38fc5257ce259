/*
 * Numbers the buffs by group, so that their effect on a fighter can be judged from the number
 * alone. `IsGood` asks only whether the number is above 500, which makes the place of a new member
 * part of its meaning.
 */
namespace Trovanites.Rules;

public enum BuffType
{
    /// <summary>
    /// The value of a field that was never set.
    /// </summary>
    None = 0,
    /// <summary>
    /// Members without a number count on from the one before: `Weaken` is 2 and `Marked` is 9.
    /// </summary>
    Stun = 1, Weaken, Blind, Cripple, Burn, Frost, Static, SlowAttack, Marked,
    /// <summary>
    /// Below the limit of `IsGood`, so 201 doesn't count as good, while `DamageDog` at 501 does.
    /// </summary>
    Invulnerable = 201,
    DamageDog = 501, DamageStag, DamageGod, DamageMouse, DamageBear, DamagePet,
    DodgeMouse = 521, DodgePet,
    SpeedStag = 541, SpeedEagle, SpeedDog, SpeedMouse, SpeedBear, SpeedCat, SpeedPet,
    HealMouse = 581, HealPet,
    CriticalStag = 601, CriticalCat, CriticalPet, CritDamageCat,
    GoldMouse = 621, TauntMonkey, ArmorMonkey, OrbDamageMonkey, DeflectMonkey,
    OrbSpeed = 700,
}

public static class BuffTypes
{
    /// Neither harm nor plain protection.
    extension(BuffType type) { public bool IsGood => (int)type > 500; }
}
