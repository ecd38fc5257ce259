namespace Trovanites.Game;

/// Sells a promotion of the server's. Once bought it is over.
public abstract class PromotionPopUp<T> : OfferPopUp<T>
{
    /// Kept beyond its end: who has the window open may still buy.
    protected ShopManager.ServerPromo? serverPromo;

    protected abstract string ProductId { get; }
    protected override ShopManager.IAPShopItem? ShopItem => ShopManager.Instance.FindItem(ProductId);
    protected override DateTime? EndDate => serverPromo?.EndDate;
    protected override object? News => ShopManager.Instance.GetServerPromo(ProductId) is { IsOpen: true } open ? open.Id : null;

    public override void ReadyThePop()
    {
        serverPromo = ShopManager.Instance.GetServerPromo(ProductId);
        base.ReadyThePop();
    }

    protected override void OnBuyItemPackSuccessful(ShopReturnData? given) => ShopManager.Instance.RemoveServerPromotion(ProductId);
}
