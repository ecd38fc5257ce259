namespace Trovanites.Game;

/// Results of the token machine. The server has granted them already; what isn't shown yet is kept out of the balances.
partial class PlayerManager
{
    /// The video's comes after those of the prestige.
    IReadOnlyList<SlotReturnData> PrestigeResults => AdsSlotData == null ? PrestigeSlotDatas : [.. PrestigeSlotDatas, AdsSlotData];
    /// All whose spin has begun. The last one is on show.
    public IEnumerable<SlotReturnData> StartedSlotResults => PrestigeResults.Take(PrestigeSlotIndex).Concat(IapSlotDatas.Take(IapSlotIndex));

    public int SpinsLeft => Left(PrestigeSlotDatas, PrestigeSlotIndex) + Left(IapSlotDatas, IapSlotIndex);
    static int Left(List<SlotReturnData> results, int shown) => Math.Max(0, results.Count - shown);

    /// Those of a new prestige.
    internal void SetSlotDatas(params SlotReturnData[] datas)
    {
        (account.slotDatas, account.iapSlotDatas, account.adsSlotData) = ([.. datas], [], null);
        PrestigeSlotIndex = IapSlotIndex = 0;
    }

    public void SetIapSlotDatas(SlotReturnData[] datas)
    {
        account.iapSlotDatas = [.. datas];
        TrackSlotMachineAnalytics(IapSlotDatas);
    }

    /// For a video: one more result, and VIP points.
    public void ClaimAdSlotResult(Action<ServerManager.PlayerActionResult, AdSlotReturnData> callback)
    {
        AdSlotReturnData claimed = new();
        ServerManager.Instance.ClaimAdSlotResult(GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.PrestigeArcanaIncrease),
            EventsManager.Instance.CheckIsEventActive(EventCode.PickUp),
            ServerManager.Book<AdSlotReturnData>(answer =>
            {
                claimed = answer;
                SetAdsSlotData(answer.slotResult!);
                ShopManager.Instance.AddVipPointsReward(answer);
            }, result => callback(result, claimed)));
    }

    /// For a spin without a token.
    public void AddPrestigeSlotIndex() => PrestigeSlotIndex++;

    /// Each result needs its token, also when the game ended while bought ones were dropping in.
    public void KeepTokensForResults()
    {
        if (FateToken < SpinsLeft) AddFateToken(SpinsLeft - FateToken);
    }

    /// The next result, for a token. Bought ones come first.
    public SlotReturnData? TakeSlotResult()
    {
        bool isBought = IapSlotDatas.HasIndex(IapSlotIndex);
        if (FateToken < 1 || !isBought && !PrestigeSlotDatas.HasIndex(PrestigeSlotIndex)) return null;
        var next = isBought ? IapSlotDatas[IapSlotIndex] : PrestigeSlotDatas[PrestigeSlotIndex];
        AddFateToken(-1, !isBought, isBought);
        return next;
    }

    /// Nobody comes to spin: all that is left in the machine is won.
    public void WinUnseenResults()
    {
        AddFateToken(-Math.Min(FateToken, SpinsLeft));
        foreach (var unseen in PrestigeResults.Skip(PrestigeSlotIndex).Concat(IapSlotDatas.Skip(IapSlotIndex)))
        {
            unseen.ReplaceEventCurrency();
            unseen.GivePerksAndDust();
            unseen.GiveBuffs();
            unseen.GiveItems();
        }
        PrestigeSlotIndex = IapSlotIndex = AllSlotsShown;
        // Counted anew: the last one may have been shown and not collected.
        (InventorySouls, InventoryGem, InventoryMask, InventoryRune, InventoryPerk) = (TranscendingSouls, 0, 0, 0, 0);
        EventsManager.Instance.AddInventoryEventCurrency(-EventsManager.Instance.InventoryEventCurrency);
        foreach (var reward in StartedSlotResults.SelectMany(static r => r.rewardDataList)) CountWinnings(reward);
    }

    public static void TrackSlotMachineAnalytics(IReadOnlyCollection<SlotReturnData> datas)
    {
        SlotRewardReturnData[] rewards = [.. datas.SelectMany(static d => d.rewardDataList)];
        long gems = rewards.Sum(static r => Math.Max(0, r.gemsQuantity)), dust = rewards.Sum(static r => Math.Max(0, r.maskDustQuantity));
        string item = "Spins" + datas.Count;
        if (gems > 0) AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.SlotMachine, item, gems);
        if (dust > 0) AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.SlotMachine, item, dust);
    }

    /// After a start in the middle of it: takes what results have brought off the balances, and counts what was shown among the winnings.
    public void HidePrestigeSlotDatas(bool hideItems)
    {
        AddInventorySouls(TranscendingSouls);
        EventsManager.Instance.AddInventoryEventCurrency(-EventsManager.Instance.InventoryEventCurrency);
        HideSlotDatas(PrestigeResults, hideItems);
    }

    public void HideIapSlotDatas() => HideSlotDatas(IapSlotDatas, true);

    void HideSlotDatas(IEnumerable<SlotReturnData> results, bool hideItems)
    {
        // What is on show will be won once more.
        HashSet<SlotReturnData> started = [.. StartedSlotResults], won = [.. StartedSlotResults.SkipLast(1)];
        foreach (var result in results)
            foreach (var reward in result.rewardDataList)
            {
                bool isWon = won.Contains(result);
                // A record that this device has kept never held them.
                if (!ServerManager.Instance.IsLoadedFromCache) HideCurrencies(reward, started.Contains(result));
                if (isWon) CountWinnings(reward);
                else if (hideItems) HideItems(reward);
            }
    }

    internal static bool HasCurrencyEvent => EventsManager.Instance.CheckIsEventActive(EventCode.PickUpShop);

    /// Dust came with its token and stays.
    void HideCurrencies(SlotRewardReturnData reward, bool hasStarted)
    {
        if (reward.maskDustQuantity > 0 && !hasStarted) AddMaskDust(-reward.maskDustQuantity);
        if (reward.gemsQuantity > 0) AddGem(-reward.gemsQuantity);
        if (reward.soulQuantity > 0) AddSouls(-reward.soulQuantity);
    }

    void CountWinnings(SlotRewardReturnData reward)
    {
        if (reward.gemsQuantity > 0) AddInventoryGem(reward.gemsQuantity);
        if (reward.soulQuantity > 0) AddInventorySouls(reward.soulQuantity);
        AddInventoryMask(reward.newMasksWithId.Count);
        AddInventoryRune(reward.newRunesWithId.Count);
        AddInventoryPerk(reward.newPerksWithIndex.Sum(static p => p.quantity));
        if (reward.eventCurrency > 0 && HasCurrencyEvent) EventsManager.Instance.AddInventoryEventCurrency(reward.eventCurrency);
    }

    static void HideItems(SlotRewardReturnData reward)
    {
        foreach (var mask in reward.newMasksWithId) MasksManager.Instance.HideMask(mask.id);
        foreach (var rune in reward.newRunesWithId) RunesManager.Instance.HideRune(rune.id);
    }
}
