namespace Trovanites.Game;

/// The shop's state. Its screens read it, ask it to buy, and listen.
public sealed partial class ShopManager : MonoSingleton<ShopManager>
{
    const float PacksRefreshedEvery = 3600;

    bool isDataLoaded;

    protected override void init()
    {
        base.init();
        CreateCatalogue();
        SubscriptionItemNormal.OnActiveChanged += AnySubscription_OnActiveChanged;
        SubscriptionItemPrereg.OnActiveChanged += AnySubscription_OnActiveChanged;
        Repeat(RefreshItemPacks, PacksRefreshedEvery, PacksRefreshedEvery);
    }

    public void Load()
    {
        ServerManager.Instance.RegisterDataHandler(SAVEKEY_SERVER, this);
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_SERVER, this);
        LoadIAPProducts();
    }

    public void SettleTheClock()
    {
        (LastDailyRefreshDate, LastFreeChestDate) = (TimeManager.Instance.Passed(LastDailyRefreshDate), TimeManager.Instance.Passed(LastFreeChestDate));
        rotatingPromotionPack.SettleTheClock();
        OnFreeChestTimeUpdated.Raise();
    }

    /// Also the one that isn't offered any more: it may run, or have renewed itself while the game was closed.
    protected override void OnUpdate()
    {
        SubscriptionItemNormal.CheckActiveState();
        SubscriptionItemPrereg.CheckActiveState();
    }
}
