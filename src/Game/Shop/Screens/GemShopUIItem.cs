/*
 * Sells one gem pack for real money. AssignGemItem can be called again to put another pack on the
 * same tile, and moves the OnUpdated subscription from the old shop item to the new one. A tap
 * starts the purchase; its callback tracks it, raises OnPurchased and shows the gems, and closing
 * that window leads to the VIP points, for a guest by way of the sign-in window.
 */
namespace Trovanites.Game;

/// Gems for real money.
public sealed class GemShopUIItem : BaseShopUIItem
{
    public const float Width = 344, Height = 530;
    /// <summary>
    /// Pack indexes, which NotEnoughGemPoUp also uses as positions in the list of packs.
    /// </summary>
    public const int MostPopular = 3, BestValue = 5;
    const float IconY = 60, IconSize = 260;

    ShopManager.IAPShopItem shopItem = null!;
    Image ribbon = null!;
    Text valueText = null!;
    VipPointReward vipPointReward = null!;

    /// Where it stands, for the statistics.
    public string analyticsCartType { get; set; } = "";
    public event Action? OnPurchased;

    /// On the shop's page.
    public static string? PraiseOf(ShopManager.GemItemData pack) => pack.index switch
    {
        MostPopular => Language.Get("UI_GEM_MOST_POPULAR", "shop"),
        BestValue => Language.Get("UI_GEM_BEST_VALUE", "shop"),
        _ => null,
    };

    public override ShopManager.ShopItem AssignedShopItem => shopItem;

    protected override void OnStart()
    {
        base.OnStart();
        OnClick += RequestItemPurchase;
    }

    /// `value` praises it on a ribbon.
    public void AssignGemItem(ShopManager.GemItemData gemItemData, string? value)
    {
        // Must run before shopItem is replaced; afterwards the old item could no longer be reached
        // here and would go on calling UpdateState.
        Forget();
        (itemIndex, shopItem) = (gemItemData.index, ShopManager.Instance.FindItem(gemItemData.productId)!);
        Util.SetTextWithSprite(nameText, Util.SpriteType.Gem, Language.Format("CRYSTAL_PACK_NAME", "shop", gemItemData.crystalsAmount));
        iconImage.Sprite = gemItemData.iconSprite;
        ribbon.GameObject.SetActive(value != null);
        valueText.Value = value ?? "";
        // Ribbon and violet ground go together; without praise the tile gets its usual look back.
        ground.Sprite = Art.Sprite(value == null ? Look : "kit/tile-violet");
        vipPointReward.UpdateVipPointReward(gemItemData.vipPointReward);
        shopItem.OnUpdated += UpdateState;
        UpdateState();
    }

    /// <summary>
    /// shopItem is null until the first AssignGemItem, and this does nothing then.
    /// </summary>
    void Forget() => shopItem?.OnUpdated -= UpdateState;
    protected override void OnDestroyed() => Forget();

    void RequestItemPurchase() => Asking.Buy(shopItem, ShopManager_RequestItemPurchaseCallback);

    void ShopManager_RequestItemPurchaseCallback(IAPManager.PurchaseResult result)
    {
        AnalyticsManager.TrackIAP(shopItem, result.verifiedProduct, analyticsCartType);
        AnalyticsManager.Instance.TrackCrystalPurchased(shopItem.ProductId);
        OnPurchased.Raise();
        // Tracking and OnPurchased have already run, even if the result brings no shopReturnData;
        // only the reward steps are left out.
        if (result.shopReturnData is not { } given) return;
        AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.IAP, $"CrystalPack{given.gemsQuantity}", given.gemsQuantity);
        // Set before the window is asked for, so that it is there when the points are claimed on
        // closing.
        ReturnData = new() { vipPointsReward = given.vipPointsReward, vipLevelIncrease = given.vipLevelIncrease };
        ScreenHold.Instance.ShowWhenFree(() => PopUpManager.Show(PopupWindowType.OPEN_GEM_PACK,
            new OpenGemPackPopUp.Data(HUDUIManager.Instance.GemText.Transform.Position, given, itemIndex)).onCloseCallback += OpenGemPackPopUp_OnClose, isAsked: true);
    }

    /// A guest is asked to sign in, so that his purchase can be found again.
    void OpenGemPackPopUp_OnClose()
    {
        // A signed-in player claims at once; a guest's claim waits for the close callback of the
        // sign-in window.
        if (!AccountManager.IsAnonymousUserAccount)
        {
            OnClaimVipPointCallback();
            return;
        }
        PopUpManager.Show(PopupWindowType.ACCOUNT_SIGN_IN, new AccountSignInPopUp.Data(Language.Get("UI_POPUP_ACCOUNT_SIGNIN_AFTER_BUY_IAP_DESC", "game")))
            .onCloseCallback += OnClaimVipPointCallback;
    }

    public static GemShopUIItem Build(Transform parent, float x, float y) => Build<GemShopUIItem>(parent, x, y, Width, Height, IconY, IconSize, static item =>
    {
        item.iconImage = item.Transform.Place(0, IconY, IconSize, IconSize);
        item.nameText = item.Transform.Label("", 0, -78, TextKind.Amount, width: Width - 40);
        item.nameText.PictureScale = 1.2f;
        item.vipPointReward = VipPointReward.Build(item.Transform, 0, -134, 0);
        item.vipPointReward.Transform.LocalScale = new(0.8f);
        item.ribbon = item.Transform.Plate(Palette.Harm, 0, Height / 2 - 4, 270, 54);
        item.valueText = item.ribbon.Transform.Label("", 0, 0, TextKind.Label, Color.White, width: 250);
    });
}
