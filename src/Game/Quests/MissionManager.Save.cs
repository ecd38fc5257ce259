/*
 * Saves and restores the daily quests, their clocks and the birthday chain. Daily quests are
 * written as parallel arrays with one entry for each place, and are rebuilt by id from the game's
 * content. The birthday state goes by way of birthdays: GetSaveData copies the live quest into it,
 * and ReturnToBirthday makes the live quest from it. For old saves loading reads MaxStage, so the
 * player's progress has to be there first.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class MissionManager : ILocalSaveDataHandler
{
    public const string SAVEKEY_LOCAL = "MISSION";
    /// Up to these versions each kind had one target, and quests could be too hard for their player.
    const int OneTarget = 132, AnyStage = 286;

    internal sealed class MissionLocalSaveData
    {
        public int[] ids = [], progress = [];
        public bool[] newQuests = [];
        public int totalProgress;
        public DateTime missionDate, rerollDate;
        public ByEvent<BirthdayQuest> birthdays = [];
    }

    internal sealed class BirthdayQuest
    {
        public int eventQuestId = -1, eventQuestProgress = -1;
        public bool eventQuestsCompleted;
    }

    ByEvent<BirthdayQuest> birthdays = [];

    JsonNode? ILocalSaveDataHandler.GetSaveData()
    {
        // Outside the event, or with nothing to record, the stored entry stays as it was instead
        // of being overwritten with -1.
        if (EventsManager.Instance.CheckIsEventActive(Birthday) && (EventMission != null || EventQuestsCompleted))
        {
            var quest = birthdays.Of(Birthday);
            (quest.eventQuestId, quest.eventQuestProgress, quest.eventQuestsCompleted) = (EventMission?.AssignedData.Id ?? -1, EventMission?.Progress ?? -1, EventQuestsCompleted);
        }
        return WireJson.ToNode(new MissionLocalSaveData
        {
            ids = InPlaces(static m => m.AssignedData.Id, -1),
            progress = InPlaces(static m => m.Progress, -1),
            newQuests = InPlaces(static m => m.IsNew, false),
            totalProgress = TotalProgress, missionDate = missionGetDate, rerollDate = LastRerollDate, birthdays = birthdays,
        });
    }

    /// <summary>
    /// Two quests with ids 7 and 20 become [7, 20, -1]. The same index means the same quest in each
    /// array.
    /// </summary>
    T[] InPlaces<T>(Func<Mission, T> value, T empty) => [.. missions.Select(value), .. Enumerable.Repeat(empty, Places - missions.Count)];

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<MissionLocalSaveData>()!;
        (TotalProgress, missionGetDate, LastRerollDate) = (saved.totalProgress, saved.missionDate, saved.rerollDate);
        newDailyQuestCount = saved.newQuests.Count(static n => n);
        missions.Clear();
        for (int i = 0; i < Math.Min(Math.Min(saved.ids.Length, saved.progress.Length), Places); i++)
        {
            int id = saved.ids[i], progress = saved.progress[i];
            if (id < 0 || progress < 0) continue;
            // An old id 5 becomes 15 plus a number drawn by Range(0, 3).
            if (versionNumber <= OneTarget) id = id * 3 + GameRandom.Range(0, 3);
            var restored = GetMissionDataByID(id) is { } data ? new Mission(data, progress) : null;
            // The comparison is false for an id without data, so only a quest that is too hard is
            // exchanged, and its progress is dropped. Draw skips the kinds restored so far and may
            // return null, which leaves the place free.
            if (versionNumber <= AnyStage && restored?.AssignedData.UnlockStage > PlayerManager.Instance.MaxStage) restored = Draw();
            if (restored != null) missions.Add(restored);
        }
        birthdays = saved.birthdays;
        birthdays.TakeOver(Birthday, saveDataObject);
        ReturnToBirthday();
    }

    /// Its quests go on where they stood.
    void ReturnToBirthday()
    {
        if (!EventsManager.Instance.CheckIsEventActive(Birthday)) return;
        var quest = birthdays.Of(Birthday);
        EventQuestsCompleted = quest.eventQuestsCompleted;
        // The stored -1 for no quest finds no data, and CheckEventMission then begins the chain
        // unless it is finished.
        EventMission = GetMissionDataByID(quest.eventQuestId) is { } running ? new(running, Math.Max(0, quest.eventQuestProgress)) : null;
        CheckEventMission();
    }

    void ILocalSaveDataHandler.ClearSaveData() { }

    /// <summary>
    /// Daily and birthday quests are looked up by the same ids; a daily one wins if both have it.
    /// </summary>
    static MissionData? GetMissionDataByID(int id) =>
        Content.Quests.Datas.FirstOrDefault(d => d.Id == id) ?? Content.Quests.EventDatas.SelectMany(static d => d.Datas).FirstOrDefault(d => d.Id == id);
}
