namespace Trovanites.Game;

/// Packs and promotions in the left column. New ones are shown when the screen is quiet.
partial class HUDUIManager
{
    const float OnceQuiet = 0.3f, BetweenReveals = 0.7f;

    ServerPromoButton[] serverPromoButtons = [];
    bool isTrackingItemPack, waitsWithItemPack;

    public ItemPackButton ItemPackBtn { get; private set; } = null!;

    void AddOfferButtons()
    {
        ItemPackBtn = ItemPackButton.Build(leftContainer);
        heroBirthdayPackButton = HeroBirthdayPackButton.Build(leftContainer);
        serverPromoButtons = [.. Content.Shop.PromoButtons.Select(s => ServerPromoButton.Build(leftContainer, s))];
    }

    void LoadOfferButtons()
    {
        PlayerManager.Instance.OnStageUpdated += OfferFirstPack;
        UIManager.Instance.OnMenuClose += ShowButtonsAfterMenu;
    }

    void InitOfferButtons()
    {
        AssignItemPack();
        if (GameManager.IsItemPackAvailable && PlayerManager.Instance is { ComebackRewardIsClaimed: true } or { IsComeback: false })
        {
            ToggleItemPackButton(on: true, animateMoveButtons: false);
            ItemPackBtn.SetButtonTimer();
        }
        UpdateHeroBirthdayPackButton();
        foreach (var button in serverPromoButtons) button.InitAfterDataLoaded();
    }

    protected override void OnUpdate()
    {
        if (isTrackingItemPack && !ShopManager.Instance.IsRotatingPromotionAvailable) ToggleItemPackButton(false);
    }

    void ShowButtonsAfterMenu()
    {
        ShowAllEventButtons();
        foreach (var button in (OfferButton[])[ItemPackBtn, heroBirthdayPackButton, .. serverPromoButtons]) button.ShowButton(true);
    }

    void ToggleOfferButton(OfferButton button, bool on, bool animateMoveButtons)
    {
        if (on)
        {
            button.Return();
            ToggleLeftButton(button, true, animateMoveButtons);
        }
        else button.Leave(() => ToggleLeftButton(button, false, animateMoveButtons));
    }

    public void AssignItemPack() => ItemPackBtn.AssignItemPack(ShopManager.Instance.RotatingPromotionItem.ProductId);

    public void ToggleItemPackButton(bool on, bool animateMoveButtons = true)
    {
        isTrackingItemPack = on;
        ToggleOfferButton(ItemPackBtn, on, animateMoveButtons);
    }

    void OfferFirstPack()
    {
        if (PlayerManager.Instance.Stage < GameManager.PacksFromStage || ShopManager.Instance.FirstPackIsOffered) return;
        ShopManager.Instance.SetFirstPackIsOffered();
        CheckTriggerNewItemPack();
    }

    public void CheckTriggerNewItemPack()
    {
        if (!waitsWithItemPack) StartRoutine(TriggerNewItemPack());
    }

    IEnumerator<Wait> TriggerNewItemPack()
    {
        waitsWithItemPack = true;
        yield return Wait.Until(static () => UIManager.IsScreenQuiet);
        yield return Wait.RealSeconds(OnceQuiet);
        waitsWithItemPack = false;
        // It may have been bought by now.
        if (!ShopManager.Instance.IsRotatingPromotionAvailable) yield break;
        ToggleItemPackButton(true);
        ItemPackBtn.GameObject.SetActive(false);
        ShopManager.Instance.PlayNewItemPackEffect(ShopManager.Instance.RotatingPromotionItem, ItemPackBtn);
    }

    public ServerPromoButton? GetServerPromoButton(string productId) => Array.Find(serverPromoButtons, b => b.ProductId == productId);
    public void ToggleServerPromoButton(ServerPromoButton btn, bool on, bool animateMoveButtons = true) => ToggleOfferButton(btn, on, animateMoveButtons);

    /// Those that were joined while the game started, one after the other.
    public void TriggerServerPromoButtonPopUp(float delay) => StartRoutine(CheckPromoButtons(delay));

    IEnumerator<Wait> CheckPromoButtons(float delay)
    {
        yield return Wait.Seconds(delay);
        foreach (var button in serverPromoButtons)
        {
            yield return Wait.Until(static () => UIManager.IsScreenQuiet);
            if (button.CheckPopUp() && GameManager.Instance.isComeback) yield return Wait.Seconds(BetweenReveals);
        }
    }

    /// Among the greetings.
    public void TriggerServerPromoButtonPopUpEarly() => StartRoutine(CheckEarlyPromoButtons());

    IEnumerator<Wait> CheckEarlyPromoButtons()
    {
        foreach (var button in serverPromoButtons)
            if (button.CheckPopUpEarly() && GameManager.Instance.isComeback) yield return Wait.Seconds(BetweenReveals);
    }
}
