using System.Globalization;

namespace Trovanites.Robot;

sealed record RobotOptions(
    double Minutes = 60, int Seed = 1, string? Data = null, bool Verbose = false, bool Wild = false, bool Careless = false, int Kills = 0, int Meetings = 0,
    Hands Hands = Hands.Patient, DateTime? Date = null, double DayMinutes = 0)
{
    public static RobotOptions Parse(string[] args)
    {
        var options = new RobotOptions();
        for (int i = 0; i < args.Length; i++)
            options = args[i] switch
            {
                "--minutes" => options with { Minutes = double.Parse(args[++i]) },
                "--seed" => options with { Seed = int.Parse(args[++i]) },
                "--data" => options with { Data = args[++i] },
                // With deaths, gifts and slow motion at every moment.
                "--wild" => options with { Wild = true },
                // Somebody who reads nothing and taps everywhere.
                "--careless" => options with { Careless = true },
                // The process dies so often, at random moments.
                "--kills" => options with { Kills = int.Parse(args[++i]) },
                // So many short games in which everything that begins by itself meets, each with the next seed.
                "--meetings" => options with { Meetings = int.Parse(args[++i]) },
                "--hands" => options with { Hands = Enum.Parse<Hands>(args[++i], ignoreCase: true) },
                // The day on which it plays. Events follow the calendar.
                "--date" => options with { Date = DateTime.Parse(args[++i], null, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal) },
                // It plays so long on each day of the calendar.
                "--day-minutes" => options with { DayMinutes = double.Parse(args[++i]) },
                "--verbose" => options with { Verbose = true },
                _ => throw new ArgumentException($"Unknown option {args[i]}: use --minutes N, --seed N, --data FOLDER, --hands none|hasty|ordinary|patient, --wild, --careless, "
                    + "--kills N, --meetings N, --date DAY, --day-minutes N, --verbose"),
            };
        return options;
    }
}
