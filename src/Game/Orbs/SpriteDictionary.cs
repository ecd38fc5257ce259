/*
 * Loads the ten boost pictures and picks one by boost type and level. A picture may be null, and
 * the caller gets that null.
 */
namespace Trovanites.Game;

/// Pictures of the boost orbs, two of each type.
public sealed record SpriteDictionary(
    Sprite? boostGoldImage1, Sprite? boostGoldImage2, Sprite? boostOrbsImage1, Sprite? boostOrbsImage2, Sprite? boostPowerOrbImage1, Sprite? boostPowerOrbImage2,
    Sprite? boostSoulOrbImage1, Sprite? boostSoulOrbImage2, Sprite? boostShieldImage1, Sprite? boostShieldImage2)
{
    /// <summary>
    /// The arguments go by position and share one type, so the compiler won't notice a swap; keep
    /// them in the order of the record's parameters.
    /// </summary>
    public static SpriteDictionary Load() => new(
        Picture("gold"), Picture("gold-2"), Picture("orbs"), Picture("orbs-2"), Picture("power"), Picture("power-2"),
        Picture("soul"), Picture("soul-2"), Picture("shield"), Picture("shield-2"));

    static Sprite? Picture(string boost) => Art.Sprite("orbs/boost-" + boost);

    public Sprite? GetOrbBoostSprite(Orb.BoostType boostType, int boostLevel)
    {
        // Orb passes chain length less 3, so chains of 3 and 4 (levels 0 and 1) show the first
        // picture and 5 (level 2) the second.
        bool isFirst = boostLevel < 2;
        return boostType switch
        {
            Orb.BoostType.Gold => isFirst ? boostGoldImage1 : boostGoldImage2,
            Orb.BoostType.Orbs => isFirst ? boostOrbsImage1 : boostOrbsImage2,
            Orb.BoostType.PowerOrb => isFirst ? boostPowerOrbImage1 : boostPowerOrbImage2,
            Orb.BoostType.SoulOrb => isFirst ? boostSoulOrbImage1 : boostSoulOrbImage2,
            Orb.BoostType.Shield => isFirst ? boostShieldImage1 : boostShieldImage2,
            _ => null,
        };
    }
}
