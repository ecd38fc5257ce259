/*
 * Lays out the tile that the kinds of shop items share and fills the fields that the class's
 * update methods write to later. The kind's own parts come from `build`; the sold-out cover and
 * the badge are added after it.
 */
namespace Trovanites.Game;

partial class BaseShopUIItem
{
    const float PriceHeight = 92, PriceMargin = 20;
    protected const string Look = "kit/row";
    static readonly Color Cover = Palette.Ink.WithAlpha(0.72f);

    /// <summary>
    /// The look shown last, so that ToggleCanClaimFree can skip an unchanged state. False fits the
    /// Look and PriceLook that Build sets.
    /// </summary>
    bool isClaimable;
    Image priceGround = null!;
    GameObject overlay = null!;
    FloatEffect notification = null!;
    protected Image ground = null!, iconImage = null!, glow = null!;
    protected Text nameText = null!, costText = null!;

    /// `iconY` is where picture and light stand; `build` adds what the kind has besides name and price.
    protected static T Build<T>(Transform parent, float x, float y, float width, float height,
        float iconY, float iconSize, Action<T> build, float? badgeY = null) where T : BaseShopUIItem, new()
    {
        var item = parent.Button<T>(Look, x, y, width, height);
        var tile = item.Transform;
        item.ground = item.Get<Image>()!;
        item.glow = tile.Glow("effects/glow", 0, iconY, width * 0.9f, iconSize * 1.7f);
        item.glow.Color = Palette.Edge.WithAlpha(0.35f);
        // Places count from the tile's middle: at a height of 400 the button's middle is at 20 +
        // 46 - 200 = -134, which leaves 20 below it.
        item.priceGround = tile.Picture("kit/button-price", 0, PriceMargin + PriceHeight / 2 - height / 2, width - 2 * PriceMargin, PriceHeight);
        item.costText = item.priceGround.Transform.Label("", 0, 4, TextKind.Amount, width: width - 80);
        build(item);
        // PriceLook can be overridden, so it is read from the finished item, after `build` has
        // run.
        item.priceGround.Sprite = Art.Sprite(item.PriceLook);
        var cover = tile.Plate(Cover, 0, 0, width - 8, height - 8);
        cover.Transform.Picture("kit/checkbox-on", 0, iconY, 120, 120);
        item.overlay = cover.Hidden().GameObject;
        item.notification = tile.BobbingBadge(width / 2 - 24, badgeY ?? height / 2 - 20, out _);
        return item;
    }
}
