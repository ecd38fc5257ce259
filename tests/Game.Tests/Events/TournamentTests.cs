/*
 * Follows an orb tournament through the running game: joining, scoring in an orb fever, the
 * ranking among rivals, the end and the reward. The tests act through EventsManager for the
 * event's state and EventTournamentManager for score and ranking, and watch the HUD button, the
 * rail and the windows. Some put a FaultyNetwork between game and server, and one restarts from
 * the same folder. The last ones check the naming and sorting of the ranking with fixed values.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class TournamentTests : RestartTest
{
    static EventsManager Events => EventsManager.Instance;
    static EventTournamentManager Room => EventTournamentManager.Instance;
    static OrbsRailUIView Rail => TestGame.Rail;
    static EventsManager.Event Current => Events.GetEvent(EventCode.OrbTournament)!;
    static EventButton Button => HUDUIManager.Instance.GetEventButton(EventCode.OrbTournament)!;

    public TournamentTests() => game = TestGame.Started(31, 1, folder);

    /// <summary>
    /// Waits until the window in front is a T that has finished moving, and returns it. Another
    /// window in front isn't closed, so the caller has to deal with windows in the order they come.
    /// </summary>
    T Window<T>() where T : PopUp
    {
        T? found = null;
        game.RunUntil(() => (found = PopUpManager.Instance.GetFirstPopUp() as T) is { IsAnimating: false, GameObject.ActiveSelf: true });
        return found!;
    }

    [Fact]
    public void A_whole_tournament_from_its_window_to_its_reward()
    {
        // Told of, joined with the first fever.
        Events.CheckEventTime();
        game.RunUntil(static () => Button.GameObject.ActiveSelf && Button.IsEnabled);
        Button.TriggerClick();
        Window<EventOrbTournamentPopUp>().CloseThePop();
        game.RunUntil(static () => Rail.HeroUltimateUI.OrbFeverButton is { IsEnabled: true, GameObject.ActiveInHierarchy: true });
        Rail.HeroUltimateUI.OrbFeverButton.TriggerClick();
        Window<EventOrbFeverConfirmationPopUp>().activateButton.TriggerClick();
        game.RunUntil(static () => Rail.OrbFeverStarted);
        // Confirming the fever is what joins. A newcomer without points stands last, 20th of 20.
        Assert.Equal((EventState.Joined, 20, 20), (Current.State, Room.CurrentRank, Room.RankingDataList.Count));
        game.Run(4);
        Rail.AddOrbFeverScore(400);
        game.RunUntil(static () => !Rail.OrbFeverStarted);
        // The question for a name comes before the tournament window and would keep it from the
        // front.
        Window<ChangeNamePopUp>().CloseThePop();
        var window = Window<EventOrbTournamentPopUp>();
        // At least 400, since the fever may add points of its own. That must lift him from the
        // last place.
        Assert.True(Room.CurrentScore >= 400 && Room.CurrentRank < 20);
        window.CloseThePop();

        // Rivals gather points while he is away. The end finds him with the window open.
        int before = Room.RankingDataList[0].Score;
        // 71.9 hours leave the end just ahead. The loop below adds up to ten minutes, about 72.07
        // hours in all, and stops as soon as the reward can be claimed in the open window.
        game.Away(71.9 * 3600);
        game.RunUntil(() => Room.RankingDataList[0].Score > before);
        while (PopUpManager.Instance.HasPopStack(true)) PopUpManager.Instance.TerminateAllPop();
        window = (EventOrbTournamentPopUp)PopUpManager.Show(EVENT_ORB_TOURNAMENT, new EventPopUp.Data(false));
        for (int i = 0; i < 10 && !window.claimButton.GameObject.ActiveInHierarchy; i++) game.Run(60);
        // Once the tournament is over the window can't be cancelled, so the way out is to claim.
        Assert.Equal((EventState.Ended, false), (Current.State, window.isCancellable));
        Assert.False(Rail.HeroUltimateUI.OrbFeverModeAvailable);

        string old = Current.Id;
        long dust = TestGame.Player.MaskDust;
        window.claimButton.TriggerClick();
        Window<ClaimEventRewardPopUp>();
        Assert.True(TestGame.Player.MaskDust > dust || TestGame.Player.Gem > 0);
        Assert.Equal((EventState.Claimed, -1, 0, false), (Current.State, Room.CurrentRank, Room.CurrentScore, Button.IsTracking));
        // Claiming clears rank and score but keeps the same tournament. The next one doesn't take
        // its place at once.
        Assert.Equal(old, Current.Id);
    }

    [Fact]
    public void The_total_of_a_fever_leaves_while_the_player_scores_on()
    {
        var button = (EventOrbTournamentButton)Button;
        button.ShowFeverScore(400, 1.8f);
        game.Run(1.2);
        // The orb scores at 1.2 seconds, while the total shown for 1.8 is still up. At 2.4 the
        // total must be gone and the button free to show a score again, which a result other than
        // null tells.
        button.NormalOrbShowScore(3);
        game.Run(1.2);
        Assert.NotNull(button.ShowScore(3, false));
    }

    [Fact]
    public void A_rank_shows_all_that_it_gets()
    {
        Tournament.Join(prize: [new(ItemType.Gems, 5), new(ItemType.Masks, 1, new(RarityType.Epic)), new(ItemType.MaskDust, 20), new(ItemType.Pets, 2)]);
        var row = TournamentRewardItem.Build(Canvas.Create("Row", 0).Transform, static _ => { });
        row.AssignRewardItems(1);
        // The row has an order of its own: masks, pets, dust, gems, whatever the order of the
        // prize. All four must be visible.
        Assert.Equal([("x1", true), ("x2", true), ("x20", true), ("x5", true)], row.rewards.Select(static r => (r.GameObject.GetInChildren<Text>()!.Value, r.GameObject.ActiveSelf)));
    }

    [Fact]
    public void A_restart_finds_room_and_points_again()
    {
        Events.JoinEvent(EventCode.OrbTournament, null);
        game.RunUntil(static () => Room.CurrentRank > 0);
        Room.AddScore(70);
        Current.IsShownOnStart = true;
        // Time for the points to reach the server before the game is shut down.
        game.Run(60);
        game.Dispose();
        game = new(folder);
        game.Load();
        game.RunUntil(static () => Room.CurrentRank > 0);
        // The 70 points are back and count as known to the server, so nothing is left to send.
        Assert.Equal((70, true, EventState.Joined), (Room.CurrentScore, Room.IsServerScoreUpdated, Current.State));
        Assert.Equal((true, true), (Button.GameObject.ActiveSelf, Rail.HeroUltimateUI.OrbFeverModeAvailable));
    }

    /// Seen on this device for the first time, too.
    [Fact]
    public void Points_made_offline_count_when_the_tournament_is_over()
    {
        var network = new FaultyNetwork(game.Server);
        // Put in after the start, so that the game has loaded over its usual connection and only
        // what follows can be cut.
        CurrentGame.Cloud = network;
        Events.JoinEvent(EventCode.OrbTournament, null);
        game.RunUntil(static () => Room.CurrentRank > 0);
        network.IsConnectionReachable = false;
        // Scored without a connection, so the server hears of it only after the eight days, when
        // the tournament is over.
        Room.AddScore(20000);
        game.Away(8 * 86400);
        network.IsConnectionReachable = true;
        game.Run(1);
        while (PopUpManager.Instance.HasPopStack(true)) PopUpManager.Instance.TerminateAllPop();
        var window = (EventOrbTournamentPopUp)PopUpManager.Show(EVENT_ORB_TOURNAMENT, new EventPopUp.Data(false));
        game.RunUntil(() => window.claimButton.GameObject.ActiveInHierarchy);
        int shown = Room.CurrentRank, paid = 0;
        // 20000 points must show in the rank. Had they been dropped as too late, he would stand
        // near the end.
        Assert.InRange(shown, 1, 10);
        Events.ClaimEventTournamentReward(EventCode.OrbTournament, result => paid = result.Read<EventTournamentRewardReturnData>().rank);
        game.RunUntil(() => paid > 0);
        // The rank the player sees and the one the server pays for must be the same. A paid of 0
        // means no answer yet, as ranks begin at 1.
        Assert.Equal(shown, paid);
        // The next one has opened meanwhile.
        game.RunUntil(static () => Current.State == EventState.Open);
    }

    [Fact]
    public void A_score_still_on_its_way_holds_up_none_of_the_next_tournament()
    {
        var network = new FaultyNetwork(game.Server);
        CurrentGame.Cloud = network;
        // The lost answer comes first on purpose: its score is still waiting when the second round
        // begins, and must not hold up the score sent there.
        foreach (bool isLost in (bool[])[true, false])
        {
            bool isJoined = false;
            Events.JoinEvent(EventCode.OrbTournament, (_, _) => isJoined = true);
            game.RunUntil(() => isJoined && Room.CurrentRank > 0);
            // Switched only after joining, so that the answer to the score is lost and not the one
            // to joining.
            network.LosesAnswers = isLost;
            Room.AddScore(50);
            game.Run(2);
            Assert.Equal(!isLost, Room.IsServerScoreUpdated);
            network.LosesAnswers = false;
        }
    }

    [Theory]
    [InlineData("", "Trovanite37185")]
    [InlineData("abc", "Trovanite10993")]
    public void Whoever_has_no_name_is_called_the_same_everywhere(string userId, string name) => Assert.Equal(name, EventTournamentManager.GetAnonymousName(userId));

    static RankingData Row(string who, int rank, int score) => new() { UserID = who, Rank = rank, Score = score };

    [Theory]
    [InlineData(5, "a30 b20 me10 c5")]
    [InlineData(20, "a30 b20 me20 c5")]
    [InlineData(21, "a30 me21 b20 c5")]
    [InlineData(99, "me99 a30 b20 c5")]
    public void Own_points_count_at_once_and_a_tie_leaves_the_other_above(int score, string expected)
    {
        Room.UpdateScore(10);
        string me = AccountManager.UserId;
        // The server's row still says 8, while the game already knows of 10. The higher one has to
        // win.
        Room.TakeIn(new() { rankingResult = [Row("a", 1, 30), Row("b", 2, 20), Row(me, 3, 8), Row("c", 4, 5)] });
        // A lower score changes nothing: 5 leaves the 10. At 20 he ties with b and stays below, at
        // 21 he passes b, and at 99 he is first.
        Room.UpdateScore(score);
        Assert.Equal(expected, string.Join(' ', Room.RankingDataList.Select(r => (r.IsSelf ? "me" : r.UserID) + r.Score)));
        // Ranks are numbered anew after sorting. The 3 that came with his row would otherwise stay
        // with him at the top.
        Assert.Equal([1, 2, 3, 4], Room.RankingDataList.Select(static r => r.Rank));
    }
}
