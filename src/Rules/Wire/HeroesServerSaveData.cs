/*
 * Lists unlocked costumes and mask skins apart, each entry pairing one hero with the indices
 * unlocked for that hero.
 */
namespace Trovanites.Rules;

public sealed class HeroesServerSaveData
{
    public sealed class UnlockedSkin
    {
        public int heroId;
        public int[] costumeIndex = [];
    }

    public sealed class UnlockedMaskSkin
    {
        public int heroId;
        public int[] maskIndex = [];
    }

    public UnlockedSkin[] unlockSkins = [];
    public UnlockedMaskSkin[] unlockMaskSkins = [];
}
