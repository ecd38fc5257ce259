/*
 * Gives the rest of the game one face for two records: `run`, which the device decides, and
 * `account`, which follows the server. Most properties pass straight through to a field of one of
 * them, so what is set here is in the next save of that record. The setters check no ranges, and
 * of them only that of Stage raises an event; whoever changes a currency has to see to its event.
 * A few values stand outside both records and last only as long as this object, or are kept in the
 * preferences.
 */
namespace Trovanites.Game;

/// The player's profile: currencies, progress of the run, flags of the account.
public sealed partial class PlayerManager : MonoSingleton<PlayerManager>, IServerSaveDataHandler, ILocalSaveDataHandler
{
    /// <summary>
    /// Load registers the two records under these names. They differ in nothing but their case, so
    /// they are easily mixed up.
    /// </summary>
    public const string SAVEKEY_LOCAL = "PLAYER", SAVEKEY_SERVER = "player";
    const string PREFKEY_COMEBACK = "COMEBACK";
    const int MASK_MONSTER_MAX_STAGE_INTERVAL = 20, BASE_MONSTER_WAVE_COUNT = 10;
    /// <summary>
    /// Read from the content at each use, unlike the constants beside it, so it must not be asked
    /// before the content is there.
    /// </summary>
    static int CHEST_POINT_TARGET => Content.Server.Chests.PointTarget;
    /// No results of a slot machine wait to be shown.
    public const int AllSlotsShown = int.MaxValue;

    /// What the device decides; saved as it is.
    PlayerLocalSaveData run = new() { saveBg = 1 };
    /// Of `run.receipts` those that saves needn't name any more.
    readonly HashSet<string> settledReceipts = [];
    /// What the server decides, as it last said.
    PlayerServerSaveData account = new();

    public BigFloat Gold { get => run.gold; set => run.gold = value; }
    public long Gem { get => account.gems; set => account.gems = value; }
    public long Souls { get => account.souls; set => account.souls = value; }
    public long MaskDust { get => account.maskDust; set => account.maskDust = value; }
    public int FateToken { get => run.token; set => run.token = value; }
    /// Extra tokens of every jester.
    public int FateTokenBase { get => run.tokenBase; set => run.tokenBase = value; }
    /// Tokens of a gift link that wait to be moved over.
    public int FateTokenDeeplink { get => run.tokenDeeplink; set => run.tokenDeeplink = value; }
    public int ChestPoints { get => account.chestPoints; set => account.chestPoints = value; }
    public BigFloat UncollectedOfflineGold { get => run.offlineGold; set => run.offlineGold = value; }
    /// The part of it that a video has doubled.
    public BigFloat DoubledOfflineGold { get => run.doubledOfflineGold; set => run.doubledOfflineGold = value; }
    /// What the same absences brought; told together with their gold.
    public int OfflineStages { get => run.offlineStages; set => run.offlineStages = value; }
    public int OfflineMasks { get => run.offlineMasks; set => run.offlineMasks = value; }
    /// Souls of the last prestige until it is complete.
    public long TranscendingSouls { get => run.transcendSouls; set => run.transcendSouls = value; }
    /// <summary>
    /// This and the four counts below it are in neither record, so they begin at zero with each new
    /// object.
    /// </summary>
    public long InventorySouls { get; set; }
    public long InventoryGem { get; set; }
    public int InventoryMask { get; set; }
    public int InventoryRune { get; set; }
    public int InventoryPerk { get; set; }
    public long BetaGems => account.betaGems;

    /// <summary>
    /// The event comes after the new value is stored, so listeners already read it. It comes once
    /// for each rise, however large: from 12 to 15 raises it once, from 15 to 1 or from 15 to 15
    /// not at all.
    /// </summary>
    public int Stage
    {
        get => run.stage;
        set
        {
            bool isHigher = value > run.stage;
            run.stage = value;
            if (isHigher) OnEnterNextStage.Raise();
        }
    }

