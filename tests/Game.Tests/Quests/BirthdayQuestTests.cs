/*
 * Plays a whole birthday event in a test game. The constructor sets the clock and loads a new
 * player; the test then opens and joins the event and fills and claims its five chained quests in
 * turn. Dispose fails the test if the game has gathered faults. The managers are static
 * singletons, so the game has to be loaded before a test reads them.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class BirthdayQuestTests : IDisposable
{
    readonly TestGame game = new();

    static MissionManager Quests => MissionManager.Instance;

    public BirthdayQuestTests()
    {
        game.Host.UtcNow = new DateTime(2020, 1, 6, 1, 0, 0, DateTimeKind.Utc).AddDays(714);
        game.Load(isNew: true);
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
    }

    public void Dispose()
    {
        Assert.Empty(game.Faults);
        game.Dispose();
    }

    [Fact]
    public void The_birthdays_quests_follow_each_other_and_the_last_one_brings_a_chest()
    {
        var now = TimeManager.Instance.ServerUtcTime;
        EventsManager.Instance.EventDictionary[EventCode.HeroBirthday] = new(new()
        {
            id = "HeroBirthday-714", eventCode = nameof(EventCode.HeroBirthday), state = EventState.Open, openDate = now.AddHours(-1), closeDate = now.AddHours(9), data = JsonNode.Parse("""{"heroId":1}"""),
        });
        bool isJoined = false;
        EventsManager.Instance.JoinEvent(EventCode.HeroBirthday, (result, _) => isJoined = result.isSuccess);
        game.RunUntil(() => isJoined);
        // Reset and check come only after the join was answered, and the loop needs the first
        // quest they bring.
        Quests.ResetEventQuest();
        Quests.CheckEventMission();
        int ended = 0;
        Quests.OnAllEventMissionCompleted += () => ended++;
        List<int> paid = [];
        for (int place = 1; place <= 5; place++)
        {
            var quest = Quests.EventMission!;
            Assert.Equal((place, false), (quest.AssignedData.ChainPlace, quest.Completed));
            // The quest's own type and hero are passed, so that the progress counts for it.
            Quests.TriggerMissionObjective(quest.AssignedData.MissionType, 1000, quest.AssignedData.HeroId);
            // The purse is read anew for each quest, so that paid holds each quest's own gems.
            long gems = TestGame.Player.Gem, dust = TestGame.Player.MaskDust;
            bool isAnswered = false;
            Quests.CompleteEventMission(quest, result => isAnswered = result.isSuccess);
            game.RunUntil(() => isAnswered);
            paid.Add((int)(TestGame.Player.Gem - gems));
            Assert.Equal(place == 5, TestGame.Player.MaskDust > dust);
        }
        Assert.Equal([10, 15, 20, 25, 30], paid);
        Assert.Equal((null, true, 1), (Quests.EventMission, Quests.EventQuestsCompleted, ended));
    }
}
