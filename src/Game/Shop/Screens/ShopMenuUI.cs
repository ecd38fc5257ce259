/*
 * Runs the shop tab once it is built. Load adds the gem packs and hooks the tab to events; after
 * that it is refreshed when a menu opens, about once a second through OnUpdate and Check, and
 * through the values given to Follower. Check works while the tab is closed too, because the mark
 * on the menu button depends on it. UpdateMenuButtonNotification puts that mark together from the
 * state that the other methods leave behind.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// The shop's tab: one page with VIP level, subscription, chests, the day's deals and gem packs.
public sealed partial class ShopMenuUI : MenuUI
{
    const int FreeChestShownAfter = 14;

    /// New deals came while nobody looked.
    bool isNewDeal;
    double nextCheck;
    EventButton? chestEventButton;

    public event Action<VipInfoPopUp>? OnTutorialVipInfoPopUpOpen;

    static ShopManager Shop => ShopManager.Instance;
    static PlayerManager Player => PlayerManager.Instance;
    static bool IsOpen => UIManager.Instance.IsOpenAt(MenuType.Shop);
    static bool IsEmpressOffered => !Player.IsEmpressPurchased && MilestoneManager.Instance.IsEmpressUnlocked;

    public override void Load()
    {
        base.Load();
        // Has to come before the loop over gemShopUIItems, which would otherwise find no packs to
        // hook up.
        AddGemPacks();
        foreach (var chest in chestShopUIItems) chest.OnChestPurchaseCompleted += UIItem_OnChestPurchaseCompleted;
        foreach (var pack in gemShopUIItems) pack.OnClaimVipPoint += OnVipPointRewarded;
        VipInfoButton.OnClick += VipInfoButton_OnClick;
        HUDUIManager.Instance.OnEmpressFlyToShop += UpdateMenuButtonNotification;
        UIManager.Instance.OnMenuOpen += UIManager_OnMenuOpen;
        UIManager.Instance.OnVipPointRewarded += OnVipPointRewarded;
        RunesManager.Instance.OnMasteryRankUp += RefreshDailyDealRuneItemsStar;
        // Lets the next OnUpdate check at once instead of waiting out its second.
        Shop.OnFreeChestTimeUpdated += () => nextCheck = 0;
        Follower.Attach(this, static () => ChestPointTarget, UpdateChestPoints);
        // Fetched before the arrangement is followed, since IsChestEventShown reads it and takes
        // null as no event.
        chestEventButton = HUDUIManager.Instance.GetEventButton(EventCode.ChestPoint);
        Follower.Attach(this, () => (IsEmpressOffered, IsChestEventShown), UpdateMenuArrangement);
        JoinFirst.Tell(eventTitleText, EventCode.ChestPoint, Language.Get("UI_POPUP_CHEST_POINT_TITLE", "live_ops"));
        InitDailyItems();
    }

    public override void InitAfterDataLoaded()
    {
        base.InitAfterDataLoaded();
        InitDailyItems();
        AwaitNewDeals();
    }

    /// Also when the panel comes back with this tab still up.
    void UIManager_OnMenuOpen()
    {
        if (!IsOpen) return;
        UpdateChestPoints();
        UpdateVip(updateBar: true, animateMaxVipLevel: false);
        foreach (var item in dailyShopItems) item.Refresh();
        monthlySubUIItem.UpdatePriceSection();
        // Cleared before Check, which sets the menu button's mark from it. The Empress flag below
        // is cleared in time for the same reason.
        isNewDeal = false;
        if (Player.EmpressShowShopNotification)
        {
            Player.SetEmpressShowShopNotification(false);
            scrollRect.NormalizedPosition = 1;
            empressUIItem.Bounce();
        }
        if (AreDealsOver) RefreshDailyItems();
        Check();
    }

    protected override void OnUpdate()
    {
        // Until loading is done nextCheck isn't moved on, so the first check doesn't have to wait
        // another second.
        if (Clock.Real < nextCheck || !GameManager.Instance.IsLoadCompleted) return;
        nextCheck = Clock.Real + 1;
        Check();
    }

    /// What time and other screens change. Once a second is enough.
    void Check()
    {
        UpdateDealTimer();
        if (IsOpen) foreach (var chest in chestShopUIItems) chest.Refresh();
        // Without prestige, stage 14 gives no mark and stage 15 does; with prestige the stage
        // doesn't matter. This stands before UpdateMenuButtonNotification, which reads the chest's
        // mark.
        UpdateFreeChestNotification(Shop.GetFreeChestCountdown() <= 0 && (Player.Prestige > 0 || Player.Stage > FreeChestShownAfter));
        monthlySubUIItem.ToggleSeason(EventsManager.Instance.CheckIsEventActive(EventCode.PickUp));
        UpdateMenuButtonNotification();
    }

    void UpdateFreeChestNotification(bool on)
    {
        // Check passes here about once a second; without this return both marks would start over
        // each time.
        if (on == FreeChest.Notification.IsPlaying) return;
        FreeChest.Notification.Toggle(on);
        ReplayAllNotification();
    }

    /// Both marks bob in step.
    void ReplayAllNotification()
    {
        if (FreeDeal == null) Log.Warning("Null daily deal notification");
        FreeChest.Notification.Replay();
        FreeDeal?.Notification.Replay();
    }

    bool IsChestEventShown => chestEventButton is { IsTracking: true };

    /// The Empress stands above the sections while she is for sale, and a running event has a line below the first heading.
    void UpdateMenuArrangement()
    {
        bool hasEmpress = IsEmpressOffered, hasEvent = IsChestEventShown;
        float top = TopSpace + (hasEmpress ? SPECIAL_ITEM_SPACE : 0), line = hasEvent ? EventLine : 0;
        empressUIItem.GameObject.SetActive(hasEmpress);
        eventTitleText.GameObject.SetActive(hasEvent);
        mainSections.SetAnchoredPositionY(-top);
        belowEventTitle.SetAnchoredPositionY(-line);
        content.SetHeight(DEFAULT_CONTENT_SIZE + top + line);
    }

    /// <summary>
    /// VIP points light the mark only while HasVipTutorial is false; the other three reasons do so
    /// regardless, as &amp;&amp; binds before ||.
    /// </summary>
    public void UpdateMenuButtonNotification() => UIManager.Instance.MenuButtons[(int)MenuType.Shop].UpdateNotification(
        FreeChest.Notification.IsPlaying || isNewDeal || Player.EmpressShowShopNotification || !TutorialManager.Instance.HasVipTutorial && Shop.VipPoints > 0);
}
