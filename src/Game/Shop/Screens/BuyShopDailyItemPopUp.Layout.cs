/*
 * Builds what all daily deal pop-ups share: the picture before turning rays, its caption, the gem
 * balance and two buttons. `details` runs once the picture and caption exist, so a kind can change
 * them there, but before the buttons are made.
 */
namespace Trovanites.Game;

partial class BuyShopDailyItemPopUp<T>
{
    const float PictureY = -430, PictureSize = 260, FootY = 110;

    internal ImageButton buyButton = null!, watchAdButton = null!;
    GameObject gemAmountParent = null!;
    Image glow = null!;
    protected Image iconImage = null!;
    /// Below the picture: what it is, in a few words.
    protected Text kindText = null!;

    protected void Light(Color color, float scale = 1)
    {
        glow.Color = color.WithAlpha(0.7f);
        glow.Transform.LocalScale = new(scale);
    }

    /// `details` lays out what the kind tells below `DetailsY`.
    protected const float DetailsY = -680;

    protected static TPop Build<TPop>(float height, Action<TPop> details) where TPop : BuyShopDailyItemPopUp<T>, new() => PopUpFrame.Small<TPop>("", pop =>
    {
        pop.glow = pop.Panel.Glow("reveal/rays", 0, PictureY, 470, 470).Turning(30);
        pop.iconImage = pop.Panel.Place(0, PictureY, PictureSize, PictureSize);
        pop.kindText = pop.Panel.Label("", 0, -605, TextKind.Value, width: 760);
        var balance = pop.Panel.Balance(Util.SpriteType.Gem, -270, -262, 240);
        // SetData switches this parent, so the whole balance display goes away when the deal costs
        // a video.
        pop.gemAmountParent = balance.Transform.Parent!.GameObject;
        details(pop);
        // Both buttons take the same place because SetData shows just one of them. At a height of
        // 850 that is 110 - 850 = -740, which is 110 above the lower edge.
        pop.buyButton = pop.Panel.TextButton("", 0, FootY - height, 480, look: "price");
        pop.watchAdButton = pop.Panel.TextButton(Util.InsertSprite(Util.SpriteType.WatchAd) + Language.Get("UI_CLAIM", "game"), 0, FootY - height, 480);
    }, height);
}
