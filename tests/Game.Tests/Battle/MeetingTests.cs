using Trovanites.Robot;

namespace Trovanites.Game.Tests;

public class MeetingTests
{
    /// Some of thousands: `--meetings` plays the others.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Everything_that_begins_by_itself_may_meet(int seed)
    {
        string? story = Meetings.Play(seed);
        Assert.True(story == null, story);
    }
}
