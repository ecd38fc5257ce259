/*
 * Shows the shop's current subscription and opens MonthlySubPopUp on a tap. UpdatePriceSection
 * writes the name, price and small text; it runs on start and again when the active state or one
 * of the two subscription items changes. An active subscription hides the price and small text and
 * shows the purchased text instead.
 */
namespace Trovanites.Game;

/// The subscription on the shop's page: its name and price, or that the player has it.
public sealed class MonthlySubUIItem : BaseButton
{
    public const float Width = 376, Height = 177;
    const string Texts = "shop";

    Text nameText = null!, priceText = null!, smallDescText = null!, purchasedText = null!;
    GameObject priceGround = null!;
    Image ground = null!;

    static ShopManager Shop => ShopManager.Instance;

    protected override void OnStart()
    {
        base.OnStart();
        OnClick += Button_OnClick;
        Shop.OnAnySubscriptionActiveChanged += UpdatePriceSection;
        // Both items are listened to, because Shop.SubscriptionItem can be either and is asked for
        // anew at each update.
        Shop.SubscriptionItemNormal.OnUpdated += UpdatePriceSection;
        Shop.SubscriptionItemPrereg.OnUpdated += UpdatePriceSection;
        UpdatePriceSection();
    }

    public void UpdatePriceSection()
    {
        var item = Shop.SubscriptionItem;
        bool isPrereg = item == Shop.SubscriptionItemPrereg, isActive = Shop.IsSubscriptionActive;
        nameText.Value = Shop.SubscriptionName;
        priceGround.SetActive(!isActive);
        smallDescText.GameObject.SetActive(!isActive);
        purchasedText.GameObject.SetActive(isActive);
        // Only the prereg item shows its introductory price here; the normal one keeps its full
        // price even if it has an introductory period.
        priceText.Value = item.HasIntroductoryPeriod && isPrereg ? item.FormattedIntroductoryPrice : item.FormattedPrice;
        // No introductory period gives the plain subscribe text. With one, the prereg item names
        // the full price, since the introductory one stands on the button, and the normal item
        // tells of the free trial.
        smallDescText.Value = !item.HasIntroductoryPeriod ? Language.Get("UI_SUBSCRIBE_BUTTON", Texts)
            : isPrereg ? Language.Format("UI_MONTHLY_SUB_PRE_REG_PRICE_TEXT_3", Texts, item.FormattedPrice) : Language.Get("UI_MONTHLY_SUB_FREE_TRIAL", Texts);
    }

    /// Subscribers get more out of it then.
    public void ToggleSeason(bool on) => ground.Sprite = Art.Sprite(on ? "kit/tile-violet" : "kit/row");

    static void Button_OnClick() => PopUpManager.Show(PopupWindowType.MONTHLY_SUBSCRIPTION, new MonthlySubPopUp.Data("shop"));

    public static MonthlySubUIItem Build(Transform parent, float x, float y)
    {
        var item = parent.Button<MonthlySubUIItem>("kit/row", x, y, Width, Height);
        // This is the button's own image, so ToggleSeason changes the look of the whole button.
        item.ground = item.Get<Image>()!;
        const float Right = 62, RightWidth = 222;
        item.Transform.Picture("icons/pass", -122, 0, 108, 108);
        item.nameText = item.Transform.Label("", Right, 54, TextKind.Words, width: RightWidth);
        var price = item.Transform.Picture("kit/button-price", Right, -2, RightWidth, 72);
        item.priceGround = price.GameObject;
        item.priceText = price.Transform.Label("", 0, 2, TextKind.Number, width: RightWidth - 30);
        item.smallDescText = item.Transform.Label("", Right, -60, 24, Palette.Soft, width: RightWidth);
        item.purchasedText = item.Transform.Label(Language.Get("UI_PURCHASED", "game"), Right, -14, TextKind.Value, Palette.Good, width: RightWidth);
        return item;
    }
}
