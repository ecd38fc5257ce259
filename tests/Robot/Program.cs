/*
 * With meetings asked for, plays one per seed from Seed upwards, prints each story that isn't null
 * and exits with 1 if there was any; otherwise plays one game and prints its report.
 */
using Trovanites.Robot;

var options = RobotOptions.Parse(args);
if (options.Meetings > 0)
{
    int failed = 0;
    foreach (string? story in Enumerable.Range(options.Seed, options.Meetings).Select(Meetings.Play))
    {
        if (story == null) continue;
        failed++;
        Console.WriteLine(story);
    }
    Console.WriteLine($"{failed} of {options.Meetings} meetings went wrong");
    return failed > 0 ? 1 : 0;
}
using var robot = new RobotGame(options);
robot.Play();
Console.WriteLine(robot.Report());
return 0;
