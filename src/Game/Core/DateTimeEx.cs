/*
 * Turns seconds, or the span between two dates, into short texts. Clock forms are put together
 * here from digits, while worded forms take their pattern from the "game" texts through Game,
 * which fills in the numbers. Parts are rounded down, so a countdown reads 0:00 during its last
 * second.
 */
namespace Trovanites.Game;

/// Short texts for countdowns, timers and the inbox.
public static class DateTimeEx
{
    /// <summary>
    /// Minutes don't roll over into hours: 3725 seconds give "62:05".
    /// </summary>
    public static string SecondsToMinutesString(float seconds)
    {
        float m = MathF.Floor(seconds / 60);
        return $"{m:0}:{MathF.Floor(seconds - 60 * m):00}";
    }

    public static string SecondsToHourMinutesString(float seconds)
    {
        float h = MathF.Floor(seconds / 3600), rest = seconds - 3600 * h, m = MathF.Floor(rest / 60);
        return $"{h:0}:{m:00}:{MathF.Floor(rest - 60 * m):00}";
    }

    /// <summary>
    /// The forced form wins over the others; days and hours come from three days on, and a clock
    /// below that. `h` counts all whole hours, so 50 hours show as "50:00:00", and the form with
    /// days takes 24 * d off: 273600 seconds are 76 hours, thus 3 days and 4 hours.
    /// </summary>
    public static string SecondsToHourMinutesString(double seconds, bool forceShowHourMinuteOnly = false, bool showHourInTwoDigit = false, bool useCap = false)
    {
        double h = Math.Floor(seconds / 3600), m = Math.Floor((seconds - 3600 * h) / 60), s = Math.Floor(seconds - 3600 * h - 60 * m), d = Math.Floor(seconds / 86400);
        if (forceShowHourMinuteOnly) return $"{h}H {m}M";
        if (d >= 3) return $"{Game(useCap ? "UI_TEXTFORMAT_DAYS_CAP" : "UI_TEXTFORMAT_DAYS", d)} {Game(useCap ? "UI_TEXTFORMAT_HOURS_CAP" : "UI_TEXTFORMAT_HOURS", h - 24 * d)}";
        return showHourInTwoDigit ? $"{h:00}:{m:00}:{s:00}" : $"{h:0}:{m:00}:{s:00}";
    }

    public static string DaysHoursMinutesString(DateTime fromDate, DateTime toDate)
    {
        var span = toDate - fromDate;
        // Below three days the hours aren't split into days: two days and a half read as 60 hours
        // and 0 minutes.
        if (span.TotalDays < 3) return span.TotalHours >= 1 ? HoursMinutes(span) : Minutes(Math.Floor(span.TotalMinutes));
        double days = Math.Floor(span.TotalDays), hours = Math.Floor(span.TotalHours - 24 * days);
        return hours > 0 ? Game("UI_TEXTFORMAT_DAYS_HOURS", days, hours) : Game("UI_INBOX_TEXTFORMAT_DAYS", days);
    }

    public static string InboxTime(DateTime fromDate, DateTime toDate)
    {
        var span = toDate - fromDate;
        if (span.TotalDays >= 1) return Game("UI_INBOX_TEXTFORMAT_DAYS", Math.Floor(span.TotalDays));
        // The first minute counts as a full one, so the inbox doesn't show 0 minutes.
        return span.TotalHours >= 1 ? HoursMinutes(span) : Minutes(Math.Max(1, Math.Floor(span.TotalMinutes)));
    }

    public static string InboxTimePassed(DateTime fromDate, DateTime toDate)
    {
        double days = (toDate - fromDate).TotalDays;
        // Under a day the text for one day gets a "<" in front; 2.9 days count as 2.
        return days < 1 ? "<" + Game("UI_INBOX_TEXTFORMATE_DAYS_AGO", 1) : Game("UI_INBOX_TEXTFORMATE_DAYS_AGO", Math.Floor(days));
    }

    static string HoursMinutes(TimeSpan span) => Game("UI_INBOX_TEXTFORMAT_HOURS", Math.Floor(span.TotalHours), span.Minutes);
    static string Minutes(double minutes) => Game("UI_INBOX_TEXTFORMAT_MINUTES", minutes);
    static string Game(string key, params object[] values) => string.Format(Language.Get(key, "game"), values);
}

/// <summary>
/// Subtracting dates ignores their kind, so ToUnix counts from the epoch correctly only for dates
/// in UTC.
/// </summary>
public static class DateTimeExtensions
{
    public static readonly DateTime EPOCH = DateTime.UnixEpoch;

    /// Milliseconds.
    public static long ToUnix(this DateTime datetime) => (long)(datetime - EPOCH).TotalMilliseconds;
}
