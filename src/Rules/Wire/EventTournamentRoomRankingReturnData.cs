/*
 * Carries the leaderboard of a tournament room, one `RankingData` a row, empty by default.
 */
namespace Trovanites.Rules;

public sealed class EventTournamentRoomRankingReturnData
{
    public RankingData[] rankingResult = [];
}
