/*
 * Ten boost pictures held by type, and the choice among them for a boost orb.
 */
namespace Trovanites.Game;

/// Pictures of the boost orbs, two of each type.
public sealed record SpriteDictionary(
    Sprite? boostGoldImage1, Sprite? boostGoldImage2, Sprite? boostOrbsImage1, Sprite? boostOrbsImage2, Sprite? boostPowerOrbImage1, Sprite? boostPowerOrbImage2,
    Sprite? boostSoulOrbImage1, Sprite? boostSoulOrbImage2, Sprite? boostShieldImage1, Sprite? boostShieldImage2)
{
    public Sprite? GetOrbBoostSprite(Orb.BoostType boostType, int boostLevel)
    {
        // Level 2 is the first to get the second picture; anything lower, even a negative level,
        // gets the first.
        bool first = boostLevel < 2;
        // A type without an arm here yields null rather than an exception, so a new boost type
        // needs its own arm.
        return boostType switch
        {
            Orb.BoostType.Gold => first ? boostGoldImage1 : boostGoldImage2,
            Orb.BoostType.Orbs => first ? boostOrbsImage1 : boostOrbsImage2,
            Orb.BoostType.PowerOrb => first ? boostPowerOrbImage1 : boostPowerOrbImage2,
            Orb.BoostType.SoulOrb => first ? boostSoulOrbImage1 : boostSoulOrbImage2,
            Orb.BoostType.Shield => first ? boostShieldImage1 : boostShieldImage2,
            _ => null,
        };
    }
}
