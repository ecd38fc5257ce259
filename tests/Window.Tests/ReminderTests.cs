/*
 * Sets reminders and moves the clock by hand through the time given to ShowDue, which returns the
 * milliseconds to wait for the next one, or -1 when none is left.
 */
using Trovanites.Desktop;

namespace Trovanites.Window.Tests;

[Collection("Window")]
public class ReminderTests
{
    /// Whether the system shows them or not.
    [Fact]
    public void Reminders_come_once_when_their_time_has_come()
    {
        var (reminders, now) = (new Reminders(Art.In(GameFiles.Content)), new DateTime(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc));
        Assert.Equal(-1, reminders.ShowDue(now));
        reminders.Set(0, "A chest is waiting", "It is free.", now.AddSeconds(5), "icons/mask_push_notification_icon_01");
        reminders.Set(1, "Your heroes miss you", "Come back!", now.AddDays(3), "icons/mask_push_notification_icon_01");
        reminders.Set(2, "Never shown", "", now, "");
        reminders.Forget(2);
        // Five seconds are left. A second after that one is due the next is almost three days off,
        // yet the answer is 60000, so a wait is cut to a minute.
        Assert.InRange(reminders.ShowDue(now), 5000, 5100);
        Assert.Equal(60000, reminders.ShowDue(now.AddSeconds(6)));
        Assert.Equal(-1, reminders.ShowDue(now.AddDays(4)));
    }
}
