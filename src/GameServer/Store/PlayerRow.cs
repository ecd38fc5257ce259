namespace Trovanites.GameServer;

/// Everything of a player that there is only one of.
sealed class PlayerRow
{
    public long gems, souls, maskDust, prestige;
    public int maxStage, chestPoints, masteryExp, vipPoints, vipLevel;
    public string playerName = "";
    public bool freeNameChange = true;
    public OffensiveNameState offensiveNameState;
    public bool empress, isPrereg;
    public DateTime lastFreeChest, superTranscendTime, lastFreeCore = DateTime.UnixEpoch;
    public long nextMaskId = LessonItems.FirstFreeId, nextRuneId = LessonItems.FirstFreeId;
    public int nextOrder;

    public int[] maskDropStages = [], artifactOffer = [];
    public List<SlotReturnData> slotDatas = [], iapSlotDatas = [];
    public SlotReturnData? adsSlotData;
    /// The souls of the last prestige: slot prizes are parts of them.
    public long lastSouls;
    public int questsSinceChest;

    public DateTime dailyDate;
    public DailyDeal[] dailyItems = [];
    public List<int> dailyPurchased = [];

    public int dailyPickUp;
    public DateTime dailyPickUpResetTime, slotResetTime;
    public List<int> dailyAdsDropSet = [];
    /// Earned with a day's last pick-up, and not taken yet.
    public bool hasFinishedSpins;

    // Read from the last run document.
    public int runVersion;
    public long runPrestige;
    public int[] unlockedHeroes = [];

    public HeroTurn[] heroTurns = [];

    /// Earlier builds kept one amount for all seasons.
    public int eventCurrency;
    /// Their mastery of runes has been brought up to date.
    public bool keepsMastery;
}
