/*
 * Shows one chest as a tile on the shop's page and opens its ChestPopUp on a tap. Build sets the
 * chest and makes the parts, and UpdateState and UpdateCostInfo fill them with the pop-up's own
 * text helpers. What was in the chest comes back through ChestPurchaseCompletedCallback, which
 * raises OnChestPurchaseCompleted with this tile as the source.
 */
namespace Trovanites.Game;

/// A chest of masks, runes and dust. The wooden one is free every few hours.
public sealed class ChestShopUIItem : BaseShopUIItem
{
    public const float Width = 526, Height = 410;
    const float IconY = 34, IconSize = 200;
    /// <summary>
    /// Indexed by chest.Index, so the order counts, and an index outside 0 to 3 throws in Open.
    /// </summary>
    static readonly PopupWindowType[] Windows = [PopupWindowType.CHEST_SHOP_ITEM_A, PopupWindowType.CHEST_SHOP_ITEM_B, PopupWindowType.CHEST_SHOP_ITEM_C, PopupWindowType.CHEST_SHOP_ITEM_D];

    ChestSettings chest = null!;
    GameObject eventCurrencyBg = null!;
    Text contentsText = null!, pointsText = null!, eventCurrencyText = null!;

    protected override string FreeLook => Look;
    /// The free one has no price, but a time to wait.
    protected override string PriceLook => chest.IsFree ? "kit/button-disabled" : base.PriceLook;

    public event Action<ChestPopUp>? OnTutorialFreeChest;
    /// The player has seen what was in it.
    public event Action<ChestShopUIItem, ShopChestReturnData>? OnChestPurchaseCompleted;

    protected override void OnStart()
    {
        base.OnStart();
        OnClick += Open;
        // The rune count is followed because it depends on GlobalStatManager and not on the chest
        // alone.
        Follower.Attach(this, () => chest.RuneCount(GlobalStatManager.Instance), UpdateState);
    }

    /// VIP levels add runes, and events add points and the season's currency.
    protected override void UpdateState()
    {
        base.UpdateState();
        eventCurrencyBg.SetActive(chest.EventCurrency > 0 && EventsManager.Instance.CheckIsEventActive(EventCode.PickUp));
        eventCurrencyText.Color = Color.Hex(EventsManager.Instance.CurrentSeasonalEventSetting.ShopChestCurrencyColor);
        contentsText.Value = ChestPopUp.ContentsOf(chest);
        pointsText.Value = "+" + ChestPopUp.PointsOf(chest);
    }

    protected override void UpdateCostInfo()
    {
        costText.Value = ChestPopUp.PriceOf(chest, out bool isReady);
        // A chest with a price also comes back as ready, so IsFree is checked too; otherwise it
        // would be marked as free to claim.
        ToggleCanClaimFree(chest.IsFree && isReady);
    }

    void Open()
    {
        var popUp = (ChestPopUp)PopUpManager.Show(Windows[chest.Index], new ChestPopUp.Data(chest, ChestPurchaseCompletedCallback));
        // Raised after the window is shown, because the listener is given the pop-up itself.
        if (chest.IsFree) OnTutorialFreeChest.Raise(popUp);
    }

    void ChestPurchaseCompletedCallback(ShopChestReturnData opened) => OnChestPurchaseCompleted.Raise(this, opened);

    public static ChestShopUIItem Build(Transform parent, float x, float y, ChestSettings chest) => Build<ChestShopUIItem>(parent, x, y, Width, Height, IconY, IconSize, item =>
    {
        // The field has to be set before PriceLook, UpdateState or UpdateCostInfo is used, as they
        // read it without a null check.
        item.chest = chest;
        // Measured from the tile's middle: with 526 by 410, Left is -239, Right is 239 and NameY
        // is 165.
        const float Left = 24 - Width / 2, Right = Width / 2 - 24, NameY = Height / 2 - 40;
        item.nameText = item.Transform.Label(ChestPopUp.NameOf(chest), Left, NameY, TextKind.Number, align: TextAlign.Left, width: 330);
        item.Transform.Picture("icons/chest-point", Right - 80, NameY, 44, 44);
        item.pointsText = item.Transform.Label("", Right - 54, NameY, TextKind.Label, align: TextAlign.Left, width: 66);
        item.iconImage = item.Transform.Chest(chest.Index, 0, IconY, IconSize);
        item.contentsText = item.Transform.Label("", 0, -72, TextKind.Label, width: Width - 40);
        var plate = item.Transform.Picture("kit/pill", Right - 70, IconY, 140, 56);
        item.eventCurrencyText = plate.Transform.Label($"{Util.InsertSprite(Util.SpriteType.EventCurrency)}{chest.EventCurrency}", 0, 1, TextKind.Label, width: 120);
        item.eventCurrencyBg = plate.Hidden().GameObject;
    }, badgeY: -95);
}
