namespace Trovanites.GameServer;

sealed partial class Turn
{
    /// Those of a kind that the player has joined. One from the future waits until it opens: the clock was ahead then, or is behind now.
    public IEnumerable<EventRow> Joined(EventCode code)
    {
        var settings = Content.Events.Of(code);
        return State.Events.All.Where(e => Occurrence.Find(e.id, settings) is { } opened && (e.joinDate <= Now || opened.Open <= Now));
    }

    /// The joined event of a kind while it runs, and a little longer, so that a request on its way isn't refused.
    /// `caughtAt`: also one that ran when a fairy was caught, whose video may end after it.
    public EventRow? Running(EventCode code, DateTime? caughtAt = null) => AllRunning(code, caughtAt).FirstOrDefault();

    IEnumerable<EventRow> AllRunning(EventCode code, DateTime? caughtAt) => Joined(code).Where(e => !e.isClaimed && (Now <= e.endDate + Grace || caughtAt != null && RanAt(e, caughtAt.Value)));

    TimeSpan Grace => TimeSpan.FromSeconds(Settings.Limits.EventGraceSeconds);

    /// The game's clock may go a little before the server's, or behind it.
    bool RanAt(EventRow e, DateTime caughtAt) => caughtAt >= Now.AddDays(-Settings.Limits.FairyPromiseDays) && caughtAt >= e.joinDate - Grace && caughtAt <= e.endDate + Grace;

    public bool IsRunning(EventCode code) => Running(code) != null;

    /// For requests that name the event.
    public EventRow DemandRunning(EventCode code, string eventId, DateTime? caughtAt = null) => AllRunning(code, caughtAt).FirstOrDefault(e => e.id == eventId) ?? throw Refusal.Invalid;

    /// Pick-ups and their shop open together, and the shop is open longer. The row of the pick-ups holds what belongs to both.
    EventRow? Season => SeasonOpening is { } opening ? State.Events.Find(opening.Of(EventCode.PickUp).Id) ?? State.Events.Find(opening.Id) : null;
    Occurrence? SeasonOpening => OpeningOf(EventCode.PickUpShop) ?? OpeningOf(EventCode.PickUp);
    Occurrence? OpeningOf(EventCode code) => Running(code) is { } running ? Occurrence.Find(running.id, Content.Events.Of(code)) : null;

    /// Each season has its own: a clock that is wrong for a while leads into another one and back.
    public int EventCurrency
    {
        get => Season?.currency ?? 0;
        set { if (Season is { } season) SetCurrency(season, value); }
    }

    void SetCurrency(EventRow season, int value)
    {
        if (season.currency == value) return;
        season.currency = value;
        season.currencyChanges++;
    }

    /// Named after the shop, also while only the pick-ups are joined.
    public SeasonState? SeasonState => Season is { } season ? new()
    {
        id = SeasonOpening!.Of(EventCode.PickUpShop).Id, currency = season.currency, changes = season.currencyChanges,
        rewards = Running(EventCode.PickUpShop)?.boughtNodes ?? [],
        unsaved = OpenClaims.Where(c => c.season == season.id && c.request != null && CurrencyOf(c) > 0).ToDictionary(static c => c.request!, CurrencyOf),
    } : null;

    /// What it has brought, or cost if that is below 0.
    static int CurrencyOf(ClaimRow claim) =>
        claim.granted!.eventCurrency + (claim.granted.extraReturnData?.slotResults.Sum(static s => s.rewardDataList.Sum(static r => r.eventCurrency)) ?? 0);

    /// 1 while no event multiplies.
    public float Multiplier(EventCode code, DateTime? caughtAt = null) => Running(code, caughtAt) != null ? Content.Events.Of(code).Multiplier!.Multiplier : 1;

    /// Pick-ups come back at midnight.
    public void RefreshPickUps()
    {
        if (Now < Player.dailyPickUpResetTime) return;
        Player.dailyPickUp = Content.Events.PickUps.PerDay;
        Player.dailyAdsDropSet = [.. Content.Events.PickUps.AdsDropSet];
        Player.dailyPickUpResetTime = NextMidnight;
    }

    public DateTime NextMidnight => Now.Date.AddDays(1);
}
