/*
 * Holds the player's state in one place for windows, managers and both saves. Most members are
 * plain values that others read and write; the other parts of the class save, load and reset them.
 * Setting a currency tells nobody: the code that changes it raises the matching event, which C#
 * allows only inside this class. Results of slot machines are kept as lists with an index that
 * says how far they have been shown.
 */
namespace Trovanites.Game;

/// The player's profile: currencies, progress of the run, flags of the account.
public sealed partial class PlayerManager : MonoSingleton<PlayerManager>, IServerSaveDataHandler, ILocalSaveDataHandler
{
    /// <summary>
    /// The keys differ only in case. The first is registered with SaveSystem, the second with
    /// ServerManager.
    /// </summary>
    public const string SAVEKEY_LOCAL = "PLAYER", SAVEKEY_SERVER = "player";
    const int CHEST_POINT_TARGET = 100, MASK_MONSTER_MAX_STAGE_INTERVAL = 20, BASE_MONSTER_WAVE_COUNT = 10;
    /// No results of a slot machine wait to be shown.
    public const int AllSlotsShown = int.MaxValue;

    public BigFloat Gold { get; set; }
    public long Gem { get; set; }
    public long Souls { get; set; }
    public long MaskDust { get; set; }
    public int FateToken { get; set; }
    /// Extra tokens of every jester.
    public int FateTokenBase { get; set; }
    /// Tokens of a gift link that wait to be moved over.
    public int FateTokenDeeplink { get; set; }
    public int ChestPoints { get; set; }
    /// <summary>
    /// Part of the local save, so it outlasts a restart. IdleGoldPopUp pays it out and sets it to
    /// zero.
    /// </summary>
    public BigFloat UncollectedOfflineGold { get; set; }
    /// Souls of the last prestige until it is complete.
    public long TranscendingSouls { get; set; }
    /// <summary>
    /// Counts what has been revealed so far. PrestigeComplete books what goes beyond
    /// TranscendingSouls, so 70 here and 50 there add 20 to the career's souls, and then clears
    /// both.
    /// </summary>
    public long InventorySouls { get; set; }
    public long InventoryGem { get; set; }
    public int InventoryMask { get; set; }
    public int InventoryRune { get; set; }
    public int InventoryPerk { get; set; }
    public long BetaGems { get; set; }

    int stage = 1;
    public int Stage
    {
        get => stage;
        set
        {
            // Compared before the assignment, but raised after it, so listeners already read the
            // new stage. A step from 12 to 13 raises the event; the fall from 12 to 1 at a
            // prestige doesn't.
            bool isHigher = value > stage;
            stage = value;
            if (isHigher) OnEnterNextStage.Raise();
        }
    }

    public int CurrentWave { get; set; } = 1;
    public int MaxStage { get; set; }
    public long Prestige { get; set; }
    /// `DateTime.MinValue` before the first save.
    public DateTime LastLoginTime { get; set; }
    /// <summary>
    /// False after loading and after a long pause of the app, true once the gold is paid. While it
    /// is false, saves leave LastLoginTime alone.
    /// </summary>
    public bool IsOfflineGoldChecked { get; set; }
    public DateTime LastTranscendTime { get; set; }
    public DateTime SubsSuperTranscendTime { get; set; }
    public GameManager.WaveType SavedWaveType { get; set; }
    public MonsterType SavedMonsterType { get; set; }
    public int SavedAreaSettingIndex, SavedBGIndex = 1;

    public int[] maskDropStages = [];
    int currentPrestigeMaskMonstersKilled, lastMaxStageMaskMonster;
    public int CurrentPrestigeMasks => currentPrestigeMaskMonstersKilled;
    public int UnidentifiedMasks { get; set; }
    /// The server compares it with its own count: after a crash it may have given masks that the save doesn't know of.
    int identifiedMasks;
    /// Rolls for a void monster that failed in a row.
    public int VoidMonsterPityCount { get; set; }
    public bool IsJesterShown { get; set; }

