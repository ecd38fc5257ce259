/*
 * Checks the events manager: how its events follow the clock, which event of a kind it holds, what
 * their buttons do, when a player may join and what outlasts a save. Many tests lay down a plan of
 * their own: Planned describes an event with dates in minutes from now, and Load hands such events
 * to the manager as a server save. The clock is then moved, by running the game or by setting the
 * host's time, and states, buttons or answers are read. The game's server doesn't know events
 * planned this way, which matters wherever a request is sent about them.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class EventRegistryTests : IDisposable
{
    readonly TestGame game = TestGame.Started(40);

    static EventsManager Events => EventsManager.Instance;
    /// <summary>
    /// Read anew at each use, so a test that needs a fixed moment keeps it in a variable before the
    /// clock moves.
    /// </summary>
    static DateTime Now => TimeManager.Instance.ServerUtcTime;

    public void Dispose() => game.Dispose();

    /// Minutes from now.
    static EventsServerSaveData.Event Planned(string id, EventCode code, EventState state, double opens, double closes, double? ends = null) => new()
    {
        id = id, eventCode = code.ToString(), state = state, openDate = Now.AddMinutes(opens), closeDate = Now.AddMinutes(closes), durationHours = 24,
        joinDate = ends == null ? null : Now, endDate = ends is { } end ? Now.AddMinutes(end) : null, data = JsonNode.Parse("""{"multiplier":2}"""),
    };

    /// <summary>
    /// Goes through JSON and the save handler's interface, the same door a server save uses, so
    /// reading the format is tested along with the rest. The order of the arguments is kept and can
    /// matter.
    /// </summary>
    static void Load(params EventsServerSaveData.Event[] available) => ((IServerSaveDataHandler)Events).LoadSaveData(0, WireJson.ToNode(new EventsServerSaveData { available = [.. available] })!);

    [Fact]
    public void Events_follow_the_clock_and_make_room_for_the_next_of_their_kind()
    {
        // Notes each change as it is told, so that both the changes and their order can be
        // compared at the end.
        List<string> told = [];
        Events.OnEventStateUpdated += (e, old, now) => told.Add($"{e.Id} {old}-{now}");
        Events.OnEventEnded += code => told.Add($"{code} ended");
        // It closes in five minutes, but its player's own time is up after one. Planned gives a
        // join date only to events that have such an end.
        var joined = Planned("joined", EventCode.ChestPoint, EventState.Joined, -5, 5, ends: 1);
        Load(Planned("second", EventCode.MaskWraith, EventState.Visible, 3, 10), Planned("first", EventCode.MaskWraith, EventState.Visible, 1, 2), joined);
        // The place in the list decides, not the opening time: "second" is listed first and is the
        // one held, although "first" opens two minutes earlier.
        Assert.Equal("second", Events.GetEvent(EventCode.MaskWraith)!.Id);

        Load(Planned("first", EventCode.MaskWraith, EventState.Visible, 1, 2), Planned("second", EventCode.MaskWraith, EventState.Visible, 3, 10), joined);
        // The multiplier of 2 comes from the event's data and counts while the event is joined;
        // after the end it is back to 1.
        Assert.Equal(2, Events.GetMultiplier(EventCode.ChestPoint));
        game.Run(4 * 60);
        // After one minute "first" opens and "joined" ends, after two "first" closes. "second"
        // takes its place and is open by now, but no change from visible to open is told for it.
        Assert.Equal(["first Visible-Open", "joined Joined-Ended", "ChestPoint ended", "first Open-Closed"], told);
        Assert.Equal(("second", EventState.Open), (Events.GetEvent(EventCode.MaskWraith)!.Id, Events.GetEvent(EventCode.MaskWraith)!.State));
        Assert.Equal(1, Events.GetMultiplier(EventCode.ChestPoint));

        // A state set by hand is told to listeners just like one that the clock brings.
        Events.UpdateEventState(Events.GetEvent(EventCode.MaskWraith)!, EventState.Closed);
        Assert.Equal("second Open-Closed", told[^1]);
    }

    [Fact]
    public void An_event_outlives_a_clock_that_is_wrong_for_a_while()
    {
        // The server has planned others.
        var network = new FaultyNetwork(game.Server);
        // With these requests refused, no other plan can come from the server and push out the two
        // events under test.
        network.Refuse("submitPlayerAction");
        CurrentGame.Cloud = network;
        Load(Planned("open", EventCode.MaskWraith, EventState.Open, -1, 9), Planned("joined", EventCode.ChestPoint, EventState.Joined, -1, 9, ends: 9));
        // Keeps the event objects themselves, so the checks below see whether these same ones
        // recover, not whether new ones took their place.
        var known = Events.EventsList.ToArray();
        // The steps add up: 30 minutes ahead, then 30 behind, then right again. Both events run
        // from minute -1 to 9, so they are over, then not yet open, then as they were. A state is
        // worked out from the dates each time, and even an ended or closed event finds its way
        // back.
        foreach (var (minutes, open, joined) in new[]
        {
            (30, EventState.Closed, EventState.Ended), (-60, EventState.Visible, EventState.Visible), (30, EventState.Open, EventState.Joined),
        })
        {
            game.Host.UtcNow += TimeSpan.FromMinutes(minutes);
            game.Run(1);
            Assert.Equal((open, joined), (known[0].State, known[1].State));
        }
    }

    [Fact]
    public void A_button_leaves_with_its_event_and_comes_back_with_the_next()
    {
        // The windows of the start are closed as they come, until the flow has shown them all; one
        // of them would otherwise cover the button.
        game.RunUntil(static () =>
        {
            PopUpManager.Instance.TerminateAllPop();
            return TestGame.Flow.IsStartGamePopUpCheckComplete;
        });
        // "first" closes after half a minute and "next" opens after one, which leaves a gap in
        // which no event of this kind is open.
        Load(Planned("first", EventCode.MaskWraith, EventState.Open, -1, 0.5), Planned("next", EventCode.MaskWraith, EventState.Visible, 1, 9));
        var button = HUDUIManager.Instance.GetEventButton(EventCode.MaskWraith)!;
        Events.CheckEventTime();
        game.RunUntil(() => button is { IsEnabled: true, GameObject.ActiveSelf: true });
        game.RunUntil(() => Events.GetEvent(EventCode.MaskWraith)!.State == EventState.Closed);
        // The event has just closed while its button may still be on the screen. A tap then must
        // open no window, and showing all buttons again mustn't bring this one back.
        game.Tap(button.GameObject);
        // The menu closes just then.
        HUDUIManager.Instance.ShowAllEventButtons();
        game.Run(5);
        Assert.Equal((false, false), (button.GameObject.ActiveSelf, PopUpManager.Instance.HasPopStack(true)));

        // More than a minute after the load "next" is open, and the same button serves it.
        game.Run(70);
        Assert.Equal(("next", true, true), (Events.GetEvent(EventCode.MaskWraith)!.Id, button.GameObject.ActiveSelf, button.IsEnabled));
        Assert.InRange(button.Transform.LocalPosition.X, SideButton.Home, SideButton.Home + 60);
        // An open window tells of the end, too.
        button.TriggerClick();
        var window = (EventManualJoinPopUp)PopUpManager.Instance.GetFirstPopUp()!;
        // The window is open while its event closes, and has to take its join button away by
        // itself.
        Events.UpdateEventState(Events.GetEvent(EventCode.MaskWraith)!, EventState.Closed);
        game.Run(1);
        Assert.False(window.joinButton.GameObject.ActiveSelf);
    }

    [Fact]
    public void A_plain_button_stays_in_its_place_until_it_goes()
    {
        // The kind's settings are copied with just the plain button switched on, so the button is
        // tested apart from the others, on a canvas of its own.
        var button = EventButton.Build<EventButton>(Canvas.Create("Plain", 0).Transform, CurrentGame.Content.Events.Of(EventCode.MaskWraith) with { IsUsingNormalButton = true });
        HUDUIManager.Instance.ToggleEventButton(button, true);
        game.Run(5);
        Assert.Equal((true, SideButton.Home), (button.GameObject.ActiveSelf, button.Transform.LocalPosition.X));
        // Nothing runs between this call and the check: a plain button is hidden at once.
        HUDUIManager.Instance.ToggleEventButton(button, false);
        Assert.False(button.GameObject.ActiveSelf);
    }

    [Fact]
    public void An_event_shows_itself_as_soon_as_its_player_has_come_far_enough()
    {
        Load(Planned("open", EventCode.MaskWraith, EventState.Open, -1, 9));
        (TestGame.Player.Stage, TestGame.Player.MaxStage) = (19, 19);
        var button = HUDUIManager.Instance.GetEventButton(EventCode.MaskWraith)!;
        // This event unlocks at stage 20, and the player starts one below. The event isn't loaded
        // again, so it is the progress alone that must bring out the button; until then each round
        // checks that it stays away.
        while (TestGame.Player.Stage < 20)
        {
            Assert.False(button.IsTracking);
            game.Clear();
            game.Run(0.5);
        }
        Assert.True(button.IsTracking);
    }

    /// Its window may have been closed without taking it.
    [Fact]
    public void A_tournaments_reward_waits_at_its_button()
    {
        TestGame.Player.Prestige = 1;
        Tournament.Join();
        var tournament = Events.GetEvent(EventCode.OrbTournament)!;
        Events.UpdateEventState(tournament, EventState.Ended);
        // As for a player who hasn't yet been shown the result. The event has ended, but its
        // reward isn't claimed, and that keeps the button.
        tournament.IsShownOnStart = false;
        HUDUIManager.Instance.UpdateAllEventButtonsWithCheck();
        Assert.True(HUDUIManager.Instance.GetEventButton(EventCode.OrbTournament)!.IsTracking);
    }

    /// Whoever leaves the game running meets every event of a year, can join it, and sees it end.
    [Fact]
    public void A_year_brings_every_event_again_and_again()
    {
        game.Server.Give(more: static turn => turn.Player.maxStage = 60);
        TestGame.Player.Prestige = 1;
        // Keyed by the event's id, so one that stays joined for several days is counted once.
        Dictionary<string, EventCode> joined = [];
        for (int day = 0; day < 365; day++)
        {
            game.Host.UtcNow = game.Host.UtcNow.AddDays(1);
            game.Run(0.5);
            // The day has jumped, so the new plan is asked for here and doesn't have to wait for
            // its turn.
            Events.RefreshNewEvents();
            game.Run(0.2);
            PopUpManager.Instance.TerminateAllPop();
            // Works on a copy of the keys, because joining and running the game may change the
            // dictionary meanwhile.
            foreach (var code in Events.EventDictionary.Keys.ToArray())
            {
                if (!Events.CheckIsEventJoinable(code)) continue;
                Events.JoinEvent(code, null);
                game.Run(0.1);
            }
            foreach (var known in Events.EventDictionary.Values) if (known.State == EventState.Joined) joined[known.Id] = known.Code;
            // No event may stay joined beyond its end; five seconds are allowed for the change to
            // be noticed.
            Assert.DoesNotContain(Events.EventDictionary.Values, static e => e.State == EventState.Joined && e.EndDate < Now.AddSeconds(-5));
            // What was reached is taken, so that the next one can come.
            if (Events.CheckIsEventActive(EventCode.GemPot)) Events.UpdateGemPotTier(5);
            if (Events.GetEvent(EventCode.OrbTournament)?.State == EventState.Ended) Events.ClaimEventTournamentReward(EventCode.OrbTournament, null);
        }
        int TimesOf(EventCode code) => joined.Values.Count(c => c == code);
        // One time fewer than fits into the year is still accepted. A kind that comes every 5 days
        // must have been joined at least 365 / 5 - 1 = 72 times.
        Assert.DoesNotContain(CurrentGame.Content.Events.Kinds, e => TimesOf(e.Code) < 365 / e.Every - 1);
    }

    /// Who keeps the window minimised looks in for minutes, not for hours.
    [Fact]
    public void New_events_are_known_soon_after_a_long_rest()
    {
        game.Run(1);
        game.Away(3 * 24 * 3600);
        // Taken before the clock runs on. The player was away for three days, so an event that
        // opened less than two days before this moment opened during the absence. It has to be
        // known after 65 seconds.
        var returned = Now;
        game.Run(65);
        Assert.Contains(Events.EventsList, e => e.State == EventState.Open && e.OpenDate > returned.AddDays(-2));
    }

    [Fact]
    public void What_the_player_saw_and_what_waits_for_the_server_is_kept()
    {
        Load(Planned("seen", EventCode.MaskWraith, EventState.Joined, -1, 9, ends: 9), Planned("new", EventCode.ChestPoint, EventState.Open, -1, 9));
        Events.GetEvent(EventCode.MaskWraith)!.IsShownOnStart = Events.GetEvent(EventCode.ChestPoint)!.HasNotification = true;
        // Unknown to the server: the new date isn't acknowledged.
        var begun = Now.AddMinutes(1);
        ServerManager.PlayerActionResult? refused = null;
        // The new dates hold at once, before the server answers: the end moves from 9 minutes to
        // 24 hours after the new beginning, as the event's duration says.
        Events.UpdateEventJoinTime(EventCode.MaskWraith, begun, result => refused = result);
        Assert.Equal((begun, begun.AddHours(24)), (Events.GetEvent(EventCode.MaskWraith)!.JoinDate, Events.GetEvent(EventCode.MaskWraith)!.EndDate));
        game.RunUntil(() => refused != null);
        // A refusal, too, ends the request, so the event is free for another one.
        Assert.Equal(EventsManager.Event.SyncState.None, Events.GetEvent(EventCode.MaskWraith)!.CurrentSyncState);

        // Both saves are taken before either is loaded, because loading the server's part puts the
        // flags back.
        var (server, local) = (((IServerSaveDataHandler)Events).GetSaveData()!, ((ILocalSaveDataHandler)Events).GetSaveData()!);
        ((IServerSaveDataHandler)Events).LoadSaveData(0, server);
        // What the player has seen isn't in the server's part; it returns with the local one,
        // which is therefore loaded second.
        Assert.False(Events.GetEvent(EventCode.MaskWraith)!.IsShownOnStart);
        ((ILocalSaveDataHandler)Events).LoadSaveData(0, local);
        var (fever, chests) = (Events.GetEvent(EventCode.MaskWraith)!, Events.GetEvent(EventCode.ChestPoint)!);
        Assert.Equal((true, false, true), (fever.IsShownOnStart, chests.IsShownOnStart, chests.HasNotification));
        // The refused date is still on the list of what has to be sent, and it outlasts saving and
        // loading.
        Assert.Equal("seen", (string?)((ILocalSaveDataHandler)Events).GetSaveData()!["pendingUpdateEvents"]![0]!["eventId"]);
    }

    [Fact]
    public void One_request_at_a_time()
    {
        Load(Planned("open", EventCode.MaskWraith, EventState.Open, -1, 9));
        List<string?> answers = [];
        void Note(ServerManager.PlayerActionResult result, EventCode _) => answers.Add(result.error?.message);
        // No event of this kind was loaded, so the answer comes within the call itself.
        Events.JoinEvent(EventCode.GemPot, Note);
        Events.JoinEvent(EventCode.MaskWraith, Note);
        Events.JoinEvent(EventCode.MaskWraith, Note);
        Events.UpdateEventJoinTime(EventCode.MaskWraith, Now, result => answers.Add(result.error?.message));
        // The first join of MaskWraith is still under way and has no answer yet. Until it has one,
        // a second join and a new join time are turned away at once.
        Assert.Equal(["Event Code not found", "Event Sync In Progress", "Event Sync In Progress"], answers);
        // The fourth answer is that of the first join, which comes only after the game has run.
        game.RunUntil(() => answers.Count == 4);
        // The answer is there as soon as the call returns, since a reward can't be claimed for an
        // event that isn't joined.
        Events.ClaimEventTournamentReward(EventCode.MaskWraith, result => answers.Add(result.error?.message));
        Assert.Equal("Event has not been joined", answers[^1]);
    }

    [Theory]
    [InlineData(EventCode.CrystalDance, "1 4", false)]
    [InlineData(EventCode.CrystalDance, "1 5", true)]
    [InlineData(EventCode.CrystalDance, "2 1", true)]
    [InlineData(EventCode.TranscendBonus, "0 99", false)]
    [InlineData(EventCode.MaskWraith, "0 19", false)]
    [InlineData(EventCode.MaskWraith, "0 20", true)]
    public void Events_wait_for_the_players_progress(EventCode code, string prestigeAndStage, bool isUnlocked)
    {
        // The text holds prestige and stage. After a prestige the highest stage is set to 99, so
        // "1 4" shows that an old record doesn't unlock the dance: the stage of this run has to
        // reach 5. From the second prestige on, stage 1 is enough.
        var progress = prestigeAndStage.Split(' ').Select(int.Parse).ToArray();
        (TestGame.Player.Prestige, TestGame.Player.MaxStage) = (progress[0], progress[0] > 0 ? 99 : progress[1]);
        // The difference to the present stage, which is negative when the wanted stage lies below
        // it.
        TestGame.Player.IncreaseStages(progress[1] - TestGame.Player.Stage, 0, 0, true);
        Assert.Equal(isUnlocked, Events.CheckIfCanUnlockEvent(code));
    }
}
