/*
 * Carries the player's balances, progress, name, one-time flags and pending spins as one flat
 * record. Amounts here are totals, whereas the `ReturnData` classes carry what one action cost or
 * granted.
 */
namespace Trovanites.Rules;

public sealed class PlayerServerSaveData
{
    public long gems, souls, prestige, maskDust;
    public int maxStage;
    public int[] maskDropStages = [];
    public int chestPoints;
    public long betaGems;
    public bool empress;
    public string playerName = "";
    public bool freeNameChange;
    public OffensiveNameState offensiveNameState;
    public bool isPrereg, isEarlyAccess, isPreregRewardClaimed, isPreregReward2Claimed;
    public bool followFb, followInsta, followTwit, followYT, followEmail;
    /// <summary>
    /// `serverTime` lets dates be compared with the server's clock instead of the device's.
    /// </summary>
    public DateTime superTranscendTime, serverTime;
    /// <summary>
    /// Spins stand in three places, and each may be null, which differs from an empty list.
    /// </summary>
    public List<SlotReturnData>? slotDatas;
    public SlotReturnData? adsSlotData;
    public List<SlotReturnData>? iapSlotDatas;
}
