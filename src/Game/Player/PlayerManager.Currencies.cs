namespace Trovanites.Game;

/// Balances aren't checked here: who spends asks first, and the server refuses what isn't allowed. Negative amounts spend.
partial class PlayerManager
{
    public int ChestPointTarget => CHEST_POINT_TARGET - WholeStat(StatModifier.Type.ChestPointsRequirementReduction);

    public void AddGold(BigFloat gold)
    {
        if (gold > BigFloat.ZERO) StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.GoldEarnedBF, gold);
        Gold = BigFloat.Round(Gold + gold);
        OnGoldUpdated.Raise();
    }

    /// Their gold is paid or lost, and what else they brought has been told.
    public void ForgetAbsences() => (UncollectedOfflineGold, DoubledOfflineGold, OfflineStages, OfflineMasks) = (0, 0, 0, 0);

    public void AddGem(long gem)
    {
        Gem += gem;
        OnGemUpdated.Raise();
        EventsManager.Instance.UnlockEventInGame(EventCode.GemPot, showPopUp: false, isPreset: true);
    }

    /// For what the server has taken gems for and only the save holds.
    public void PayForSavedGoods(long gemCost)
    {
        AddGem(-gemCost);
        GameManager.Instance.SaveGame(true);
    }

    /// Of an answer that is being booked: a frame's changes reach the disk together.
    public void KeepReceipt(string receipt) => run.receipts.Add(receipt);
    public bool HasReceipt(string request) => run.receipts.Contains(request);

    /// The server will never undo these.
    public void SettleReceipts(HashSet<string> settled) => settledReceipts.UnionWith(settled);

    public void AddSouls(long souls)
    {
        Souls += souls;
        OnSoulsUpdated.Raise();
    }

    public void AddMaskDust(long maskDust)
    {
        MaskDust += maskDust;
        OnMaskDustUpdated.Raise();
    }

    public void AddChestPoints(int chestPoints)
    {
        ChestPoints += chestPoints;
        if (ChestPoints >= ChestPointTarget) ChestPoints -= ChestPointTarget;
    }

    /// A spin passes -1 with the machine whose next result it takes.
    public void AddFateToken(int token, bool nextPrestige = false, bool nextIap = false)
    {
        FateToken += token;
        if (nextPrestige) PrestigeSlotIndex++;
        if (nextIap) IapSlotIndex++;
        OnFateTokenUpdated.Raise();
    }

    public void AddFateTokenBase(int num) => FateTokenBase += num;
    public void AddFateTokenDeeplink(int num) => FateTokenDeeplink += num;

    public void MoveDeeplinkTokenToRealToken()
    {
        if (FateTokenDeeplink <= 0) return;
        AddFateToken(FateTokenDeeplink);
        FateTokenDeeplink = 0;
    }

    public void AddInventorySouls(long souls)
    {
        InventorySouls += souls;
        OnInventorySoulsUpdated.Raise();
    }

    public void AddInventoryGem(long gem)
    {
        InventoryGem += gem;
        OnInventoryGemUpdated.Raise();
    }

    public void AddInventoryMask(int masks) => InventoryMask += masks;
    public void AddInventoryRune(int runes) => InventoryRune += runes;
    public void AddInventoryPerk(int perks) => InventoryPerk += perks;
    public void IncreasePrestige(int prestiges) => Prestige += prestiges;

    /// What skills and bonuses count gold in.
    public BigFloat GetCurrentStageMonsterGold() => FormulaCalculations.CalculateMonsterGold(Stage, MonsterType.Normal, 1, GlobalStatManager.Instance);
}
