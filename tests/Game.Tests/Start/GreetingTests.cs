/*
 * Checks which event windows greet a player at the start and which open events are joined without
 * asking. Each test works on its own started game, whose event list is emptied first and then
 * filled by hand or from the server's answer. The greeting test plays the start check twice and
 * compares the windows in the order they came. The joining test runs the automatic check and holds
 * each event against the manager's own rules.
 */
namespace Trovanites.Game.Tests;

public sealed class GreetingTests : IDisposable
{
    readonly TestGame game = TestGame.Started(40);
    readonly List<string> shown = [];

    static DateTime Now => TimeManager.Instance.ServerUtcTime;
    static Dictionary<EventCode, EventsManager.Event> Events => EventsManager.Instance.EventDictionary;

    public GreetingTests()
    {
        // The game's own start check has to be over before the list is emptied, or it could still
        // be running when a test adds its events.
        game.RunUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete);
        Events.Clear();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Stores the event under its code and replaces one already there. By default it opened an hour
    /// ago and closes an hour from now; with opensIn 1 it opens in one hour and closes in three. A
    /// joined event also gets a join date and an end two hours away.
    /// </summary>
    static EventsManager.Event Add(EventCode code, EventState state, double opensIn = -1, bool isShown = false) => Events[code] = new(new()
    {
        id = code.ToString(), eventCode = code.ToString(), state = state, isTournament = code == EventCode.OrbTournament,
        openDate = Now.AddHours(opensIn), closeDate = Now.AddHours(opensIn + 2), endDate = state == EventState.Joined ? Now.AddHours(2) : null, joinDate = state == EventState.Joined ? Now : null,
    })
    { IsShownOnStart = isShown };

    /// Closes whatever opens, and tells when the next one came.
    void Greet()
    {
        shown.Clear();
        var routine = TestGame.Flow.StartRoutine(TestGame.Flow.CheckStartGamePopUp(true));
        double closed = Clock.Real;
        // The condition does the work: whenever it is asked, it notes and closes a window that is
        // open and no longer moving. The name gains " later" when more than 0.8 real seconds have
        // passed since the last closing, which is how the wait behind the comeback window shows in
        // the result.
        game.RunUntil(() =>
        {
            if (PopUpManager.Instance.GetFirstPopUp() is { GameObject.ActiveSelf: true, IsAnimating: false } open)
            {
                shown.Add((open is EventPopUp told ? told.EventCode.ToString() : open.GetType().Name) + (Clock.Real - closed > 0.8 ? " later" : ""));
                open.CloseThePop();
                closed = Clock.Real;
            }
            return TestGame.Flow.IsStartGamePopUpCheckComplete && !routine.IsRunning;
        });
    }

    [Fact]
    public void Only_what_is_news_is_told_and_a_greeting_fades_first()
    {
        Add(EventCode.MaskWraith, EventState.Open);
        Add(EventCode.MaskReroll, EventState.Open, isShown: true);
        Add(EventCode.ChestPoint, EventState.Visible, opensIn: 1);
        Add(EventCode.GemPot, EventState.Joined);
        Add(EventCode.OrbTournament, EventState.Open);
        Add(EventCode.PickUp, EventState.Visible, opensIn: 1);
        // Told although it was shown before, unlike MaskReroll, because its gift can still be
        // taken.
        Add(EventCode.HeroBirthday, EventState.Joined, isShown: true);
        TestGame.Player.IsComeback = true;
        Greet();
        Assert.Equal(["ComebackPopUp", "MaskWraith later", "PickUp", "HeroBirthday"], shown);

        // The same day: the season was announced, the gift is taken; a tournament that has ended waits for its claim.
        TestGame.Player.IsComeback = false;
        Events[EventCode.MaskWraith].IsShownOnStart = true;
        EventsManager.Instance.ResetEventGiftClaimedTime();
        TestGame.Player.Prestige = 1;
        Add(EventCode.OrbTournament, EventState.Ended, isShown: true);
        Greet();
        Assert.Equal(["OrbTournament"], shown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Open_events_that_need_no_question_are_joined(bool isLate)
    {
        ServerManager.Instance.RefreshNewEvents(static result =>
        {
            foreach (var record in result.value.To<EventsServerSaveData.Event[]>()!) Events[Enum.Parse<EventCode>(record.eventCode)] = new(record);
        });
        game.RunUntil(static () => Events.Count > 0);
        TestGame.Flow.IsTimeOut = isLate;
        TestGame.Flow.AutoJoinEventsChecking();
        if (isLate) game.Run(1);
        else game.RunUntil(static () => TestGame.Flow.CheckedEventCount == Events.Count);
        // Without a joined event the loop below could pass by checking only events that stay
        // unjoined.
        Assert.Contains(Events.Values, static e => e.State == EventState.Joined);
        foreach (var (code, known) in Events)
            if (EventsManager.CheckIsEventAutoJoin(code) && EventsManager.Instance.CheckIfCanUnlockEvent(code) && EventsManager.Instance.CheckIsEventOpen(code))
            {
                // The code stands on both sides so that a failure names the event.
                Assert.Equal((code, EventState.Joined), (code, known.State));
                // The season's shop shows itself to those who have met its trader.
                if (isLate && code != EventCode.PickUpShop && HUDUIManager.Instance.GetEventButton(code) is { } button) Assert.Equal((code, true), (code, button.IsTracking));
            }
            else Assert.NotEqual((code, EventState.Joined), (code, known.State));
    }
}
