/*
 * Lets a seeded robot play with kills turned on, and expects no faults and a stage past the first.
 */
using Trovanites.Robot;

namespace Trovanites.Game.Tests;

public sealed class KillTests
{
    [Fact]
    public void A_killed_game_goes_on_from_its_last_save()
    {
        using var robot = new RobotGame(new(Minutes: 12, Seed: 3, Wild: true, Kills: 10));
        robot.Play();
        Assert.Empty(robot.Faults);
        Assert.True(PlayerManager.Instance.Stage > 1);
    }
}