    public List<SlotReturnData> PrestigeSlotDatas { get; set; } = [];
    /// <summary>
    /// How many spins have been started. The last of them counts as not yet revealed: with 3, the
    /// results 0 and 1 are revealed and result 2 is shown again. AllSlotsShown lies above any
    /// index, so then all are.
    /// </summary>
    public int PrestigeSlotIndex { get; set; } = AllSlotsShown;
    public List<SlotReturnData> IapSlotDatas { get; set; } = [];
    public int IapSlotIndex { get; set; } = AllSlotsShown;
    public SlotReturnData? AdsSlotData;
    /// <summary>
    /// False from SetAdsSlotData until the result is done with; ClearPrestigeSlotDatas sets it
    /// back.
    /// </summary>
    public bool AdsSlotDataCompleted = true, OfferedTokenPack;

    /// <summary>
    /// Empty until the first local save takes the id from AccountManager.
    /// </summary>
    public string userId = "";
    public string PlayerName { get; set; } = "";
    public bool HasPlayerName => !string.IsNullOrEmpty(PlayerName);
    public bool HasFreeNameChange { get; set; }
    public OffensiveNameState CurrentOffensiveNameState { get; set; }
    public bool IsPreregisteredPlayer { get; set; }
    public bool IsEarlyAccessPlayer { get; set; }
    public bool IsPreregistrationRewardClaimed { get; set; }
    public bool IsPreregistrationReward2Claimed { get; set; }
    public bool IsFollowFacebookRewarded { get; set; }
    public bool IsFollowInstagramRewarded { get; set; }
    public bool IsFollowTwitterRewarded { get; set; }
    public bool IsFollowYoutubeRewarded { get; set; }
    public bool IsFollowNewsletterRewarded { get; set; }
    public bool IsClaimedAllFollowUsReward =>
        IsFollowFacebookRewarded && IsFollowInstagramRewarded && IsFollowTwitterRewarded && IsFollowYoutubeRewarded && IsFollowNewsletterRewarded;
    public bool EmpressPopUpIsTriggered { get; private set; }
    public bool EmpressShowShopNotification { get; private set; }
    public bool IsEmpressPurchased { get; private set; }
    public bool ComebackRewardIsClaimed { get; private set; }
    public bool IsComeback { get; set; }
    public DateTime AdsFairyResetTime { get; set; }
    public int DailyAdsFairyLimit { get; set; }

    public event Action? OnServerDataLoaded, OnLocalDataLoaded, OnProgressUpdated, OnGoldUpdated, OnGemUpdated, OnSoulsUpdated, OnMaskDustUpdated, OnEnterNextStage,
        OnStageUpdated, OnFateTokenUpdated, OnInventorySoulsUpdated, OnInventoryGemUpdated, OnFollowUsClaimed;

    static double Stat(StatModifier.Type type) => GlobalStatManager.Instance.GetStatAmount(type);
    /// <summary>
    /// Rounds before the cast, which alone would cut 7.99 down to 7. Halves go to the even number:
    /// 2.5 gives 2, 3.5 gives 4.
    /// </summary>
    static int WholeStat(StatModifier.Type type) => (int)Math.Round(Stat(type));

    /// <summary>
    /// Saves on the device at once, so a crash right afterwards doesn't bring the old flag back.
    /// </summary>
    public void SetEmpressPopUpIsTriggered()
    {
        EmpressPopUpIsTriggered = true;
        GameManager.Instance.SaveGame(false);
    }

    public void SetEmpressShowShopNotification(bool on)
    {
        EmpressShowShopNotification = on;
        GameManager.Instance.SaveGame(false);
    }

    public void SetEmpress(bool isPurchased) => IsEmpressPurchased = isPurchased;
    /// <summary>
    /// Doesn't save by itself; the flag is kept from the next local save on.
    /// </summary>
    public void SetComebackRewardIsClaimed() => ComebackRewardIsClaimed = true;
    public void SetAdsSlotData(SlotReturnData data) => (AdsSlotData, AdsSlotDataCompleted) = (data, false);
}
