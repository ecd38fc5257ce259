namespace Trovanites.Robot;

/// Short games in which everything meets. A seed brings the same one again.
static class Meetings
{
    const double LongestMinutes = 15;
    const int DaysOfEvents = 28;
    static readonly DateTime FirstDay = new(2026, 1, 5, 0, 0, 0, DateTimeKind.Utc);

    /// What happened and what went wrong; null if all went well.
    public static string? Play(int seed)
    {
        string folder = Directory.CreateTempSubdirectory("meeting").FullName;
        var date = FirstDay.AddHours(new RandomSource((ulong)seed).Range(0f, DaysOfEvents * 24));
        Veteran.Create(folder, seed, date);
        var robot = new RobotGame(new(LongestMinutes, seed, folder, Meetings: 1, Date: date.AddHours(1)));
        robot.Play();
        robot.Dispose();
        Directory.Delete(folder, true);
        return robot.Faults.Count == 0 ? null : $"Seed {seed}:\n{robot.Meeting!.Story}\n{string.Join('\n', robot.Faults)}\n";
    }
}
