namespace Trovanites.Game;

/// What a prestige takes and brings. The server has booked all of it at once; the balances show what a slot machine brings only when it has been revealed.
partial class PlayerManager
{
    const int FirstRealYear = 2000;

    /// Highest stage, souls, gems, dust and tokens stay.
    public void PrestigeReset(PrestigeReturnData prestigeData)
    {
        Gold = 0;
        Stage = CurrentWave = 1;
        run.prestigeMasks = 0;
        TranscendingSouls = prestigeData.souls;
        LastTranscendTime = TimeManager.Instance.ServerUtcTime;
        (SavedWaveType, SavedMonsterType, IsJesterShown) = (GameManager.WaveType.Normal, MonsterType.Normal, false);
        account.slotDatas = [.. prestigeData.slotResults];
        TrackSlotMachineAnalytics(PrestigeSlotDatas);
        account.iapSlotDatas = [];
        account.adsSlotData = null;
        (PrestigeSlotIndex, IapSlotIndex, OfferedTokenPack) = (0, 0, false);
        HUDUIManager.Instance.TogglePhantomBanditIcon(false, 5, false);
        maskDropStages = prestigeData.maskDropStages;
        if (prestigeData.superTranscendTime.Year >= FirstRealYear) SubsSuperTranscendTime = prestigeData.superTranscendTime;
        OnGoldUpdated.Raise();
        OnProgressUpdated.Raise();
        OnStageUpdated.Raise();
    }

    /// After a restart: takes what the results bring off the balances and counts up again what was revealed before.
    public void HidePrestigeSlotDatas(bool hideItems)
    {
        AddInventorySouls(TranscendingSouls);
        HideResults(PrestigeSlotDatas, PrestigeSlotIndex, hideItems);
    }

    public void HideIapSlotDatas() => HideResults(IapSlotDatas, IapSlotIndex, true);

    /// The last one started is shown once more, so it doesn't count as revealed.
    void HideResults(List<SlotReturnData> results, int started, bool hideItems)
    {
        for (int i = 0; i < results.Count; i++)
            foreach (var reward in results[i].rewardDataList)
            {
                // A record that this device has kept never held them.
                if (!ServerManager.Instance.IsLoadedFromCache) TakeOffBalances(reward);
                if (i < started - 1) AddToInventory(reward);
                else if (hideItems) HideItems(reward);
            }
    }

    void TakeOffBalances(ShopReturnData reward)
    {
        if (reward.gemsQuantity > 0) AddGem(-reward.gemsQuantity);
        if (reward.soulQuantity > 0) AddSouls(-reward.soulQuantity);
        if (reward.maskDustQuantity > 0) AddMaskDust(-reward.maskDustQuantity);
    }

    void AddToInventory(ShopReturnData reward)
    {
        if (reward.gemsQuantity > 0) AddInventoryGem(reward.gemsQuantity);
        if (reward.soulQuantity > 0) AddInventorySouls(reward.soulQuantity);
        AddInventoryMask(reward.newMasksWithId.Count);
        AddInventoryRune(reward.newRunesWithId.Count);
        AddInventoryPerk(reward.newPerksWithIndex.Sum(static p => p.quantity));
    }

    static void HideItems(ShopReturnData reward)
    {
        foreach (var mask in reward.newMasksWithId) MasksManager.Instance.HideMask(mask.id);
        foreach (var rune in reward.newRunesWithId) RunesManager.Instance.HideRune(rune.id);
    }

    public void SetIapSlotDatas(SlotReturnData[] datas)
    {
        account.iapSlotDatas = [.. datas];
        TrackSlotMachineAnalytics(IapSlotDatas);
    }

    /// For a free spin.
    public void AddPrestigeSlotIndex() => PrestigeSlotIndex++;

    public static void TrackSlotMachineAnalytics(List<SlotReturnData> datas)
    {
        var rewards = datas.SelectMany(static d => d.rewardDataList).ToList();
        long gems = rewards.Sum(static r => Math.Max(0, r.gemsQuantity)), dust = rewards.Sum(static r => Math.Max(0, r.maskDustQuantity));
        string spins = "Spins" + datas.Count;
        if (gems > 0) AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.SlotMachine, spins, gems);
        if (dust > 0) AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.SlotMachine, spins, dust);
    }

    public void ClearPrestigeSlotDatas()
    {
        (account.slotDatas, account.iapSlotDatas, account.adsSlotData, AdsSlotDataCompleted) = ([], [], null, true);
        PrestigeSlotIndex = IapSlotIndex = AllSlotsShown;
    }

    /// The souls of the prestige itself were counted when it began.
    public void PrestigeComplete()
    {
        if (InventorySouls > TranscendingSouls) StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.SoulsEarnedBF, new BigFloat(InventorySouls - TranscendingSouls));
        TranscendingSouls = InventorySouls = InventoryGem = 0;
        InventoryMask = InventoryPerk = InventoryRune = 0;
    }
}
