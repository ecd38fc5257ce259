/*
 * Flies the picture of an offer to its button on a canvas of its own. The public methods pick the
 * picture, PlayOfferEffect adds what happens to the button on landing, and Fly builds the layer
 * and removes it again. The button is shown and its timer set only after the flight.
 */
namespace Trovanites.Game;

/// New offers show themselves and fly to their buttons.
partial class ShopManager
{
    /// Above the battle, below the pop-ups.
    const int EffectsOrder = 95;
    const float PictureSize = 150, GlowSize = 420;

    public void PlayNewItemPackEffect(IAPShopItem? item, OfferButton button)
    {
        // Set even if no picture flies. TakeRotatingPack clears it when a new pack comes.
        NewItemPackEffectIsTriggered = true;
        if (item != null && GetItemPackData(item.ProductId) is { } pack) PlayOfferEffect(pack.icon, button);
    }

    public static void PlayHeroBirthdayPackEffect(OfferButton button) => PlayOfferEffect(button.PromoSprite, button);
    public static void PlayServerPromoButtonEffect(OfferButton button) => PlayOfferEffect(button.PromoSprite, button);
    public static void PlayEmpressEffect(Vector3 position, Action? completeCallback) => Fly(Art.Sprite("charms/empress"), position, completeCallback);

    static void PlayOfferEffect(Sprite? picture, OfferButton button) => Fly(picture, button.GameObject.Transform.Position, () =>
    {
        // The button can vanish during the flight, so it is checked again on landing.
        if (!button.Exists() || button.HasLeft) return;
        button.GameObject.SetActive(true);
        button.SetButtonTimer();
    });

    static void Fly(Sprite? picture, Vector3 position, Action? landed)
    {
        var layer = Templates.Build(static () => Canvas.Create("Offer", EffectsOrder));
        var effect = layer.Transform.Group("Effect");
        effect.Glow("reveal/rays", 0, 0, GlowSize, GlowSize).Color = Palette.Gold.WithAlpha(0.5f);
        effect.Place(0, 0, PictureSize, PictureSize).Sprite = picture;
        UIManager.PlaySpecialButtonEffect(effect, position, () =>
        {
            // The layer goes before the callback runs, and takes the glow and picture with it.
            layer.GameObject.Destroy();
            landed.Raise();
        });
    }
}
