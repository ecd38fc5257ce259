/*
 * Gives an amount of gems and the promotion joined, null when there is none.
 */
namespace Trovanites.Rules;

public sealed class GemDanceReturnData
{
    public long gems;
    public ShopServerSaveData.Promotion? joinedPromo;
}
