/*
 * Shows a token pack for sale and reports the outcome once through OnPopUpCloseWithToken. Two
 * flags steer each closing: CloseThePop only opens or shuts the question until both are set, which
 * Leave and the buy button do. A purchase stores its result and then closes the window, and the
 * close callback hands that result on, or null.
 */
namespace Trovanites.Game;

/// Offers ten more tokens when the last one is spent, once for each prestige. Who leaves is asked twice.
public sealed class BuyTokenPopUp : PopUp, IAsksForTap
{
    const float Growth = 0.5f;

    Text costText = null!;
    internal ImageButton buyButton = null!;
    ImageButton closeConfirmButton = null!, cancelButton = null!, confirmButton = null!;
    GameObject confirmPanel = null!;
    ShopReturnData? shopReturnData;
    /// Leaving is being decided; the next closing is the last.
    bool isConfirming, isConfirmClose;

    /// Once, at the end. Null when nothing was bought.
    public event Action<ShopReturnData?>? OnPopUpCloseWithToken;

    public BuyTokenPopUp() => popUpMethod = PopUpMethod.DIRECT;

    /// To decline.
    public Vector3? AsksForTapAt => confirmPanel.ActiveSelf ? confirmButton.Transform.Position : closeConfirmButton.IsEnabled ? closeConfirmButton.Transform.Position : null;

    static ShopManager.IAPShopItem Pack => ShopManager.Instance.TokenPack;

    public override void ReadyThePop()
    {
        // Call this once for each window: a second call would add the button handlers again.
        base.ReadyThePop();
        ShowPrice();
        Pack.OnUpdated += ShowPrice;
        buyButton.OnClick += BuyButton_OnClick;
        closeConfirmButton.OnClick += () => Decide(true);
        cancelButton.OnClick += () => Decide(false);
        confirmButton.OnClick += Leave;
        confirmPanel.SetActive(false);
        AnalyticsManager.TrackDesignEvent("Promo:FateTokenPack:Shown");
    }

    void ShowPrice() => costText.Value = Pack.FormattedPrice;

    public override void OpenThePop()
    {
        base.OpenThePop();
        // Taps are shut out until the window has grown to full size.
        ToggleButtons(false);
        popMain.LocalScale = Vector3.Zero;
        popMain.ScaleTo(1, Growth).Ease(Ease.OutBack).Unscaled().Id(this).OnComplete(() => ToggleButtons(true));
    }

    void ToggleButtons(bool on) => buyButton.IsEnabled = closeConfirmButton.IsEnabled = cancelButton.IsEnabled = on;

    /// Asks whether to leave, or stays.
    void Decide(bool isAsking)
    {
        (isConfirming, isConfirmClose) = (isAsking, false);
        confirmPanel.SetActive(isAsking);
    }

    void Leave()
    {
        isConfirming = isConfirmClose = true;
        CloseThePop();
    }

    void BuyButton_OnClick()
    {
        // Set ahead of the purchase, so that the closing in its callback isn't stopped by the
        // question.
        isConfirming = isConfirmClose = true;
        Asking.Buy(Pack, ShopManager_RequestItemPurchaseCallback);
    }

    void ShopManager_RequestItemPurchaseCallback(IAPManager.PurchaseResult result)
    {
        // Stored before closing, because callCloseCallback passes it on.
        shopReturnData = result.shopReturnData;
        AnalyticsManager.TrackIAP(Pack, result.verifiedProduct, "TokenPackPopUp");
        AnalyticsManager.TrackDesignEvent("Promo:FateTokenPack:Bought");
        // The window may be gone by the time the store answers; the purchase is tracked all the
        // same.
        if (this.Exists()) CloseThePop();
    }

    public override void CloseThePop()
    {
        if (IsAnimating) return;
        // The first closing opens the question, and another one while it is open shuts it again
        // and stays.
        if (!isConfirming || !isConfirmClose)
        {
            Decide(!isConfirming);
            return;
        }
        // Reached only by a closing that goes through, so merely opening the question doesn't use
        // up the offer.
        PlayerManager.Instance.OfferedTokenPack = true;
        confirmPanel.SetActive(false);
        base.CloseThePop();
    }

    /// However it ends, the machine goes on.
    public override void callCloseCallback()
    {
        base.callCloseCallback();
        OnPopUpCloseWithToken.Raise(shopReturnData);
        // Emptied after raising, so a second call reaches nobody.
        OnPopUpCloseWithToken = null;
    }

    protected override void OnDestroyed()
    {
        // The pack outlives the window and would go on calling ShowPrice. The manager itself may
        // already be gone, hence Living.
        ShopManager.Living?.TokenPack.OnUpdated -= ShowPrice;
    }

    static string Words(string key) => Language.Get("UI_POPUP_BUY_TOKEN_" + key, "slot");

    public static BuyTokenPopUp Build() => PopUpFrame.Middle<BuyTokenPopUp>(Words("TITLE"), static pop =>
    {
        // It asks first.
        pop.clickableOuterArea!.repeats = Repeats.Ignored;
        var panel = pop.Panel;
        panel.Glow("effects/glow", 0, -440, 700, 620).Color = Palette.Gold.WithAlpha(0.6f);
        // Two rows of five: token 7 has column 2 and row 1, so it lands at x 0, y -510.
        for (int i = 0; i < 10; i++) panel.Picture("icons/token", (i % 5 - 2) * 148, -360 - i / 5 * 150, 168, 168);
        panel.Label(Words("DESC"), 0, -645, TextKind.Words, width: 780, height: 100);
        pop.closeConfirmButton = panel.TextButton(Words("NO"), -210, -800, 390, 150, "secondary");
        // The label stays empty until ShowPrice fills it.
        pop.buyButton = panel.TextButton("", 210, -800, 390, 150, "price");
        pop.costText = pop.buyButton.LabelOf();
        VipPointReward.Build(pop.buyButton.Transform, 0, -104, Pack.Contents.VipPoints);

        // A shadow of the window itself.
        var question = pop.popMain.Picture("kit/popup", 0, 0, pop.popMain.Size.X, pop.popMain.Size.Y);
        (question.Color, question.TakesInput) = (Color.Black.WithAlpha(0.6f), true);
        // Covers the whole window and takes input, so the buttons beneath can't be tapped while
        // the question is open.
        pop.confirmPanel = question.GameObject;
        var box = question.Transform.Picture("kit/row", 0, 0, 860, 420).Transform;
        box.Label(Words("LEAVE"), 0, 90, TextKind.Number, width: 760, height: 160);
        pop.cancelButton = box.TextButton(Words("STAY"), 200, -100, 360, 130);
        pop.confirmButton = box.TextButton(Words("GO"), -200, -100, 360, 130, "secondary");
    });
}
