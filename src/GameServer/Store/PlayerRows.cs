namespace Trovanites.GameServer;

sealed class ArtifactRow
{
    public int id, upgrades, order;
    public long spent;

    public int Level => ArtifactData.LevelAt(upgrades);
    public int Step => upgrades % ArtifactData.StepsPerLevel;
}

/// A costume or a cosmetic mask.
sealed class CosmeticRow
{
    public int hero, index, order;
    public bool isMask;
}

/// An epic or legendary mask that the player has ever received. They price crafting.
sealed class MaskPairRow
{
    public int hero, skin;
    public RarityType rarity;
    public Element element;
    /// The first of its kind.
    public long mask;
}

sealed class EventRow
{
    public string id = "";
    public DateTime joinDate, endDate, scoreDate;
    public bool isJoinDateMoved, isClaimed;
    public string? roomId;
    public int score, tier;
    /// Of a season, and how often it has changed.
    public int currency, currencyChanges;
    public long gemsSpent;
    public List<int> claimedTiers = [], boughtNodes = [];
}

sealed class PromotionRow
{
    public string id = "";
    public DateTime? joinDate, endDate;
    public int timesBought;
}

/// A thing given once, with what it gave, so that it can be taken back if the game never received it.
sealed class ClaimRow
{
    public string kind = "", key = "";
    /// The one that it answered, until the game's save is known to hold what it gave.
    public string? request;
    public ShopReturnData? granted;
    /// Whose currency it changed.
    public string season = "";
    public PrestigeFormer? former;
}

/// What a prestige replaced.
sealed class PrestigeFormer
{
    public long lastSouls;
    public int[] maskDropStages = [];
    public DateTime superTranscendTime;
    public List<SlotReturnData> slotDatas = [], iapSlotDatas = [];
    public SlotReturnData? adsSlotData;
}

/// How often something happened on a UTC day.
sealed class CounterRow
{
    public string kind = "";
    public DateTime day;
    public int count;
}

sealed class MessageRow
{
    public string id = "";
    public int templateType;
    public DateTime sentDate, endDate;
    public InboxServerSaveData.Gift[] gifts = [];
    public bool isClaimed, isDeleted;
}
