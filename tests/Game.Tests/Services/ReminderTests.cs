/*
 * Pauses and resumes a running game and reads the reminders its host then holds, keyed by number.
 * Pausing plans them and resuming clears them, so each check must follow its own SetPaused. The
 * birthday texts are asked for directly.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class ReminderTests : IDisposable
{
    readonly TestGame game = TestGame.Started(40);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Opens five hours from the server's time, which rounds to 0 days in the expected text.
    /// </summary>
    static EventsServerSaveData.Event Planned(EventCode code, EventState state) => new()
    {
        id = code.ToString(), eventCode = code.ToString(), state = state, data = JsonNode.Parse("{}"),
        openDate = TimeManager.Instance.ServerUtcTime.AddHours(5), closeDate = TimeManager.Instance.ServerUtcTime.AddHours(9),
    };

    [Fact]
    public void Whoever_is_away_is_reminded_of_chest_heroes_and_coming_events()
    {
        var events = new EventsServerSaveData
        {
            available = [Planned(EventCode.MaskWraith, EventState.Visible), Planned(EventCode.ChestPoint, EventState.Open), Planned(EventCode.PreRegister, EventState.Visible)],
        };
        ((IServerSaveDataHandler)EventsManager.Instance).LoadSaveData(0, WireJson.ToNode(events)!);
        ShopManager.Instance.ResetLastFreeChestDate();
        game.Engine.SetPaused(true);
        // Of the three events the visible MaskWraith is announced; the open ChestPoint and the
        // visible PreRegister are not.
        Assert.Equal(["A chest is waiting 0", "Your heroes miss you 3", "Mask Fever begins 0"],
            game.Host.Reminders.Values.Select(r => $"{r.Title} {Math.Round((r.Time - game.Host.UtcNow).TotalDays)}"));
        game.Engine.SetPaused(false, 60);
        Assert.Empty(game.Host.Reminders);

        // The charm for coming back is given once.
        TestGame.Player.SetComebackRewardIsClaimed();
        game.Engine.SetPaused(true);
        // With the comeback reward claimed, the next pause plans nothing under key 1.
        Assert.DoesNotContain(1, game.Host.Reminders.Keys);
    }

    [Theory]
    [InlineData(1, "It's the dog's birthday!", "his party")]
    [InlineData(3, "It's the mouse's birthday!", "the party")]
    public void Birthdays_are_announced_by_name(int hero, string title, string whose)
    {
        // Hero 1 has a pronoun of his own in the message, while hero 3 gets the neutral "the
        // party".
        var told = NotificationManager.Invite(hero);
        Assert.Equal(title, told.Title);
        Assert.Contains(whose, told.Message);
    }
}
