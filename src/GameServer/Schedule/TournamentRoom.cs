using System.Globalization;

namespace Trovanites.GameServer;

/// The player among rivals who exist only as numbers drawn from the room's name: the same at every look and after every restart.
sealed class TournamentRoom(Turn turn, EventRow joined)
{
    public const int RoomNameLength = 16;
    const int MostVipLevel = 5, MostHaste = 2;

    public static bool IsName(string room) => room.Length == RoomNameLength && room.All(char.IsAsciiHexDigit);

    public RankingData[] Ranking()
    {
        var own = new RankingData
        {
            UserID = turn.State.User, Score = joined.score, playerName = turn.Player.playerName, VipLevel = turn.Player.vipLevel,
            ScoreLastUpdatedDate = joined.score > 0 ? joined.scoreDate : joined.joinDate,
        };
        RankingData[] rows = [.. Rivals().Append(own).OrderByDescending(r => r.Score).ThenBy(r => r.ScoreLastUpdatedDate)];
        for (int i = 0; i < rows.Length; i++) rows[i].Rank = i + 1;
        return rows;
    }

    public int Rank() => Ranking().First(r => r.UserID == turn.State.User).Rank;

    IEnumerable<RankingData> Rivals()
    {
        var (settings, names) = (turn.Content.Events.Tournament, turn.Settings.Names.RivalNames);
        var random = new Random(int.Parse(joined.roomId.AsSpan(0, 7), NumberStyles.HexNumber, null));
        string[] shuffled = Chances.Distinct(random, names, names.Length);
        int rivals = turn.Content.Events.Of(EventCode.OrbTournament).Tournament!.Tournament.RoomCapacity - 1;
        for (int i = 0; i < rivals; i++)
        {
            double last = settings.LowestScore * Math.Pow(settings.Range, i / (rivals - 1d)) * (0.85 + 0.3 * random.NextDouble());
            // Hardly anybody plays as much on the last day as in the first hours: the player's early rank tells how he will end.
            double haste = 1 + MostHaste * random.NextDouble();
            DateTime[] steps = [.. Enumerable.Range(0, settings.Steps).Select(_ => joined.joinDate + Math.Pow(random.NextDouble(), haste) * (joined.endDate - joined.joinDate)).Order()];
            int done = steps.Count(s => s <= turn.Now);
            yield return new()
            {
                UserID = random.NextInt64().ToString("x16"), Score = (int)(last * done / settings.Steps), playerName = i % 2 == 0 ? shuffled[i / 2 % shuffled.Length] : "",
                ScoreLastUpdatedDate = done > 0 ? steps[done - 1] : joined.joinDate, VipLevel = random.Next(MostVipLevel + 1),
            };
        }
    }
}
