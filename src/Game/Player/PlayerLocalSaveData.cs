namespace Trovanites.Game;

/// What the device decides. The keys are the fields' names.
public sealed record PlayerLocalSaveData
{
    public int stage = 1, wave = 1;
    public BigFloat gold;
    public DateTime lastLoginTime;
    public BigFloat offlineGold, doubledOfflineGold;
    public int offlineStages, offlineMasks;
    public int unidentifiedMasks;
    /// Masks from here on came after the save. Those of earlier builds say nothing of it.
    public long nextMaskId = long.MaxValue;
    /// Of requests since the last start whose answers are part of this save, until the server has settled them. It undoes what is missing here, so that it can be asked for anew.
    public List<string> receipts = [];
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
