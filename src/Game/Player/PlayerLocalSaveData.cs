namespace Trovanites.Game;

/// What the device decides. The keys are the fields' names.
public sealed record PlayerLocalSaveData
{
    public int stage = 1, wave = 1;
    public BigFloat gold;
    public DateTime lastLoginTime;
    public BigFloat offlineGold;
    public int unidentifiedMasks;
    /// The server compares it with its own count: after a crash it may have given masks that the save doesn't know of.
    public int identifiedMasks;
    /// So many purchases has the save whose goods only it holds. The server refunds later ones.
    public int paidGoods;
    /// Claimed since the last start, by message or code. The server gives again what is missing here.
    public List<string> gifts = [];
    /// Mask monsters of this run.
    public int prestigeMasks;
    public int lastMaxStageMaskMonster;
    public long transcendSouls, prestige;
    public DateTime timestamp, lastTranscendTime;
    public string? userId;
    public GameManager.WaveType waveType;
    public MonsterType monsterType;
    public int voidCount;
    public bool jesterShown;
    public int token;
    public bool empressPopUpIsTriggered, empressShowShopNotification;
    public int saveArea, saveBg;
    public int slotIndex = PlayerManager.AllSlotsShown, iapSlotIndex = PlayerManager.AllSlotsShown;
    public bool comebackRewardIsClaimed;
    public int teamBurst, tokenBase;
    public bool offerTokenPack;
    public int tokenDeeplink;
    public DateTime adsFairyResetTime;
    public int dailyAdsFairyLimit;
}