    public int CurrentWave { get => run.wave; set => run.wave = value; }
    /// <summary>
    /// Doesn't follow Stage by itself: the setter of Stage leaves it as it is.
    /// </summary>
    public int MaxStage { get => account.maxStage; set => account.maxStage = value; }
    /// <summary>
    /// Belongs to the account, but each local save notes it too, as `run.prestige`.
    /// </summary>
    public long Prestige { get => account.prestige; set => account.prestige = value; }
    /// `DateTime.MinValue` before the first save.
    public DateTime LastLoginTime { get => run.lastLoginTime; set => run.lastLoginTime = value; }
    /// For what ends at a fixed time: a clock that is put back doesn't make it last longer.
    public DateTime LatestTime => TimeManager.Instance.ServerUtcTime is var now && now > LastLoginTime ? now : LastLoginTime;
    /// <summary>
    /// False after each load of the local record. While it is false, saves keep the old
    /// LastLoginTime, from which an absence is reckoned; once it is true, each save moves that time
    /// on to now.
    /// </summary>
    public bool IsOfflineGoldChecked { get; set; }
    public DateTime LastTranscendTime { get => run.lastTranscendTime; set => run.lastTranscendTime = value; }
    public DateTime SubsSuperTranscendTime { get => account.superTranscendTime; set => account.superTranscendTime = value; }
    /// <summary>
    /// As it was at the last save or load, not as it is now. If the save noted 57 and MasksManager
    /// has since gone on to 60, this still says 57, and the masks from 57 on are in no save yet.
    /// </summary>
    public long FirstUnsavedMaskId => run.nextMaskId;
    public GameManager.WaveType SavedWaveType { get => run.waveType; set => run.waveType = value; }
    public MonsterType SavedMonsterType { get => run.monsterType; set => run.monsterType = value; }
    public int SavedAreaSettingIndex { get => run.saveArea; set => run.saveArea = value; }
    /// <summary>
    /// 1 in a new profile, and also after loading a save too old to hold a background.
    /// </summary>
    public int SavedBGIndex { get => run.saveBg; set => run.saveBg = value; }

    public int[] maskDropStages { get => account.maskDropStages; set => account.maskDropStages = value; }
    public int CurrentPrestigeMasks => run.prestigeMasks;
    public int UnidentifiedMasks { get => run.unidentifiedMasks; set => run.unidentifiedMasks = value; }
    /// Rolls for a void monster that failed in a row.
    public int VoidMonsterPityCount { get => run.voidCount; set => run.voidCount = value; }
    public bool IsJesterShown { get => run.jesterShown; set => run.jesterShown = value; }

    /// <summary>
    /// A missing list is created and put into `account`, so whoever adds to the result changes the
    /// record itself and not a list that is thrown away.
    /// </summary>
    public List<SlotReturnData> PrestigeSlotDatas => account.slotDatas ??= [];
    /// <summary>
    /// Place in PrestigeSlotDatas, kept on the device while the list itself is the server's. At 0
    /// the merchant's visit begins with his greeting; any other value leads straight to the
    /// machine.
    /// </summary>
    public int PrestigeSlotIndex { get => run.slotIndex; set => run.slotIndex = value; }
    public List<SlotReturnData> IapSlotDatas => account.iapSlotDatas ??= [];
    /// <summary>
    /// The same for IapSlotDatas, with a place of its own, so the two lists are shown independently
    /// of each other.
    /// </summary>
    public int IapSlotIndex { get => run.iapSlotIndex; set => run.iapSlotIndex = value; }
    public SlotReturnData? AdsSlotData => account.adsSlotData;
    /// <summary>
    /// In neither record: each start begins with true, and SetAdsSlotData makes it false.
    /// </summary>
    public bool AdsSlotDataCompleted = true;
    /// In this prestige. Whoever has bought some was asked.
    public bool OfferedTokenPack { get => run.offerTokenPack || IapSlotDatas.Count > 0; set => run.offerTokenPack = value; }

