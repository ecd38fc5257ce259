namespace Trovanites.GameServer;

/// One opening of something that returns at fixed intervals. `Name` and day make its id, the same on every installation.
sealed record Occurrence(string Name, int Day, int Days)
{
    public string Id => $"{Name}-{Day}";
    public DateTime Open => EventsSettings.FirstDay.AddDays(Day);
    public DateTime Close => Open.AddDays(Days);
    public DateTime Show => Open.AddDays(-1);

    /// The one that is open or the next to open.
    public static Occurrence At(string name, int every, int first, int days, DateTime now)
    {
        double today = (now - EventsSettings.FirstDay).TotalDays;
        int passed = (int)Math.Floor((today - first) / every);
        int day = first + passed * every;
        return new(name, today < day + days ? day : day + every, days);
    }

    public static Occurrence At(EventSetting e, DateTime now) => At(e.Code.ToString(), e.Every, e.First, e.Days, now);
    public Occurrence Next(int every) => this with { Day = Day + every };
    /// What another kind opens on the same day.
    public Occurrence Of(EventCode code) => this with { Name = code.ToString() };

    public static string NameOf(string id) => id.Split('-')[0];

    /// The occurrence that an id names, also one of an earlier schedule. Each has one spelling, and a `short` of days reaches to 2109.
    public static Occurrence? Find(string id, EventSetting e) =>
        short.TryParse(id.AsSpan(id.IndexOf('-') + 1), out short day) && new Occurrence(e.Code.ToString(), day, e.Days) is var named && named.Id == id ? named : null;
}
