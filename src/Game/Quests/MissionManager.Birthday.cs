/*
 * Runs the chain of birthday quests, one EventMission at a time. CheckEventMission starts the
 * chain when no quest runs and it is not finished yet. CompleteEventMission has the server grant
 * the claim, puts the next quest in place and then pays. EventMission tells where the chain
 * stands, so it must still hold the claimed quest when the next one is created.
 */
using static Trovanites.Game.ServerManager;

namespace Trovanites.Game;

/// One quest after the other while a hero has birthday; the last one brings a chest.
partial class MissionManager
{
    const EventCode Birthday = EventCode.HeroBirthday;

    public event Action? OnAllEventMissionCompleted;

    public Mission? EventMission { get; private set; }
    public bool EventQuestsCompleted { get; private set; }

    public static EventMissionData? GetEventMissionData(int heroId) => Content.Quests.EventDatas.FirstOrDefault(d => d.HeroId == heroId);

    public void ResetEventQuest() => EventQuestsCompleted = false;

    public void CheckEventMission()
    {
        // Without a running quest the chain would begin at its first place again, so the flag
        // keeps a finished one from restarting.
        if (EventMission == null && !EventQuestsCompleted) CreateEventMission();
    }

    /// The next one of the chain.
    public void CreateEventMission()
    {
        if (EventsManager.Instance.GetEvent(Birthday)?.GetData<HeroBirthdayEventData>() is not { } birthday)
        {
            RemoveEventMission();
            return;
        }
        if (GetEventMissionData(birthday.HeroId) is not { } chain) return;
        // ChainPlace counts from 1, so it is also the index of the following quest: after place 2
        // comes Datas[2], the third. In a chain of 5, place 5 finds nothing and ends it. A quest
        // of another hero starts at 0.
        int place = EventMission is { } former && former.AssignedData.HeroId == birthday.HeroId ? former.AssignedData.ChainPlace : 0;
        EventMission = place < chain.Datas.Length ? new(chain.Datas[place]) { IsNew = true } : null;
        if (EventMission == null)
        {
            EventQuestsCompleted = true;
            OnAllEventMissionCompleted.Raise();
        }
        GameManager.Instance.SaveGame(false);
    }

    public void RemoveEventMission() => EventMission = null;

    /// What it pays is the player's when the callback runs.
    public void CompleteEventMission(Mission mission, Action<PlayerActionResult>? callback)
    {
        var data = mission.AssignedData;
        ServerManager.Instance.ClaimEventQuest(data.Gem, data.ChainPlace == data.ChainLength, Book<ShopReturnData>(given =>
        {
            // The event may have ended while the server was answering; then no quest follows, but
            // the reward is still paid.
            if (EventsManager.Instance.CheckIsEventActive(Birthday)) CreateEventMission();
            else RemoveEventMission();
            PayOut(data, given, AnalyticsManager.ResourceItemType.Event, "BDayQuest" + data.MissionType);
            string hero = HeroesManager.Instance.GetHeroDataByHeroId(data.HeroId)!.HeroSettings.StringTableKey;
            AnalyticsManager.TrackDesignEvent($"Quest{HERO_BIRTHDAY_ANALYTICS}:{hero}:{data.MissionType}:Completed");
        }, callback));
    }

    /// A reward that is just being looked at may still be taken.
    void Event_OnStateUpdated(EventsManager.Event changed, EventState old, EventState state)
    {
        if (changed.Code != Birthday) return;
        if (state == EventState.Joined) ReturnToBirthday();
        else if (old == EventState.Joined && !(EventMission is { Completed: true } && UIManager.Instance.EventQuestPopUpIsShowing)) RemoveEventMission();
    }
}
