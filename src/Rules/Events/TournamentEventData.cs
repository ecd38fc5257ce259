/*
 * Sets a tournament room's size and finds the reward for a rank.
 */
using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

public sealed record TournamentEventData([Range(2, 100)] int RoomCapacity, ImmutableArray<TournamentEventData.RewardData> RewardDataList)
{
    public sealed record RewardData([Range(1, 100)] int MinRank, [Range(1, 100)] int MaxRank, ImmutableArray<ItemData> Items);

    /// <summary>
    /// Both ends of a band count, and the first that fits wins; outside them all it is null.
    /// </summary>
    public RewardData? GetRewardDataByRank(int rank) => RewardDataList.FirstOrDefault(r => r.MinRank <= rank && rank <= r.MaxRank);
}
