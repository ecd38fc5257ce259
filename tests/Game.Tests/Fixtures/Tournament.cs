/*
 * Puts the player into a running orb tournament by handing the events manager a made-up server
 * save, so the state arrives through its loader. The event button and the orb fever button are
 * switched on after that, once the event can be found.
 */
namespace Trovanites.Game.Tests;

/// An orb tournament that the player has joined.
static class Tournament
{
    public static OrbTournamentEventData Data => CurrentGame.Content.Events.Of(EventCode.OrbTournament).Tournament!;

    /// `prize`: of its winner.
    public static void Join(float feverSeconds = 0, params ItemData[] prize)
    {
        // Zero keeps the duration of the content; with copies, so the content itself stays
        // unchanged.
        var data = feverSeconds > 0 ? Data with { OrbFever = Data.OrbFever with { DurationSeconds = feverSeconds } } : Data;
        if (prize.Length > 0) data = data with { Tournament = data.Tournament with { RewardDataList = [new(1, 1, [.. prize])] } };
        var (events, now) = (EventsManager.Instance, TimeManager.Instance.ServerUtcTime);
        ((IServerSaveDataHandler)events).LoadSaveData(0, WireJson.ToNode(new EventsServerSaveData
        {
            available = [new()
        {
            // Opened an hour ago and closing in an hour, so now lies inside.
            id = "OrbTournament-1", eventCode = nameof(EventCode.OrbTournament), isTournament = true, state = EventState.Joined, data = WireJson.ToNode(data),
            openDate = now.AddHours(-1), closeDate = now.AddHours(1), joinDate = now, endDate = now.AddHours(1), durationHours = 72, tournamentPlayerId = "me",
        }]
        })!);
        events.GetEvent(EventCode.OrbTournament)!.IsShownOnStart = true;
        HUDUIManager.Instance.UpdateEventButton(EventCode.OrbTournament, playAppear: false);
        OrbsRailUIView.Instance.ActivateOrbFeverButton();
    }
}
