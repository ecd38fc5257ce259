using System.Globalization;

namespace Trovanites.Robot;

sealed record RobotOptions(double Minutes = 60, int Seed = 1, string? Data = null, bool Verbose = false, bool Wild = false, bool Careless = false, int Kills = 0, Hands Hands = Hands.Patient)
{
    public static RobotOptions Parse(string[] args)
    {
        var options = new RobotOptions();
        for (int i = 0; i < args.Length; i++)
            options = args[i] switch
            {
                "--minutes" => options with { Minutes = double.Parse(args[++i], CultureInfo.InvariantCulture) },
                "--seed" => options with { Seed = int.Parse(args[++i], CultureInfo.InvariantCulture) },
                "--data" => options with { Data = args[++i] },
                // With deaths, gifts and slow motion at every moment.
                "--wild" => options with { Wild = true },
                // Somebody who reads nothing and taps everywhere.
                "--careless" => options with { Careless = true },
                // The process dies so often, at random moments.
                "--kills" => options with { Kills = int.Parse(args[++i], CultureInfo.InvariantCulture) },
                "--hands" => options with { Hands = Enum.Parse<Hands>(args[++i], ignoreCase: true) },
                "--verbose" => options with { Verbose = true },
                _ => throw new ArgumentException($"Unknown option {args[i]}: use --minutes N, --seed N, --data FOLDER, --hands none|hasty|patient, --wild, --careless, --kills N, --verbose"),
            };
        return options;
    }
}