    public string PlayerName { get => account.playerName; set => account.playerName = value; }
    /// <summary>
    /// Covers null as well as the empty name that loading puts in the place of a missing one.
    /// </summary>
    public bool HasPlayerName => !string.IsNullOrEmpty(PlayerName);
    public bool HasFreeNameChange { get => account.freeNameChange; set => account.freeNameChange = value; }
    public OffensiveNameState CurrentOffensiveNameState { get => account.offensiveNameState; set => account.offensiveNameState = value; }
    public bool IsPreregisteredPlayer { get => account.isPrereg; set => account.isPrereg = value; }
    public bool IsEarlyAccessPlayer { get => account.isEarlyAccess; set => account.isEarlyAccess = value; }
    public bool IsPreregistrationRewardClaimed { get => account.isPreregRewardClaimed; set => account.isPreregRewardClaimed = value; }
    public bool IsPreregistrationReward2Claimed { get => account.isPreregReward2Claimed; set => account.isPreregReward2Claimed = value; }
    public bool IsFollowFacebookRewarded { get => account.followFb; set => account.followFb = value; }
    public bool IsFollowInstagramRewarded { get => account.followInsta; set => account.followInsta = value; }
    public bool IsFollowTwitterRewarded { get => account.followTwit; set => account.followTwit = value; }
    public bool IsFollowYoutubeRewarded { get => account.followYT; set => account.followYT = value; }
    public bool IsFollowNewsletterRewarded { get => account.followEmail; set => account.followEmail = value; }
    /// <summary>
    /// Worked out from the five flags at each read, so there is nothing to keep in step. A further
    /// channel has to be added here, or the whole would count as claimed without it.
    /// </summary>
    public bool IsClaimedAllFollowUsReward =>
        IsFollowFacebookRewarded && IsFollowInstagramRewarded && IsFollowTwitterRewarded && IsFollowYoutubeRewarded && IsFollowNewsletterRewarded;
    public bool EmpressPopUpIsTriggered => run.empressPopUpIsTriggered;
    public bool EmpressShowShopNotification => run.empressShowShopNotification;
    public bool IsEmpressPurchased => account.empress;
    public bool ComebackRewardIsClaimed => run.comebackRewardIsClaimed;
    /// Until the reward is taken. Kept beside the save, which can't be written yet when a start asks for it.
    public bool IsComeback { get => Preferences.GetInt(ComebackKey) == 1; set => Preferences.SetInt(ComebackKey, value ? 1 : 0); }
    /// <summary>
    /// The owner of the save is part of the key, so two accounts on one device don't share the
    /// flag. It is put together at each use because the owner may have changed in between.
    /// </summary>
    static string ComebackKey => $"{PREFKEY_COMEBACK}_{SaveSystem.Instance.Owner}";
    public DateTime AdsFairyResetTime { get => run.adsFairyResetTime; set => run.adsFairyResetTime = value; }
    public int DailyAdsFairyLimit { get => run.dailyAdsFairyLimit; set => run.dailyAdsFairyLimit = value; }

    public event Action? OnServerDataLoaded, OnLocalDataLoaded, OnProgressUpdated, OnGoldUpdated, OnGemUpdated, OnSoulsUpdated, OnMaskDustUpdated, OnEnterNextStage,
        OnStageUpdated, OnFateTokenUpdated, OnInventorySoulsUpdated, OnInventoryGemUpdated, OnFollowUsClaimed;

    static double Stat(StatModifier.Type type) => GlobalStatManager.Instance.GetStatAmount(type);
    /// <summary>
    /// Rounds instead of cutting off, so that a sum such as 2.9999 counts as 3. Exact halves go to
    /// the even neighbour: 2.5 gives 2, and 3.5 gives 4.
    /// </summary>
    static int WholeStat(StatModifier.Type type) => (int)Math.Round(Stat(type));

    /// <summary>
    /// Saved at once, so that a game closed right afterwards still remembers it. There is no way
    /// back to false here.
    /// </summary>
    public void SetEmpressPopUpIsTriggered()
    {
        run.empressPopUpIsTriggered = true;
        GameManager.Instance.SaveGame(false);
    }

    /// <summary>
    /// Saved at once like the one above, but it can be switched both ways.
    /// </summary>
    public void SetEmpressShowShopNotification(bool on)
    {
        run.empressShowShopNotification = on;
        GameManager.Instance.SaveGame(false);
    }

    /// <summary>
    /// Changes the record only. Unlike the two methods above, it asks for no save, and neither do
    /// the two below.
    /// </summary>
    public void SetEmpress(bool isPurchased) => account.empress = isPurchased;
    public void SetComebackRewardIsClaimed() => run.comebackRewardIsClaimed = true;
    /// <summary>
    /// Both change together, so new data doesn't meet the mark of the data before it. Only the data
    /// goes into `account`.
    /// </summary>
    public void SetAdsSlotData(SlotReturnData data) => (account.adsSlotData, AdsSlotDataCompleted) = (data, false);
}
