/*
 * Lays out the daily deals and asks for new ones when their time is over. InitDailyItems builds
 * the tiles; UpdateDealTimer writes the countdown and starts RefreshDailyItems, whose callback
 * builds the tiles again. isRefreshingDailyDeals keeps the timer from asking until AwaitNewDeals
 * or a finished request clears it, and lastRefreshDailyDealAttempt spaces out the tries.
 */
namespace Trovanites.Game;

/// The day's deals. New ones come several times a day.
partial class ShopMenuUI
{
    const float LeastPause = 2, MostPause = 5;
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    DateTime lastRefreshDailyDealAttempt;
    internal readonly List<BaseShopUIItem> dailyShopItems = [];
    /// Until the data are there nothing is asked for.
    bool isRefreshingDailyDeals = true;

    static DateTime Now => TimeManager.Instance.ServerUtcTime;
    static DateTime refreshDailyDealTime => Content.Server.Deals.EndOf(Shop.LastDailyRefreshDate);
    bool AreDealsOver => !isRefreshingDailyDeals && Now > refreshDailyDealTime;
    BaseShopUIItem? FreeDeal => dailyShopItems.Find(static d => d.isAdItem);

    void InitDailyItems()
    {
        // Without real deals the fake ones are laid out with the overlay on. None of them becomes
        // the ad item, so FreeDeal is null then.
        bool isReal = Shop.DailyDealItems.Length > 0;
        var deals = isReal ? Shop.DailyDealItems : Shop.FakeDailyDealItems;
        dailyItemsDisabledOverlayObject.SetActive(!isReal);
        dailyShopItems.Clear();
        for (int row = 0; row < itemRowTransform.Length; row++)
        {
            itemRowTransform[row].ClearChildren();
            // The second test ends the row when the deals run out. With three per row, row 1 and
            // column 2 is deal 5; columns 0, 1 and 2 stand at -ITEM_WIDTH, 0 and ITEM_WIDTH.
            for (int column = 0; column < ItemsPerRow && row * ItemsPerRow + column < deals.Length; column++)
            {
                int index = row * ItemsPerRow + column;
                if (CreateDeal(deals[index], itemRowTransform[row], (column - 1) * ITEM_WIDTH, index, isReal && index == 0) is { } item) dailyShopItems.Add(item);
            }
        }
        FreeDeal?.OnClaimVipPoint += OnVipPointRewarded;
        if (isReal) ReplayAllNotification();
    }

    /// What this version doesn't know leaves its place empty.
    static BaseShopUIItem? CreateDeal(ShopManager.ShopItem? deal, Transform row, float x, int index, bool isAdItem) => deal switch
    {
        ShopManager.MaskShopItem mask => MaskShopUIItem.Create<MaskShopUIItem>(row, x, mask, index, isAdItem),
        ShopManager.RuneShopItem rune => RuneShopUIItem.Create<RuneShopUIItem>(row, x, rune, index, isAdItem),
        ShopManager.PetShopItem pet => PetShopUIItem.Create<PetShopUIItem>(row, x, pet, index, isAdItem),
        ShopManager.CurrencyShopItem currency => CurrencyShopUIItem.Create<CurrencyShopUIItem>(row, x, currency, index, isAdItem),
        _ => null,
    };

    void AwaitNewDeals()
    {
        // Patience counts from the last refresh here, so if that was over a minute ago, the first
        // try can come as soon as the deals end.
        lastRefreshDailyDealAttempt = Shop.LastDailyRefreshDate;
        isRefreshingDailyDeals = false;
    }

    void UpdateDealTimer()
    {
        if (IsOpen)
            dailyDealsCountdownText.Value = Language.Format("UI_DAILYDEAL_REFRESHIN", "game", DateTimeEx.SecondsToHourMinutesString(Math.Max(0, (refreshDailyDealTime - Now).TotalSeconds)));
        // What a window offers is still there when it is bought.
        if (AreDealsOver && (Now - lastRefreshDailyDealAttempt).Duration() > Patience && !PopUpManager.Instance.HasPopStack()) RefreshDailyItems();
    }

    public void RefreshDailyItems()
    {
        // Set before the request goes out, so UpdateDealTimer doesn't send another while this one
        // runs.
        isRefreshingDailyDeals = true;
        dailyItemsRefreshOverlayObject.SetActive(true);
        Shop.RefreshDailyItems(false, RefreshDailyItemsCallback);
    }

    /// After a failure the old ones stay until the next try.
    void RefreshDailyItemsCallback(ServerManager.PlayerActionResult result)
    {
        dailyItemsRefreshOverlayObject.SetActive(false);
        isRefreshingDailyDeals = false;
        // Not all players at the same moment.
        lastRefreshDailyDealAttempt = Now.AddSeconds(EffectRandom.Range(LeastPause, MostPause));
        // ACTION_INVALID rebuilds the tiles just as SUCCESS does. After any other status the timer
        // tries again, more than a minute after the time set above.
        if (result.status is not (PlayerActionStatus.SUCCESS or PlayerActionStatus.ACTION_INVALID)) return;
        isNewDeal = !IsOpen;
        OnDailyDealRefreshed();
    }

    void OnDailyDealRefreshed()
    {
        // Has to come first, since the sequence below animates the tiles that it creates.
        InitDailyItems();
        var sequence = Tweens.Sequence().Unscaled();
        foreach (var deal in dailyShopItems) sequence.Append(deal.Transform.PunchScale(new(0.2f), 0.2f, 1, 0));
    }

    void RefreshDailyDealRuneItemsStar()
    {
        foreach (var rune in dailyShopItems.OfType<RuneShopUIItem>()) rune.RefreshRuneStars();
    }
}
