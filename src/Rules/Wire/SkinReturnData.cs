/*
 * Names one hero and costume indices, the same form as `HeroesServerSaveData.UnlockedSkin`.
 */
namespace Trovanites.Rules;

public sealed class SkinReturnData
{
    public int heroId;
    public int[] costumeIndex = [];
}
