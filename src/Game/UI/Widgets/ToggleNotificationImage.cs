/*
 * Swaps a badge between two sprites, and leaves it alone unless the image and both sprites are
 * set, even if the wanted one is.
 */
namespace Trovanites.Game;

/// A badge with two pictures.
public sealed class ToggleNotificationImage : Component
{
    public Image? notificationImage;
    public Sprite? notificationSprite1, notificationSprite2;

    public void ToggleNotificationSprite(bool isSprite1)
    {
        if (notificationImage != null && notificationSprite1 != null && notificationSprite2 != null) notificationImage.Sprite = isSprite1 ? notificationSprite1 : notificationSprite2;
    }
}
