namespace Trovanites.Game;

/// Something to buy: a tile with picture, name and price, covered once it is sold out.
public abstract partial class BaseShopUIItem : ImageButton
{
    /// Costs a video instead of gems.
    public bool isAdItem { get; protected set; }
    /// Its place among its kind, -1 for none.
    public int itemIndex { get; protected set; } = -1;
    /// What the last purchase brought.
    public ShopReturnData? ReturnData { get; protected set; }
    public virtual ShopManager.ShopItem? AssignedShopItem => null;
    public Vector3 IconPosition => iconImage.Transform.Position;
    public FloatEffect Notification => notification;

    /// VIP points are to fly: from where, of which reward, how big it is among its kind, and whether they burst.
    public event Action<Vector3, ShopReturnData, int, bool>? OnClaimVipPoint;

    public virtual void Refresh() => UpdateState();

    protected virtual void UpdateState()
    {
        UpdateCostInfo();
        bool isAvailable = AssignedShopItem is not { IsOutOfStock: true };
        overlay.SetActive(!isAvailable);
        glow.GameObject.SetActive(isAvailable);
    }

    protected virtual void UpdateCostInfo()
    {
        bool isSoldOut = AssignedShopItem is { IsOutOfStock: true }, isFree = isAdItem && !isSoldOut;
        costText.Value = AssignedShopItem switch
        {
            { IsOutOfStock: true } => Language.Get("UI_PURCHASED", "game"),
            _ when isAdItem => Util.InsertSprite(Util.SpriteType.WatchAd) + Language.Get("UI_CLAIM", "game"),
            ShopManager.IAPShopItem product => product.FormattedPrice,
            { } deal => GemPrice(ShopManager.GetDealCost(deal)),
            null => "",
        };
        notification.Toggle(isFree);
        ToggleCanClaimFree(isFree);
    }

    public static string GemPrice(long gems) => Util.InsertSprite(Util.SpriteType.Gem) + LongConversion.GemDisplayString(gems);

    protected virtual string FreeLook => "kit/tile-free";
    protected virtual string PriceLook => "kit/button-price";

    /// Green is for what costs nothing.
    protected void ToggleCanClaimFree(bool canClaim)
    {
        if (canClaim == isClaimable) return;
        isClaimable = canClaim;
        ground.Sprite = Art.Sprite(canClaim ? FreeLook : Look);
        priceGround.Sprite = Art.Sprite(canClaim ? "kit/button-primary" : PriceLook);
    }

    protected virtual void OnPurchasedCallbackTriggered(ShopReturnData shopReturnData)
    {
        ReturnData = shopReturnData;
        if (isAdItem) OnClaimVipPointCallback();
    }

    protected void OnClaimVipPointCallback()
    {
        if (ReturnData is { } given) OnClaimVipPoint.Raise(IconPosition, given, itemIndex, !isAdItem);
    }
}
