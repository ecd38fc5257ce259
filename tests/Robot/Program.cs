using Trovanites.Robot;

var options = RobotOptions.Parse(args);
using var robot = new RobotGame(options);
robot.Play();
Console.WriteLine(robot.Report());
return 0;
