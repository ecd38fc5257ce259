/*
 * Pairs the rank reached with the items granted for it, null when none came.
 */
namespace Trovanites.Rules;

public sealed class EventTournamentRewardReturnData
{
    public int rank;
    public ShopReturnData? itemsReturnData;
}
