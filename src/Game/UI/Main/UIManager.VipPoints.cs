using ExplosionType = Trovanites.Game.CurrencyManager.ExplosionType;

namespace Trovanites.Game;

/// VIP points fly to the shop.
partial class UIManager
{
    /// Below this many points each is a piece of its own; above, bigger rewards have `PiecesPerIndex` more.
    const int SinglePoints = 4, PiecesPerIndex = 6, LeastPieces = 3;
    const float VipPointSize = 0.7f;

    /// The present reward has been told; the other pieces only land.
    bool isVipUpdated;

    /// The open shop flies them to its own bar: place, reward, index, burst.
    public event Action<Vector3, ShopReturnData, int, bool>? OnVipPointRewarded;

    /// `index` tells how big the reward is among its kind.
    public void PlayGetVipPointEffect(Vector3 spawnPosition, ShopReturnData? shopReturnData, int index,
        bool forceFlyToShopTab = false, bool skipAddVipPoint = false, bool skipLevelUpChecking = false, bool isBurst = false)
    {
        if (shopReturnData == null) return;
        isVipUpdated = false;
        if (!skipAddVipPoint) ShopManager.Instance.AddVipPointsReward(shopReturnData);
        if (IsOpenAt(MenuType.Shop) && !forceFlyToShopTab) OnVipPointRewarded.Raise(spawnPosition, shopReturnData, index, isBurst);
        else VipPointAnimation(shopReturnData, spawnPosition, menuButtons[(int)MenuType.Shop].Transform.Position, index,
            () => VipPointFlyCompletedCallback(shopReturnData, skipLevelUpChecking), isBurst: false);
    }

    public static void VipPointAnimation(ShopReturnData shopReturnData, Vector3 spawnPosition, Vector3 flyToPos, int index, Action? onCompleteCallback, bool isBurst)
    {
        int points = shopReturnData.vipPointsReward, most = points < SinglePoints ? points : index * PiecesPerIndex + LeastPieces;
        var currencies = CurrencyManager.Instance;
        if (isBurst) currencies.CreateVipPointExplosion(points, most, spawnPosition, new(spawnPosition, 800, 500), flyToPos, true, onCompleteCallback, ExplosionType.Burst);
        else currencies.CreateFlyingVipPointSequence(points, most, spawnPosition, flyToPos, true, onCompleteCallback, 0, ExplosionType.Fly, VipPointSize);
    }

    public void VipPointFlyCompletedCallback(ShopReturnData? shopReturnData, bool skipLevelUpChecking)
    {
        if (shopReturnData == null || isVipUpdated) return;
        isVipUpdated = true;
        GetMenuUI<ShopMenuUI>().UpdateVip(updateBar: true, animateMaxVipLevel: false);
        var shop = ShopManager.Instance;
        if (!TutorialManager.Instance.HasVipTutorial && shop.VipPoints > 0) menuButtons[(int)MenuType.Shop].UpdateNotification(true);
        if (!skipLevelUpChecking && shopReturnData.vipLevelIncrease >= 1) VipRankUpPopUp.Tell(shopReturnData.vipLevelIncrease, PopInsertType.QUEUE);
    }
}
