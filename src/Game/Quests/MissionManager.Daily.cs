using static Trovanites.Game.ServerManager;

namespace Trovanites.Game;

/// Each free place gets a new quest after some hours. Paid ones bring points, and enough points a chest.
partial class MissionManager
{
    public const int Places = 3, OpensAt = 41, MAX_TOTAL_PROGRESS = 180;
    const double COOLDOWN_TIMER = 8 * 3600, OftenDays = 3;

    readonly List<Mission> missions = [];
    /// Those that came since the quests were looked at.
    int newDailyQuestCount;
    /// From here the hours to the next quest count. Unset until the player gets to know quests.
    DateTime missionGetDate;

    public event Action? OnTotalProgressUpdated, OnMissionCountdown;

    /// At most `Places`.
    public IReadOnlyList<Mission> Missions => missions;
    /// Towards the next chest.
    public int TotalProgress { get; private set; }
    /// As far as the stars have landed. A chest takes its points at once; they are shown until the star that wins it is there.
    public int LandedProgress => TotalProgress - CurrencyManager.Instance.QuestPointsOnTheirWay + (IsChestComing ? MAX_TOTAL_PROGRESS : 0);
    public bool IsChestComing => CurrencyManager.Instance.QuestPointsOnTheirWay > TotalProgress;
    public DateTime LastRerollDate { get; private set; }

    public static bool IsOpen => Math.Max(PlayerManager.Instance.MaxStage, PlayerManager.Instance.Stage) >= OpensAt;
    static DateTime Now => TimeManager.Instance.ServerUtcTime;
    bool IsWaiting => missionGetDate != default && missions.Count < Places;
    /// Seconds to the next quest; -1 without a place for it.
    public double CooldownTimer => missions.Count == Places ? -1 : Math.Clamp(COOLDOWN_TIMER - (Now - missionGetDate).TotalSeconds, 0, COOLDOWN_TIMER);
    /// Only in battle is it known what the team can do.
    bool IsDue => IsWaiting && CooldownTimer <= 0 && GameManager.Instance.CurrentGameScene == GameManager.GameScene.Battle;
    /// One quest a day can be exchanged.
    public bool RerollAvailable => missionGetDate != default && (Now - LastRerollDate).TotalDays > 1;
    public int NotificationCount => Math.Min(missions.Count(static m => m.Completed) + newDailyQuestCount, Places);

    public void SettleTheClock() => (missionGetDate, LastRerollDate) = (TimeManager.Instance.Passed(missionGetDate), TimeManager.Instance.Passed(LastRerollDate));

    public void CheckRefreshMission()
    {
        while (IsDue)
        {
            missionGetDate = missionGetDate.AddSeconds(COOLDOWN_TIMER);
            if (Draw() is not { } drawn) continue;
            drawn.IsNew = true;
            missions.Add(drawn);
            newDailyQuestCount++;
        }
    }

    protected override void OnUpdate()
    {
        if (!IsDue) return;
        CheckRefreshMission();
        OnMissionCountdown.Raise();
    }

    /// Of a kind that no place holds. Null when none is left.
    Mission? Draw()
    {
        var left = Content.Quests.Datas.Where(d => CanBeDone(d) && missions.TrueForAll(m => m.AssignedData.MissionType != d.MissionType)).ToList();
        return left.Count > 0 ? new(RandomEx.Choice(left)) : null;
    }

    static bool CanBeDone(MissionData quest) => quest.UnlockStage <= PlayerManager.Instance.MaxStage && quest.MissionType switch
    {
        MissionType.TranscendCount => CanBeginAnew(quest.Count),
        MissionType.PowerOrb => HeroesManager.Instance.Heroes.Any(static h => h.PowerOrbChance >= Content.Quests.LeastSpecialOrbChance),
        MissionType.SoulOrb => HeroesManager.Instance.Heroes.Any(static h => h.SoulOrbChance >= Content.Quests.LeastSpecialOrbChance),
        _ => true,
    };

    /// A new run within a day is possible only for those who begin one often, or stand where it is worth it. Two are for the former.
    static bool CanBeginAnew(int runs)
    {
        var player = PlayerManager.Instance;
        return player.Prestige > 0 && (Now - player.LastTranscendTime).TotalDays < OftenDays
            || runs == 1 && player.Stage >= Math.Max(player.MaxStage, PrestigePopUp.OpensAt);
    }

    /// What it pays is the player's when the callback runs; a chest among it has taken its points.
    public void CompleteMission(Mission mission, Action<PlayerActionResult>? callback)
    {
        var data = mission.AssignedData;
        ServerManager.Instance.ClaimDailyQuest(data.Gem, TotalProgress + data.QuestPoint >= MAX_TOTAL_PROGRESS, Book<ShopReturnData>(given =>
        {
            if (missions.Count == Places) missionGetDate = Now;
            missions.Remove(mission);
            CheckRefreshMission();
            AddTotalProgress(data.QuestPoint - (HasChest(given) ? MAX_TOTAL_PROGRESS : 0));
            PayOut(data, given, AnalyticsManager.ResourceItemType.DailyQuest, data.MissionType.ToString());
        }, callback));
    }

    public static bool HasChest(ShopReturnData given) => given.maskDustQuantity > 0;

    static void PayOut(MissionData data, ShopReturnData given, AnalyticsManager.ResourceItemType source, string sourceId)
    {
        PlayerManager.Instance.AddGem(data.Gem);
        AnalyticsManager.TrackCrystalSource(source, sourceId, data.Gem);
        ShopManager.Instance.GiveItems(given);
        AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.DailyQuest, "DailyQuestChest", given.maskDustQuantity);
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.DailyQuestCompletedL, 1L);
        GameManager.Instance.SaveGame(true);
    }

    void AddTotalProgress(int points)
    {
        TotalProgress += points;
        OnTotalProgressUpdated.Raise();
    }

    /// For a watched video.
    public void RerollMission(Mission mission, Action<PlayerActionResult>? callback) => ServerManager.Instance.ClaimAdReward(Book<ShopReturnData>(given =>
    {
        if (missions.IndexOf(mission) is >= 0 and var place && Draw() is { } drawn) missions[place] = drawn;
        LastRerollDate = Now;
        ShopManager.Instance.AddVipPointsReward(given);
        GameManager.Instance.SaveGame(false);
    }, callback));

    public void ResetNewDailyQuestNotification()
    {
        foreach (var mission in missions) mission.IsNew = false;
        newDailyQuestCount = 0;
    }

    /// The first quests come at once.
    public void TutorialRefreshMission()
    {
        if (TutorialManager.Instance.HasUnlockDailyQuest) return;
        missionGetDate = Now.AddSeconds(-Places * COOLDOWN_TIMER);
        LastRerollDate = Now.AddDays(-1);
        CheckRefreshMission();
    }
}
