/*
 * Checks how DateTimeEx turns dates into numbers and writes clocks, whose largest unit runs on
 * past 59 or 23: 3600 seconds give "60:00" and 255600 give "71:00:00".
 */
namespace Trovanites.Game.Tests;

public class DateTextTests
{
    /// <summary>
    /// Parts of a second are dropped, not rounded: 125.7 gives 2:05.
    /// </summary>
    [Theory]
    [InlineData(125.7f, "2:05", "0:02:05")]
    [InlineData(3600, "60:00", "1:00:00")]
    [InlineData(3725, "62:05", "1:02:05")]
    public void Clocks_count_down(float seconds, string minutes, string hours) =>
        Assert.Equal((minutes, hours), (DateTimeEx.SecondsToMinutesString(seconds), DateTimeEx.SecondsToHourMinutesString(seconds)));

    [Theory]
    [InlineData(3725, false, false, "1:02:05")]
    [InlineData(3725, false, true, "01:02:05")]
    [InlineData(3725, true, false, "1H 2M")]
    [InlineData(255600, false, false, "71:00:00")]
    public void Long_clocks_take_other_forms(double seconds, bool isShort, bool hasTwoDigits, string text) =>
        Assert.Equal(text, DateTimeEx.SecondsToHourMinutesString(seconds, isShort, hasTwoDigits));

    [Fact]
    public void Dates_travel_in_milliseconds() => Assert.Equal(1000, DateTime.UnixEpoch.AddSeconds(1).ToUnix());
}
