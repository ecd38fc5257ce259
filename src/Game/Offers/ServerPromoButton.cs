namespace Trovanites.Game;

/// A promotion of the server's. It is joined when the player has come far enough, runs from then on, and opens its window by itself that one time.
public sealed class ServerPromoButton : OfferButton
{
    const float CheckedEvery = 60;

    PromoButtonSettings settings = null!;
    PopupWindowType popUpType;
    ShopManager.ServerPromo? serverPromo;
    /// Joined before the greetings of the start were over.
    bool hasPopUpWait;
    /// Since it was joined.
    bool hasBeenOpen;
    bool isExpired;
    bool isComingSoon;

    public string ProductId => settings.ProductId;

    static HUDUIManager Hud => HUDUIManager.Instance;
    static ShopManager Shop => ShopManager.Instance;

    public void InitAfterDataLoaded()
    {
        Shop.OnServerPromoJoined += ShopManager_OnServerPromoJoined;
        Shop.OnServerPromoRefreshed += ShopManager_OnServerPromoRefreshed;
        Repeat(CheckOpening, CheckedEvery, CheckedEvery);
        serverPromo = Shop.GetServerPromo(ProductId);
        if (serverPromo == null) return;
        if (serverPromo.JoinDate != null)
        {
            Hud.ToggleServerPromoButton(this, true);
            SetButtonTimer();
        }
        else if (settings.AutoJoin) JoinWhenReached(serverPromo);
    }

    protected override void OnDestroyed()
    {
        ShopManager.Living?.OnServerPromoJoined -= ShopManager_OnServerPromoJoined;
        ShopManager.Living?.OnServerPromoRefreshed -= ShopManager_OnServerPromoRefreshed;
        StopWaiting();
        base.OnDestroyed();
    }

    void ShopManager_OnServerPromoRefreshed(ShopManager.ServerPromo refreshed)
    {
        if (refreshed.ProductId != ProductId) return;
        (serverPromo, isExpired) = (refreshed, false);
        JoinWhenReached(refreshed);
    }

    /// The server announces it a day ahead.
    void CheckOpening()
    {
        if (isComingSoon) JoinWhenReached(serverPromo!);
    }

    void JoinWhenReached(ShopManager.ServerPromo promotion)
    {
        isComingSoon = promotion.OpenDate > TimeManager.Instance.ServerUtcTime;
        if (isComingSoon) return;
        StopWaiting();
        if (IsReachedBy(PlayerManager.Instance.MaxStage)) Join();
        else PlayerManager.Instance.OnStageUpdated += PlayerManager_OnStageUpdated;
    }

    bool IsReachedBy(int stage) => stage >= settings.MinAppearStage && PlayerManager.Instance.Prestige >= settings.MinPrestige;
    void Join() => Shop.JoinServerPromotion(ProductId, null);

    void StopWaiting()
    {
        PlayerManager.Living?.OnStageUpdated -= PlayerManager_OnStageUpdated;
        GameManager.Living?.OnPrestigeComplete -= PlayerManager_OnStageUpdated;
    }

    /// Not in the middle of a prestige, but after it.
    void PlayerManager_OnStageUpdated()
    {
        var game = GameManager.Instance;
        game.OnPrestigeComplete -= PlayerManager_OnStageUpdated;
        if (game.CurrentGameScene == GameManager.GameScene.Transcend) game.OnPrestigeComplete += PlayerManager_OnStageUpdated;
        else if (IsReachedBy(PlayerManager.Instance.Stage))
        {
            StopWaiting();
            Join();
        }
    }

    void ShopManager_OnServerPromoJoined(ShopManager.ServerPromo joined)
    {
        if (joined.ProductId != ProductId) return;
        (serverPromo, hasBeenOpen, isExpired) = (joined, false, false);
        if (!settings.AutoOpenPopUp) Hud.ToggleServerPromoButton(this, true);
        else if (GameManager.Instance.IsStartGamePopUpCheckComplete) Hud.StartRoutine(PresentWhenQuiet());
        else hasPopUpWait = true;
    }

    IEnumerator<Wait> PresentWhenQuiet()
    {
        yield return Wait.Until(static () => UIManager.IsScreenQuiet);
        if (this.Exists()) Present(PopInsertType.IMMEDIATE);
    }

    /// Whether it had something to show.
    public bool CheckPopUp() => CheckPopUp(false);
    /// The same for promotions that come before the events.
    public bool CheckPopUpEarly() => CheckPopUp(true);

    bool CheckPopUp(bool isEarly)
    {
        if (!hasPopUpWait || settings.CheckPopUpBeforeEvent != isEarly) return false;
        hasPopUpWait = false;
        Present(PopInsertType.QUEUE);
        return true;
    }

    /// Who was away for long isn't met with windows: the picture flies to the button.
    void Present(PopInsertType insertType)
    {
        // Another window may have led there meanwhile, and the player may have bought it.
        if (Shop.GetServerPromo(ProductId) == null) return;
        Hud.ToggleServerPromoButton(this, true);
        if (hasBeenOpen) return;
        if (GameManager.Instance.isComeback)
        {
            GameObject.SetActive(false);
            ShopManager.PlayServerPromoButtonEffect(this);
            ToggleNotification(true);
        }
        else Open(insertType);
    }

    void Open(PopInsertType insertType)
    {
        hasBeenOpen = true;
        KeepOutFor(PopUpManager.Instance.OpenPop(popUpType, ProductId, insertType));
    }

    public override void TriggerClick()
    {
        base.TriggerClick();
        OpenPopUp();
    }

    public void OpenPopUp()
    {
        if (serverPromo?.EndDate == null) return;
        Open(PopInsertType.IMMEDIATE);
        ToggleNotification(false);
    }

    /// Over, sold, or granted after a purchase that broke off.
    protected override void OnUpdate()
    {
        if (isExpired || serverPromo?.EndDate is not { } end) return;
        if (end < TimeManager.Instance.ServerUtcTime) Shop.RemoveServerPromotion(ProductId);
        if (Shop.GetServerPromo(ProductId) != null) return;
        isExpired = true;
        Hud.ToggleServerPromoButton(this, false);
    }

    public static ServerPromoButton Build(Transform parent, PromoButtonSettings settings)
    {
        var button = Build<ServerPromoButton>(parent, settings.Picture);
        (button.settings, button.popUpType) = (settings, Enum.Parse<PopupWindowType>(settings.PopUpType));
        return button;
    }
}
