namespace Trovanites.Game;

/// When the pack of items is offered.
partial class GameManager
{
    internal const int PacksFromStage = 45;

    /// The greetings of the start are over: what the shop brings from now on is news.
    public bool IsRotatingPromotionTriggered { get; private set; }

    /// From the offer that the game opened by itself.
    public event Action? OnItemPackPurchased;

    public static bool IsItemPackAvailable => PlayerManager.Instance.MaxStage >= PacksFromStage && ShopManager.Instance is { IsRotatingPromotionAvailable: true, FirstPackIsOffered: true };

    /// A pack that the player has never looked at opens once.
    void CheckItemPackPopUp()
    {
        var shop = ShopManager.Instance;
        if (isComeback || !IsItemPackAvailable || shop.ItemPackHasExpireDate || ShopManager.GetItemPackData(shop.RotatingPromotionItem.ProductId) is not { } pack) return;
        if (ScreenHold.Instance.IsTaken)
        {
            ScreenHold.Instance.Await(CheckItemPackPopUp);
            return;
        }
        var (popUp, type) = UIManager.OpenItemPackPopUp(pack.itemPackType, PopInsertType.QUEUE, PopUpCartType.LaunchGamePopUp);
        popUp?.onPurchased += () => OnItemPackPurchased.Raise();
        HUDUIManager.Instance.ItemPackBtn.ToggleNotification(false);
        startGamePopUpList.Add(type);
    }

    /// Who was away for long sees it fly to its button instead.
    void NewItemPackEffectCheck()
    {
        if (isComeback && IsItemPackAvailable && !ShopManager.Instance.NewItemPackEffectIsTriggered) Tweens.AfterReal(GetDelayTime(), HUDUIManager.Instance.CheckTriggerNewItemPack).Id(this);
    }

    /// The shop has a new pack for the button beside the battle.
    public void RefreshItemPackButton()
    {
        if (IsItemPackAvailable) HUDUIManager.Instance.CheckTriggerNewItemPack();
        HUDUIManager.Instance.AssignItemPack();
    }

    void ShopManager_OnRotatingPromotionUpdated()
    {
        if (IsRotatingPromotionTriggered) NewItemPackEffectCheck();
        HUDUIManager.Instance.AssignItemPack();
    }
}
