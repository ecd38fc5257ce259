/*
 * Names one hero and mask indices, the same form as `HeroesServerSaveData.UnlockedMaskSkin`.
 */
namespace Trovanites.Rules;

public sealed class MaskSkinReturnData
{
    public int heroId;
    public int[] maskIndex = [];
}
