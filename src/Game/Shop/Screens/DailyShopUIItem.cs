/*
 * Common base of the daily deal tiles. Create builds the shared parts, sets the deal and calls the
 * subclass's ShowDeal, which picks the picture and passes name, detail and glow to Show. A tap
 * opens the subclass's Window for the deal, and UpdateState is attached to the deal's cost and
 * stock.
 */
namespace Trovanites.Game;

/// One of the day's deals. A tap tells more of it.
public abstract class DailyShopUIItem<T> : BaseShopUIItem where T : ShopManager.ShopItem
{
    public const float Width = 344, Height = 492;
    const float IconY = 44, FrameSize = 236, DetailY = -110;

    Text detailText = null!;
    protected T Deal { get; private set; } = null!;
    protected Image Frame { get; private set; } = null!;

    public override ShopManager.ShopItem AssignedShopItem => Deal;

    protected abstract PopupWindowType Window { get; }
    /// Of which the reward is shown.
    protected virtual int StockAmount => 0;
    protected abstract void ShowDeal();

    protected override void OnStart()
    {
        base.OnStart();
        OnClick += Open;
        Follower.Attach(this, () => (ShopManager.GetDealCost(Deal), Deal.IsOutOfStock), UpdateState);
    }

    void Open()
    {
        // A sold-out tile can still be tapped, but opens nothing.
        if (Deal.IsOutOfStock) return;
        PopUpManager.Show(Window, new BuyShopDailyItemPopUp<T>.Data(Deal, itemIndex, isAdItem, StockAmount, OnPurchasedCallbackTriggered));
    }

    protected void Show(string name, string detail, Color light, float lightScale = 1)
    {
        (nameText.Value, detailText.Value) = (name, detail);
        glow.Color = light.WithAlpha(0.55f);
        glow.Transform.LocalScale = new(lightScale);
    }

    public static TItem Create<TItem>(Transform row, float x, T deal, int index, bool isAdItem) where TItem : DailyShopUIItem<T>, new()
    {
        var item = Build<TItem>(row, x, 0, Width, Height, IconY, FrameSize, static tile =>
        {
            tile.nameText = tile.Transform.Label("", 0, 203, TextKind.Words, width: Width - 40);
            tile.Frame = tile.Transform.Picture("kit/tile", 0, IconY, FrameSize, FrameSize);
            // The picture takes 78 percent of the frame: 236 * 0.78 is about 184.
            tile.iconImage = tile.Frame.Transform.Place(0, 0, FrameSize * 0.78f, FrameSize * 0.78f);
            tile.detailText = tile.Transform.Label("", 0, DetailY, TextKind.Label, width: Width - 40);
        });
        (item.Deal, item.itemIndex, item.isAdItem) = (deal, index, isAdItem);
        // Only possible now: ShowDeal reads Deal, which is null until the assignment above.
        item.ShowDeal();
        item.UpdateState();
        return item;
    }
}
