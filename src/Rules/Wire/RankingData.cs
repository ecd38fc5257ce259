namespace Trovanites.Rules;

/// One row of a tournament room's leaderboard.
public sealed class RankingData
{
    public string UserID = "";
    public int Rank, Score;
    public string playerName = "";
    public DateTime ScoreLastUpdatedDate;
    public bool IsSelf;
    public int VipLevel;
}
