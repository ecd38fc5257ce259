/*
 * Shows the Empress offer as a gold button with picture, text and price, and opens her pop-up when
 * pressed. Build sets priceText, which has to be there when OnStart writes the first price and
 * follows the product's updates. ShopMenuUI decides when the tile is seen and when it bounces.
 */
namespace Trovanites.Game;

/// The Empress of Charms offers herself at the top of the page until she is the player's.
public sealed class SpecialPerkUIItem : BaseButton
{
    const float Width = 1056, Height = 284;

    Text priceText = null!;

    static ShopManager.IAPShopItem Product => ShopManager.Instance.EmpressShopItem;

    protected override void OnStart()
    {
        base.OnStart();
        OnClick += Open;
        Product.OnUpdated += UpdatePrice;
        // The event tells only of later changes, so the price known by now is written here.
        UpdatePrice();
    }

    protected override void OnDestroyed()
    {
        // Goes through Living, so nothing is unhooked once the shop manager is gone.
        ShopManager.Living?.EmpressShopItem.OnUpdated -= UpdatePrice;
    }

    void UpdatePrice() => priceText.Value = Product.FormattedPrice;

    void Open()
    {
        PopUpManager.Show(PopupWindowType.EMPRESS_OF_CHARMS, PopUpCartType.Shop.ToString());
        HUDUIManager.Instance.ToggleEmpressButton(false);
    }

    /// Look here.
    public void Bounce()
    {
        // Finishes a punch still under way, so that the new one doesn't start from a swollen
        // scale.
        Tweens.Complete(this);
        Transform.PunchScale(new(0.1f), 0.2f, 1, 0).Delay(0.4f).Ease(Ease.InOutCubic).Unscaled().Id(this);
    }

    public static SpecialPerkUIItem Build(Transform parent, float x, float y)
    {
        var item = parent.Button<SpecialPerkUIItem>("kit/tile-gold", x, y, Width, Height);
        item.Transform.Picture("charms/empress", -380, 0, 260, 260);
        item.Transform.Label(Language.Get("UI_EMPRESS_OF_CHARMS", "game"), -225, 88, TextKind.Name, align: TextAlign.Left, width: 700);
        item.Transform.Label(Language.Get("UI_EMPRESS_OF_CHARMS_DESC", "game"), -225, 21, TextKind.Label, Color.White, TextAlign.Left, 700, 90);
        var price = item.Transform.Picture("kit/button-price", 330, -76, 330, 92);
        item.priceText = price.Transform.Label("", 0, 4, TextKind.Amount, width: 290);
        return item;
    }
}
