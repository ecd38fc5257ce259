/*
 * Carries the local part of the profile between PlayerManager and the save. GetSaveData there
 * fills it and LoadSaveData copies it back, so a new field needs a line in both.
 */
namespace Trovanites.Game;

/// What the device decides.
public sealed class PlayerLocalSaveData
{
    public int stage, wave;
    public BigFloat gold;
    public DateTime lastLoginTime;
    public BigFloat offlineGold;
    public int unidentifiedMasks, identifiedMasks, prestigeMasks, lastMaxStageMaskMonster;
    /// <summary>
    /// Prestige is written here, but loading takes it from the server's record.
    /// </summary>
    public long transcendSouls, prestige;
    public DateTime timestamp, lastTranscendTime;
    public string? userId;
    public GameManager.WaveType waveType;
    public MonsterType monsterType;
    public int voidCount;
    public bool jesterShown;
    public int token;
    public bool empressPopUpIsTriggered, empressShowShopNotification;
    public int saveArea, saveBg, slotIndex, iapSlotIndex;
    public bool comebackRewardIsClaimed;
    public int teamBurst, tokenBase;
    public bool offerTokenPack;
    public int tokenDeeplink;
    public DateTime adsFairyResetTime;
    public int dailyAdsFairyLimit;
}
