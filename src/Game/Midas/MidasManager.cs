using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// The golden cat. Each video wakes her one step further, and from the last one on her gold lasts for some hours.
public sealed class MidasManager : MonoSingleton<MidasManager>, ILocalSaveDataHandler
{
    public const string SAVEKEY_LOCAL = "MIDAS";
    public const int MAX_ADCOUNT = 3;
    const PowerUpManager.PowerUpType Boost = PowerUpManager.PowerUpType.MonsterGoldBoost;

    internal sealed class MidasLocalSaveData
    {
        /// Of the last boost, also when it is over: a pass may keep her awake all the same, and the store is slow to tell of it.
        public int adsCount;
        /// Of the last video.
        public DateTime date;
    }

    MidasLocalSaveData saved = new();
    int actingLevel;

    public event Action? OnClawOfMidasTimeUpdated;

    public int ClawOfMidasAdsCount => GetClawOfMidasCountdown() > 0 ? saved.adsCount : 0;
    public bool NoAdsVip { get; private set; }
    /// For these VIPs she never sleeps, nor for subscribers who have woken her once.
    public bool IsEndless => NoAdsVip && MilestoneManager.Instance.IsPast(RewardType.Midas) || saved.adsCount > 0 && ShopManager.Instance.IsSubscriptionActive;
    /// How far she is awake.
    public int Level => IsEndless ? MAX_ADCOUNT : ClawOfMidasAdsCount;

    static double Length => Content.PowerUps.MonsterGoldBoost;

    public static float GetGoldBoostAmount(int level) => level is >= 0 and <= MAX_ADCOUNT ? Content.Midas.GoldBoostAmount[level] : 1;
    public static float GetGoldenMonsterBoostAmount(int level) => level >= MAX_ADCOUNT ? Content.Midas.GoldenMonsterBoost : 0;

    /// Seconds left; below zero when it is over.
    public double GetClawOfMidasCountdown() => Length - (TimeManager.Instance.ServerUtcTime - saved.date).TotalSeconds;

    public void Load()
    {
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
        GlobalStatManager.Instance.OnStatsUpdated += CheckVip;
        CheckVip(StatModifier.Type.MidasNoAds);
    }

    public void InitAfterDataLoaded() => Act();

    public void SettleTheClock() => saved.date = TimeManager.Instance.Passed(saved.date);

    void CheckVip(StatModifier.Type changed)
    {
        if (changed == StatModifier.Type.MidasNoAds) NoAdsVip = GlobalStatManager.Instance.GetStatAmount(changed) >= 1;
    }

    /// For a watched video.
    public void ClaimBoost(Action<ServerManager.PlayerActionResult>? callback) => ServerManager.Instance.ClaimAdReward(ServerManager.Book<ShopReturnData>(given =>
    {
        saved.adsCount = Math.Min(ClawOfMidasAdsCount + 1, MAX_ADCOUNT);
        saved.date = TimeManager.Instance.ServerUtcTime;
        ShopManager.Instance.AddVipPointsReward(given);
        Act();
        GameManager.Instance.SaveGame(false);
    }, callback));

    void Act()
    {
        actingLevel = Level;
        PowerUpManager.Instance.DeactivatePowerUp(Boost);
        if (actingLevel > 0) PowerUpManager.Instance.ActivatePowerUp(Boost);
        OnClawOfMidasTimeUpdated.Raise();
    }

    protected override void OnUpdate()
    {
        if (GameManager.Instance.IsLoadCompleted) Follow();
    }

    /// Her time runs out, and VIP levels and subscriptions change without her.
    void Follow()
    {
        if (actingLevel != Level) Act();
    }

    /// Seconds that a gold boost went on after `since`, and its factor. One that still acts is in the monsters' gold itself.
    public (double seconds, float factor) BoostThatEndedAfter(DateTime since)
    {
        Follow();
        return (Level > 0 ? 0 : Math.Max(0, Length - (since - saved.date).TotalSeconds), GetGoldBoostAmount(saved.adsCount));
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(saved);

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        saved = saveDataObject.To<MidasLocalSaveData>()!;
        saved.adsCount = Math.Clamp(saved.adsCount, 0, MAX_ADCOUNT);
    }

    void ILocalSaveDataHandler.ClearSaveData() { }
}
